namespace Fernhollow.Engine;

/// <summary>A text without its tags, and the style of each part of it.</summary>
internal sealed class StyledText
{
    /// <summary>Stands in the text where a picture is.</summary>
    public const char PictureCharacter = '\uFFFC';

    private readonly List<(int Start, TextStyle Style)> _parts = [];

    public string Characters { get; private set; } = "";

    public IReadOnlyList<(int Start, TextStyle Style)> Parts => _parts;

    public void Begin() => _parts.Clear();

    /// <summary>From here on the text has this style.</summary>
    public void Style(int start, in TextStyle style)
    {
        if (_parts.Count > 0 && _parts[^1].Start == start)
            _parts.RemoveAt(_parts.Count - 1);
        if (_parts.Count == 0 || _parts[^1].Style != style)
            _parts.Add((start, style));
    }

    public void End(string characters)
    {
        Characters = characters;
        if (_parts.Count == 0)
            _parts.Add((0, TextStyle.Plain));
    }
}
