namespace Tallowmere;

/// <summary>What a level is called, with a small sign before it.</summary>
public sealed class InfoHeader : Component
{
    private Label _Number = null!;
    private Label _HeaderTitle = null!;
    private Picture _MainIcon = null!;
    private (string Number, string Title) _texts = ("", "");
    private bool _isNarrow;

    public static InfoHeader Build(Node parent, float height)
    {
        var node = new Node("Category", parent).Sized(900, height);
        node.Add<Row>(row => row.Spacing = 16);
        node.Add<LayoutElement>(element => element.PreferredHeight = height);
        var icon = Kit.Icon(node, "Icon", GenericIcons.Search, 40, Color.White);
        icon.Node.Themed(Palette.SecondInk);
        // On a little sign, so that it can't be read as a number of what follows.
        var sign = new Node("Sign", node);
        sign.Add<Row>(row => row.Padding = new Padding(18, 2));
        sign.Add(new Shape(Palette.NumberSign.Nature, 18));
        sign.Themed(Palette.NumberSign);
        var number = Kit.Text(sign, "Number", "", 36, FontWeight.ExtraBold, Palette.OnNumberSign);
        var title = Kit.Title(node, "Title", "", 44);
        (number.Wraps, title.Wraps, title.ReadsTags) = (false, false, false);
        return node.Add<InfoHeader>(it => (it._Number, it._HeaderTitle, it._MainIcon) = (number, title, icon));
    }

    /// <summary>In a narrow list the title takes two lines instead of small letters, together with its number.</summary>
    /// <param name="scale">Of the letters in a narrow list.</param>
    public void SetNarrow(bool isNarrow, float scale = 1)
    {
        _isNarrow = isNarrow;
        _MainIcon.Node.Active = !isNarrow;
        (_HeaderTitle.Wraps, _HeaderTitle.Size) = (isNarrow, isNarrow ? 40 * scale : 44);
        Write();
    }

    public void SetupTitle(LocalizationKeyEnum key) => SetupTitle(LocalizationManager.Instance.GetTextValue(key));

    public void SetupTitle(string title) => SetupTitle("", title);

    public void SetupTitle(string number, string title)
    {
        _texts = (number, title);
        Write();
    }

    public void SetupIcon(GenericIcons icon) => _MainIcon.Name = IconsProvider.GetMainSprite(icon) ?? "";

    private void Write()
    {
        var (number, title) = _texts;
        _Number.Node.Parent!.Active = number.Length > 0 && !_isNarrow;
        (_Number.Text, _HeaderTitle.Text) = (number, _isNarrow && number.Length > 0 ? $"{number}\u00A0·\u00A0{title}" : title);
    }
}
