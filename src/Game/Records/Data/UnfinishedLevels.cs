namespace Tallowmere;

/// <summary>
/// Levels that were left unfinished, by level and language. Each language has its own words, so what is begun in one waits there while
/// the player tries another.
/// </summary>
public class UnfinishedLevels<TLevel, TState> : UDictionary<TLevel, UDictionary<string, TState>> where TLevel : notnull where TState : class
{
    /// <summary>A level as it was left in a language; null when it wasn't begun.</summary>
    public TState? Find(TLevel level, string language) => this.GetValueOrDefault(level)?.GetValueOrDefault(language);

    public void Keep(TLevel level, string language, TState state)
    {
        if (!TryGetValue(level, out var languages))
            this[level] = languages = [];
        languages[language] = state;
    }

    public void Forget(TLevel level, string language)
    {
        if (TryGetValue(level, out var languages) && languages.Remove(language) && languages.Count == 0)
            Remove(level);
    }
}
