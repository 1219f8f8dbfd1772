namespace Fernhollow.Engine;

/// <summary>The keys that the game knows by name. Typed text arrives as text.</summary>
public enum Key
{
    Unknown,
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    A,
    C,
    E,
    V,
    X,
    F1,
    F2,
    F3,
    F4,
    F5,
    F11,
    F12,
}

public readonly record struct KeyPress(Key Key, bool Shift = false, bool Control = false, bool IsRepeat = false);
