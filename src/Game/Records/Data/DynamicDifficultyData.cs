using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using Kestrelkit.Essentials;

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
        var text = new StringBuilder();
        foreach (var (language, state) in _DynamicDifficultyPerLanguage)
        {
            if (language.Length == 0)
                continue;
            text.Append(text.Length > 0 ? ";" : "").Append(CultureInfo.InvariantCulture,
                $"{language},{state.Delta},{state.Points},{state.FirstDeltaSetSent},{state.LevelsCompletedSinceLastCheck},{state.TotalLevelsAtCurrentDelta}");
        }
        return text.ToString();
    }

    /// <summary>Takes the languages of a backup over. Those that it doesn't name, or names unreadably, stay as they are.</summary>
    public void DeserializeFromBackupString(string? backupStr, int minDelta, int maxDelta)
    {
        foreach (var piece in (backupStr ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split(',');
            if (parts.Length < 5 || !Number(1, out var delta) || !Number(2, out var points) || !Number(3, out var sent) || !Number(4, out var levels)
                || GetState(parts[0]) is not { } state)
                continue;
            state.Delta = delta < minDelta ? minDelta : delta > maxDelta ? maxDelta : delta;
            state.Points = points;
            state.FirstDeltaSetSent = sent;
            state.LevelsCompletedSinceLastCheck = levels;
            // The last number came later than the others; older backups lack it.
            state.TotalLevelsAtCurrentDelta = parts.Length > 5 && Number(5, out var total) ? total : 0;

            bool Number(int part, out int value) => int.TryParse(parts[part], NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
        }
    }
}
