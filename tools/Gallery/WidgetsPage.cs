namespace Fernhollow.Gallery;

internal static class WidgetsPage
{
    public static void Build(Node parent)
    {
        var panel = Kit.Slab(parent, "Panel").Stretch(0, 0, 0, 500);
        panel.Add<Column>(column =>
        {
            column.Spacing = 40;
            column.Padding = new Padding(60, 50);
            column.Align = new System.Numerics.Vector2(0, 1);
        });
        Kit.Title(panel, "Title", "Settings of the hollow");
        Line(panel, "Music", row => Kit.Switch(row, "Switch", true));
        Line(panel, "Sounds", row => Kit.Switch(row, "Switch", false));
        var group = new ToggleGroup();
        var choices = new Node("Choices", panel).Sized(880, 90);
        choices.Add<Row>(row => row.Align = new System.Numerics.Vector2(0, 0.5f));
        foreach (var (name, size) in new[] { ("Small", 36), ("Middle", 48), ("Large", 64) })
            Kit.Choice(choices, name, name, group, name == "Middle").Panel = Kit.Text(panel, $"{name}Words", "Words among the ferns", size).Node.Sized(880, 90);
        var bar = Kit.Bar(panel, "Bar");
        bar.Node.Sized(880, 44);
        var slider = Kit.Slider(panel, "Slider");
        slider.Node.Sized(880, 84);
        slider.Changed += value => bar.Value = value;
        slider.Value = 0.6f;
        Kit.Field(panel, "Name", "What are you called?").Node.Sized(880, 100);

        var view = Kit.Scroll(parent, "List");
        view.Node.At(0.5f, 0).Sized(1000, 450);
        var list = view.Node.Add<ListView>(it =>
        {
            it.View = view;
            it.Count = () => 3900;
            it.HeightOf = _ => 110;
            it.Spacing = 14;
            it.Make = MakeRow;
            it.Fill = (row, index) => row.GetBelow<Label>()!.Text = $"Level {index + 1}";
        });
        parent.App.Timers.After(0, () => list.Reload(), list);
    }

    private static Node MakeRow(string kind, Node content)
    {
        var row = Kit.Panel(content, "Row", 40);
        Kit.Text(row, "Label", "", 40, FontWeight.Bold).Node.Stretch();
        return row;
    }

    private static void Line(Node panel, string text, Action<Node> widget)
    {
        var row = new Node(text, panel).Sized(880, 90);
        row.Add<Row>();
        var label = Kit.Text(row, "Label", text, 42, FontWeight.Bold);
        label.Align = TextAlign.Left;
        label.Node.Add<LayoutElement>(element => element.FlexibleWidth = 1);
        widget(row);
    }
}
