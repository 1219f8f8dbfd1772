namespace Tallowmere;

/// <summary>A saying without its words, and the words below it, which the player drags back to their gaps.</summary>
public sealed partial class UIGameShuffleScreen : UIGameQuoteScreen
{
    private const float _FinishAnimationStartDelay = 0.55f;
    private const float _FinishAnimationRadianceDelay = 0.1f;

    /// <summary>The fanfare is longer than the lights take to rise, and begins while the saying is read.</summary>
    private const float LookWithFanfare = 0.3f;

    private const int ManyWords = 6;

    private WSQuoteLevel? _shownLevel;

    protected override ShuffleQuotesGameManager Manager => _Store!.ShuffleQuotesGameManager;

    protected override bool ShowsCurrentLevel => _shownLevel == Manager.CurrentLevel;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GAME_DRAG);
        TryShowExtraModeOnBoarding(UserData.ExtraGameModes.Draggable);
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _Table.TakesTaps = () => _Store is { IsGameRunning: true, InputLocked: false };
        (_Table.TakesDrags, _Table.PickedUp) = (CanMove, OnWordPickedUp);
        (_Table.TryDrop, _Table.Dropped) = (TryDrop, OnTableChanged);
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InitializeShuffleGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, UseDragLetterHintEvent>(_ => OnHintUsed());
        RegisterEvent<GameStore, UseDragDistractorHintEvent>(_ => OnHintUsed());
        // A chosen word wears gold, which a new theme takes off.
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => _Table.Select(null));
        RegisterEvent<GameStore, OnBoardingStepStartedEvent>(OnTutorialStarted);
        RegisterEvent<GameStore, OnBoardingStepClosedEvent>(OnTutorialClosed);
        RegisterEvent<GameStore, DebugFinishLevelEvent>(_ => DebugFinishLevel());
    }

    protected override void OnResized()
    {
        if (_shownLevel == null || _UIHidden)
            return;
        if (Tutorial.IsShowingStep())
            ShrinkTable();
        else
            LayOut();
    }

    protected override void ShowLevel()
    {
        (_shownLevel, _UIHidden) = (Manager.CurrentLevel, false);
        SetupStrings();
        UpdateHints();
        ShowClue();
        LayOut();
    }

    private bool TryDrop(DragChip chip, DragGap gap)
    {
        if (!Manager.OnWordDropped(chip, gap))
            return false;
        EndTutorial();
        return true;
    }

    private void OnHintUsed()
    {
        _Table.Refresh();
        OnTableChanged();
    }

    private void OnTableChanged()
    {
        UpdateDictionaryButton();
        CheckIfLevelCompleted();
    }

    /// <summary>The saying can be read for a moment. Then each word leaves a light.</summary>
    protected override IEnumerator<Wait> _FinishGameAnimation()
    {
        GiveWay();
        yield return Wait.Seconds(_FinishAnimationStartDelay - LookWithFanfare);
        Run(_Fanfare, Fanfare.Play());
        yield return Wait.Seconds(LookWithFanfare);
        foreach (var slot in _Table.Slots)
        {
            LeaveLight(slot.Node.WorldRect.Center);
            yield return Wait.Seconds(_FinishAnimationRadianceDelay / (_Table.Slots.Count >= ManyWords ? 2 : 1));
        }
        yield return Wait.For(LeaveInTriumph());
    }

    /// <summary>A developer's shortcut.</summary>
    private void DebugFinishLevel()
    {
        foreach (var slot in _Table.Slots)
        {
            if (!slot.Gap.IsFilled && _Table.FindWordFor(slot) is { } block)
                _Table.Drop(block, slot);
        }
    }
}
