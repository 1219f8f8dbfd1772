namespace Tallowmere;

/// <summary>The list of every language of the game.</summary>
public sealed class LanguageScrollController : Component
{
    private const float _CellSize = 102;
    private const float _ScrollerVelocityEventThreshold = 300;

    private List<(string Code, string Name)> _Data = [];
    private bool _isScrolling;

    public ListView _Scroller { get; set; } = null!;

    internal static LanguageScrollController Build(Node parent)
    {
        var view = Kit.Scroll(parent, "AllLanguages");
        return view.Node.Add<LanguageScrollController>(it => it._Scroller = view.Node.Add<ListView>(list => list.View = view));
    }

    public void Initialize()
    {
        _Data = LocalizationManager.Instance.GetSupportedLanguages();
        _Scroller.Count = () => _Data.Count;
        _Scroller.HeightOf = _ => _CellSize;
        _Scroller.Make = (_, content) => LanguageCellView.Build(content, "Language").Node;
        _Scroller.Fill = (row, index) => row.Get<LanguageCellView>()!.SetData(_Data[index].Code, _Data[index].Name);
        _Scroller.Reload();
    }

    public void JumpToDataIndex(string code)
    {
        var index = _Data.FindIndex(language => language.Code.Equals(code, StringComparison.OrdinalIgnoreCase));
        if (index >= 0)
            _Scroller.JumpTo(index);
    }

    protected override void OnStart() => _Scroller.View.Moved += TellScrolling;

    /// <summary>Reports a quick scroll once, when it begins.</summary>
    private void TellScrolling()
    {
        var isFast = Math.Abs(_Scroller.View.Velocity.Y) >= _ScrollerVelocityEventThreshold;
        if (isFast && !_isScrolling)
            AnalyticsManager.LogLanguageScreenScrolled();
        _isScrolling = isFast;
    }
}
