namespace Tallowmere;

/// <summary>All on one page: the proposals, and every language below them.</summary>
public sealed class LanguageList : LanguagePanel
{
    /// <summary>Proposals are worth their place only above a list that takes longer to read.</summary>
    private const int LanguagesAtAGlance = 4;

    /// <summary>Tells whoever has come some way that it isn't lost.</summary>
    private Node _trails = null!;

    public override void Initialize(bool isFirstOpen)
    {
        base.Initialize(isFirstOpen);
        _trails.Active = HasTrail;
        if (LocalizationManager.Instance.GetSupportedLanguages().Count <= LanguagesAtAGlance)
            _MainLanguage.Node.Active = _SecondLanguage.Node.Active = _MoreLanguagesSubtitle.Node.Active = false;
    }

    internal static LanguageList Build(Node window)
    {
        var node = new Node("List", window);
        node.Add<Column>(column => (column.Spacing, column.StretchAcross) = (26, true));
        Kit.Header(node).SetupTitle(LocalizationKeyEnum.CHOOSE_LANGUAGE);
        var main = LanguageCellView.Build(node, "Main");
        var second = LanguageCellView.Build(node, "Second");
        var subtitle = Kit.Text(node, "All", "", 36, FontWeight.Bold, Palette.SecondInk);
        var languages = LanguageScrollController.Build(node);
        languages.Node.Add<FitsScreen>(fits => fits.Window = window);
        var trails = Kit.Text(node, "Trails", LocalizationKeyEnum.LANGUAGE_SUBTITLE, 36, FontWeight.SemiBold, Palette.SecondInk);
        trails.Balanced = true;
        var confirm = Kit.TextButton(node, "ConfirmButton", LocalizationKeyEnum.CONFIRM_SELECTION);
        return node.Add<LanguageList>(it =>
        {
            it._trails = trails.Node;
            (it._MainLanguage, it._SecondLanguage, it._MoreLanguagesSubtitle, it._AllLanguagesScroller, it._ConfirmButton) =
                (main, second, subtitle, languages, confirm);
        });
    }
}
