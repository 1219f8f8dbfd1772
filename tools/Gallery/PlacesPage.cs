namespace Fernhollow.Gallery;

/// <summary>The places behind the levels, a chapter in a row. A click shows one in the whole window, another click closes it.</summary>
internal static class PlacesPage
{
    private const int MostInARow = 5;
    private const float Width = 190, Height = 400;

    public static void Build(Node parent)
    {
        var view = Kit.Scroll(parent, "View");
        view.Node.Stretch();
        var rows = new List<List<LevelBackground>>();
        var list = view.Node.Add<ListView>(it =>
        {
            it.View = view;
            it.Count = () => rows.Count;
            it.HeightOf = _ => Height;
            it.Spacing = 12;
            it.Make = MakeRow;
            it.Fill = (row, index) => FillRow(row, rows[index]);
        });
        foreach (var place in (AssetGroupLabel[])[AssetGroupLabel.BACKGROUNDS_LOCAL, AssetGroupLabel.BACKGROUNDS_REMOTE])
        {
            list.Run(LabeledAssetManager.Instance.LoadFolder([place], found =>
            {
                AddRows(rows, found);
                list.Reload(keepPlace: true);
            }));
        }
    }

    private static void AddRows(List<List<LevelBackground>> rows, List<LevelBackground> found)
    {
        var chapter = "";
        foreach (var place in found)
        {
            if (rows.Count == 0 || place.Name.Split('_')[0] != chapter || rows[^1].Count == MostInARow)
                rows.Add([]);
            chapter = place.Name.Split('_')[0];
            rows[^1].Add(place);
        }
    }

    private static Node MakeRow(string kind, Node parent)
    {
        var row = new Node("Row", parent);
        for (var i = 0; i < MostInARow; i++)
        {
            var frame = new Node("Place", row) { ClipRadius = 28 }.At(0, 1, i * (Width + 12) + Width / 2, -Height / 2, new(0.5f)).Sized(Width, Height);
            var view = new Node("Picture", frame).Stretch().Add<LevelBackgroundView>();
            frame.Add<Button>().AddListener(() => ShowWhole(view.Background!));
        }
        return row;
    }

    private static void FillRow(Node row, List<LevelBackground> places)
    {
        for (var i = 0; i < MostInARow; i++)
        {
            var frame = row.Children[i];
            frame.Active = i < places.Count;
            frame.Children[0].Get<LevelBackgroundView>()!.Background = i < places.Count ? places[i] : null;
        }
    }

    private static void ShowWhole(LevelBackground place)
    {
        var window = new Node(place.Name) { Sorting = new Sorting("UI", 1000) };
        window.Add(new Backdrop { Margin = 0 });
        window.Add<LevelBackgroundView>().Background = place;
        window.Add<Button>().AddListener(window.Destroy);
    }
}
