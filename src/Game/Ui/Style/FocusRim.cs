namespace Tallowmere;

/// <summary>A bright line around what the keyboard would press. Nobody sees it who plays with a pointer.</summary>
internal static class FocusRim
{
    // Buttons may be as golden as the line: what shines through between them keeps them apart.
    private const float Distance = 15;
    private const string Name = "FocusRim";

    private static readonly ShapeStyle Line = new(Color.Clear) { Border = "#F6A623", BorderWidth = 7 };

    /// <summary>For a button without a look of its own. It is as round as its shape, or as is said.</summary>
    public static Button WithRim(this Button button, float radius = Shape.Round)
    {
        button.StateChanged += () => Follow(button, button.Node, radius);
        return button;
    }

    /// <summary>Shows the line around a node while the button has the keyboard.</summary>
    public static void Follow(Button button, Node around, float radius = Shape.Round)
    {
        var isShown = button.IsFocused && button.App.Input.Focus.IsVisible;
        var rim = around.Find(Name);
        if (rim == null && isShown)
        {
            rim = new Node(Name, around) { CatchesPointer = false }.Stretch(-Distance, -Distance, -Distance, -Distance);
            rim.Add(new Shape(Line, (around.Get<Shape>()?.Radius ?? radius) + Distance));
        }
        rim?.Active = isShown;
    }
}
