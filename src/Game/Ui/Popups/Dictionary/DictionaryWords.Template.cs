using System.Numerics;

namespace Tallowmere;

public sealed partial class DictionaryWords
{
    private const float DotSize = 22;
    private const float DotsWidth = 780;

    internal static DictionaryWords Build(Node parent)
    {
        var node = new Node("FoundWords", parent);
        node.Add<Column>(column => (column.Spacing, column.StretchAcross) = (16, true));
        var line = new Node("Line", node);
        line.Add<Row>(row => row.Spacing = 16);
        line.Add<LayoutElement>(element => element.PreferredHeight = 110);
        var left = Kit.IconButton(line, "Previous", GenericIcons.Back, size: 88);
        var view = Kit.Scroll(line, "Words", vertical: false);
        view.Node.Add<LayoutElement>(element => (element.PreferredHeight, element.FlexibleWidth) = (110, 1));
        view.Content.Add<Row>(row => (row.Spacing, row.Padding) = (16, new Padding(8, 0)));
        view.Content.Add<SizeFitter>(fitter => (fitter.Width, fitter.Height) = (true, true));
        var right = Kit.IconButton(line, "Next", GenericIcons.Next, size: 88);
        var dots = new Node("Dots", node);
        dots.Add<Row>();
        dots.Add<LayoutElement>(element => element.PreferredHeight = DotSize);
        return node.Add<DictionaryWords>(it =>
        {
            (it._LeftArrowButton, it._RightArrowButton) = (left.Button, right.Button);
            (it._WordsScroll, it._PaginationContainer) = (view, dots);
        });
    }
}
