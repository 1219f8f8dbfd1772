namespace Tallowmere;

/// <summary>The proposals on one page, and every language on a second one.</summary>
public sealed class LanguageTabs : LanguagePanel
{
    private const int OtherPage = 1;
    private const float PageHeight = 560;

    private Pages _Pages = null!;
    private Label _LanguageSubtitle = null!;

    internal static LanguageTabs Build(Node window)
    {
        var node = new Node("Tabs", window);
        node.Add<Column>(column => (column.Spacing, column.StretchAcross) = (26, true));
        var (pages, page) = Kit.TabPages(node, window, PageHeight, LocalizationKeyEnum.LANGUAGE, LocalizationKeyEnum.OTHER_LANGUAGES);
        page[0].Add<Column>(column => (column.Spacing, column.StretchAcross) = (26, true));
        var question = Kit.Text(page[0], "Question", "", 42, FontWeight.Bold);
        question.Balanced = true;
        var main = LanguageCellView.Build(page[0], "Main");
        var second = LanguageCellView.Build(page[0], "Second");
        var more = Kit.TextButton(page[0], "MoreButton", LocalizationKeyEnum.OTHER_LANGUAGES, ButtonColor.White, 42);
        page[OtherPage].Add<Column>(column => (column.Spacing, column.StretchAcross) = (20, true));
        var subtitle = Kit.Text(page[OtherPage], "All", "", 36, FontWeight.Bold, Palette.SecondInk);
        var languages = LanguageScrollController.Build(page[OtherPage]);
        languages.Node.Add<LayoutElement>(element => element.FlexibleHeight = 1);
        var confirm = Kit.TextButton(node, "ConfirmButton", LocalizationKeyEnum.CONFIRM_SELECTION);
        more.AddOnClickListener(() => pages.GoTo(OtherPage));
        return node.Add<LanguageTabs>(it =>
        {
            (it._Pages, it._LanguageSubtitle) = (pages, question);
            (it._MainLanguage, it._SecondLanguage, it._MoreLanguagesSubtitle, it._AllLanguagesScroller, it._ConfirmButton) =
                (main, second, subtitle, languages, confirm);
        });
    }

    public override void Initialize(bool isFirstOpen)
    {
        base.Initialize(isFirstOpen);
        _Pages.GoTo(0, atOnce: true);
    }

    protected override void OnStart() => _Pages.PageChanged += page =>
    {
        if (page != OtherPage)
            return;
        _AllLanguagesScroller.JumpToDataIndex(GameStore.GetCurrentLanguage());
        AnalyticsManager.LogLanguageFullList();
    };

    protected override void SetupStrings()
    {
        base.SetupStrings();
        _LanguageSubtitle.SetLocalizedText(HasTrail ? LocalizationKeyEnum.LANGUAGE_SUBTITLE : LocalizationKeyEnum.CHOOSE_LANGUAGE);
    }
}
