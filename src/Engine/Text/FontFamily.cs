using System.IO;

namespace Fernhollow.Engine;

/// <summary>
/// A font in its weights, each a file "fonts/NAME-WEIGHT.ttf" beside the program. A weight that is missing is stood in for by the nearest one.
/// </summary>
public sealed class FontFamily
{
    private static readonly FontWeight[] Weights = Enum.GetValues<FontWeight>();

    private readonly Dictionary<(FontWeight Weight, bool Italic), FontFace> _faces = [];

    public FontFamily(string name, string? folder = null)
    {
        Name = name;
        folder ??= Path.Combine(AppContext.BaseDirectory, "fonts");
        foreach (var weight in Weights)
        {
            foreach (var italic in (ReadOnlySpan<bool>)[false, true])
            {
                var file = $"{name}-{weight}{(italic ? "Italic" : "")}.ttf".Replace("RegularItalic", "Italic", StringComparison.Ordinal);
                if (FontFace.FromFile(Path.Combine(folder, file)) is { } face)
                    _faces[(weight, italic)] = face;
            }
        }
        if (_faces.Count == 0)
            throw new FileNotFoundException($"There is no font '{name}' in {folder}.");
    }

    public string Name { get; }

    public FontFace Face(FontWeight weight, bool italic)
    {
        if (_faces.TryGetValue((weight, italic), out var exact))
            return exact;
        FontFace? nearest = null;
        var least = int.MaxValue;
        foreach (var (key, face) in _faces)
        {
            var distance = Math.Abs(key.Weight - weight) + (key.Italic == italic ? 0 : 1000);
            if (distance >= least)
                continue;
            (least, nearest) = (distance, face);
        }
        return nearest!;
    }
}
