/*
 * Keeps one record per language, made the first time something is stored for it; merely asking
 * makes none. AssignToday begins a language's day by storing the phrase with its date, and
 * MarkCompletedToday counts only after that. Nothing is cleared at midnight: stored dates are
 * compared with the caller's day, so yesterday's state lapses by itself, while the played IDs
 * stay.
 */
namespace Tallowmere;

/// <summary>
/// Which phrase of the day each language had, and whether it was solved. Days are local, as "yyyy-MM-dd"; the caller says
/// which day it is. Languages match in any letter case.
/// </summary>
public sealed class DailyPhraseProgressData
{
    private List<DailyPhraseLanguageProgress> _Languages = [];

    public bool IsPlayed(string language, int phraseId) => Find(language)?.ContainsPlayedID(phraseId) == true;

    /// <summary>The phrase of the day, 0 while there is none.</summary>
    public int GetAssignedPhraseId(string language, string today) =>
        Find(language) is { } progress && progress.AssignedDate == today ? progress.AssignedPhraseId : 0;

    /// <summary>
    /// An ID above 0 can only come from a record that was found, so the second Find isn't null.
    /// </summary>
    public bool IsCompletedToday(string language, string today) =>
        GetAssignedPhraseId(language, today) > 0 && Find(language)!.CompletedDate == today;

    /// <summary>Makes a phrase the one of the day. It counts as played from now on.</summary>
    public void AssignToday(string language, int phraseId, string today)
    {
        var progress = FindOrAdd(language);
        progress.AssignedPhraseId = phraseId;
        progress.AssignedDate = today;
        progress.AddPlayedId(phraseId);
    }

    public void MarkCompletedToday(string language, string today)
    {
        var progress = FindOrAdd(language);
        // A phrase assigned on the 4th and solved with the 5th as today isn't marked.
        if (progress.AssignedPhraseId > 0 && progress.AssignedDate == today)
            progress.CompletedDate = today;
    }

    /// <summary>True once for each language and day.</summary>
    public bool TryGrantRewardToday(string language, string today)
    {
        var progress = FindOrAdd(language);
        // Only the reward's own date decides; whether the phrase was solved isn't asked here.
        if (progress.RewardGrantedDate == today)
            return false;
        progress.RewardGrantedDate = today;
        return true;
    }

    public void DebugResetToday(string language)
    {
        if (Find(language) is not { } progress)
            return;
        // Must come before ClearDayState, which sets the assigned ID to 0 and would leave nothing
        // to remove.
        progress.RemovePlayedId(progress.AssignedPhraseId);
        ClearDayState(progress);
    }

    /// <summary>
    /// Touches only the history: if the phrase is today's, it stays assigned.
    /// </summary>
    public void DebugReleaseQuote(string language, int phraseId) => Find(language)?.RemovePlayedId(phraseId);

    public void DebugAssignToday(string language, int phraseId, string today)
    {
        // AssignToday leaves the completion and reward dates alone. Without this, a day already
        // solved would count as solved for the new phrase too, and its reward couldn't be granted
        // again.
        ClearDayState(FindOrAdd(language));
        AssignToday(language, phraseId, today);
    }

    public void DebugClearHistory(string language)
    {
        if (Find(language) is not { } progress)
            return;
        progress.ClearPlayedIds();
        ClearDayState(progress);
    }

    private static void ClearDayState(DailyPhraseLanguageProgress progress)
    {
        progress.AssignedPhraseId = 0;
        progress.AssignedDate = progress.CompletedDate = progress.RewardGrantedDate = "";
    }

    private DailyPhraseLanguageProgress? Find(string language) =>
        _Languages.Find(progress => string.Equals(progress.Language, language, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The spelling of the first call is kept: after "en", a call with "EN" gets the same record.
    /// </summary>
    private DailyPhraseLanguageProgress FindOrAdd(string language)
    {
        if (Find(language) is { } known)
            return known;
        var progress = new DailyPhraseLanguageProgress { Language = language };
        _Languages.Add(progress);
        return progress;
    }
}

/// <summary>The phrase of the day in one language, and every phrase it ever had.</summary>
public sealed class DailyPhraseLanguageProgress
{
    private string _Language = "";
    private int _AssignedPhraseId;
    private string _AssignedDate = "";
    private string _CompletedDate = "";
    private string _RewardGrantedDate = "";
    /// <summary>
    /// AddPlayedId lets in only IDs above 0, and each just once, so a single Remove is enough to
    /// forget a phrase.
    /// </summary>
    private List<int> _PlayedPhraseIDs = [];

    public string Language { get => _Language; set => _Language = value ?? ""; }

    public int AssignedPhraseId { get => _AssignedPhraseId; set => _AssignedPhraseId = value; }

    public string AssignedDate { get => _AssignedDate; set => _AssignedDate = value ?? ""; }

    public string CompletedDate { get => _CompletedDate; set => _CompletedDate = value ?? ""; }

    public string RewardGrantedDate { get => _RewardGrantedDate; set => _RewardGrantedDate = value ?? ""; }

    public bool ContainsPlayedID(int phraseID) => _PlayedPhraseIDs.Contains(phraseID);

    public void AddPlayedId(int phraseID)
    {
        if (phraseID > 0 && !ContainsPlayedID(phraseID))
            _PlayedPhraseIDs.Add(phraseID);
    }

    public void RemovePlayedId(int phraseID) => _PlayedPhraseIDs.Remove(phraseID);

    public void ClearPlayedIds() => _PlayedPhraseIDs.Clear();
}
