namespace Tallowmere;

/// <summary>What stands around the wall of blocks: the clue, the words to find, the one that is being traced, hints, and the way home.</summary>
public sealed partial class UIGameBlocksScreen : UIGameBaseScreen
{
    private const float _FinishAnimationStartDelay = 0.15f;
    private const float _FinishAnimationRadianceDelay = 0.1f;
    private const int ManyWords = 6;

    private readonly RoutineSlot _FinishTask = new();

    /// <summary>The level whose words stand here.</summary>
    private LevelSaveData? _shownLevel;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GAME_BLOCKS);
        AudioManager.PlayAllSoundscapes();
        _TopInfoContainer.PlayClip(GamePartMotion.Hidden);
        _SelectedWord.Initialize();
        UpdateAdButton();
        UpdateDictionaryButton();
        ShowLevel();
        PushFinished();
        TryShowExtraModeOnBoarding(UserData.ExtraGameModes.Blocks);
    }

    public override void OnPop()
    {
        _TopWordsHandle.Stop();
        if (!_UIHidden)
        {
            ShowParts(false);
            _TopInfoContainer.PlayClip(GamePartMotion.Out);
        }
        PopFinished();
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InitializeBlocksGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, InitializeBlocksBoardHalfWayEvent>(_ => Run(_TopWordsHandle, AnimateTopWordsEntry(), StartMode.Replace));
        RegisterEvent<GameStore, PlayBlocksGameFinishAnimationEvent>(_ => Run(_FinishTask, _FinishGameAnimation()));
        RegisterEvent<GameStore, SetSelectedWordEvent>(OnSelectedWord);
        RegisterEvent<GameStore, ClearSelectedWordEvent>(_ => _SelectedWord.Clear());
        RegisterEvent<GameStore, WordFoundEvent>(_ => UpdateDictionaryButton());
        RegisterEvent<GameStore, WordLetterBurstEvent>(OnWordLetterBurst);
        RegisterEvent<GameStore, ExtraWordFoundEvent>(found => RewardExtraWord(found.Cell, _Store!.BringsCoins(found.FoundWord)));
        RegisterEvent<GameStore, BlocksHintLetterEvent>(OnLetterHint);
        RegisterEvent<GameStore, HintFailedEvent>(failed => ButtonOf(failed.TypeStr)?.PlayShakeAnimation());
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
    }

    protected override void OnResized()
    {
        if (_Words.Count == 0 || _UIHidden)
            return;
        // The list may have to move to another side, with other lines. A banner only takes room from the wall.
        if (!HasToMove)
        {
            PlaceAround(_TopInfo, _TopInfo.Height);
            return;
        }
        InitializeTopWords();
        LayOut();
        if (_Store!.InGameMode)
            Run(_TopWordsHandle, AnimateTopWordsEntry(), StartMode.Replace);
    }

    /// <summary>A level can start while the screen of the last one is still there.</summary>
    private void OnInitializeGame()
    {
        if (_shownLevel != _Store!.GetBlocksActiveLevelSaveData())
            ShowLevel();
    }

    /// <summary>Puts the clue and the words of the level in play in the place of what is there. They come in with the blocks.</summary>
    private void ShowLevel()
    {
        // The end of the last level must not become that of this one.
        _FinishTask.Stop();
        _shownLevel = _Store!.GetBlocksActiveLevelSaveData();
        SetupStrings();
        UpdateHints();
        ShowClue(_HintLine, InQuoteLevel ? _Store.GetCurrentLevelTeaser() : _Store.GetCurrentLevelName(), InQuoteLevel ? _Store.GetCurrentLevelAuthor() : "");
        InitializeTopWords();
        LayOut();
    }

    private void SetupStrings()
    {
        var floor = _Store!.GetCurrentLevelIndex();
        _ClueText.SetupTitle(floor > 0 && !InQuoteLevel ? $"{floor}" : "", LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.CLUE));
    }

    /// <summary>The pill has the colour of the traced blocks, and stands above the wall.</summary>
    private void OnSelectedWord(SetSelectedWordEvent selected)
    {
        _SelectedWord.UpdateWord(selected.Word, selected.IsCorrect, selected.IsWrong, _Store!.GetGurrentHighlightProfile().Pattern);
    }

    /// <summary>The letters of one word after the other vanish, and each word leaves a light.</summary>
    private IEnumerator<Wait> _FinishGameAnimation()
    {
        GiveWay();
        // The last word's lights are still on their way.
        yield return Wait.Seconds(Math.Max(LightSeconds, _FinishAnimationStartDelay));
        Run(_Fanfare, Fanfare.Play());
        _HintHeader?.FadeOut();
        foreach (var entry in _Words)
        {
            foreach (var letter in entry.GetLetters())
            {
                letter.RunExitCorrectAnimation();
                yield return Wait.Frame;
            }
            entry.RunOutro02Animation();
            LeaveLight(entry.Node.WorldPosition);
            yield return Wait.Seconds(_FinishAnimationRadianceDelay / (_Words.Count >= ManyWords ? 2 : 1));
        }
        yield return Wait.While(() => _Fanfare.IsRunning);
        _TopInfoContainer.PlayClip(GamePartMotion.Out);
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_02);
        _Store!.FinishGame();
    }
}
