namespace Tallowmere;

/// <summary>A bright line around what the keyboard would press. Nobody sees it who plays with a pointer.</summary>
internal static class FocusRim
{
    private const float Distance = 8;
    private const string Name = "FocusRim";

    private static readonly ShapeStyle Line = new(Color.Clear) { Border = "#F6A623", BorderWidth = 7 };

    /// <summary>Shows the line around a node while the button has the keyboard.</summary>
    public static void Follow(Button button, Node around)
    {
        var isShown = button.IsFocused && button.App.Input.Focus.IsVisible;
        var rim = around.Find(Name);
        if (rim == null && isShown)
        {
            rim = new Node(Name, around) { CatchesPointer = false }.Stretch(-Distance, -Distance, -Distance, -Distance);
            rim.Add(new Shape(Line, around.Get<Shape>()?.Radius + Distance ?? Shape.Round));
        }
        rim?.Active = isShown;
    }
}
