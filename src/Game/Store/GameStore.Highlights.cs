namespace Tallowmere.ZozeVezari;

// The colours that found words take.
public sealed partial class GameStore
{
    private readonly Dictionary<string, ColorProfile> _wordProfiles = [];
    private ColorProfile? _highlightProfile;

    /// <summary>The colour of the next word that is drawn over.</summary>
    public ColorProfile GetGurrentHighlightProfile() => _highlightProfile ??= MiscellaneousProvider.Instance.GetRandomColorProfile();

    /// <summary>The colour that a found word has on the board.</summary>
    public ColorProfile GetWordProfile(string word) => _wordProfiles.GetValueOrDefault(word) ?? GetGurrentHighlightProfile();

    /// <summary>Chooses the next colour, one that no word on the board has.</summary>
    public void UpdateHighlightProfile(IReadOnlyList<WorldHighlightV2> highlights)
    {
        _wordProfiles.Clear();
        foreach (var highlight in highlights)
            _wordProfiles[highlight.Word] = highlight.Profile;
        _highlightProfile = MiscellaneousProvider.Instance.GetRandomColorProfile([.. highlights.Map(static highlight => highlight.GetActiveColor())]);
    }
}
