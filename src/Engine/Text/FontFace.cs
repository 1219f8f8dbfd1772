using System.Collections.Concurrent;
using System.IO;
using System.Threading;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Fernhollow.Engine;

/// <summary>One weight and slant of a font: what shapes letters and what draws them. All measures are shares of the letter size.</summary>
public sealed class FontFace
{
    // Faces never change and are heavy, so all apps of a process share them.
    private static readonly ConcurrentDictionary<string, FontFace?> Files = new(StringComparer.Ordinal);
    private static readonly ConcurrentDictionary<int, FontFace?> Strangers = new();

    // A letter is a letter here: typing effects and letter spacing count on it.
    private static readonly Feature[] Features = [new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];

    private static readonly ThreadLocal<Buffer> Buffers = new(() => new Buffer());

    private readonly Font _shaper;
    private readonly float _unit;

    private FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        _shaper = new Font(face);
        _shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        _shaper.SetFunctionsOpenType();
        _unit = 1f / face.UnitsPerEm;
        using var font = new SKFont(typeface, 100);
        CapHeight = font.Metrics.CapHeight is > 0 and var height ? height / 100 : 0.7f;
    }

    /// <summary>Height of the capital letters.</summary>
    public float CapHeight { get; }

    internal SKTypeface Typeface { get; }

    /// <summary>The face in a file, or nothing when there is no font in it.</summary>
    public static FontFace? FromFile(string path) =>
        Files.GetOrAdd(path, static path => File.Exists(path) && SKTypeface.FromFile(path, 0) is { } typeface ? new FontFace(typeface) : null);

    /// <summary>A face of the player's system that has a character which our own fonts lack.</summary>
    internal static FontFace? ForStranger(int character) =>
        Strangers.GetOrAdd(character, static character =>
        {
            foreach (var known in Strangers.Values)
            {
                if (known?.Has(character) == true)
                    return known;
            }
            var typeface = OperatingSystem.IsLinux() ? LinuxFonts.Match(character) : SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, character);
            if (typeface == null)
                return null;
            var key = $"{typeface.FamilyName}/{typeface.FontWeight}/{typeface.FontSlant}";
            var face = Files.GetOrAdd(key, static (_, typeface) => new FontFace(typeface), typeface);
            // The system may answer with what it likes best, though it lacks the character, too.
            return face?.Has(character) == true ? face : null;
        });

    internal bool Has(int character) => _shaper.TryGetNominalGlyph(character, out _);

    /// <summary>Shapes a piece of text. The glyphs come in the order in which they stand on the screen, from the left.</summary>
    internal void Shape(string text, int start, int length, bool rightToLeft, List<Glyph> glyphs)
    {
        var buffer = Buffers.Value!;
        buffer.ClearContents();
        buffer.AddUtf16(text.AsSpan(), start, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        _shaper.Shape(buffer, Features);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var place = places[i];
            glyphs.Add(new Glyph((ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                place.XAdvance * _unit, place.XOffset * _unit, -place.YOffset * _unit));
        }
    }

    /// <summary>A shaped letter: which one, which character it comes from, how far it moves the pen and where it stands from there.</summary>
    internal readonly record struct Glyph(ushort Id, int Character, float Advance, float X, float Y);
}
