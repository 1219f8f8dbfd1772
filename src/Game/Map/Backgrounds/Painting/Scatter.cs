namespace Tallowmere.Backgrounds;

/// <summary>Many small drawings of a kind over a stretch of land, the nearer the larger.</summary>
internal sealed class Scatter : Part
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

    public override void Paint(Easel easel)
    {
        var count = (int)(_count * easel.Width / 1080);
        for (var i = 0; i < count; i++)
        {
            var down = (i + Chance.At(i)) / count;
            var at = _from + (_to - _from) * down;
            var across = Chance.At(i, 1);
            // Away from the middle, where the board lies.
            if (_sides)
                across = i % 2 == 0 ? across * 0.3f : 1 - across * 0.3f;
            var x = easel.Left + across * easel.Width;
            var y = easel.Y(at);
            if (easel.Ground is { } ground)
                y = Math.Max(y, ground.At(x) + 8);
            var near = Easel.Nearness(at);
            Stand.Place(easel, _piece, x, y, _size * Stand.NaturalSize(near) * Chance.Between(0.75f, 1.15f, i, 2), near, Chance.At(i, 3) > 0.5f, false, false);
        }
    }
}
