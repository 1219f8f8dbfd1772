/*
 * Turns a text with tags into plain characters and the styles that begin at positions among them,
 * and hands both to a StyledText. The scan copies what stands before each '<'; a tag it recognises
 * then adds a character or may change the list of open tags, from which the current style is
 * worked out anew. A named style stands for two texts of its own, which go through the same scan,
 * one when its tag opens and one when it closes. These nested scans share the reader's fields, so
 * a reader handles one text at a time.
 */
using System.Globalization;
using System.Text;

namespace Fernhollow.Engine;

/// <summary>
/// Reads tags out of a text. A style is what all open tags together ask for, and a closing tag ends the last open one of its
/// name, wherever that stands: so tags may be closed crosswise, left open, or closed without an opener. What is no tag stays text.
/// </summary>
internal sealed class MarkupReader(Typography typography)
{
    private const int DeepestStyle = 8;

    /// <summary>
    /// Known hands on exactly these spellings, and the cases further down rely on them. A name
    /// added here needs an arm of its own in TryRead, or it is read as a length and ends up as line
    /// height.
    /// </summary>
    private static readonly string[] Names =
    [
        "b", "i", "color", "alpha", "size", "cspace", "mspace", "allcaps", "uppercase", "lowercase", "align", "line-height", "style", "picture",
    ];

    /// <summary>
    /// In the order of opening, so that later entries overrule earlier ones. Close is null except
    /// for a named style, where it holds the text to read when that style ends.
    /// </summary>
    private readonly List<(string Name, TextStyle Change, string? Close)> _open = [];
    private readonly StringBuilder _characters = new();
    private StyledText _result = null!;
    private TextStyle _style;
    /// <summary>
    /// How many opening texts of styles are being read inside one another.
    /// </summary>
    private int _depth;

    public void Read(string text, bool withTags, StyledText result)
    {
        result.Begin();
        if (!withTags || !text.Contains('<'))
        {
            result.End(text);
            return;
        }
        _result = result;
        _style = TextStyle.Plain;
        _depth = 0;
        Read(text);
        // The characters are copied out before both collections are emptied for the next text.
        // Tags still open are dropped here.
        result.End(_characters.ToString());
        _characters.Clear();
        _open.Clear();
    }

    private void Read(ReadOnlySpan<char> text)
    {
        while (!text.IsEmpty)
        {
            var start = text.IndexOf('<');
            if (start < 0)
            {
                Write(text);
                return;
            }
            Write(text[..start]);
            text = text[start..];
            var end = text.IndexOf('>');
            if (end > 0 && TryApply(text[1..end]))
            {
                text = text[(end + 1)..];
                continue;
            }
            // Only the bracket becomes text. With a stray '<' before a real tag, the '>' found
            // belongs to that later tag and the name between matches nothing; going on right
            // behind the bracket still finds the real one.
            Write("<");
            text = text[1..];
        }
    }

    private void Write(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty)
            return;
        // Positions count the characters written so far, not those of the source, so the style is
        // recorded before the append.
        _result.Style(_characters.Length, _style);
        if (_style.Case == TextCase.AsWritten)
        {
            _characters.Append(text);
            return;
        }
        var written = text.ToString();
        // The culture matters: in Turkish, i becomes a capital with a dot.
        _characters.Append(_style.Case == TextCase.Upper ? typography.Culture.TextInfo.ToUpper(written) : typography.Culture.TextInfo.ToLower(written));
    }

    /// <summary>
    /// False leaves the tag standing as text. A closing tag with a known name is swallowed even
    /// when nothing of that name is open.
    /// </summary>
    private bool TryApply(ReadOnlySpan<char> tag)
    {
        if (tag.StartsWith("/"))
            return Known(tag[1..].Trim()) is { } closed && Close(closed);
        if (tag.Equals("br", StringComparison.OrdinalIgnoreCase))
        {
            Write("\n");
            return true;
        }
        var equals = tag.IndexOf('=');
        // Without an equals sign the value is empty, which is how TryRead tells a plain b tag from
        // b=1, which it refuses.
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim().Trim('"');
        return Known(equals < 0 ? tag : tag[..equals]) is { } name && Open(name, value);
    }

    private static string? Known(ReadOnlySpan<char> name)
    {
        foreach (var known in Names)
        {
            if (name.Equals(known, StringComparison.OrdinalIgnoreCase))
                return known;
        }
        return null;
    }

    private bool Open(string name, ReadOnlySpan<char> value)
    {
        switch (name)
        {
            case "style":
                return OpenStyle(value.ToString());
            case "picture" when value.IsEmpty:
                return false;
            case "picture":
                // A picture is one character with a style just for itself. It never joins the open
                // tags, and the next Write records the unchanged current style again.
                _result.Style(_characters.Length, _style with { Picture = value.ToString() });
                _characters.Append(StyledText.PictureCharacter);
                return true;
        }
        if (!TryRead(name, value, out var change))
            return false;
        _open.Add((name, change, null));
        Restyle();
        return true;
    }

    private bool OpenStyle(string name)
    {
        // An unknown style changes nothing, but its tags are no text. A style that names itself ends somewhere.
        var (open, close) = typography.TryGetStyle(name, out var style) ? style : ("", "");
        // Added before its opening text is read, so tags from that text stand behind it. Closing
        // the style removes this entry alone; the others end only through the closing text or tags
        // of their own. Its plain change has no effect in Restyle.
        _open.Add(("style", TextStyle.Plain, close));
        // A style whose opening text names itself gets nine entries: eight opening texts are read,
        // and the ninth entry is added without reading.
        if (_depth >= DeepestStyle)
            return true;
        _depth++;
        Read(open);
        _depth--;
        return true;
    }

    private bool Close(string name)
    {
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            if (_open[i].Name != name)
                continue;
            var close = _open[i].Close;
            // Removed before its closing text is read, so that a closing style tag in there finds
            // an earlier entry and not this one again.
            _open.RemoveAt(i);
            if (!string.IsNullOrEmpty(close))
                Read(close);
            break;
        }
        Restyle();
        return true;
    }

    private bool TryRead(string name, ReadOnlySpan<char> value, out TextStyle change)
    {
        change = TextStyle.Plain;
        switch (name)
        {
            case "b":
                change = change with { Bold = true };
                return value.IsEmpty;
            case "i":
                change = change with { Italic = true };
                return value.IsEmpty;
            case "allcaps" or "uppercase":
                change = change with { Case = TextCase.Upper };
                return value.IsEmpty;
            case "lowercase":
                change = change with { Case = TextCase.Lower };
                return value.IsEmpty;
            case "color":
                var colored = typography.TryGetColor(value, out var color);
                change = change with { Color = color };
                return colored;
            case "alpha":
                // Hexadecimal, so #80 gives 128 / 255, about 0.5. More than FF doesn't fit a byte
                // and leaves the tag as text.
                var seen = byte.TryParse(value.TrimStart('#'), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var alpha);
                change = change with { Alpha = alpha / 255f };
                return seen;
            case "align":
                // Enum.TryParse also takes numbers, hence the look at the first character. An
                // empty value fails the parse, so that look is not reached.
                var aligned = Enum.TryParse<TextAlign>(value, true, out var align) && !char.IsAsciiDigit(value[0]);
                change = change with { Align = align };
                return aligned;
        }
        if (!TryReadLength(value, name == "size", out var length))
            return false;
        change = name switch
        {
            "size" => change with { Size = length },
            "cspace" => change with { Spacing = length },
            "mspace" => change with { Monospace = length },
            _ => change with { LineHeight = length },
        };
        return true;
    }

    /// <summary>
    /// For size, +10 is a step of 10 and 80% a share of 0.8; 1.5em is a share of 1.5 and 24px is 24
    /// units. A percent sign or em outweighs a leading plus or minus, so +10% is a share of 0.1.
    /// Outside size a sign is just part of the number.
    /// </summary>
    private static bool TryReadLength(ReadOnlySpan<char> text, bool steps, out TextLength length)
    {
        var unit = steps && text.Length > 0 && text[0] is '+' or '-' ? TextLength.Kind.Step : TextLength.Kind.Units;
        var factor = 1f;
        if (text.EndsWith("%"))
            (unit, factor) = (TextLength.Kind.Share, 0.01f);
        else if (text.EndsWith("em", StringComparison.OrdinalIgnoreCase))
            unit = TextLength.Kind.Share;
        text = text.TrimEnd("%emEMpxPX");
        var read = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value);
        length = new TextLength(value * factor, unit);
        return read;
    }

    /// <summary>
    /// Starts from plain each time instead of undoing one change, which is what lets tags close
    /// crosswise: with b and i open, closing b leaves italic. Values replace each other and don't
    /// multiply, so 80% inside 50% is 80%.
    /// </summary>
    private void Restyle()
    {
        var style = TextStyle.Plain;
        foreach (var (_, change, _) in _open)
        {
            style = style with
            {
                Bold = style.Bold || change.Bold,
                Italic = style.Italic || change.Italic,
                Color = change.Color ?? style.Color,
                Size = change.Size ?? style.Size,
                Spacing = change.Spacing ?? style.Spacing,
                Monospace = change.Monospace ?? style.Monospace,
                LineHeight = change.LineHeight ?? style.LineHeight,
                Align = change.Align ?? style.Align,
                Case = change.Case == TextCase.AsWritten ? style.Case : change.Case,
            };
        }
        // The last one that is open counts, also when it asks for full opacity again.
        var alpha = _open.FindLast(static tag => tag.Name == "alpha");
        // Alpha is a plain number and can't say "not given", so it is left out of the merging
        // above. With no alpha tag open, FindLast returns an empty tuple whose name is null.
        _style = alpha.Name == null ? style : style with { Alpha = alpha.Change.Alpha };
    }
}
