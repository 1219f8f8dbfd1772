namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>A new player's first letter wheel.</summary>
public sealed class WheelLessonTests : LessonTest
{
    [Fact]
    public void A_hand_draws_the_answer_until_the_player_touches_a_letter()
    {
        Open(new StartConnectQuotesGameEvent(1, StartGameMode.Default));
        var screen = UIManager.Instance.GetScreen(ScreenIDs.WORD_CONNECT_SCREEN)!.Node;
        var line = screen.GetBelow<Line>()!;
        Assert.True(Host.AdvanceUntil(() => line.Points.Count > 3, 12));
        Assert.True(Host.AdvanceUntil(() => line.Points.Count == 0, 12));
        Assert.False(Store.ConnectQuotesGameManager.IsLevelCompleted);
        Host.Tap(screen.GetBelow<LetterTile>()!.Node.WorldRect.Center);
        Host.Advance(1);
        Assert.Equal((false, 0), (Tutorial.IsShowingStep(), line.Points.Count));
        Assert.True(Tutorial.IsStepDone(OnBoardingManager.STEP_V2.Connect_Mode));
    }
}
