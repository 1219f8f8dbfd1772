using System.Text;

namespace Tallowmere.ZozeVezari;

/// <summary>What a word means. The meaning that comes to mind first stands first.</summary>
public sealed record WordDefinition(string word, IReadOnlyList<Definition> _Definitions)
{
    /// <summary>All meanings, numbered from 1, each on a line of its own.</summary>
    public string GetDefinitionColorString(string color)
    {
        var text = new StringBuilder();
        for (var i = 0; i < _Definitions.Count; i++)
            text.Append(_Definitions[i].ToDefinitionColorString(i + 1, color)).Append('\n');
        return text.ToString();
    }
}
