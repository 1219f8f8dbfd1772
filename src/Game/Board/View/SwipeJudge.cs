namespace Tallowmere;

/// <summary>Decides what a traced line of letters is worth.</summary>
/// <param name="OnWord">Asks whether letters are a word of the level; a new one counts from that moment.</param>
/// <param name="OnExtraWord">The same for the other words of the language.</param>
public sealed record SwipeJudge(Func<string, (string Word, bool AlreadyFound)> OnWord, Func<string, (string Word, bool AlreadyFound)> OnExtraWord)
{
    /// <param name="letters">Forwards or backwards.</param>
    public (SwipeResult Result, string Word) Judge(string letters)
    {
        if (letters.Length == 0)
            return (SwipeResult.Nothing, "");
        if (OnWord(letters) is ({ Length: > 0 } word, var isKnown))
            return (isKnown ? SwipeResult.KnownWord : SwipeResult.Word, word);
        if (OnExtraWord(letters) is ({ Length: > 0 } extraWord, var isKnownExtra))
            return (isKnownExtra ? SwipeResult.KnownExtraWord : SwipeResult.ExtraWord, extraWord);
        return (SwipeResult.Nothing, "");
    }

    /// <summary>While the tutorial explains something, no bonus word counts, and no other word than the one that it waits for.</summary>
    /// <param name="expectedWord">Empty when any word of the level will do.</param>
    public (SwipeResult Result, string Word) JudgeInTutorial(string letters, string expectedWord)
    {
        var isExpected = expectedWord.Length == 0 || WordChecks.Reads(letters, expectedWord);
        return (this with { OnExtraWord = static _ => ("", false) }).Judge(isExpected ? letters : "");
    }
}
