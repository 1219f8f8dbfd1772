/*
 * Paints a strip in two passes. By day it lays down ground, rivers, path with bridges, and things,
 * each over the one before; then it copies that picture through colour filters onto a second
 * surface and adds rays, moonlight and lamps there. Heights count upwards in units of the map,
 * while x and widths are logical units, with x = 0 in the middle. Hills and rays are numbered from
 * height 0, not from the strip, so that neighbours draw the same ones. The methods share _canvas
 * and _paint, and each hands the paint back as a plain fill without shader or effect.
 */
using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>Paints one strip of the land, from the ground up to the light on it.</summary>
internal sealed class StripPainter : IDisposable
{
    private const float Unit = PathTemplate.Unit;

    /// <summary>The light changes in steps that nobody sees.</summary>
    private const float LightStep = 0.5f;

    /// <summary>
    /// Units of the map from one ray to the next.
    /// </summary>
    private const float RayDistance = 5;

    /// <summary>What shines at night: how high above its foot, and how far, in logical units.</summary>
    private static readonly Dictionary<string, (float Height, float Reach)> Lamps = new()
    {
        ["cabin"] = (70, 330), ["cabin-snow"] = (70, 330), ["campfire"] = (40, 380), ["lantern-post"] = (90, 300), ["tent"] = (40, 260),
        ["windmill"] = (60, 240), ["hollow-tree"] = (90, 220), ["well"] = (60, 160), ["mushroom-red"] = (20, 90),
    };

    /// <summary>
    /// From the middle outwards, one colour for each of the four stops in PaintLamps. The last has
    /// no alpha, so the circle shows no edge.
    /// </summary>
    private static readonly SKColor[] LampLight = [new(255, 214, 130, 190), new(255, 196, 104, 110), new(255, 178, 90, 34), new(255, 170, 80, 0)];

    private readonly PathLayout _path;
    private readonly SceneryLayout _land;
    private readonly LandThings _things;
    private readonly Stamps _stamps;
    private readonly Chance _chance;
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly SKSurface _surface;
    private readonly float _scale;
    /// <summary>
    /// In logical units: 1080 pixels at a scale of 1.5 give 360, so x runs from -360 to 360.
    /// </summary>
    private readonly float _halfWidth;
    private readonly double _top;
    private readonly float _bottom;
    /// <summary>
    /// Belongs to a surface. It is changed in InLight, so that the same helpers draw on the lit
    /// picture afterwards.
    /// </summary>
    private SKCanvas _canvas;

    /// <param name="low">The lowest pixel row of the strip, counted upwards from height 0.</param>
    /// <param name="high">The row above the strip.</param>
    /// <param name="scale">Pixels for one logical unit.</param>
    public StripPainter(PathLayout path, LandThings things, Stamps stamps, Chance chance, int low, int high, int pixelWidth, float scale)
    {
        (_path, _land, _things, _stamps, _chance, _scale) = (path, things.Land, things, stamps, chance, scale);
        var info = new SKImageInfo(pixelWidth, high - low, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        // Skia answers null when it cannot make a surface, for instance for a strip without rows.
        _surface = SKSurface.Create(info) ?? throw new InvalidOperationException($"No strip of {pixelWidth} × {high - low} pixels can be made.");
        _canvas = _surface.Canvas;
        _top = high / (scale * Unit);
        _bottom = (float)(low / ((double)scale * Unit));
        _halfWidth = pixelWidth / scale / 2;
        // The shift is in pixels, so it has to come before the scaling.
        _canvas.Translate(pixelWidth / 2f, 0);
        _canvas.Scale(scale);
    }

    /// <summary>
    /// Call it once for each painter: when it returns, _canvas belongs to a surface that InLight
    /// has already disposed.
    /// </summary>
    public SKImage Paint(Theme theme)
    {
        PaintGround();
        PaintRivers();
        PaintPath();
        PaintThings();
        using var day = _surface.Snapshot();
        return InLight(day, theme);
    }

    /// <summary>
    /// The stamps are shared with other painters and stay alive.
    /// </summary>
    public void Dispose()
    {
        _surface.Dispose();
        _paint.Dispose();
    }

    /// <summary>From a height to the canvas, whose y points down.</summary>
    private float Y(float height) => (float)((_top - height) * Unit);

    /// <summary>Hills behind hills: each catches the light at its crest and hides the foot of the one behind it.</summary>
    private void PaintGround()
    {
        const float Distance = 2.3f;
        _canvas.Clear(Season.ColorsAt((float)_top).Ground.ToBytes());
        // From the top down, so that each lower hill covers the foot of the one above. It starts
        // above the strip, because such a hill still reaches into it. With a top of 10 and a
        // bottom of 5 the hills 6 to 1 are painted.
        for (var hill = (int)MathF.Ceiling((float)_top / Distance) + 1; (hill + 1.2f) * Distance > _bottom; hill--)
        {
            var height = (hill + 0.5f * _chance.At(hill, 20)) * Distance;
            var (ground, crest, deep) = Season.ColorsAt(height);
            var tone = _chance.At(hill, 21);
            // A tone of 0.5 leaves the colour alone. 0.1 mixes in 0.35 × 0.4 = 14 % of the crest
            // colour, 0.9 as much of the deep one.
            ground = Color.Lerp(ground, tone < 0.5f ? crest : deep, 0.35f * Math.Abs(tone - 0.5f));
            // The next hill hides what would come below.
            var foot = Math.Min(Y(_bottom) + 10, Y(height - 1.6f * Distance) + 110);
            using var path = new SKPathBuilder();
            path.MoveTo(-_halfWidth - 10, foot);
            for (var x = -_halfWidth - 10; x <= _halfWidth + 30; x += 20)
                path.LineTo(x, Y(height) - 44 * _chance.Other(hill).Wave(x / 330) - 10 * _chance.Other(-hill).Wave(x / 110));
            path.LineTo(_halfWidth + 30, foot);
            path.Close();
            using var shape = path.Detach();
            using var shader = Easel.Fade(Y(height) - 40, Y(height) + 300, Color.Lerp(ground, crest, 0.55f), ground, Color.Lerp(ground, deep, 0.42f));
            _paint.SetShader(shader);
            _canvas.DrawPath(shape, _paint);
            // The shader is disposed at the end of this round, and a paint that kept it would
            // ignore the colours set later.
            _paint.SetShader(null);
        }
    }

    private void PaintRivers()
    {
        // One unit more at both ends, for rivers outside the strip whose banks reach into it.
        var (first, last) = (_land.FindIndexAt(_bottom - 1), _land.FindIndexAt((float)_top + 1));
        for (var i = last; i >= first; i--)
        {
            if (_land.Segments[i].Type == BackgroundSegmentType.River)
                PaintRiver(_land.Segments[i]);
        }
    }

    private void PaintRiver(in BackgroundSegmentMetadata river)
    {
        // Three outlines, each narrower than the last and painted over it, leave a bank and a pale
        // rim along the water.
        using var bank = Water(river, 0.3f);
        using var rim = Water(river, 0.1f);
        using var water = Water(river, 0);
        var (lower, upper) = RiverBed.BanksAt(river, 0);
        Fill(bank, Color.Lerp(Season.ColorsAt(upper).Deep, "#2B6A55", 0.25f));
        // Skia multiplies a shader by the alpha of the paint. This opaque colour therefore also
        // keeps the water below at full strength.
        Fill(rim, "#EBDDB0");
        using (var shader = Easel.Fade(Y(upper), Y(lower), "#3E93A8", "#63BFC9", "#8EDBD8"))
        {
            _paint.SetShader(shader);
            _canvas.DrawPath(water, _paint);
            _paint.SetShader(null);
        }
        // Glints where the water runs.
        for (var i = (int)(-_halfWidth / 70); i < _halfWidth / 70; i++)
        {
            var x = i * 70 + 50 * _chance.At(i, 31);
            // Keeps the glint between 20 % and 85 % of the way across. Only this draw depends on
            // the river; x and width are the same for all rivers.
            var at = _chance.Between(0.2f, 0.85f, i, 30 + river.StartY);
            var (low, high) = RiverBed.BanksAt(river, x);
            var width = _chance.Between(26, 74, i, 33);
            _paint.ColorF = Color.White.WithAlpha(0.42f).ToSkia();
            _canvas.DrawRoundRect(x, Y(low + (high - low) * at), width, 6, 3, 3, _paint);
        }
    }

    /// <summary>
    /// Runs right along the upper bank and back along the lower one. The caller disposes the
    /// result.
    /// </summary>
    private SKPath Water(in BackgroundSegmentMetadata river, float wider)
    {
        using var path = new SKPathBuilder();
        for (var x = -_halfWidth - 40; x <= _halfWidth + 40; x += 24)
        {
            var y = Y(RiverBed.BanksAt(river, x).Upper + wider);
            // True only for the first point, at -_halfWidth - 40; the next one is already 24
            // further right.
            if (x < -_halfWidth - 39)
                path.MoveTo(x, y);
            else
                path.LineTo(x, y);
        }
        // Here the extra width is taken away, because the lower bank moves down to make the shape
        // wider.
        for (var x = _halfWidth + 40; x >= -_halfWidth - 40; x -= 24)
            path.LineTo(x, Y(RiverBed.BanksAt(river, x).Lower - wider));
        path.Close();
        return path.Detach();
    }

    private void PaintPath()
    {
        using var way = Way(_bottom - 1, (float)_top + 1);
        var (ground, _, deep) = Season.ColorsAt(_bottom);
        _canvas.Save();
        // The shadow falls to the lower left, away from the light that PaintRays lets in from the
        // upper right.
        _canvas.Translate(-9, 13);
        Line(way, Color.Lerp(deep, "#1D4F47", 0.5f).WithAlpha(0.6f), 84);
        _canvas.Restore();
        Line(way, Color.Lerp("#E3CC95", ground, 0.12f), 84);
        // 58 on top of 84 leaves an edge of 13 on each side.
        Line(way, "#F6ECCB", 58);
        // Searched wider than in PaintRivers, as a bridge reaches beyond the banks and throws its
        // shadow below.
        var (first, last) = (_land.FindIndexAt(_bottom - 3), _land.FindIndexAt((float)_top + 3));
        for (var i = first; i <= last; i++)
        {
            if (_land.Segments[i].Type == BackgroundSegmentType.River)
                PaintBridge(_land.Segments[i]);
        }
    }

    /// <summary>Planks across the way, from bank to bank.</summary>
    private void PaintBridge(in BackgroundSegmentMetadata river)
    {
        // The banks depend on x, and the path's x depends on the height. So a height 1.7 above the
        // lower bank in the middle gives the path's x, and the banks are then read there.
        var (middle, _) = RiverBed.BanksAt(river, 0);
        var (lower, upper) = RiverBed.BanksAt(river, _path.SideAt(middle + 1.7f));
        (lower, upper) = (lower - 0.55f, upper + 0.55f);
        using var way = Way(lower, upper);
        _canvas.Save();
        _canvas.Translate(-8, 22);
        Line(way, ((Color)"#123F4A").WithAlpha(0.35f), 146, SKStrokeCap.Butt);
        _canvas.Restore();
        Line(way, "#7E5434", 146, SKStrokeCap.Butt);
        Line(way, "#C99B66", 126, SKStrokeCap.Butt);
        // Along the way 4 units are drawn and 30 left out. As the stroke is 126 wide, each dash
        // becomes a thin line across the bridge. The dashes count from the bridge's own lower end,
        // so they meet where two strips share it.
        using var gaps = SKPathEffect.CreateDash([4, 30], 0);
        _paint.PathEffect = gaps;
        Line(way, "#8F6239", 126, SKStrokeCap.Butt);
        _paint.PathEffect = null;
    }

    /// <summary>
    /// Needs from &lt;= to, or the clamp throws. From 2.3 to 3.1 the points lie at 2.3, 2.4, 2.6,
    /// 2.8, 3.0 and 3.1: fifths of a unit, with the ends clamped.
    /// </summary>
    private SKPath Way(float from, float to)
    {
        using var path = new SKPathBuilder();
        var isFirst = true;
        // The steps are the same for all strips, or the line would have corners between them.
        for (var step = MathF.Floor(from * 5); step <= MathF.Ceiling(to * 5); step++)
        {
            var height = Math.Clamp(step / 5, from, to);
            var (x, y) = (_path.SideAt(height), Y(height));
            if (isFirst)
                path.MoveTo(x, y);
            else
                path.LineTo(x, y);
            isFirst = false;
        }
        return path.Detach();
    }

    private void PaintThings()
    {
        // Tall things with their foot below the strip still rise into it. Those just above it can
        // reach down with their shade.
        foreach (var thing in _things.Between(_bottom - LandThings.Tallest, (float)_top + 0.4f, _halfWidth + 150))
        {
            var y = Y(thing.Height);
            if (IsUpright(thing.Name))
                _stamps.Put(_canvas, _scale, new LandThing("shade", thing.X, thing.Height, thing.Size * ShadeSize(thing.Name), false), y + 18 * thing.Size);
            _stamps.Put(_canvas, _scale, thing, y);
        }
    }

    /// <summary>
    /// Things that float in the air or lie flat get no shade.
    /// </summary>
    private static bool IsUpright(string name) => !name.StartsWith("float", StringComparison.Ordinal) && name is not ("pond" or "grass");

    /// <summary>
    /// A factor on the thing's own size: a cabin of size 2 gets a shade of size 3.
    /// </summary>
    private static float ShadeSize(string name) => name switch
    {
        "cabin" or "cabin-snow" or "tent" or "hollow-tree" => 1.5f,
        _ when name.StartsWith("tree", StringComparison.Ordinal) => 1,
        _ => 0.55f,
    };

    private SKImage InLight(SKImage day, Theme theme)
    {
        using var surface = SKSurface.Create(day.Info);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        // Each band of half a unit has its own filter, so a strip of 5 units takes about ten.
        for (var height = (float)_top; height > _bottom; height -= LightStep)
        {
            // In pixels, as this canvas is not scaled yet. Both edges are rounded alike, so one
            // band ends on the row where the next begins.
            var band = new SKRect(0, MathF.Round(Y(height) * _scale), day.Width, Math.Min(day.Height, MathF.Round(Y(height - LightStep) * _scale)));
            using var filter = SceneryLight.FilterAt(height, theme);
            paint.ColorFilter = filter;
            surface.Canvas.DrawImage(day, band, band, SKSamplingOptions.Default, paint);
        }
        // From here on everything is drawn over the filtered picture, so that the filter does not
        // dim the added light.
        _canvas = surface.Canvas;
        _canvas.Translate(day.Width / 2f, 0);
        _canvas.Scale(_scale);
        PaintRays(theme);
        PaintMoonlitPath(theme);
        PaintLamps(theme);
        return surface.Snapshot();
    }

    /// <summary>Light that falls through the leaves, from the upper right to the lower left.</summary>
    private void PaintRays(Theme theme)
    {
        const float Half = 6, Lean = 62;
        if (theme == Theme.Dark)
            return;
        _paint.BlendMode = SKBlendMode.Plus;
        // A ray reaches 6 units up and down from its height. For a strip from 20 to 25 that makes
        // the rays 2 to 6.
        for (var ray = (int)MathF.Floor((_bottom - Half) / RayDistance); ray * RayDistance < _top + Half; ray++)
        {
            var height = (ray + _chance.At(ray, 40)) * RayDistance;
            var (x, width) = (_chance.Between(-700, 700, ray, 41), _chance.Between(60, 190, ray, 42));
            var color = SceneryLight.RaysAt(height).WithAlpha(0.22f);
            using var shader = Easel.Fade(Y(height + Half), Y(height - Half), color.WithAlpha(0), color, color.WithAlpha(0));
            _paint.SetShader(shader);
            // Brighter in the middle, so that it has no edge.
            for (var inset = 0f; inset < 0.5f; inset += 0.2f)
            {
                // The insets 0, 0.2 and 0.4 make a ray of width 100 into shapes 100, 60 and 20
                // wide at the upper end, half as wide again at the lower. Their light adds up, so
                // the middle gets it three times.
                using var path = new SKPathBuilder();
                path.MoveTo(x + Half * Lean + width * inset, Y(height + Half));
                path.LineTo(x + Half * Lean + width * (1 - inset), Y(height + Half));
                path.LineTo(x - Half * Lean + width * 1.5f * (1 - inset), Y(height - Half));
                path.LineTo(x - Half * Lean + width * 1.5f * inset, Y(height - Half));
                path.Close();
                using var shape = path.Detach();
                _canvas.DrawPath(shape, _paint);
            }
            _paint.SetShader(null);
        }
        _paint.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>At night the path is the brightest thing of the land.</summary>
    private void PaintMoonlitPath(Theme theme)
    {
        const float Strength = 0.34f;
        var (top, bottom) = (SceneryLight.DarknessAt((float)_top, theme), SceneryLight.DarknessAt(_bottom, theme));
        // No darkness at either end means no moonlight.
        if (top + bottom <= 0)
            return;
        Color light = "#E9F1FF";
        using var way = Way(_bottom - 1, (float)_top + 1);
        using var shader = Easel.Fade(Y((float)_top), Y(_bottom), light.WithAlpha(Strength * top), light.WithAlpha(Strength * bottom));
        _paint.SetShader(shader);
        // Opaque white leaves colour and strength to the shader. The width is that of the bright
        // middle in PaintPath.
        Line(way, Color.White, 58);
        _paint.SetShader(null);
    }

    private void PaintLamps(Theme theme)
    {
        _paint.BlendMode = SKBlendMode.Screen;
        // Reaches further up than PaintThings, because the glow of a lamp above the strip falls
        // down into it.
        foreach (var thing in _things.Between(_bottom - LandThings.Tallest, (float)_top + LandThings.Tallest, _halfWidth + 150))
        {
            if (!Lamps.TryGetValue(thing.Name, out var lamp) || SceneryLight.DarknessAt(thing.Height, theme) < 0.4f)
                continue;
            // A cabin of size 2 shines from 140 above its foot, 660 far.
            var middle = new SKPoint(thing.X, Y(thing.Height) - lamp.Height * thing.Size);
            var reach = lamp.Reach * thing.Size;
            using var shader = SKShader.CreateRadialGradient(middle, reach, LampLight, [0, 0.25f, 0.6f, 1], SKShaderTileMode.Clamp);
            _paint.SetShader(shader);
            _canvas.DrawCircle(middle, reach, _paint);
            _paint.SetShader(null);
        }
        // Screen can only brighten; the paint goes back to normal blending.
        _paint.BlendMode = SKBlendMode.SrcOver;
    }

    private void Fill(SKPath path, Color color)
    {
        _paint.ColorF = color.ToSkia();
        _canvas.DrawPath(path, _paint);
    }

    private void Line(SKPath path, Color color, float width, SKStrokeCap cap = SKStrokeCap.Round)
    {
        _paint.ColorF = color.ToSkia();
        (_paint.Style, _paint.StrokeWidth, _paint.StrokeCap, _paint.StrokeJoin) = (SKPaintStyle.Stroke, width, cap, SKStrokeJoin.Round);
        _canvas.DrawPath(path, _paint);
        // Fill and the shapes drawn directly rely on this style.
        _paint.Style = SKPaintStyle.Fill;
    }
}
