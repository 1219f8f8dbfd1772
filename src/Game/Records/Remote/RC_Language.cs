namespace Tallowmere.ZozeVezari;

/// <summary>The choice of a language at the first launch.</summary>
public sealed class RC_InitLanguage
{
    public bool is_available;
    public string default_language = "";
    public string comment = "";
    /// <summary>A list (0) or tabs (1).</summary>
    public int layout_type;
}

/// <summary>Definitions of found words, by language.</summary>
public sealed class RC_Dictionary
{
    public bool is_available;
    public Availability availability_conditions = new();
    public List<string> languages_enabled = [];
    public List<string> languages_disabled = [];
}
