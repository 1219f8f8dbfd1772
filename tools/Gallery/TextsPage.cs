namespace Fernhollow.Gallery;

internal static class TextsPage
{
    public static void Build(Node parent)
    {
        var panel = Kit.Slab(parent, "Panel").Stretch(0, 0, 0, 0);
        panel.Add<Column>(column =>
        {
            column.Spacing = 30;
            column.Padding = new Padding(60, 50);
            column.StretchAcross = true;
            column.Align = new System.Numerics.Vector2(0.5f, 1);
        });
        Kit.Title(panel, "Title", "A title of fifty units");
        Kit.Text(panel, "Running", "Running text is semi-bold and wraps where its panel ends, so that nobody has to count letters.");
        Kit.Text(panel, "Tags",
            "<b>Bold</b>, <i>slanted</i>, <color=#EE6A52>coral</color>, <size=140%>large</size><size=100%>, <allcaps>loud</allcaps>, <alpha=#66>quiet");
        Kit.Text(panel, "Crossed", "<b>Crossed <color=#3F9BE0>tags</b> close</color> well</i>");
        Kit.Text(panel, "Second", "Second ink for what matters less", ink: Palette.SecondInk);
        Kit.Text(panel, "Languages", "Straße, żółw, ığdır, São João, Ölmüş, crêpe, señor, sjö, überübermorgen");
        Kit.Text(panel, "RightToLeft", "יער השרכים 12:30").RightToLeft = true;
        var wonderful = Kit.Caption(panel, "Outline", "Wonderful!", 104, Color.White);
        wonderful.Outline = new TextOutline("#7A3B52", 14);
        var gradient = Kit.Caption(panel, "Gradient", "Golden hour", 90, Color.White);
        gradient.Gradient = new TextGradient("#FFD86B", "#EE6A52");
        var shrinking = Kit.Text(panel, "Shrinking", "This line is far too long for its box, so it gets smaller", 60);
        shrinking.Wraps = false;
        shrinking.Node.Add<LayoutElement>(element => element.PreferredHeight = 70);
        var typed = Kit.Text(panel, "Typed", "Letter by letter, a story is told …", 44);
        panel.App.Tweens.Value(0, 36, 3, count => typed.VisibleCharacters = (int)count).Ease(Eases.Linear).Loop().On(typed.Node);
    }
}
