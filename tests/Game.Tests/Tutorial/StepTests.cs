using System.Linq;
using static Tallowmere.OnBoardingManager;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>Each lesson in the middle of a level, and all that can happen to it.</summary>
public sealed class StepTests : LessonTest
{
    private int _presses;

    /// <summary>All lessons that aren't over with a word.</summary>
    public static TheoryData<STEP_V2> Steps => new(
        STEP_V2.WORD_LIST, STEP_V2.Unlock_Hint, STEP_V2.Unlock_Fan, STEP_V2.Unlock_Bomb, STEP_V2.Unlock_ExtraWords, STEP_V2.XPWords, STEP_V2.HiddenCharacters,
        STEP_V2.BrainPoints, STEP_V2.BrainPointsLost, STEP_V2.CompetitiveMode, STEP_V2.BlocksMode, STEP_V2.DraggableMode, STEP_V2.Unlock_DailyGift,
        STEP_V2.Unlock_DailyChallenge, STEP_V2.Unlock_CompetitiveMode_Home, STEP_V2.Unlock_CompetitiveMode_Campaign, STEP_V2.Unlock_ExperimentalMode_Home,
        STEP_V2.Unlock_ExperimentalMode_Campaign);

    [Theory]
    [MemberData(nameof(Steps))]
    public void A_lesson_is_over_when_it_is_understood_and_never_comes_again(STEP_V2 step)
    {
        Show(step);
        var element = Host.Find("Lesson")!;
        var isPressed = Tutorial.IsStepElementToClick(element);
        if (isPressed)
            Host.Tap(element);
        else
            PressButton();
        Host.Advance(1);
        Assert.Equal((false, true, false), (Tutorial.IsShowingStep(), Tutorial.IsStepDone(step), Tutorial.StartStepIfNotCompleted(step)));
        Assert.Equal(isPressed ? 1 : 0, _presses);
        ExpectAsBefore(element);
        PlayOn();
    }

    [Theory]
    [MemberData(nameof(Steps))]
    public void A_lesson_that_is_cut_off_locks_nothing_and_comes_again(STEP_V2 step)
    {
        Show(step);
        var element = Host.Find("Lesson")!;
        Host.PressKey(new KeyPress(Key.Escape));
        Host.App.NotifyFocus(false);
        Host.Advance(0.5);
        Host.App.NotifyFocus(true);
        Host.Resize(1280, 800);
        Host.Advance(0.5);
        if (Tutorial.IsShowingStep())
        {
            Send(new GameCancelEvent());
            Host.Advance(0.5);
            Assert.Equal((false, false), (Tutorial.IsShowingStep(), Tutorial.IsStepDone(step)));
        }
        ExpectAsBefore(element);
        UIManager.Instance.QueuePopAll();
        Host.Advance(1);
        Assert.Empty(Messages());
        Vor.UserData.CompleteOnBoardingStep((int)step);
        Start(4);
        PlayOn();
    }

    [Theory]
    [InlineData(STEP_V2.WORD_LIST)]
    [InlineData(STEP_V2.Unlock_ExtraWords)]
    [InlineData(STEP_V2.BrainPoints)]
    [InlineData(STEP_V2.BrainPointsLost)]
    [InlineData(STEP_V2.XPWords)]
    [InlineData(STEP_V2.HiddenCharacters)]
    public void A_press_beside_what_only_has_to_be_read_closes_it(STEP_V2 step)
    {
        Show(step);
        Host.Tap(new System.Numerics.Vector2(-530, -400));
        Host.Advance(1);
        Assert.Equal((false, true), (Tutorial.IsShowingStep(), Tutorial.IsStepDone(step)));
        PlayOn();
    }

    [Theory]
    [InlineData(STEP_V2.WORD_LIST)]
    [InlineData(STEP_V2.Unlock_ExtraWords)]
    public void A_word_that_is_drawn_under_a_message_counts_and_takes_the_message_away(STEP_V2 step)
    {
        Show(step);
        var word = Board.wordPlacements[0];
        DragOver(word);
        Host.Advance(1);
        Assert.Equal((true, false, true), (Board.foundWords.Contains(word.word), Tutorial.IsShowingStep(), Tutorial.IsStepDone(step)));
        PlayOn();
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1105, 691)]
    public void What_is_said_of_bonus_words_leaves_their_coins_in_sight(int width, int height)
    {
        Host.Resize(width, height);
        Store.SetCampaignLevel(8);
        Start(8);
        Host.Advance(1);
        Assert.True(Tutorial.StartStep(STEP_V2.Unlock_ExtraWords));
        Host.Advance(1);
        Assert.False(Host.Find("UiInfoOverlay/Window")!.WorldRect.Overlaps(Host.Find("Header/Coins")!.WorldRect));
    }

    [Theory]
    [InlineData(600, 800, 1)]
    [InlineData(960, 1010, 1)]
    [InlineData(900, 700, 0)]
    public void What_is_said_of_the_list_and_of_hints_can_be_read_in_a_narrow_place_and_leaves_most_letters_free(int width, int height, int columns)
    {
        Host.Resize(width, height);
        Start(4);
        foreach (var step in (STEP_V2[])[STEP_V2.WORD_LIST, STEP_V2.Unlock_Hint, STEP_V2.Unlock_Bomb])
        {
            Host.Advance(1);
            Assert.True(Tutorial.StartStep(step));
            Host.Advance(1);
            var balloon = Host.Find("UiInfoOverlay/Window")!.WorldRect;
            Assert.True(balloon.Width >= 300 && Host.App.Screen.WindowRect.Contains(balloon.Min) && Host.App.Screen.WindowRect.Contains(balloon.Max));
            Assert.All(Tutorial.CharacterItems, row => Assert.True(row.Count(letter => balloon.Overlaps(letter.Node.WorldRect)) <= columns));
            Tutorial.CloseStep(step);
        }
    }

    [Fact]
    public void Two_lessons_at_a_time_end_one_after_the_other()
    {
        Show(STEP_V2.BrainPointsLost);
        Assert.True(Tutorial.StartStep(STEP_V2.BlocksMode));
        Host.Advance(1);
        Tutorial.CloseStep(STEP_V2.BrainPointsLost);
        Host.Advance(1);
        Assert.True(Tutorial.IsShowingStep(STEP_V2.BlocksMode) && Host.Find("Shade")!.Opacity == 1);
        PressButton();
        Host.Advance(1);
        Assert.False(Tutorial.IsShowingStep() || Host.Find("Shade") != null);
        PlayOn();
    }

    [Fact]
    public void A_lesson_that_is_not_urgent_waits_for_the_one_before()
    {
        Show(STEP_V2.BrainPointsLost);
        Assert.True(Tutorial.StartStep(STEP_V2.BlocksMode, 0.2f));
        Host.Advance(1);
        Assert.Equal((true, false), (Tutorial.IsShowingStep(STEP_V2.BrainPointsLost), Tutorial.IsShowingStep(STEP_V2.BlocksMode)));
        PressButton();
        Host.Advance(1);
        Assert.Equal((false, true), (Tutorial.IsShowingStep(STEP_V2.BrainPointsLost), Tutorial.IsShowingStep(STEP_V2.BlocksMode)));
        PressButton();
        Host.Advance(1);
        PlayOn();
    }

    /// <summary>Starts a lesson over a level, with a button of its own to point at.</summary>
    private void Show(STEP_V2 step)
    {
        foreach (var known in (STEP_V2[])[STEP_V2.Unlock_Hint, STEP_V2.Unlock_Fan, STEP_V2.Unlock_Bomb])
            Vor.UserData.CompleteOnBoardingStep((int)known);
        Start(4);
        Host.Advance(1);
        Assert.False(Tutorial.IsShowingStep());
        ((List<bool>)Vor.UserData.OnBoardingSteps)[(int)step] = false;
        var screen = UIManager.Instance.GetTopScreen()!;
        var element = new Node("Lesson", screen.Node).Sized(200, 100);
        element.Add<HitArea>();
        element.Add<Button>().AddListener(Press);
        Tutorial.SetStepElementToClick(step, element, Press);
        Assert.True(Tutorial.StartStep(step, 0.2f));
        Host.Advance(1.5);
        Assert.True(Tutorial.IsShowingStep(step));

        void Press() => _presses++;
    }

    /// <summary>What the lesson spoke of lies where it lay, and does what it did.</summary>
    private void ExpectAsBefore(Node element)
    {
        var presses = _presses;
        element.Get<Button>()!.Click();
        Assert.Equal((null, presses + 1), (element.Sorting, _presses));
    }

    private static List<UIScreen.ID> Messages() =>
        new List<UIScreen.ID>
            {
                ScreenIDs.MESSAGE_ON_BOARDING_SCREEN, ScreenIDs.BALLON_POPUP, ScreenIDs.MESSAGE_SCREEN, ScreenIDs.AVATAR_MODE_TUTORIAL,
                ScreenIDs.END_GAME_MESSAGE_SCREEN,
            }
            .FindAll(UIManager.Instance.ExistsInStack);

    /// <summary>A word can be found, and the way home is open.</summary>
    private void PlayOn()
    {
        Host.Advance(1);
        Assert.Empty(Messages());
        var word = Board.wordPlacements.Find(it => !Board.foundWords.Contains(it.word))!;
        DragOver(word);
        Host.Advance(1);
        Assert.Contains(word.word, Board.foundWords);
        Host.Tap(Host.Find("HomeButton")!);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 4));
    }
}
