using Fernhollow.Game.Tests.Store;
using static Tallowmere.ExperimentalGamesManager;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Home's door to the sayings, in whatever way they are played.</summary>
public sealed class QuoteDoorTests : LevelTest
{
    private const int Opens = 60;

    protected override bool ShowsBoard => true;

    private static ExperimentalGamesManager Quotes => ExperimentalGamesManager.Instance;

    private static int Waiting => ExtraModesStore.Instance.GetDraggableAvailableLevels();

    [Theory]
    [InlineData(ExperimentalGamesModes.WordConnect, GameMode.Connect)]
    [InlineData(ExperimentalGamesModes.ShuffleGame, GameMode.Draggable)]
    [InlineData(ExperimentalGamesModes.NewSearch, GameMode.SearchQuotes)]
    [InlineData(ExperimentalGamesModes.NewBlocks, GameMode.BlocksQuotes)]
    public void The_door_leads_to_the_active_mode_until_its_last_saying(ExperimentalGamesModes active, GameMode mode)
    {
        Quotes.OverrideActiveMode(active);
        Store.SetCampaignLevel(Opens + 30);
        Send(new GameSceneOpenEvent());
        var sayings = Quotes.ActiveManager!;
        sayings.SetMaxLevels(2);
        Assert.Equal(2, Waiting);
        ComeHome();

        TapDoor();
        Win(1);
        Assert.Equal((1, 1), (sayings.LastCompletedLevelNumber, Waiting));
        // Another one of its kind can follow at once.
        Host.Advance(8);
        Assert.True(Host.Tap(Look("SecondaryButton")));
        Win(2);
        Assert.Equal((2, 0), (sayings.LastCompletedLevelNumber, Waiting));
        Vor.UserData.AddExtraModeLevel(UserData.ExtraGameModes.Draggable, 1);
        Host.Advance(8);
        Assert.False(Look("SecondaryButton").ActiveInTree);
        ComeHome();

        TapDoor();
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_MESSAGE_SCREEN), 2));
        var said = UIManager.Instance.GetTopScreen()!.Node.GetBelow<Label>()!.Characters.Replace("\n", "", StringComparison.Ordinal);
        Assert.Equal(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.MORE_LEVELS_SOON), said);
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 8));
        Assert.Equal((2, 1), (Ends.Count, Waiting));

        void Win(int level)
        {
            Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentGameMode() == mode && Store.GetCurrentLevelIndex() == level, 8));
            Host.Advance(1);
            Send(new DebugFinishLevelEvent());
            Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 12));
        }
    }

    private static Node Look(string name) => UIManager.Instance.GetTopScreen()!.Node.FindDeep(name)!;

    private void ComeHome()
    {
        GoHome();
        Host.Advance(3);
    }

    private void TapDoor() => Assert.True(Host.Tap(Look("DraggableModeButton")));
}
