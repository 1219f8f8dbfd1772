namespace Tallowmere.Backgrounds;

/// <summary>A night sky: many small stars, some large ones, and a pale band of those too many to count.</summary>
internal sealed class Stars(RecipeLine line) : ScenePart
{
    private readonly float _count = line.Number("count", 120);
    private readonly float _down = line.Number("to", 34);
    private readonly bool _band = line.Has("band");

    public override float Order => Sky;

    public override void Paint(Easel easel)
    {
        if (_band)
        {
            for (var i = -6; i <= 6; i++)
            {
                var x = i * 190f;
                var y = easel.Y(_down) * 0.42f - i * 64 + 40 * Chance.Wave(i * 0.7f);
                easel.Shine(x, y, Chance.Between(190, 330, i, 7), easel.Colors.Glow.WithAlpha(0.085f), 0.72f);
            }
        }
        // Counted for a picture of the usual width, so that a wide one has as many on the same stretch of sky.
        var count = (int)(_count * easel.Width / Screen.Width);
        for (var i = 0; i < count; i++)
        {
            var x = easel.Left + Chance.At(i, 1) * easel.Width;
            var height = Chance.At(i, 2);
            var y = height * easel.Y(_down);
            var size = 1.1f + 2.6f * MathF.Pow(Chance.At(i, 3), 5);
            var color = Color.Lerp(Color.White, easel.Colors.Glow, Chance.At(i, 4)).WithAlpha((0.35f + 0.6f * Chance.At(i, 5)) * (1 - height * height));
            easel.Dot(x, y, size, color);
            if (size > 2.5f)
                easel.Shine(x, y, size * 7, color.WithAlpha(color.A * 0.5f));
        }
    }
}
