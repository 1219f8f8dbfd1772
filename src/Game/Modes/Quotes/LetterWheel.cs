namespace Tallowmere;

/// <summary>A saying with a hidden word, and the letters around the wheel that spell it.</summary>
public sealed class LetterWheel
{
    private const int ShortestAnswer = 4;
    private const int LongestAnswer = 7;
    private const int MostTries = 100;

    private readonly WSQuoteLevel _Level;

    /// <param name="seed">Decides which letter comes to those of a short answer.</param>
    public LetterWheel(WSQuoteLevel level, int seed)
    {
        _Level = level;
        Answer = ChooseAnswer(level);
        Letters = Answer.ToCapitals();
        if (Answer.Length < LongestAnswer)
            Letters += (char)new DeterministicRandom(seed).Range('A', 'Z' + 1);
        Shuffle();
    }

    /// <summary>The hidden word as the saying spells it.</summary>
    public string Answer { get; }

    /// <summary>Around the wheel. Whoever reads them there, either way, doesn't come upon the answer.</summary>
    public string Letters { get; private set; }

    /// <summary>What can be seen of the answer.</summary>
    public string Shown => IsCompleted ? Answer : _Level.GetPartialRevealState(Answer);

    public bool IsCompleted => _Level.FoundWords.Exists(found => IsSame(found, Answer));

    /// <summary>The saying, in which only some letters of the answer can be seen.</summary>
    /// <param name="dress">Gives the answer its looks.</param>
    public string GetSentence(string shown, Func<string, string> dress)
    {
        var isThere = false;
        var pieces = Array.ConvertAll(_Level.Quote.Split(' '), piece =>
        {
            var word = GameModes.Utilities.TrimPunctuation(piece);
            if (!IsSame(word, Answer))
                return piece;
            isThere = true;
            return piece.Replace(word, dress(Hide(word, shown)), StringComparison.Ordinal);
        });
        var sentence = string.Join(' ', pieces);
        return isThere ? sentence : $"{sentence} {dress(shown)}";
    }

    /// <summary>Shows the next letter of the answer. True with its last one.</summary>
    public bool RevealLetter()
    {
        var shown = Shown;
        var next = shown.IndexOf(WSQuoteLevel.HiddenLetter, StringComparison.Ordinal);
        if (next < 0)
            return false;
        shown = Answer[..(next + 1)] + shown[(next + 1)..];
        _Level.SavePartialRevealState(Answer, shown);
        return shown == Answer;
    }

    /// <summary>Lets every letter change its place.</summary>
    public void Shuffle()
    {
        var before = Letters;
        List<char> letters = [.. before];
        for (var tries = 0; tries < MostTries && (Letters == before || GivesAnswerAway(Letters)); tries++)
        {
            ExtensionMethod.Shuffle(letters);
            Letters = string.Concat(letters);
        }
    }

    /// <summary>The longest word of a handy length. A saying without one hides the longest word that it has.</summary>
    private static string ChooseAnswer(WSQuoteLevel level)
    {
        var best = "";
        foreach (var piece in level.Quote.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Length is >= ShortestAnswer and <= LongestAnswer && piece.Length > best.Length && CanBeSpelled(GameModes.Utilities.TrimPunctuation(piece)))
                best = piece;
        }
        if (best.Length > 0)
            return GameModes.Utilities.TrimPunctuation(best);
        foreach (var word in level.Words)
            best = word.Length > best.Length ? word : best;
        return best;

        bool CanBeSpelled(string word) => word.Length >= ShortestAnswer && level.IsPlain(word) && Array.TrueForAll(word.ToCharArray(), char.IsLetter);
    }

    private static string Hide(string word, string shown)
    {
        var letters = word.ToCharArray();
        for (var place = 0; place < letters.Length; place++)
        {
            if (shown[place] == WSQuoteLevel.HiddenLetter)
                letters[place] = WSQuoteLevel.HiddenLetter;
        }
        return new string(letters);
    }

    private static bool IsSame(string one, string other) => one.IsSameWord(other);

    private bool GivesAnswerAway(string ring)
    {
        // Three letters among others always follow each other, one way or the other.
        if (ring.Length == Answer.Length || Answer.Length < ShortestAnswer)
            return CanBeRead(ring);
        for (var place = 0; place < ring.Length; place++)
        {
            if (CanBeRead(ring.Remove(place, 1)))
                return true;
        }
        return false;
    }

    private bool CanBeRead(string ring)
    {
        var (around, answer) = (ring + ring, Answer.ToCapitals());
        return around.Contains(answer, StringComparison.Ordinal) || around.Contains(WordChecks.GetReversedWord(answer), StringComparison.Ordinal);
    }
}
