using System.Numerics;
using static Tallowmere.OnBoardingManager;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>A new player's first level, with the hand that shows it.</summary>
public sealed class FirstLevelTests : LessonTest
{
    private const STEP_V2 First = STEP_V2.Level01_SwipeWord;

    [Fact]
    public void Four_words_teach_the_directions_and_no_other_is_taken_before_its_turn()
    {
        Start(1);
        var shown = new List<string>();
        for (var part = 0; part < 4; part++)
        {
            var (word, placement) = AwaitWord();
            Assert.Equal(word, placement.word);
            shown.Add($"{Math.Abs(placement.verticalDirection)}{placement.horizontalDirection}");
            foreach (var other in Board.wordPlacements.FindAll(it => it != placement && !Board.foundWords.Contains(it.word)))
                DragOver(other);
            Assert.Equal(part, Board.foundWords.Count);
            DragOver(placement);
            Assert.Contains(word, Board.foundWords);
        }
        Assert.Equal(["01", "11", "0-1", "10"], shown);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 6));
        Assert.True(Vor.UserData.OnBoardingSteps[(int)First] && !Tutorial.IsShowingStep());
        Assert.False(Host.Find("Shade")?.Opacity > 0);
    }

    [Fact]
    public void Who_presses_other_letters_is_shown_the_last_word_too()
    {
        Start(1);
        for (var part = 0; part < 3; part++)
            DragOver(AwaitWord().Placement);
        AwaitWord();
        Host.Advance(1);
        Assert.Null(Host.Find("Pivot"));
        var found = Board.wordPlacements.Find(it => Board.foundWords.Contains(it.word))!;
        DragOver(found);
        DragOver(found);
        Assert.NotNull(Host.Find("Pivot"));
    }

    [Fact]
    public void Who_takes_long_is_told_nothing_but_the_lesson()
    {
        Start(1);
        AwaitWord();
        Assert.False(Host.AdvanceUntil(
            () => UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN), Vor.game_setup_v2.idle_message.idle_seconds + 5));
    }

    [Fact]
    public void Who_leaves_in_the_middle_finds_the_level_as_it_was_and_is_shown_the_rest()
    {
        Start(1);
        DragOver(AwaitWord().Placement);
        AwaitWord();
        Restart();
        Start(1);
        Assert.Single(Board.foundWords);
        while (Board.foundWords.Count < 4)
            DragOver(AwaitWord().Placement);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 6));
        Assert.False(Tutorial.IsShowingStep());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_that_happens_to_a_part_of_the_lesson_keeps_the_player_from_the_end(int part)
    {
        Start(1);
        for (var done = 0; done < part; done++)
            DragOver(AwaitWord().Placement);
        AwaitWord();
        Host.PressKey(new KeyPress(Key.Escape));
        Host.Tap(Host.Find("HomeButton")!);
        Host.Tap(Host.Find("RotateButton")!);
        Host.Tap(new Vector2(-500, -900));
        Host.App.NotifyFocus(false);
        Host.Advance(1);
        Host.App.NotifyFocus(true);
        Assert.True(Tutorial.IsShowingStep(First) && UIManager.Instance.ExistsInStack(ScreenIDs.GAME_SCREEN));
        // Another hand than the player's finds the word.
        if (part % 2 == 1)
            Send(new DebugFinishLevelEvent());
        else
            while (Board.foundWords.Count < 4)
                DragOver(AwaitWord().Placement);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 12));
    }

    [Fact]
    public void Words_that_find_themselves_count_nowhere_and_are_left_to_the_player()
    {
        Vor.on_boarding.first_on_boarding_mode = 2;
        Start(1);
        Assert.True(Host.AdvanceUntil(() => Tutorial.IsShowingStep(STEP_V2.Level01_Quick), 4));
        DragOver(Board.wordPlacements[0]);
        Assert.True(Host.AdvanceUntil(() => !Tutorial.IsShowingStep(), 15));
        Host.Advance(5);
        Assert.Equal((0, 0), (Board.foundWords.Count, Vor.UserData.WordsFound));
        Assert.DoesNotContain(Host.App.Scenes.FindAll<GameWord>(), word => word.IsHighlighted);
        foreach (var word in Board.wordPlacements.ToArray())
            DragOver(word);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 6));
    }

    [Theory]
    [InlineData(UITutorialScreen.Option01Mode)]
    [InlineData(UITutorialScreen.Option02Mode)]
    public void The_page_that_explains_the_directions_waits_to_be_read(int mode)
    {
        Vor.on_boarding.first_on_boarding_mode = mode;
        Start(1);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.TUTORIAL_SCREEN), 4));
        Host.Advance(1);
        Host.PressKey(new KeyPress(Key.Escape));
        Host.Advance(1);
        Assert.True(Tutorial.IsShowingStep(STEP_V2.Level01_TutorialPopup));
        Host.Tap(Host.Find("UnderstoodButton")!);
        Host.Advance(1);
        Assert.True(Tutorial.IsStepDone(STEP_V2.Level01_TutorialPopup) && !Tutorial.IsShowingStep());
        DragOver(Board.wordPlacements[0]);
        Assert.Single(Board.foundWords);
    }

    [Fact]
    public void Without_a_page_to_show_the_explanation_closes_by_itself()
    {
        Vor.on_boarding.first_on_boarding_mode = 0;
        Start(1);
        UIManager.Instance.QueuePush(ScreenIDs.TUTORIAL_SCREEN);
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.GAME_SCREEN));
    }

    [Fact]
    public void The_first_wall_of_blocks_is_taken_down_word_by_word()
    {
        Store.SetCampaignLevel(30);
        Open(new StartBlocksCampaignGameEvent(1, StartGameMode.Default));
        foreach (var (word, first, last) in (ReadOnlySpan<(string, string, string)>)[("OOPS", "2,3", "2,0"), ("STACK", "4,0", "0,0"), ("", "0,0", "4,0")])
        {
            Assert.True(Host.AdvanceUntil(
                () => word == "" ? !Tutorial.IsShowingStep() : Tutorial.CanInteractWithGame() && Tutorial.GetCurrentStepExpectedWord().Word == word, 6));
            Host.Advance(0.5);
            Host.Drag(Host.Find(first)!.WorldRect.Center, Host.Find(last)!.WorldRect.Center);
        }
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 12));
        Assert.True(Tutorial.IsStepDone(STEP_V2.Blocks_Swipe));
    }

    [Theory]
    [InlineData(480, 1040)]
    [InlineData(540, 960)]
    [InlineData(600, 800)]
    [InlineData(960, 1010)]
    [InlineData(1100, 960)]
    [InlineData(1280, 800)]
    public void The_message_covers_neither_the_word_nor_the_list(int width, int height)
    {
        Start(1);
        Host.Resize(width, height);
        for (var part = 0; part < 4; part++)
        {
            var (_, placement) = AwaitWord();
            Host.Advance(1);
            var message = Host.Find("UIMessageScreen_OnBoarding/Window")!.WorldRect;
            Assert.True(Host.App.Screen.WindowRect.Contains(message.Min) && Host.App.Screen.WindowRect.Contains(message.Max));
            for (var i = 0; i < placement.word.Length; i++)
                Assert.False(message.Overlaps(Host.Find($"{placement.CellOf(i).col},{placement.CellOf(i).row}")!.WorldRect));
            Assert.False(message.Overlaps(Host.Find("WordsToFind")!.WorldRect));
            // Below the third word there is the hand. Where it needs all the room, the message stands on found letters.
            if (part != 2 || width > height)
                Assert.DoesNotContain(Tutorial.CharacterItems, row => row.Any(letter => message.Overlaps(letter.Node.WorldRect)));
            DragOver(placement);
        }
    }

    private (string Word, Board.WordPlacement Placement) AwaitWord()
    {
        Assert.True(Host.AdvanceUntil(IsAsked, 4));
        var (word, placement) = Tutorial.GetCurrentStepExpectedWord();
        return (word, placement!);

        static bool IsAsked() => Tutorial.IsShowingStep(First) && Tutorial.CanInteractWithGame()
            && !Board.foundWords.Contains(Tutorial.GetCurrentStepExpectedWord().Word);
    }
}
