namespace Tallowmere.ZozeVezari;

/// <summary>Levels whose word list hides some letters.</summary>
public sealed class RC_SearchHiddenCharacters
{
    public bool is_available;
    public Availability availability_conditions = new();
    /// <summary>Every so many levels after the first one; 0 means only the first, -1 every level.</summary>
    public int frequency;
    public string comment_frequency = "";
    public bool easier_on_unlock_level;
    public int min_words_with_hidden_characters;
    public int max_words_with_hidden_characters_percentage;
    public int min_hidden_characters;
    public int max_hidden_characters_percentage;
}
