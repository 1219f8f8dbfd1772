using System.Numerics;

namespace Tallowmere;

/// <summary>A saying without its words, and the words below it, which the player drags back to their gaps.</summary>
public sealed partial class UIGameShuffleScreen : UIGameQuoteScreen
{
    private const float _FinishAnimationStartDelay = 0.55f;
    private const float _FinishAnimationRadianceDelay = 0.1f;
    private const int ManyWords = 6;
    private const float Hint = 0.5f;

    private WSQuoteLevel? _shownLevel;
    private WordBlock? _selected;
    private DropSlot? _hovered;

    protected override ShuffleQuotesGameManager Manager => _Store!.ShuffleQuotesGameManager;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GAME_DRAG);
        AudioManager.PlayAllSoundscapes();
        _PageMotion.PlayClip(GamePartMotion.Hidden);
        UpdateAdButton();
        UpdateDictionaryButton();
        ShowLevel();
        PushFinished();
        TryShowExtraModeOnBoarding(UserData.ExtraGameModes.Draggable);
    }

    public override void OnPop()
    {
        if (!_UIHidden)
        {
            ShowParts(false);
            _PageMotion.PlayClip(GamePartMotion.Out);
        }
        PopFinished();
    }

    public override void OnBackButton() { }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InitializeShuffleGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, UseDragLetterHintEvent>(_ => OnHintUsed());
        RegisterEvent<GameStore, UseDragDistractorHintEvent>(_ => OnHintUsed());
        RegisterEvent<GameStore, HintFailedEvent>(failed => ButtonOf(failed.TypeStr)?.PlayShakeAnimation());
        RegisterEvent<GameStore, RewardedAvailableEvent>(_ => UpdateAdButton());
        RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());
        RegisterEvent<GameStore, DebugFinishLevelEvent>(_ => DebugFinishLevel());
    }

    protected override void OnResized()
    {
        if (_shownLevel == null || _UIHidden)
            return;
        // What the tutorial points at has to stay.
        if (OnBoardingManager.Instance.IsShowingStep())
            PlaceInsteadOfBoard(_Page);
        else
            LayOut();
    }

    private void OnInitializeGame()
    {
        // A level can start while the screen of the last one is still there.
        if (_shownLevel != Manager.CurrentLevel)
            ShowLevel();
        ShowParts(true);
        _PageMotion.PlayClip(GamePartMotion.In);
        _HintHeader?.AnimateMainText();
        if (!CheckIfLevelCompleted())
            OnBoardingManager.Instance.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.Draggable_Mode_01, Constants.OnBoardingFirstStepDelay);
    }

    private void ShowLevel()
    {
        (_shownLevel, _UIHidden) = (Manager.CurrentLevel, false);
        SetupStrings();
        UpdateHints();
        ShowClue();
        LayOut();
    }

    /// <summary>A first tap chooses a word, another one on it lets it be.</summary>
    private void OnWordClicked(WordBlock block)
    {
        if (_Store is not { IsGameRunning: true, InputLocked: false } || block.Chip.IsUsed)
            return;
        Select(_selected == block ? null : block);
    }

    private void OnSlotClicked(DropSlot slot)
    {
        if (_selected is { } block && _Store is { IsGameRunning: true, InputLocked: false })
            Drop(block, slot);
    }

    private void OnWordMoved(Vector2 finger)
    {
        var slot = _Slots.Find(slot => !slot.Gap.IsFilled && slot.IsUnder(finger));
        if (slot == _hovered && _selected == null)
            return;
        Select(null);
        _hovered = slot;
        _Slots.ForEach(it => it.SetHighlight(it == slot ? 1 : Hint));
    }

    private void OnWordLetGo(WordBlock block)
    {
        var slot = _hovered;
        if (slot != null)
            Drop(block, slot);
        else
            Select(null);
    }

    private void Drop(WordBlock block, DropSlot slot)
    {
        Select(null);
        if (slot.Gap.IsFilled)
            return;
        if (Manager.OnWordDropped(block.Chip, slot.Gap))
        {
            AudioManager.PlaySFX(SFXKeysEnum.Word_Complete);
        }
        else
        {
            slot.RunWrongAnimation();
            AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
        }
        Refresh();
    }

    /// <summary>While a word is chosen, the gaps show that they wait for one.</summary>
    private void Select(WordBlock? block)
    {
        _selected?.SetSelected(false);
        (_selected, _hovered) = (block, null);
        block?.SetSelected(true);
        _Slots.ForEach(slot => slot.SetHighlight(block == null ? 0 : Hint));
    }

    private void OnHintUsed()
    {
        Select(null);
        Refresh();
    }

    private void Refresh()
    {
        _Slots.ForEach(static slot => slot.Refresh());
        _Blocks.ForEach(static block => block.Refresh());
        UpdateDictionaryButton();
        CheckIfLevelCompleted();
    }

    /// <summary>The saying can be read for a moment. Then each word leaves a light.</summary>
    protected override IEnumerator<Wait> _FinishGameAnimation()
    {
        _UIHidden = true;
        ShowParts(false);
        AudioManager.StopMusic(MusicKeysEnum.Music_Game);
        AudioManager.StopAllSoundscapes();
        yield return Wait.Seconds(_FinishAnimationStartDelay);
        AudioManager.PlaySFX(SFXKeysEnum.BoardFinish);
        foreach (var slot in _Slots)
        {
            LeaveLight(slot.Node.WorldRect.Center);
            yield return Wait.Seconds(_FinishAnimationRadianceDelay / (_Slots.Count >= ManyWords ? 2 : 1));
        }
        _PageMotion.PlayClip(GamePartMotion.Out);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Victory);
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_02);
        yield return Wait.Seconds(Constants.ShowGameScreenDelay);
        _Store!.FinishGame();
    }

    /// <summary>A developer's shortcut.</summary>
    private void DebugFinishLevel()
    {
        foreach (var slot in _Slots.FindAll(static slot => !slot.Gap.IsFilled))
        {
            if (_Blocks.Find(block => !block.Chip.IsUsed && block.Chip.Word == slot.Gap.Word) is { } block)
                Drop(block, slot);
        }
    }
}
