using System.Numerics;

namespace Tallowmere;

/// <summary>
/// How a button answers: pressed, its surface sinks into the edge and what stands on it goes along; switched off, it turns
/// grey; under the keyboard, it wears a bright rim.
/// </summary>
public sealed class PressLook : Component
{
    private Button _button = null!;
    private Shape _shape = null!;
    private Vector2 _facePosition;

    public ButtonColor Color { get; set; }

    /// <summary>Holds what stands on the surface.</summary>
    public Node? Face { get; set; }

    /// <summary>Shows the button in another colour.</summary>
    public void SetColor(ButtonColor color)
    {
        Color = color;
        Show();
    }

    protected override void OnCreate()
    {
        _button = Get<Button>()!;
        _shape = Get<Shape>()!;
        _facePosition = Face?.Position ?? Vector2.Zero;
        _button.StateChanged += Show;
    }

    protected override void OnStart() => Show();

    protected override void OnDestroy() => _button.StateChanged -= Show;

    private void Show()
    {
        _shape.Style = _button.Interactable ? Palette.Button(Color) : Palette.OffButton;
        FocusRim.Follow(_button, Node);
        var sink = _button.IsPressed ? 0.9f : 0;
        App.Tweens.To(() => _shape.Sink, sink, _button.IsPressed ? 0.05f : 0.14f, Sink).On(this, nameof(Shape.Sink));
    }

    private void Sink(float sink)
    {
        _shape.Sink = sink;
        if (Face != null)
            Face.Position = _facePosition - new Vector2(0, sink * _shape.Style.Depth);
    }
}
