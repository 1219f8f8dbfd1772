/*
 * Shows the campaign's levels in a scrolling list that a LevelsScrollController fills for one game
 * mode. Build puts header and list together, OnPush hands the mode to the controller, and
 * OnPopFinished clears its views again. In between, two store events switch the list's touch
 * handling off and on.
 */
namespace Tallowmere;

/// <summary>Every level of the campaign, chapter by chapter, to play one again or to go on.</summary>
public sealed class UILevelsScreen : UIScreen
{
    private UIHeader _UIHeader = null!;
    private LevelsScrollController _ScrollController = null!;

    /// <summary>Whose progress is shown.</summary>
    private GameMode _GameMode = GameMode.SearchCampaign;

    public override void OnPush(Data? data)
    {
        AudioManager.PlayMusic(MusicKeysEnum.Music_Menus);
        // Without a mode in the data the field keeps its value: SearchCampaign at first, later the
        // mode of the push before.
        if (data?.TryGet(Constants.DataValue, out GameMode mode) == true)
            _GameMode = mode;
        // The screen is kept cached, so a lock left over from an earlier visit is lifted here.
        SetTouchable(true);
        _ScrollController.Initialize(_GameMode);
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() => OnCloseButton();

    internal static void Build(Node root)
    {
        var screen = root.Add<UILevelsScreen>(it => it.KeepCached = true);
        (var page, screen._UIHeader) = Kit.Page(screen);
        var view = Kit.PageScroll(page, "Chapters");
        screen._ScrollController = view.Node.Add<LevelsScrollController>(it => it._Scroller = view.Node.Add<ListView>(list => list.View = view));
    }

    protected override void OnSetup() => _UIHeader.SetupTitle(LocalizationKeyEnum.LEVEL_SCREEN_TITLE);

    /// <summary>Nothing can be touched while a chapter opens or closes.</summary>
    protected override void RegisterScreenEvents()
    {
        RegisterEvent<GameStore, LevelButtonsDisabledEvent>(_ => SetTouchable(false));
        RegisterEvent<GameStore, LevelButtonsEnabledEvent>(_ => SetTouchable(true));
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        // Cleared only after closing has finished, so the list isn't emptied while it can still be
        // seen.
        _ScrollController.ClearViews();
    }

    private void SetTouchable(bool isTouchable) => _ScrollController._Scroller.View.Content.CatchesPointer = isTouchable;
}
