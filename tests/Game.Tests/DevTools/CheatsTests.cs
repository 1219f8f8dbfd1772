/*
 * Tries the cheats in a running game, partly by calling Cheats directly and partly by tapping
 * through the debug and settings screens. The direct tests compare the answer with the progress,
 * points and waiting levels that it leaves behind. The screen tests go through Enter and
 * OpenSettings, which let time pass so that the queued screens are there before a node is looked
 * up.
 */
using Fernhollow.Game.Tests.Store;
using static Tallowmere.UserData;

namespace Fernhollow.Game.Tests.DevTools;

public sealed class CheatsTests : LevelTest
{
    private int _announced;

    /// <summary>
    /// Counts the announcements, so that a test can tell a step that changed something from one
    /// that did not.
    /// </summary>
    public CheatsTests() => Dispatcher.RegisterObserver<GameStore, CheatsSettingsChanged>(this, _ => _announced++);

    /// <summary>
    /// Points are paid only for levels jumped over. From 10 completed levels, a jump to 25 leaves
    /// out 11 to 24, and 980 points at 10 a word are 98 words. A jump to 11 leaves out none, and
    /// one back to 1 pays nothing.
    /// </summary>
    [Theory]
    [InlineData("many", 10, 0, "Invalid input for level. Please enter a valid number.")]
    [InlineData("0", 10, 0, "Invalid level: 0.")]
    [InlineData("1", 0, 0, "Jumping to level 1...")]
    [InlineData("11", 10, 0, "Jumping to level 11...")]
    [InlineData("25", 24, 980, "Jumping to level 25 (+980 pts)...")]
    public void A_jump_pays_for_the_levels_that_it_leaves_out(string typed, int completed, int points, string answer)
    {
        Vor.game_setup_v2.points_per_word_found = 10;
        Store.SetCampaignLevel(10);
        Assert.Equal((answer, completed, points), (Cheats.JumpInCampaign(typed), Progress, Points));
    }

    [Fact]
    public void A_jump_beside_the_campaign_uses_up_what_waits_there_and_gives_nothing_back()
    {
        // The far jump in the campaign is what makes block levels wait, and the rest of the test
        // needs more than two of them.
        Cheats.JumpInCampaign("400");
        var waiting = Vor.UserData.GetExtraModeLevels(ExtraGameModes.Blocks);
        Assert.True(waiting > 2);
        Assert.Equal($"Invalid level: {waiting + 1}. Range: 1-{waiting}.", Cheats.JumpInMode(ExtraGameModes.Blocks, $"{waiting + 1}"));
        Assert.Equal($"<b>Blocks:</b> Jumped to level 3 / {waiting}.", Cheats.JumpInMode(ExtraGameModes.Blocks, "3"));
        Assert.Equal((2, 2, waiting - 2), State());
        // Going back resets the completed levels and the floor, but the two levels used up by the
        // first jump stay gone.
        Cheats.JumpInMode(ExtraGameModes.Blocks, "1");
        Assert.Equal((0, 0, waiting - 2), State());

        static (int Completed, int Floor, int Waiting) State() => (
            Store.BlocksCampaignGameManager.LastCompletedLevelNumber, EventsManager.Instance.GetLastFloorCompleted(),
            Vor.UserData.GetExtraModeLevels(ExtraGameModes.Blocks));
    }

    [Fact]
    public void Steps_end_at_the_ends_of_their_range_and_are_told_only_when_something_has_changed()
    {
        Vor.dynamic_difficulty.difficulty_tiers = [-1, 0, 2];
        // Five steps are tried but only two change the difficulty, up to the highest tier of 2.
        // The other three are not announced.
        for (var i = 0; i < 5; i++)
            Cheats.ChangeDifficulty(1);
        Assert.Equal((2, 2), (Vor.DynamicDifficultyData.GetDelta("en"), _announced));
        // Again two of five steps count, which brings the announcements from 2 to 4.
        for (var i = 0; i < 5; i++)
            Cheats.ChangeBrainScore(-1);
        Assert.Equal((1, 4), (Vor.BrainData.BrainScore, _announced));
    }

    [Fact]
    public void The_settings_have_cheats_only_after_the_right_code_and_only_in_this_run()
    {
        Enter("*4095");
        Assert.Null(Host.Find("Tools"));
        Enter("*40958");
        Assert.True(Host.Tap(Host.Find("EnableCheatsinSettings")!));
        // The open screens are cleared away first, so that the settings are opened afresh after
        // the cheats were switched on.
        UIManager.Instance.QueuePopAll();
        Assert.NotNull(OpenSettings());
        Restart();
        Assert.Null(OpenSettings());
    }

    [Fact]
    public void A_code_can_be_changed_and_locked()
    {
        Host.App.Settings.Set("TestsCode", "7");
        Host.App.Settings.Set("ConsoleCode", "");
        // Once the settings are changed, neither the earlier code nor a confirmation without any
        // key brings up the tools.
        Enter("*40958");
        Enter("");
        Assert.Null(Host.Find("Tools"));
        Enter("7");
        Assert.NotNull(Host.Find("Tools"));
    }

    private Node? OpenSettings()
    {
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(2);
        return Host.Find(nameof(CheatsController));
    }

    private void Enter(string code)
    {
        UIManager.Instance.QueuePush(ScreenIDs.DEBUG_SCREEN);
        Host.Advance(1);
        foreach (var key in code)
            Host.Tap(Host.Find($"Keys/{key}")!);
        Host.Tap(Host.Find("Dial/Confirm")!);
        Host.Advance(0.2);
    }

    [Fact]
    public void The_frames_are_counted_for_whoever_wants_to_know()
    {
        Host.Advance(1);
        Assert.Null(Host.Find("FPSCounterScreen/Counter"));
        Vor.ConfigData.FPSCounterOn = true;
        // The counter appears while the game runs, without a restart, and needs some time to count
        // before it has a number.
        Host.Advance(1.2);
        Assert.Equal("60", Host.Find("FPSCounterScreen/Counter")!.Get<Label>()!.Text);
    }
}
