using System.Linq;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Looks for what a window forgets to paint anew, as only its changes are painted: places that differ from a whole picture, look
/// after look, and still pictures that show what was there before.
/// </summary>
public sealed class TraceFinder(HeadlessHost host)
{
    // What comes to rest gets its final look some frames earlier or later.
    private const int Looks = 3;

    private const int Rounding = 24;

    // An old picture is wrong in more than a quarter of some square of this side. Roundings are thinner.
    private const int Square = 16;
    private const int MostInSquare = Square * Square / 4;

    private byte[] _wrong = [];
    private SKPixmap? _seen;
    private SKImage? _expected;

    /// <summary>Has the window painted, and answers how many of its pixels were wrong now and in the looks before, or are in an old picture.</summary>
    public int Look()
    {
        _seen = host.Window();
        return CountOld() is > MostInSquare and var old ? old : CountLeftBehind();
    }

    /// <summary>The wrong pixels in the worst square. They count at once: being drawn anew may mend them.</summary>
    private int CountOld()
    {
        // What was painted beside the frame loop just now would be in only one of the two.
        if (host.App.Background.IsBusy || host.App.HasPosts)
            return 0;
        using var pixels = Expect(trustsStills: false);
        var seen = _seen!.GetPixelSpan<byte>();
        var expected = pixels.GetPixelSpan<byte>();
        var columns = pixels.Width / Square + 1;
        var squares = new int[columns * (pixels.Height / Square + 1)];
        for (var i = 0; i < seen.Length / 4; i++)
        {
            if (!IsAround(seen, expected, i, pixels.Width))
                squares[i / pixels.Width / Square * columns + i % pixels.Width / Square]++;
        }
        return squares.Max();
    }

    private int CountLeftBehind()
    {
        using var pixels = Expect(trustsStills: true);
        var seen = _seen!.GetPixelSpan<byte>();
        var expected = pixels.GetPixelSpan<byte>();
        if (_wrong.Length != seen.Length / 4)
            _wrong = new byte[seen.Length / 4];
        var count = 0;
        for (var i = 0; i < _wrong.Length; i++)
        {
            _wrong[i] = (byte)(IsAround(seen, expected, i, _seen.Width) ? 0 : Math.Min(_wrong[i] + 1, Looks));
            count += _wrong[i] == Looks ? 1 : 0;
        }
        return count;
    }

    private SKPixmap Expect(bool trustsStills)
    {
        var (width, height) = host.App.Screen.Pixels;
        _expected?.Dispose();
        _expected = host.App.Renderer.Capture(width, height, trustsStills);
        return _expected.PeekPixels();
    }

    /// <summary>What the window showed in the last look, beside what it should have shown.</summary>
    public SKImage Picture()
    {
        using var surface = SKSurface.Create(_seen!.Info.WithSize(2 * _seen.Width, _seen.Height));
        using var seen = SKImage.FromPixels(_seen);
        surface.Canvas.DrawImage(seen, 0, 0, SKSamplingOptions.Default);
        surface.Canvas.DrawImage(_expected, _seen.Width, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    /// <summary>Whether a pixel is about what it should be. What lies between two pixels may be rounded to either of them.</summary>
    private static bool IsAround(ReadOnlySpan<byte> seen, ReadOnlySpan<byte> expected, int pixel, int width)
    {
        for (var i = 4 * pixel; i < 4 * pixel + 4; i++)
        {
            if (Math.Abs(seen[i] - expected[i]) <= Rounding)
                continue;
            var (least, most) = (expected[i], expected[i]);
            for (var row = -1; row <= 1; row++)
            {
                for (var column = -1; column <= 1; column++)
                {
                    var near = expected[Math.Clamp(i + 4 * (row * width + column), i % 4, expected.Length - 4 + i % 4)];
                    (least, most) = (Math.Min(least, near), Math.Max(most, near));
                }
            }
            if (seen[i] < least - Rounding || seen[i] > most + Rounding)
                return false;
        }
        return true;
    }
}
