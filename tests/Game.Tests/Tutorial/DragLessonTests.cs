using System.Numerics;
using static Tallowmere.OnBoardingManager;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>A new player's first saying with words to drag.</summary>
public sealed class DragLessonTests : LessonTest
{
    private static DragBoard Words => Store.ShuffleQuotesGameManager.DragBoard!;

    [Theory]
    [InlineData("tap word", "tap gap")]
    [InlineData("carry")]
    [InlineData("miss", "carry")]
    [InlineData("miss", "tap gap")]
    [InlineData("tap word", "leave", "tap gap")]
    [InlineData("miss", "leave", "carry")]
    [InlineData("widen", "carry")]
    [InlineData("tap word", "widen", "tap gap")]
    public void The_first_word_comes_back_by_taps_and_by_drags_and_the_lesson_is_over(params string[] ways)
    {
        Begin();
        var gap = Words.Gaps.Find(static gap => !gap.IsFilled)!.Word;
        foreach (var way in ways)
        {
            Assert.True(Host.AdvanceUntil(static () => Tutorial.IsShowingStep(), 4));
            Host.Advance(0.5);
            Do(way, PlaceOf($"Word_{gap}"), PlaceOf($"Gap_{gap}"));
        }
        Host.Advance(1);
        Assert.True(Words.Gaps.Find(it => it.Word == gap)!.IsFilled);
        Assert.Equal((false, true, true), (Tutorial.IsShowingStep(), Tutorial.IsStepDone(STEP_V2.Draggable_Mode_01), Tutorial.IsStepDone(STEP_V2.Draggable_Mode_02)));
        var next = Words.Gaps.Find(static gap => !gap.IsFilled)!;
        Host.Drag(PlaceOf($"Word_{next.Word}"), PlaceOf($"Gap_{next.Word}"));
        Assert.True(next.IsFilled);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1105, 691)]
    public void The_hand_that_shows_the_word_is_seen_as_a_whole(int width, int height)
    {
        Host.Resize(width, height);
        Begin();
        Assert.True(Host.AdvanceUntil(static () => Tutorial.IsShowingStep(), 4));
        Host.Advance(1);
        var (window, hand) = (Host.App.Screen.WindowRect, Host.Find("Hand/Pivot/Figure")!.WorldRect);
        Assert.True(window.Contains(hand.Min) && window.Contains(hand.Max), $"{hand} is not in {window}");
    }

    private void Do(string way, Vector2 word, Vector2 gap)
    {
        switch (way)
        {
            case "tap word":
                Host.Tap(word);
                break;
            case "tap gap":
                Host.Tap(gap);
                break;
            case "carry":
                Host.Drag(word, gap);
                break;
            case "miss":
                Host.Drag(word, new Vector2(word.X, -900));
                break;
            case "widen":
                Host.Resize(1280, 720);
                Host.Advance(0.1);
                Assert.True(Host.App.Screen.WindowRect.Contains(Host.Find("Words")!.WorldRect.Min));
                break;
            case "leave":
                Restart();
                Begin();
                break;
        }
    }

    private void Begin() => Open(new StartShuffleQuotesGameEvent(1, StartGameMode.Default));
}
