using System.Numerics;

namespace Fernhollow.Engine;

// What a component implements to hear of the pointer. An event goes to the nearest node under the pointer and from there up, to the
// first node that has components for this kind of event. All of them hear it, in the order in which they were added.

public interface IPressable
{
    void OnPress(Pointer pointer);

    /// <summary>Follows every press, wherever the pointer is then, also when the press became a drag.</summary>
    void OnRelease(Pointer pointer);
}

public interface IClickable
{
    /// <summary>Pressed and released on this node without a drag in between.</summary>
    void OnClick(Pointer pointer);
}

public interface IHoverable
{
    void OnEnter(Pointer pointer);

    void OnLeave(Pointer pointer);
}

public interface IDraggable
{
    /// <summary>Asked when a pressed pointer has moved a little. Who declines leaves the drag to those above.</summary>
    bool TakesDrag(Pointer pointer) => true;

    void OnDragStart(Pointer pointer);

    void OnDrag(Pointer pointer);

    void OnDragEnd(Pointer pointer);
}

public interface IWheelable
{
    /// <summary>False lets those above have it.</summary>
    bool OnWheel(Pointer pointer, Vector2 amount);
}

/// <summary>Something that the pointer can meet. Drawings are met where they draw; others may add areas of their own.</summary>
public interface IHitArea
{
    /// <summary>The point is given from the node's pivot.</summary>
    bool IsHit(Vector2 local);
}

/// <summary>Something that the keyboard can be sent to.</summary>
public interface IFocusable
{
    bool CanFocus => true;

    void OnFocusGained();

    void OnFocusLost();

    /// <summary>False leaves the key to the game.</summary>
    bool OnKey(KeyPress key);

    void OnText(string text) { }

    /// <summary>True while the device should offer its keyboard or input method.</summary>
    bool WantsText => false;
}

/// <summary>An invisible area that catches the pointer, as large as its node and a margin around it.</summary>
public sealed class HitArea : Component, IHitArea
{
    public float Margin { get; set; }

    public bool IsHit(Vector2 local) => Enabled && Node.LocalRect.Grow(Margin).Contains(local);
}
