namespace Tallowmere;

public sealed partial class UserData
{
    private WonLevel? _WonLevel;

    /// <summary>The level that waits for its win to be registered.</summary>
    public WonLevel? WonLevel { get => _WonLevel; set => _WonLevel = value; }

    /// <summary>Keeps the unfinished board of a level.</summary>
    public void SaveGameState(string id, string language, Board board) =>
        _SavedBoards.Keep(id, language.Length > 0 ? language : ConfigData.LanguageOfPlay, board);

    /// <summary>Forgets the board of a level in the language of play.</summary>
    public void DeleteBoard(string id) => _SavedBoards.Forget(id, ConfigData.LanguageOfPlay);

    /// <summary>Forgets all boards whose names begin alike.</summary>
    public void DeleteBoards(string prefix)
    {
        foreach (var (id, _) in _SavedBoards)
        {
            if (id.StartsWith(prefix, StringComparison.Ordinal))
                _SavedBoards.Remove(id);
        }
    }

    /// <summary>A board without letters can't be played. The level starts afresh, and nothing else is lost.</summary>
    private void DropBrokenBoards()
    {
        foreach (var (id, languages) in _SavedBoards)
        {
            foreach (var (language, board) in languages)
            {
                if (board is null || board.boardCharacters.Count == 0 || board.boardUtility.Count == 0)
                    languages.Remove(language);
            }
            if (languages.Count == 0)
                _SavedBoards.Remove(id);
        }
    }
}
