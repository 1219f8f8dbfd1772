using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO;

namespace Fernhollow.Engine;

/// <summary>What all texts of an app share: fonts, named styles and colours, and the language that decides upper case.</summary>
public sealed class Typography
{
    private const string OwnFont = "OpenSans";

    private readonly App _app;
    private readonly Dictionary<string, FontFamily> _families = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, (string Open, string Close)> _styles = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Color> _colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["clear"] = Color.Clear,
        ["grey"] = "#808080",
        ["gray"] = "#808080",
        ["red"] = "#E5484D",
        ["orange"] = "#F6A623",
        ["yellow"] = "#FFD86B",
        ["green"] = "#3FAE63",
        ["lightblue"] = "#8FD7FF",
        ["blue"] = "#3F9BE0",
        ["purple"] = "#9A76DD",
        ["pink"] = "#FF9AC1",
        ["brown"] = "#8A5A33",
    };

    private FontFamily? _family;
    private CultureInfo _culture = CultureInfo.GetCultureInfo("en");

    internal Typography(App app)
    {
        _app = app;
        Reader = new MarkupReader(this);
        PictureShape = name => app.Pictures.Get(name).Aspect;
    }

    /// <summary>The font of all texts that name none. A language may bring its own; null is ours again.</summary>
    [AllowNull]
    public FontFamily Family
    {
        get => _family ??= Find(OwnFont);
        set
        {
            _family = value;
            Changed();
        }
    }

    /// <summary>The language that upper-cases texts.</summary>
    public CultureInfo Culture
    {
        get => _culture;
        set
        {
            _culture = value;
            Changed();
        }
    }

    internal MarkupReader Reader { get; }

    /// <summary>Width of a picture for a height of 1.</summary>
    internal Func<string, float> PictureShape { get; }

    /// <summary>Grows when texts have to be laid out anew.</summary>
    internal int Version { get; private set; }

    public void Add(FontFamily family) => _families[family.Name] = family;

    /// <summary>A font by name: an added one, or one beside the program. A missing one is logged once, and ours stands in for it.</summary>
    public FontFamily Find(string name)
    {
        if (_families.TryGetValue(name, out var family))
            return family;
        try
        {
            family = new FontFamily(name);
        }
        catch (FileNotFoundException error) when (name != OwnFont)
        {
            _app.Log.Error(error.Message);
            family = Find(OwnFont);
        }
        return _families[name] = family;
    }

    /// <summary>Names a style: the text <c>&lt;style=NAME&gt;…&lt;/style&gt;</c> is read as if these tags stood around it.</summary>
    public void SetStyle(string name, string open, string close = "")
    {
        _styles[name] = (open, close);
        Changed();
    }

    /// <summary>Names a colour for the tag <c>&lt;color=NAME&gt;</c>.</summary>
    public void SetColor(string name, Color color)
    {
        _colors[name] = color;
        Changed();
    }

    internal bool TryGetStyle(string name, out (string Open, string Close) style) => _styles.TryGetValue(name, out style);

    internal bool TryGetColor(ReadOnlySpan<char> name, out Color color) =>
        _colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out color) || Color.TryParse(name, out color);

    private void Changed()
    {
        Version++;
        _app.Redraw();
    }
}
