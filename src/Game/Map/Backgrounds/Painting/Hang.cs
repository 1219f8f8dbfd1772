/*
 * A rope is drawn from above the upper edge down to a drawing, which is then placed over the
 * rope's end. An unknown drawing name already fails in the constructor, not while painting.
 */
using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>A drawing that hangs on a rope from above the picture.</summary>
internal sealed class Hang : ScenePart
{
    private readonly string _piece;
    private readonly float _x, _at, _size;

    public Hang(RecipeLine line, Pieces pieces)
    {
        _piece = pieces.Check(line.Word());
        _x = line.Number("x", 14);
        _at = line.Number("at", 12);
        _size = line.Number("size", 1);
    }

    public override float Order => Edge + 12;

    public override void Paint(Easel easel)
    {
        var x = easel.X(_x);
        var y = easel.Y(_at);
        // The drawing's foot is at y, so its top lies a scaled height above; 3 units more tuck the
        // rope's end behind it.
        var top = y - easel.Pieces.Get(_piece).Frame.Height * _size + 3;
        using var rope = new SKPathBuilder();
        rope.MoveTo(x, -10);
        rope.LineTo(x, top);
        using (var path = rope.Detach())
            easel.Line(path, easel.Colors.Front, 4);
        Stand.Place(easel, _piece, x, y, _size, 1, false, false, false);
    }
}
