namespace Tallowmere;

/// <summary>Hands what fingers do on a board's letters to the board above it.</summary>
public sealed class CellClickForwarder : Component, IPressable, IDraggable
{
    private ICellClickForward? _board;

    private ICellClickForward? Board => _board ??= Node.GetAbove<ICellClickForward>();

    /// <summary>Where letters can be drawn over now.</summary>
    public static Rect AreaIn(App app)
    {
        Rect area = default;
        foreach (var letters in app.Scenes.FindAll<CellClickForwarder>())
            area = area.Union(letters.Node.WorldRect);
        return area;
    }

    public void OnPress(Pointer pointer) => Board?.OnPointerDown(Touch(pointer));

    public void OnDragStart(Pointer pointer) => OnDrag(pointer);

    public void OnDrag(Pointer pointer) => Board?.OnDrag(Touch(pointer));

    public void OnDragEnd(Pointer pointer) { }

    public void OnRelease(Pointer pointer) => Board?.OnPointerUp(Touch(pointer));

    private static CellTouch Touch(Pointer pointer) => new(pointer.Id, pointer.Position);
}
