using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using static System.FormattableString;

namespace Tallowmere;

/// <summary>How hard the campaign is at present, for each language of play. An empty language is never stored.</summary>
public sealed class DynamicDifficultyData
{
    private DynamicDifficultyPerLanguageDictionary _DynamicDifficultyPerLanguage = [];

    /// <summary>The state of one language.</summary>
    public sealed class StatePerLanguage
    {
        /// <summary>How much harder (or, below 0, easier) than usual.</summary>
        public int Delta;

        /// <summary>Earned by quick levels and lost by slow ones since the last change.</summary>
        public int Points;
        public int FirstDeltaSetSent;
        public int LevelsCompletedSinceLastCheck;
        public int TotalLevelsAtCurrentDelta;
    }

    public sealed class DynamicDifficultyPerLanguageDictionary : UDictionary<string, StatePerLanguage>;

    /// <summary>The state of a language, made at its first use; null for no language.</summary>
    public StatePerLanguage? GetState(string language)
    {
        if (string.IsNullOrEmpty(language))
            return null;
        if (!_DynamicDifficultyPerLanguage.TryGetValue(language, out var state))
            _DynamicDifficultyPerLanguage[language] = state = new StatePerLanguage();
        return state;
    }

    /// <summary>The state of a language if it has one. Asking makes none.</summary>
    public bool TryGetState(string language, [NotNullWhen(true)] out StatePerLanguage? state)
    {
        state = null;
        return !string.IsNullOrEmpty(language) && _DynamicDifficultyPerLanguage.TryGetValue(language, out state);
    }

    public int GetDelta(string language) => TryGetState(language, out var state) ? state.Delta : 0;

    public int GetPoints(string language) => TryGetState(language, out var state) ? state.Points : 0;

    public int GetFirstDeltaSetSent(string language) => TryGetState(language, out var state) ? state.FirstDeltaSetSent : 0;

    public void SetDelta(string language, int value) => GetState(language)?.Delta = value;

    public void SetPoints(string language, int value) => GetState(language)?.Points = value;

    public void SetFirstDeltaSetSent(string language, int value) => GetState(language)?.FirstDeltaSetSent = value;

    /// <summary>All languages in one line for the cloud: "en,2,40,1,3,7;de,0,0,0,0,0".</summary>
    public string SerializeToBackupString()
    {
        var pieces = new List<string>();
        // Invariant, since some languages have a minus of their own.
        foreach (var (language, state) in _DynamicDifficultyPerLanguage)
        {
            pieces.Add(Invariant($"{language},{state.Delta},{state.Points},{state.FirstDeltaSetSent},")
                + Invariant($"{state.LevelsCompletedSinceLastCheck},{state.TotalLevelsAtCurrentDelta}"));
        }
        return string.Join(';', pieces);
    }

    /// <summary>Takes the languages of a backup over. Those that it doesn't name, or names unreadably, stay as they are.</summary>
    public void DeserializeFromBackupString(string? backupStr, int minDelta, int maxDelta)
    {
        foreach (var piece in (backupStr ?? "").Split(';'))
        {
            var parts = piece.Split(',');
            // The last number came later than the others; older backups lack it.
            var total = Number(parts, 5) ?? 0;
            if (Number(parts, 1) is not { } delta || Number(parts, 2) is not { } points || Number(parts, 3) is not { } sent
                || Number(parts, 4) is not { } levels || GetState(parts[0]) is not { } state)
                continue;
            state.Delta = Math.Min(Math.Max(delta, minDelta), maxDelta);
            state.Points = points;
            state.FirstDeltaSetSent = sent;
            state.LevelsCompletedSinceLastCheck = levels;
            state.TotalLevelsAtCurrentDelta = total;
        }
    }

    private static int? Number(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
}
