using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>A game that explains itself, as to a new player.</summary>
public abstract class LessonTest : LevelTest
{
    protected override bool ShowsBoard => true;

    protected override bool HasLessons => true;

    protected static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    /// <summary>What is said has a button.</summary>
    protected static bool HasButton => TopButton != null;

    private static TextButton? TopButton => UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<TextButton>().Find(static it => it.Node.ActiveInTree);

    /// <summary>Presses the button of what is said, or beside it.</summary>
    protected void PressButton()
    {
        if (TopButton is { } button)
            Assert.True(Host.Tap(button.Node));
        else
            Host.Tap(new System.Numerics.Vector2(-520, 500));
    }
}
