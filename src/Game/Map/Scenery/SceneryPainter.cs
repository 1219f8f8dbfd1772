using System.Threading;
using SkiaSharp;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>
/// Paints the land with its path in strips, from the side to the side of the window. Strips fit each other to the pixel. It works beside
/// the frame loop, and several strips can be painted at once.
/// </summary>
internal sealed class SceneryPainter : IDisposable
{
    /// <summary>Height of a strip in units of the map.</summary>
    public const int StripHeight = 5;

    private readonly PathLayout _path;
    private readonly Chance _chance;
    private readonly Stamps _stamps;

    // Thought out with the first strip, so that nobody waits for it.
    private readonly Lazy<LandThings> _things;

    /// <summary>Whoever paints reads the stamps; whoever throws them away has to be alone.</summary>
    private readonly ReaderWriterLockSlim _painting = new();

    private bool _isDisposed;

    public SceneryPainter(PathLayout path, int seed, Pieces pieces)
    {
        (_path, _chance, _stamps) = (path, new Chance(seed), new Stamps(pieces));
        _things = new Lazy<LandThings>(() => new LandThings(path, new SceneryLayout(path.Length, seed), seed));
    }

    /// <summary>The first pixel row of a strip, counted upwards from height 0.</summary>
    public static int RowOf(int strip, float scale) => (int)Math.Round(strip * (double)StripHeight * PathTemplate.Unit * scale);

    /// <param name="scale">Pixels for one logical unit.</param>
    public SKImage Paint(int strip, int pixelWidth, float scale, Theme theme)
    {
        if (_stamps.AreTooMany)
            Alone(_stamps.Clear);
        _painting.EnterReadLock();
        try
        {
            // The last strips may be asked for while the game ends.
            ObjectDisposedException.ThrowIf(_isDisposed, this);
            using var painter = new StripPainter(
                _path, _things.Value, _stamps, _chance, RowOf(strip, scale), RowOf(strip + 1, scale), pixelWidth, scale);
            return painter.Paint(theme);
        }
        finally
        {
            _painting.ExitReadLock();
        }
    }

    public void Dispose() => Alone(() =>
    {
        _isDisposed = true;
        _stamps.Dispose();
    });

    private void Alone(Action action)
    {
        _painting.EnterWriteLock();
        action();
        _painting.ExitWriteLock();
    }
}
