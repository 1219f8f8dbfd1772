/*
 * Drawings are set at even steps across the picture, each picked by chance from the names in the
 * recipe line. The constructor needs at least one name and checks them all, so painting can rely
 * on the list not being empty.
 */
namespace Tallowmere.Backgrounds;

/// <summary>The same drawing again and again along the ground, such as a fence or the houses of a street.</summary>
internal sealed class PieceRow : ScenePart
{
    private readonly List<string> _pieces = [];
    private readonly float _at, _size, _gap, _dense, _sink;
    private readonly bool _lit, _level;

    public PieceRow(RecipeLine line, Pieces pieces)
    {
        _at = line.Number("at", 60);
        _size = line.Number("size", 1) * Stand.NaturalSize(Easel.Nearness(_at));
        _gap = line.Number("gap", 0);
        _dense = line.Number("dense", 1);
        _sink = line.Number("sink", 0);
        _lit = line.Has("lit");
        _level = line.Has("level");
        do
            _pieces.Add(pieces.Check(line.Word()));
        while (line.HasWords);
    }

    public override float Order => _at + 0.3f;

    public override void Paint(Easel easel)
    {
        var widest = 0f;
        foreach (var piece in _pieces)
            widest = Math.Max(widest, easel.Pieces.Get(piece).Frame.Width);
        // The widest drawing sets the step, so with no gap mixed pieces do not overlap and the
        // widest ones join up.
        var step = widest * _size * (1 + _gap);
        for (var i = (int)MathF.Floor(easel.Left / step); i <= MathF.Ceiling(easel.Right / step); i++)
        {
            if (Chance.At(i, 1) > _dense)
                continue;
            // Only gaps above 0.2 leave room to shift a piece; tighter rows such as fences stay
            // regular.
            var x = (i + (_gap > 0.2f ? Chance.Between(-0.2f, 0.2f, i, 2) : 0)) * step;
            var y = !_level && easel.Ground is { } ground ? ground.At(x) + 8 : easel.Y(_at);
            // The remainder keeps the index in range should the draw be exactly 1.
            var piece = _pieces[(int)(Chance.At(i, 3) * _pieces.Count) % _pieces.Count];
            Stand.Place(easel, piece, x, y + _sink, _size, Easel.Nearness(_at), false, _lit, false);
        }
    }
}
