namespace Tallowmere;

/// <summary>A row of a content table, which has a text that players see.</summary>
public abstract class ContentEntity
{
    public string ID = "";

    /// <summary>None as long as the texts don't have it yet.</summary>
    public LocalizationKeyEnum TextKey;

    /// <summary>The name that the key of the row's text should have; empty for a row without a text.</summary>
    public abstract string GenerateLocalizedKey();

    public void SetLocalizationKey(LocalizationKeyEnum key) => TextKey = key;
}
