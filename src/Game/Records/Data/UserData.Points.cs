using System.Globalization;
using System.Text;

namespace Tallowmere;

public sealed partial class UserData
{
    /// <summary>About what a level brings.</summary>
    private const int PointsForLevel = 7;

    private int _PendingMapPoints;

    /// <summary>Points that the map pays when the player comes to it.</summary>
    public int PendingMapPoints { get => _PendingMapPoints; set => _PendingMapPoints = value; }

    /// <summary>The points of the language that is played in.</summary>
    public int GetGamePoints()
    {
        _GamePoints.TryAdd(ConfigData.LanguageOfPlay, 0);
        return _GamePoints[ConfigData.LanguageOfPlay];
    }

    public void AddGamePoints(int points) => _GamePoints[ConfigData.LanguageOfPlay] = Limit((long)GetGamePoints() + points);

    /// <summary>The language with the most points.</summary>
    public string GetMainLanguage()
    {
        var main = ConfigData.LanguageOfPlay;
        foreach (var (language, points) in _GamePoints)
        {
            if (points > _GamePoints.GetValueOrDefault(main))
                main = language;
        }
        return main;
    }

    /// <summary>Gives points for completed levels to a player who has none in any language.</summary>
    public void ProcessBackupPoints(IReadOnlyDictionary<string, int> levels)
    {
        // Points that wait on the map are points, too.
        if (_PendingMapPoints > 0)
            return;
        // The language of play has an entry from the start.
        foreach (var (_, points) in _GamePoints)
        {
            if (points > 0)
                return;
        }
        foreach (var (language, level) in levels)
        {
            _GamePoints[language] = PointsForLevel * level;
            if (level > 0)
                AnalyticsManager.LogBackupUserPointsLoaded(language);
        }
    }

    /// <summary>A level was won: its points are added, unless they are paid elsewhere, and its unfinished board is forgotten.</summary>
    public void RegisterGameSuccess(string ID, int nGamePoints, bool updatePoints)
    {
        _PreviousGamePoints = GetGamePoints();
        if (nGamePoints > 0 && updatePoints)
            AddGamePoints(nGamePoints);
        DeleteBoard(ID);
    }

    /// <summary>All languages in one line for the cloud: "en,120;de,40".</summary>
    public string GetAllGamePoints()
    {
        var text = new StringBuilder();
        foreach (var (language, points) in _GamePoints)
            text.Append(text.Length > 0 ? ";" : "").Append(CultureInfo.InvariantCulture, $"{language},{points}");
        return text.ToString();
    }

    /// <summary>Takes over whatever is more in such a line. Unreadable pieces are passed over.</summary>
    public void SetGamePointsViaBackup(string? gamePoints)
    {
        foreach (var piece in (gamePoints ?? "").Split(';'))
        {
            if (piece.Split(',') is [var language, var number]
                && int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var points)
                && (!_GamePoints.TryGetValue(language, out var known) || known < points))
                _GamePoints[language] = points;
        }
    }
}
