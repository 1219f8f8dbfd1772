namespace Tallowmere;

/// <summary>A saying that has lost a word, and the wheel of letters on which the player draws it.</summary>
public sealed partial class UIGameConnectScreen : UIGameQuoteScreen
{
    private const float RevealSeconds = 0.3f;
    private const float _FinishAnimationStartDelay = 0.2f;
    private const float _FinishQuoteOnScreenDelay = 0.55f;
    private const float _FinishAnimationRadianceDelay = 0.1f;

    // They stand around the answer until the rest of the saying can't be taken for tags any more.
    private const char AnswerStart = '\u0002';
    private const char AnswerEnd = '\u0003';

    private static readonly ThemeColors AnswerInk = new("#2E9E5B", "#2E9E5B", "#8FE39A");

    /// <summary>What stands here. The next level may be ready before this one has left.</summary>
    private LetterWheel? _shown;

    protected override ConnectQuotesGameManager Manager => _Store!.ConnectQuotesGameManager;

    private LetterWheel Wheel => _shown!;

    protected override bool ShowsCurrentLevel => _shown == Manager.Wheel;

    public override void OnPop()
    {
        _Wheel.Drop();
        base.OnPop();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _Wheel.TakesInput = () => _Store is { IsGameRunning: true, InputLocked: false };
        _Wheel.OnTouchProcessed = OnTouchProcessed;
        _Wheel.OnWordFormed = OnWordFormed;
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InitializeConnectGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, UseConnectLetterHintEvent>(_ => OnLetterHint());
        RegisterEvent<GameStore, UseConnectShuffleHintEvent>(_ => _Wheel.ShuffleTiles(Wheel.Letters));
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => ShowSaying(Wheel.Shown));
        RegisterEvent<GameStore, DebugFinishLevelEvent>(_ => OnWordFormed(Wheel.Answer));
    }

    protected override void OnResized()
    {
        if (_shown != null && !_UIHidden)
            LayOut();
    }

    protected override void ShowLevel()
    {
        _FinishTask.Stop();
        (_shown, _UIHidden) = (Manager.Wheel, false);
        SetupStrings();
        UpdateHints();
        _SelectedWord.Initialize();
        ShowClue();
        ShowSaying(Wheel.Shown);
        _Wheel.SetCharacters(Wheel.Letters);
        LayOut();
    }

    /// <summary>As long as letters are missing, all have the same room.</summary>
    private void ShowSaying(string shown) => ShowSaying(shown, "<mspace=0.75em>", "</mspace>", Array.Empty<int>());

    /// <param name="lineEnds">The words, counted from 0, after which a new line begins in any case.</param>
    private void ShowSaying(string shown, string start, string end, IReadOnlyList<int> lineEnds)
    {
        var words = Utilities.AsPlainText(Wheel.GetSentence(shown, static word => $"{AnswerStart}{word}{AnswerEnd}")).Split(' ');
        foreach (var word in lineEnds)
            words[word] += "<br>";
        _QuoteText.Text = string.Join(' ', words)
            .Replace("<br> ", "<br>", StringComparison.Ordinal)
            .Replace($"{AnswerStart}", $"<color={AnswerInk.Of(Vor.ConfigData.CurrentTheme).ToHex()}><b>{start}", StringComparison.Ordinal)
            .Replace($"{AnswerEnd}", $"{end}</b></color>", StringComparison.Ordinal);
    }

    /// <summary>The letters of the answer come together, and no other word changes its line for that.</summary>
    private void ShowWholeSaying()
    {
        var lineEnds = new List<int>();
        var word = 0;
        for (var place = 0; place < _QuoteText.Characters.Length - 1; place++)
        {
            if (_QuoteText.Characters[place] != ' ')
                continue;
            if (_QuoteText.RectOf(place + 1).Y < _QuoteText.RectOf(place - 1).Y - 1)
                lineEnds.Add(word);
            word++;
        }
        ShowSaying(Wheel.Answer, "", "", lineEnds);
    }

    private void OnTouchProcessed(string letters)
    {
        OnBoardingManager.Instance.CloseStep(OnBoardingManager.STEP_V2.Connect_Mode);
        _SelectedWord.UpdateWord(letters, isCorrect: false, isWrong: false, WordConnectWheel.LineColor);
    }

    private void OnWordFormed(string letters)
    {
        var find = Manager.OnWordFormed(letters);
        _SelectedWord.UpdateWord(letters, find != WheelFind.Nothing, find == WheelFind.Nothing, WordConnectWheel.LineColor);
        switch (find)
        {
            case WheelFind.Answer:
                UpdateDictionaryButton();
                CheckIfLevelCompleted();
                break;
            case WheelFind.BonusWord or WheelFind.PaidBonusWord:
                var place = _Wheel.Node.WorldRect.Center;
                Dispatcher.Dispatch(new ExtraWordFoundEvent(letters, place));
                if (find == WheelFind.PaidBonusWord)
                    RewardExtraWord(place);
                break;
            default:
                AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
                break;
        }
    }

    /// <summary>The word takes its place in the saying, which can be read for a moment and then leaves a light.</summary>
    protected override IEnumerator<Wait> _FinishGameAnimation()
    {
        _Wheel.Drop();
        GiveWay();
        var answer = Wheel.Answer;
        for (var count = 1; count <= answer.Length; count++)
        {
            ShowSaying(answer[..count].PadRight(answer.Length, WSQuoteLevel.HiddenLetter));
            yield return Wait.Seconds(RevealSeconds / answer.Length);
        }
        ShowWholeSaying();
        yield return Wait.Seconds(_FinishAnimationStartDelay);
        _Wheel.Hide();
        Run(_Fanfare, Fanfare.Play());
        yield return Wait.Seconds(_FinishQuoteOnScreenDelay);
        LeaveLight(_QuoteText.Node.WorldRect.Center);
        yield return Wait.Seconds(_FinishAnimationRadianceDelay);
        yield return Wait.For(LeaveInTriumph());
    }
}
