using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A desktop feels no tilt, so the pointer leans it: gently, towards the side of the window where it is.</summary>
internal sealed class PointerLean
{
    // A hand that is held out, not one that turns over.
    private const float Most = 0.3f;

    // The lean follows the pointer by this share of the way in a second, roughly.
    private const float Pace = 5;

    private readonly App _app;
    private Vector2 _lean;

    public PointerLean(App app)
    {
        _app = app;
        Set(Vector2.Zero);
    }

    public void Advance(double seconds)
    {
        var pointer = _app.Input.Find(Pointer.Mouse)?.Position ?? Vector2.Zero;
        var goal = Vector2.Clamp(pointer * 2 / _app.Screen.WindowSize, -Vector2.One, Vector2.One) * Most;
        if (goal == _lean)
            return;
        var next = Vector2.Lerp(_lean, goal, 1 - MathF.Exp(-Pace * (float)seconds));
        // What nobody would see any more comes to rest, so that a still screen stays still.
        Set(Vector2.Distance(next, goal) < 0.004f ? goal : next);
    }

    private void Set(Vector2 lean)
    {
        _lean = lean;
        _app.Device.Gravity = new Vector3(lean, -MathF.Sqrt(1 - lean.LengthSquared()));
    }
}
