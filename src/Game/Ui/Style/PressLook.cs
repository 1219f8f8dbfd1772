using System.Numerics;

namespace Tallowmere;

/// <summary>
/// How a button answers: under the mouse it rises and brightens; pressed, its surface sinks into the edge and what stands on it
/// goes along; let go, it springs up; switched off, it turns pale; under the keyboard, it wears a bright rim.
/// </summary>
public sealed class PressLook : MonoObserver
{
    private const float Pressed = 0.9f;
    private const float Raised = -0.35f;

    // Of dark signs on a pale button that is switched off.
    private const float Faint = 0.75f;

    private static readonly Ease Spring = new Curve((0, 0), (0.4f, 1.45f), (0.72f, 0.85f), (1, 1));

    private Button _button = null!;
    private Shape _shape = null!;
    private Vector2 _facePosition;
    private float _goal;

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
        if (GameStore.HasInstance)
            RegisterEvent<GameStore, ChangedThemeEvent>(_ => Show());
    }

    /// <summary>A button that went to sleep under the mouse wakes up at rest.</summary>
    protected override void OnEnable() => Show();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _button.StateChanged -= Show;
    }

    private void Show()
    {
        var isLit = _button is { Interactable: true, IsHovered: true };
        var theme = Vor.Initialized ? Vor.ConfigData.CurrentTheme : Theme.Nature;
        _shape.Style = !_button.Interactable ? Palette.DeadButton(Color, theme) : isLit ? Palette.LitButton(Color, theme) : Palette.Button(Color, theme);
        Face?.Opacity = !_button.Interactable && Color == ButtonColor.White ? Faint : 1;
        FocusRim.Follow(_button, Node);
        var goal = _button.IsPressed ? Pressed : isLit ? Raised : 0;
        if (_goal == goal)
            return;
        var (seconds, ease) = goal == Pressed ? (0.05f, Eases.OutQuad) : _goal == Pressed ? (0.3f, Spring) : (0.12f, Eases.OutQuad);
        _goal = goal;
        App.Tweens.To(() => _shape.Sink, goal, seconds, Sink).Ease(ease).On(this, nameof(Shape.Sink));
    }

    private void Sink(float sink)
    {
        _shape.Sink = sink;
        if (Face == null)
            return;
        Face.Position = _facePosition - new Vector2(0, sink * _shape.Style.Depth);
        Face.Scale = new Vector2(1 - 0.04f * sink);
    }
}
