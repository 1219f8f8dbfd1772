using System.Collections;
using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>
/// Bonus words of a language: everything that counts as a word, in capitals and in alphabetical order. They stay in one piece of text, since a
/// hundred thousand words of their own would take ten times the room.
/// </summary>
public sealed class ExtraWordList : IReadOnlyList<string>
{
    private readonly CultureInfo _culture;
    private readonly string _text;

    /// <summary>Where each word stands in the text, in the order of the words.</summary>
    private readonly Range[] _words;

    private ExtraWordList(CultureInfo culture, string text)
    {
        (_culture, _text) = (culture, text);
        var words = new List<Range>();
        foreach (var line in text.AsSpan().Split('\n'))
        {
            var word = text.AsSpan(line);
            var start = line.Start.Value + word.Length - word.TrimStart().Length;
            if (word.Trim().Length is > 0 and var length)
                words.Add(start..(start + length));
        }
        // The file is in order already, except where capitals have another one.
        words.Sort((one, other) => text.AsSpan(one).SequenceCompareTo(text.AsSpan(other)));
        words.RemoveAll(IsRepeated());
        _words = [.. words];

        Predicate<Range> IsRepeated()
        {
            var last = 0..0;
            return word =>
            {
                var isRepeated = text.AsSpan(word).SequenceEqual(text.AsSpan(last));
                last = word;
                return isRepeated;
            };
        }
    }

    public int Count => _words.Length;

    public string this[int index] => _text[_words[index]];

    public IEnumerator<string> GetEnumerator()
    {
        foreach (var word in _words)
            yield return _text[word];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Takes a moment; callable on any thread.</summary>
    public static ExtraWordList Read(Content content, string language, string name = "bonus-words.txt")
    {
        var (file, culture) = ($"levels/{language}/{name}", CultureInfo.GetCultureInfo(language));
        return new ExtraWordList(culture, (content.Has(file) ? content.Text(file) ?? "" : "").ToUpper(culture));
    }

    public bool Contains(string word)
    {
        var sought = word.ToUpper(_culture);
        var (low, high) = (0, _words.Length - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var order = _text.AsSpan(_words[middle]).SequenceCompareTo(sought);
            if (order == 0)
                return true;
            (low, high) = order < 0 ? (middle + 1, high) : (low, middle - 1);
        }
        return false;
    }
}
