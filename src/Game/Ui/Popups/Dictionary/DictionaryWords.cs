namespace Tallowmere;

/// <summary>The found words in a row, of which one is looked up. With more than one there are arrows to the next ones and a dot for each.</summary>
public sealed partial class DictionaryWords : Component
{
    private const float _SnapSpeed = 0.3f;

    private readonly List<DictionaryWord> _Words = [];
    private readonly List<ScrollPaginationToggle> _Pagination = [];

    private Button _LeftArrowButton = null!;
    private Button _RightArrowButton = null!;
    private ScrollView _WordsScroll = null!;
    private Node _PaginationContainer = null!;

    public void Setup(IReadOnlyList<string> words, Action<int> choose)
    {
        Clear();
        for (var i = 0; i < words.Count; i++)
        {
            var place = i;
            _Words.Add(DictionaryWord.Build(_WordsScroll.Content, words[i], () => choose(place)));
            _Pagination.Add(Kit.Dot(_PaginationContainer, $"Dot{i}", () => choose(place)));
        }
        var hasMore = words.Count > 1;
        (_LeftArrowButton.Node.Active, _RightArrowButton.Node.Active, _PaginationContainer.Active) = (hasMore, hasMore, hasMore);
        // Many dots stand closer together.
        _PaginationContainer.Get<Row>()!.Spacing = Math.Min(12, (DotsWidth - words.Count * DotSize) / Math.Max(1, words.Count - 1));
    }

    public void SetupArrows(Action left, Action right)
    {
        _LeftArrowButton.AddOnClickListener(left, clearFirst: true, mayFollow: true);
        _RightArrowButton.AddOnClickListener(right, clearFirst: true, mayFollow: true);
    }

    public void SelectWord(int chosen)
    {
        for (var i = 0; i < _Words.Count; i++)
        {
            _Words[i].Choose(i == chosen);
            _Pagination[i].UpdateToggle(i == chosen);
        }
        // New words have their places a moment later.
        After(Constants.LayoutUpdateDelay, () =>
        {
            if (chosen < _Words.Count)
                _WordsScroll.ScrollToCenter(_Words[chosen].Node, _SnapSpeed);
        });
    }

    public void Clear()
    {
        _Words.Clear();
        _Pagination.Clear();
        _WordsScroll.Content.DestroyChildren();
        _PaginationContainer.DestroyChildren();
        _WordsScroll.Halt();
        _WordsScroll.Offset = default;
    }
}
