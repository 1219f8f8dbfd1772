namespace Tallowmere;

/// <summary>
/// Words that belong into no saying and lie among those that do. Writers have picked them: everybody knows them, and all are things of which there
/// can be one or two.
/// </summary>
/// <param name="articles">The little words, such as "a" and "my", after which any thing may stand.</param>
public sealed class DragDistractors(List<string> words, List<string> articles)
{
    private const int MostWords = 12;
    private const float Share = 0.4f;

    public List<string> Words => words;

    /// <summary>Those of a language, from <c>levels/LANG/distractors.txt</c>.</summary>
    public static DragDistractors Read(Content content, string language)
    {
        var file = new GameModes.NewDataDatabase(content, "distractors.txt").GetLocalizedContent(language);
        List<string> lines = [.. file?.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? []];
        return lines.Count == 0 ? new([], []) : new(lines[1..].ConvertAll(static word => word.ToSmallLetters()), [.. lines[0].Split(' ')]);
    }

    /// <summary>Two for every five words to find, as long as not too many words lie there.</summary>
    public static int GetAmount(int wordsToFind, int allWords) =>
        Math.Clamp(MostWords - allWords, 0, (int)MathF.Ceiling(wordsToFind * Share));

    /// <summary>
    /// Up to so many words that are as long as words to find, and always the same for a seed. As far as possible none of them would make sense in a
    /// gap.
    /// </summary>
    /// <param name="saying">All its words, in order.</param>
    public List<string> Choose(List<string> wordsToFind, List<string> saying, int amount, int seed)
    {
        var candidates = words.FindAll(word => wordsToFind.Exists(sought => sought.Length == word.Length) && !saying.Contains(word));
        candidates.Shuffle(seed);
        List<string> chosen = [.. candidates.FindAll(word => !MayFit(word)), .. candidates.FindAll(MayFit)];
        return chosen.GetRange(0, Math.Min(amount, chosen.Count));

        bool MayFit(string word)
        {
            for (var place = 1; place < saying.Count; place++)
            {
                if (saying[place].Length == word.Length && (articles.Contains(saying[place - 1]) || (place > 1 && articles.Contains(saying[place - 2]))))
                    return true;
            }
            return false;
        }
    }
}
