using System.IO;
using System.Text;
using System.Text.RegularExpressions;

namespace Fernhollow.ContentCheck;

/// <summary>The words of a spelling dictionary with all their forms. Its .dic file marks each word with the endings that its .aff file describes.</summary>
public sealed class Hunspell
{
    readonly Dictionary<string, List<Ending>> _endings = [];
    readonly HashSet<string> _noWords = [];
    readonly string[] _dictionary;
    string _flags = "";
    string? _needsEnding;

    sealed record Ending(string Cut, string Added, Regex? Condition, string[] Marks);

    /// <param name="path">The dictionary's files without their endings.</param>
    public Hunspell(string path)
    {
        var encoding = File.ReadLines(path + ".aff", Encoding.Latin1).Contains("SET ISO8859-2")
            ? CodePagesEncodingProvider.Instance.GetEncoding("iso-8859-2")! : Encoding.UTF8;
        foreach (var line in File.ReadLines(path + ".aff", encoding))
            ReadRule(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        _dictionary = File.ReadAllLines(path + ".dic", encoding);
    }

    /// <summary>Each entry with everything that becomes of it, the word itself first, unless only its forms are in use.</summary>
    public IEnumerable<string[]> Read() => _dictionary.AsParallel().AsOrdered().Skip(1).Select(FormsOf).Where(forms => forms.Length > 0);

    void ReadRule(string[] fields)
    {
        switch (fields)
        {
            case ["FLAG", var kind, ..]:
                _flags = kind;
                break;
            case ["NEEDAFFIX", var mark, ..]:
                _needsEnding = mark;
                break;
            // What a spelling checker never suggests is nothing for a game either.
            case ["FORBIDDENWORD" or "NOSUGGEST" or "ONLYINCOMPOUND", var mark, ..]:
                _noWords.Add(mark);
                break;
            case ["SFX", _, "Y" or "N", var count] when int.TryParse(count, out _):
                break;
            case ["SFX", var mark, var cut, var added, .. var rest]:
                var parts = added.Split('/');
                var condition = rest is [var ending, ..] && ending != "." && !ending.Contains(':') ? new Regex(ending + "$", RegexOptions.RightToLeft) : null;
                if (!_endings.TryGetValue(mark, out var endings))
                    _endings[mark] = endings = [];
                endings.Add(new Ending(cut == "0" ? "" : cut, parts[0] == "0" ? "" : parts[0], condition, parts.Length > 1 ? Marks(parts[1]) : []));
                break;
        }
    }

    string[] FormsOf(string line)
    {
        var entry = line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries).FirstOrDefault("").Split('/');
        var marks = entry.Length > 1 ? Marks(entry[1]) : [];
        return marks.Any(_noWords.Contains) ? [] : [.. With(entry[0], marks, endings: 2).Distinct()];
    }

    /// <summary>A word, unless it needs an ending, and what up to so many endings make of it.</summary>
    IEnumerable<string> With(string word, string[] marks, int endings)
    {
        if (marks.Any(_noWords.Contains))
            yield break;
        if (!marks.Contains(_needsEnding))
            yield return word;
        if (endings == 0)
            yield break;
        foreach (var ending in marks.SelectMany(mark => _endings.GetValueOrDefault(mark, [])))
        {
            if (!word.EndsWith(ending.Cut, StringComparison.Ordinal) || ending.Condition?.IsMatch(word) == false)
                continue;
            foreach (var form in With(word[..^ending.Cut.Length] + ending.Added, ending.Marks, endings - 1))
                yield return form;
        }
    }

    string[] Marks(string text) => _flags switch
    {
        "long" => [.. text.Chunk(2).Select(mark => new string(mark))],
        "num" => text.Split(','),
        _ => [.. text.Select(mark => mark.ToString())],
    };
}
