namespace Tallowmere;

/// <summary>
/// How far the player has come on the path: which buttons are completed, which one is open, and how far the line is filled. It is
/// settled at every moment; whatever comes into view is drawn from it.
/// </summary>
/// <remarks>Lines are measured in pieces of the path: 2.5 is the middle of the third one.</remarks>
public sealed class PathState(PathLayout layout)
{
    /// <summary>The button in the middle of what happens. One more than there are when the whole path is behind the player.</summary>
    public int Selected { get; private set; } = 1;

    /// <summary>The last completed button; 0 for none.</summary>
    public int Completed { get; private set; }

    /// <summary>The next one that can be played; 0 while there is none.</summary>
    public int Open { get; private set; }

    /// <summary>How far the path behind the player is filled.</summary>
    public float Walked { get; set; }

    /// <summary>How far the way to the open button is filled.</summary>
    public float Reached { get; set; }

    /// <summary>The place of the selected button, counted from the foot of the path.</summary>
    public int CurrentFilledSlot => layout.SlotOf(Selected);

    /// <summary>Everything before a button is completed, and the button is open.</summary>
    public void JumpTo(int button)
    {
        Selected = Math.Clamp(button, 1, layout.Buttons + 1);
        Completed = Selected - 1;
        if (Selected > layout.Buttons)
        {
            (Open, Walked, Reached) = (0, layout.Segments.Count, layout.Segments.Count);
            return;
        }
        Open = Selected;
        Walked = Completed == 0 ? 0 : LineBehind(Completed);
        Reached = layout.LineTo(CurrentFilledSlot);
    }

    /// <summary>The selected button is completed, and the line behind the player reaches it.</summary>
    public void CompleteSelected()
    {
        if (Selected > layout.Buttons)
            return;
        (Completed, Open) = (Selected, 0);
        Walked = Math.Max(Walked, layout.LineTo(CurrentFilledSlot));
    }

    /// <summary>To a completed button, and on to the flower where a chapter ends.</summary>
    private float LineBehind(int button) => layout.LineTo(layout.SlotOf(button) + (layout.HasMedal(button) ? 1 : 0));

    public PathButton.State StateOf(int button) =>
        button <= Completed ? PathButton.State.Completed : button == Open ? PathButton.State.Available : PathButton.State.Unavailable;
}
