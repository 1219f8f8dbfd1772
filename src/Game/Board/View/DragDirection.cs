namespace Tallowmere;

/// <summary>Which way a drag went first. The selection sound climbs that way and falls on the way back.</summary>
public enum DragDirection
{
    None = 0,

    /// <summary>Down.</summary>
    HorizontalForward = 1,

    /// <summary>Up.</summary>
    HorizontalBackwards = 2,

    /// <summary>Right, within a row.</summary>
    VerticalForward = 3,

    /// <summary>Left, within a row.</summary>
    VerticalBackwards = 4,
}

internal static class DragDirections
{
    public static DragDirection Between(Position from, Position to) => (to.row - from.row, to.col - from.col) switch
    {
        ( > 0, _) => DragDirection.HorizontalForward,
        ( < 0, _) => DragDirection.HorizontalBackwards,
        (_, > 0) => DragDirection.VerticalForward,
        (_, < 0) => DragDirection.VerticalBackwards,
        _ => DragDirection.None,
    };
}
