namespace Tallowmere.GameModes;

/// <summary>A file of sayings in each language that has one (<c>levels/LANG/quotes.txt</c>), with English for all others.</summary>
public sealed class NewDataDatabase(Content content, string file = "quotes.txt")
{
    public bool HasQuoteContentForLanguage(string language) => content.Has(PathOf(language));

    /// <summary>The file of a language, else the English one; null when there is neither.</summary>
    public string? GetLocalizedContent(string language)
    {
        if (HasQuoteContentForLanguage(language))
            return content.Text(PathOf(language));
        return HasQuoteContentForLanguage(Constants.DefaultLanguageCode) ? content.Text(PathOf(Constants.DefaultLanguageCode)) : null;
    }

    private string PathOf(string language) => $"levels/{language.Trim().ToLowerInvariant()}/{file}";
}
