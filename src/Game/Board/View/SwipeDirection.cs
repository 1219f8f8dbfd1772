using System.Numerics;

namespace Tallowmere;

/// <summary>Which way a word lies that the tutorial wants to show.</summary>
public enum SwipeDirection
{
    Any = 0,
    Vertical = 1,
    Horizontal = 2,
    Diagonal = 3,
}

/// <summary>The tutorial wants to see how a word is found: the board draws over one by itself.</summary>
/// <param name="Length">Seconds from its first letter to its last.</param>
/// <param name="OnPointerDown">Hears where the finger that nobody sees comes down, …</param>
/// <param name="OnDrag">… where it is, …</param>
/// <param name="OnCompleted">… and that it has gone.</param>
public readonly record struct SimulateDragWordEvent(
    float Length, SwipeDirection Direction, Action<Vector2>? OnPointerDown, Action<Vector2>? OnDrag, Action? OnCompleted) : IFluxEvent;
