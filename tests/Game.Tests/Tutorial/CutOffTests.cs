using System.Numerics;
using static Tallowmere.OnBoardingManager;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>Each lesson where a player meets it, and all that can come between.</summary>
public sealed class CutOffTests : LessonTest
{
    /// <summary>A lesson, and one of its parts.</summary>
    public static TheoryData<STEP_V2, int> Lessons => new()
    {
        { STEP_V2.WORD_LIST, 0 }, { STEP_V2.Unlock_Hint, 0 }, { STEP_V2.Unlock_Fan, 0 }, { STEP_V2.Unlock_Bomb, 0 }, { STEP_V2.Unlock_ExtraWords, 0 },
        { STEP_V2.XPWords, 0 }, { STEP_V2.HiddenCharacters, 0 }, { STEP_V2.BrainPoints, 0 }, { STEP_V2.BrainPointsLost, 0 },
        { STEP_V2.CompetitiveMode, 0 }, { STEP_V2.BlocksMode, 0 }, { STEP_V2.DraggableMode, 0 }, { STEP_V2.Unlock_ExperimentalMode_Campaign, 0 },
        { STEP_V2.Blocks_Swipe, 0 }, { STEP_V2.Blocks_Swipe, 1 }, { STEP_V2.Blocks_Swipe_Short, 0 }, { STEP_V2.Blocks_Swipe_Short, 1 },
        { STEP_V2.Connect_Mode, 0 }, { STEP_V2.Draggable_Mode_01, 0 }, { STEP_V2.Draggable_Mode_02, 0 },
    };

    [Theory]
    [MemberData(nameof(Lessons))]
    public void Whatever_cuts_a_lesson_off_it_comes_again_until_it_is_over_and_then_never(STEP_V2 step, int part)
    {
        foreach (var cut in (Action[])[PressEscape, TapHome, LookAway, TouchBeside, Restart, Kill])
        {
            if (!Tutorial.IsShowingStep(step))
            {
                Assert.True(IsMet(step), $"It doesn't come before {cut.Method.Name}.");
                for (var done = 0; done < part; done++)
                    Follow();
                Assert.True(Tutorial.IsShowingStep(step));
            }
            cut();
            Host.Advance(1);
            // Whoever presses beside a message has read it. Here that is forgotten.
            ((List<bool>)Vor.UserData.OnBoardingSteps)[(int)step] = false;
        }
        Assert.True(IsMet(step));
        while (Tutorial.IsShowingStep(step))
            Follow();
        Assert.True(Tutorial.IsStepDone(step));
        Assert.True(CanGoOn());
        Assert.False(IsMet(step));
    }

    [Theory]
    [InlineData(480, 1000)]
    [InlineData(540, 960)]
    [InlineData(600, 800)]
    [InlineData(1000, 700)]
    public void What_is_said_of_points_stands_between_them_and_the_mascot(int width, int height)
    {
        Host.Resize(width, height);
        Assert.True(IsMet(STEP_V2.BrainPoints));
        Host.Advance(1);
        foreach (var said in (string[])["UIEndGameMessage_TEST/Window/Main", "ConfirmButton"])
        {
            var place = Host.Find(said)!.WorldRect;
            Assert.False(place.Overlaps(Host.Find("Panel/Brain")!.WorldRect) || place.Overlaps(Host.Find("Card/Points")!.WorldRect));
        }
    }

    [Fact]
    public void Nobody_is_invited_to_a_saying_when_none_waits()
    {
        KnowAllBut(STEP_V2.Unlock_ExperimentalMode_Campaign);
        ComeHome();
        Win(61);
        Assert.False(Host.AdvanceUntil(static () => Tutorial.IsShowingStep(), 5));
    }

    private static void KnowAllBut(STEP_V2 step)
    {
        for (var other = STEP_V2.Level01_SwipeWord; other < STEP_V2.Count; other++)
        {
            // The invitation to sayings has two ways.
            if (other != step && other != STEP_V2.Unlock_ExperimentalMode_Home)
                Vor.UserData.CompleteOnBoardingStep((int)other);
        }
    }

    /// <summary>Brings a player who knows all the rest to the moment of a lesson.</summary>
    private bool IsMet(STEP_V2 step)
    {
        KnowAllBut(step);
        ComeHome();
        switch (step)
        {
            case STEP_V2.WORD_LIST:
                Play(2);
                break;
            case STEP_V2.Unlock_Hint:
                Play(3);
                break;
            case STEP_V2.Unlock_Fan:
                Play(6);
                break;
            case STEP_V2.Unlock_Bomb:
                Play(9);
                break;
            case STEP_V2.XPWords:
                Play(10);
                break;
            case STEP_V2.HiddenCharacters:
                Play(15);
                break;
            case STEP_V2.Unlock_ExtraWords:
                Play(8);
                Host.Advance(1);
                var word = Board.extraWordPlacements.Find(static it => !Board.foundExtraWords.Contains(it.word))!;
                DragOver(word);
                break;
            case STEP_V2.BrainPoints:
                Win(5);
                break;
            case STEP_V2.BrainPointsLost:
                Vor.BrainScoreLostToday = true;
                Win(7);
                break;
            case STEP_V2.Unlock_ExperimentalMode_Campaign:
                Vor.UserData.AddExtraModeLevel(UserData.ExtraGameModes.Draggable, 60);
                Win(61);
                break;
            case STEP_V2.CompetitiveMode:
                ComeHome(20);
                break;
            case STEP_V2.BlocksMode:
                ComeHome(44);
                break;
            case STEP_V2.DraggableMode:
                ComeHome(60);
                break;
            case STEP_V2.Blocks_Swipe:
                Open(new StartBlocksCampaignGameEvent(1, StartGameMode.Default));
                break;
            case STEP_V2.Blocks_Swipe_Short:
                Open(new StartBlocksQuotesGameEvent(1, StartGameMode.FreshGame));
                break;
            case STEP_V2.Connect_Mode:
                Open(new StartConnectQuotesGameEvent(1, StartGameMode.FreshGame));
                break;
            default:
                Open(new StartShuffleQuotesGameEvent(1, StartGameMode.FreshGame));
                break;
        }
        return Host.AdvanceUntil(() => Tutorial.IsShowingStep(step), 5);
    }

    private void Play(int level)
    {
        Store.SetCampaignLevel(level - 1);
        Start(level, StartGameMode.FreshGame);
    }

    private void Win(int level)
    {
        Play(level);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN), 12));
    }

    private void ComeHome(int level = 30)
    {
        // Screens may be on their way.
        Host.Advance(1);
        Store.SetCampaignLevel(level);
        GoHome();
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance is { IsManagerReady: true } manager && manager.ExistsInStack(ScreenIDs.HOME_SCREEN), 3));
    }

    /// <summary>Does what the lesson asks for.</summary>
    private void Follow()
    {
        Host.Advance(1);
        var (word, placement) = Tutorial.GetCurrentStepExpectedWord();
        if (Store.GetCurrentBlocksManager()?.SelectableWords.Find(it => it.word == word) is { } blocks)
        {
            var (first, last) = (blocks.CellOf(0), blocks.CellOf(word.Length - 1));
            Host.Drag(PlaceOf($"{first.Col},{first.Row}"), PlaceOf($"{last.Col},{last.Row}"));
        }
        else if (HasButton || Lifted().Find(static it => Tutorial.IsStepElementToClick(it) || it.Get<LetterTile>() != null) is not { } thing)
        {
            PressButton();
        }
        else
        {
            Host.Tap(thing);
        }
        Host.Advance(2);
    }

    private void PressEscape() => Host.PressKey(new KeyPress(Key.Escape));

    private void TapHome() => Host.Tap(Host.Find("HomeButton")?.WorldRect.Center ?? default);

    private void TouchBeside() => Host.Tap(new Vector2(-530, 560));

    private void LookAway()
    {
        Host.App.NotifyFocus(false);
        Host.Advance(1);
        Host.App.NotifyFocus(true);
    }

    /// <summary>Nothing lies over the way on.</summary>
    private bool CanGoOn() => Array.Exists(["HomeButton", "PlayButton"], name => Host.Find(name) is { } button && Host.Tap(button));

    /// <summary>What lies over the shade.</summary>
    private List<Node> Lifted() => Host.App.Scenes.FindAll<OverrideCanvasPosition>().ConvertAll(static it => it.Node);
}
