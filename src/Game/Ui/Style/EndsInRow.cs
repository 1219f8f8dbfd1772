using System.Numerics;

namespace Tallowmere;

/// <summary>Raises the lower edge of a page that fills the screen, where its list would end between two rows.</summary>
internal sealed class EndsInRow : Component
{
    private ScrollView _view = null!;
    private float _bottom;
    private float _room;
    private bool _isCut;

    public Node Page { get; init; } = null!;

    protected override void OnCreate() => (_view, _bottom) = (Get<ScrollView>()!, Page.OffsetMin.Y);

    // Not while rows open and close: by then everyone knows that the list goes on.
    protected override void OnEnable() => _room = 0;

    protected override void OnLateUpdate()
    {
        var room = Page.Parent!.Height;
        if (_room != room)
        {
            (_room, _isCut) = (room, false);
            Page.OffsetMin = Page.OffsetMin with { Y = _bottom };
        }
        else if (!_isCut)
        {
            // By now the list has rows for the whole page.
            _isCut = true;
            if (_view.Range.Y > 0)
                Page.OffsetMin += new Vector2(0, _view.Node.Height - RowEnd.Within(_view));
        }
    }
}
