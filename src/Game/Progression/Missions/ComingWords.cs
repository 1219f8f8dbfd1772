using System.Linq;

namespace Tallowmere;

/// <summary>The words of the next campaign levels. No mission may ask for words that hardly ever come.</summary>
public sealed class ComingWords
{
    private const int Levels = 5;

    private readonly List<string> _words = [];

    public ComingWords()
    {
        var next = GameStore.Instance.GetNextCampaignLevel();
        for (var level = next; level < next + Levels; level++)
            _words.AddRange(GameStore.Instance.GetWordsForLevel(level));
        _words.RemoveAll(static word => word.Length == 0);
    }

    public int CountOfLength(int length) => _words.FindAll(word => word.Length == length).Count;

    /// <summary>The letters with which so many of them begin.</summary>
    public List<char> GetStarts(int least)
    {
        var counts = new Dictionary<char, int>();
        foreach (var word in _words)
            counts[StartOf(word)] = counts.GetValueOrDefault(StartOf(word)) + 1;
        return [.. counts.Keys.Where(start => counts[start] >= least)];
    }

    public static char StartOf(string word) => word[0].ToCapital();
}
