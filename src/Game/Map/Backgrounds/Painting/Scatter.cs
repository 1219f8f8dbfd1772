namespace Tallowmere.Backgrounds;

/// <summary>Many small drawings of a kind over a stretch of land, the nearer the larger.</summary>
internal sealed class Scatter : Covering
{
    private readonly string _piece;
    private readonly float _count, _from, _to, _size;
    private readonly bool _sides;

    public Scatter(RecipeLine line, Pieces pieces)
    {
        _piece = pieces.Check(line.Word());
        _count = line.Number("count", 10);
        _from = line.Number("at", 70);
        _to = line.Number("to", _from + 15);
        _size = line.Number("size", 1);
        _sides = line.Has("sides");
    }

    public override float Order => _from;

    public override void Lay(Easel easel, Silhouette? land)
    {
        var count = (int)(_count * easel.Width / Screen.Width);
        for (var i = 0; i < count; i++)
        {
            var at = _from + (_to - _from) * (i + Chance.At(i)) / count;
            var y = easel.Y(at);
            // What stands farther away is there already, and what stands nearer comes with the next land.
            var near = Easel.Nearness(at);
            var size = _size * Stand.NaturalSize(near) * Chance.Between(0.75f, 1.15f, i, 2);
            if (at < land?.At || y - easel.Pieces.Get(_piece).Frame.Height * size > easel.End)
                continue;
            var across = Chance.At(i, 1);
            // Away from the middle, where the board lies.
            if (_sides)
                across = i % 2 == 0 ? across * 0.3f : 1 - across * 0.3f;
            var x = easel.Left + across * easel.Width;
            if (easel.Ground is { } ground)
                y = Math.Max(y, ground.At(x) + 8);
            Stand.Place(easel, _piece, x, y, size, near, Chance.At(i, 3) > 0.5f, false, false);
        }
    }
}
