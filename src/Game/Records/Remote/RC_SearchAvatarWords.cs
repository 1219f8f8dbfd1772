namespace Tallowmere.ZozeVezari;

/// <summary>Words that carry a little brain: finding enough of them wins the next avatar.</summary>
public sealed class RC_SearchAvatarWords
{
    public bool is_available;
    public Availability availability_conditions = new();
    /// <summary>Every so many levels after the first one; 0 means only the first, -1 every level.</summary>
    public int frequency;
    public string comment_frequency = "";
    public RC_SearchAvatarWords_FirstLevelException first_level_exception = new();
    public int min_words;
    /// <summary>Never reached: 2 and 4 give two or three words.</summary>
    public int max_words;
    /// <summary>Words for each avatar in turn; after the last number the list starts again.</summary>
    public List<int> progression = [];
    public string comment_progression = "";
}

/// <summary>The first such level holds just the words of the first avatar.</summary>
public sealed class RC_SearchAvatarWords_FirstLevelException
{
    public bool is_enabled;
    public int words;
    public bool force_win_avatar;
}
