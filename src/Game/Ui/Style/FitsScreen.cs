namespace Tallowmere;

/// <summary>
/// Makes a scroll view in a window as high as its content, or as it is told, but no higher than leaves the whole window in the room
/// of the screens.
/// </summary>
internal sealed class FitsScreen : Component
{
    private const float Margin = 70;
    private const float Shadow = 50;

    private ScrollView _view = null!;
    private LayoutElement _element = null!;
    private Node _screen = null!;
    private (float Wanted, float Room) _fit;
    private bool _isCut;

    public Node Window { get; set; } = null!;

    /// <summary>Without one it follows the content.</summary>
    public float? Height { get; set; }

    protected override void OnCreate()
    {
        _view = Get<ScrollView>()!;
        _element = Node.GetOrAdd<LayoutElement>();
        _screen = Node.GetAbove<UIScreen>()!.Node;
    }

    protected override void OnLateUpdate()
    {
        var others = Window.Height - Node.Height;
        var room = _screen.Height - 2 * Margin - others;
        var wanted = Height ?? _view.Content.Height;
        if (MathF.Abs(wanted - _fit.Wanted) >= 0.5f || MathF.Abs(room - _fit.Room) >= 0.5f)
        {
            _fit = (wanted, room);
            _isCut = !_view.Vertical || wanted <= room;
            SetHeight(MathF.Max(200, MathF.Min(wanted, room)));
        }
        else if (!_isCut)
        {
            // By now a list has rows for the whole room.
            _isCut = true;
            SetHeight(RowEnd.Within(_view));
        }
    }

    private void SetHeight(float height)
    {
        // Only what has to scroll ends at the view's edge: the shadow of a last button that fits falls on the window.
        Node.ClipSlack = Node.ClipSlack with { Y = height < _fit.Wanted ? 0 : Shadow };
        _element.PreferredHeight = height;
        Node.Redraw();
    }
}
