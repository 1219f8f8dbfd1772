using System.Threading;

namespace Quillfeather.RozaVodiru;

/// <summary>
/// Looks for a wall of blocks that holds some words and can be cleared. Of a few it takes the one that is most of a wall and least of a row of
/// towers. The same numbers give the same wall.
/// </summary>
public sealed class BlocksBoardSearch(List<string> words, int rows, int cols, int seed, UnkindWords unkind)
{
    /// <summary>After so many steps in vain, the next try has more room.</summary>
    private const int MostSteps = 500;

    private const int MostTries = 1000;
    private const int Choice = 8;

    private readonly string[] _words = Distinct(words);
    private volatile bool _stopping;
    private int _steps;

    /// <summary>Ends the search at once. Callable from any thread.</summary>
    public void Stop() => _stopping = true;

    /// <summary>The wall, without empty rows and columns; null when there is none.</summary>
    public BoardData? Run()
    {
        var (height, width) = (rows, cols);
        var reader = new BlocksWallReader(_words, unkind);
        BlocksWall? best = null;
        for (var (tries, found) = (0, 0); tries < MostTries && found < Choice && !_stopping; tries++)
        {
            var wall = new BlocksWall(height, width);
            var random = new Random(unchecked(seed + tries));
            random.Shuffle(_words);
            _steps = 0;
            if (TryInsert(0, wall, random))
            {
                var isBetter = best == null || wall.Unevenness < best.Unevenness;
                if (isBetter && !reader.IsKind(wall))
                    continue;
                found++;
                if (isBetter)
                    best = wall;
            }
            else if (best != null)
                break;
            else
                (height, width) = (height + 1, width + 1);
        }
        return _stopping ? null : best?.ToBoardData();
    }

    private static string[] Distinct(List<string> words)
    {
        var seen = new HashSet<string>(LetterCase.Comparer);
        return [.. words.FindAll(word => word.Length > 0 && seen.Add(word))];
    }

    /// <summary>Inserts a word and all that follow it. Words lie and stand by turns, as far as there is room for it.</summary>
    private bool TryInsert(int next, BlocksWall wall, Random random)
    {
        if (next == _words.Length)
            return true;
        var places = wall.FindPlaces(_words[next].Length).ToArray();
        random.Shuffle(places);
        var liesFirst = next % 2 == 0;
        foreach (var lies in (ReadOnlySpan<bool>)[liesFirst, !liesFirst])
        {
            foreach (var place in places)
            {
                if (place.Way == BlocksWall.Way.IntoRow != lies)
                    continue;
                if (_stopping || ++_steps > MostSteps)
                    return false;
                wall.Insert(random.Next(2) == 0 ? _words[next] : WordChecks.GetReversedWord(_words[next]), next, place);
                if (TryInsert(next + 1, wall, random))
                    return true;
                wall.TakeBack(_words[next].Length, place);
            }
        }
        return false;
    }
}
