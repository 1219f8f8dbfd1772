using System.Numerics;

namespace Tallowmere;

/// <summary>
/// How screens come and go unless they say otherwise: the window grows from 0.8 to its size, a little beyond it and back, while
/// everything fades in; it leaves faster. A screen without a window grows less, since it fills the whole view.
/// </summary>
internal static class ScreenMotion
{
    /// <summary>Name of the part that grows. What stands beside it, such as a dimmed ground, only fades.</summary>
    public const string Window = "Window";

    private const float EntrySeconds = 0.3f;
    private const float ExitSeconds = 0.16f;

    private const string Entry = "Window_D_Entry";
    private const string Exit = "Window_D_Exit";

    public static Animator AddTo(Node screen)
    {
        var window = screen.Find(Window);
        var (moving, small) = window == null ? (screen, 0.96f) : (window, 0.8f);
        return screen.Add<Animator>()
            .AddState(Constants.ANIMATION_WINDOW_HIDDEN, 0, (_, _) => Pose(0, small))
            .AddState(Constants.ANIMATION_WINDOW_STANDBY, 0, (_, _) => Pose(1, 1))
            .AddState(Entry, EntrySeconds, (_, t) => Pose(Math.Min(1, t * 3), small + (1 - small) * Eases.OutBack(t)), Constants.ANIMATION_WINDOW_STANDBY)
            .AddState(Exit, ExitSeconds, (_, t) => Pose(1 - t, 1 - (1 - small) * Eases.InQuad(t)), Constants.ANIMATION_WINDOW_HIDDEN)
            .When(Constants.BOOL_OPEN, true, Entry)
            .When(Constants.BOOL_OPEN, false, Exit);

        void Pose(float opacity, float scale)
        {
            screen.Opacity = opacity;
            moving.Scale = new Vector2(scale);
        }
    }
}
