using System.Numerics;

namespace Tallowmere;

public sealed partial class UIDictionaryScreen
{
    private const int WordsListPage = 0;
    private const int DictionaryPage = 1;
    private const float PageHeight = 900;

    private Pages _Pages = null!;
    private Node _ExtraWords = null!;
    private Node _LevelWords = null!;
    private Node _MainContainer = null!;
    private Node _NoDictionaryContainer = null!;
    private DictionaryWords _DictionaryWordsContainer = null!;
    private ScrollView _DefinitionScroll = null!;
    private Label _DictionaryDefinitionText = null!;
    private TextButton _ReportErrorButton = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIDictionaryScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        (screen._Pages, var pages) = Kit.TabPages(window, window, PageHeight, LocalizationKeyEnum.WORD_LIST, LocalizationKeyEnum.DICTIONARY);
        var list = Kit.ScrollingColumn(pages[WordsListPage], "List", 40);
        list.Node.Stretch();
        screen._ExtraWords = Group(list.Content, "Extra", LocalizationKeyEnum.EXTRA_WORDS_DESCRIPTION);
        screen._LevelWords = Group(list.Content, "Level", LocalizationKeyEnum.LEVEL_WORDS);
        screen.BuildDictionary(pages[DictionaryPage]);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }

    private static Node Group(Node parent, string name, LocalizationKeyEnum title)
    {
        var group = new Node(name, parent);
        group.Add<Column>(column => (column.Spacing, column.StretchAcross) = (22, true));
        Kit.Text(group, "Title", title, 38, FontWeight.Bold, Palette.SecondInk);
        var words = new Node("Words", group);
        words.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing) = (2, new Vector2(376, 84), 24));
        return words;
    }

    private void BuildDictionary(Node page)
    {
        _NoDictionaryContainer = new Node("NoDictionary", page).Stretch(40, 40, 40, 40);
        _NoDictionaryContainer.Add<Column>(column => column.StretchAcross = true);
        Kit.Text(_NoDictionaryContainer, "Text", LocalizationKeyEnum.NO_DICTIONARY_AVAILABLE, 42).Balanced = true;

        _MainContainer = new Node("Dictionary", page).Stretch();
        _MainContainer.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (24, true, new Padding(0, 0, 0, 20)));
        _DictionaryWordsContainer = DictionaryWords.Build(_MainContainer);
        var paper = Kit.Inset(_MainContainer, "Paper");
        paper.Add<LayoutElement>(element => element.FlexibleHeight = 1);
        _DefinitionScroll = Kit.ScrollingColumn(paper, "Definition", 0);
        _DefinitionScroll.Node.Stretch(36, 20, 36, 20);
        _DictionaryDefinitionText = Kit.Text(_DefinitionScroll.Content, "Text", "", 40);
        _DictionaryDefinitionText.Align = TextAlign.Left;
        _ReportErrorButton = Kit.TextButton(_MainContainer, "ReportErrorButton", LocalizationKeyEnum.REPORT_ISSUE, ButtonColor.White, 42);
    }
}
