using System.Numerics;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A place of the campaign as a small picture with its name, or a padlock where the player has not been yet.</summary>
public abstract class PlaceTile : Component
{
    private const float Radius = 44;

    private LevelBackgroundView _Image = null!;
    private Label _Name = null!;
    private Node _Frame = null!;
    private Node _Badge = null!;
    private Node _Open = null!;
    private Node _Padlock = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>A green frame around the place that is chosen.</summary>
    public bool IsFramed { get => _Frame.Active; protected set => _Frame.Active = value; }

    /// <summary>A tick on its corner.</summary>
    protected bool HasBadge { set => _Badge.Active = value; }

    internal static T Build<T>(Node parent, string name, Vector2 size) where T : PlaceTile, new()
    {
        var node = new Node(name, parent).Sized(size.X, size.Y);
        var frame = new Node("Frame", node, active: false).Stretch(-9, -9, -9, -9);
        frame.Add(new Shape(new ShapeStyle("#8FE39A", "#3FAE63"), Radius + 9));
        var padlock = Kit.Inset(node, "Locked", Radius).Stretch();
        Kit.Icon(padlock, "Lock", GenericIcons.Lock, 76, "#8FB3A8");
        var open = new Node("Open", node) { ClipRadius = Radius }.Stretch();
        var image = new Node("Picture", open).Stretch().Add<LevelBackgroundView>();
        new Node("Dusk", open).At(0.5f, 0).Sized(size.X, 160).Add(new Shape(new ShapeStyle(Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0.8f)), 0));
        var label = Kit.Caption(open, "Name", "", 30, Color.White);
        (label.Wraps, label.Balanced, label.Place, label.LineSpacing) = (true, true, TextPlace.Bottom, 0.9f);
        label.Shadow = new Shadow(Palette.Night.WithAlpha(0.8f), 2, 6);
        label.Node.At(0.5f, 0, 0, 14).Sized(size.X - 28, 84);
        var badge = Kit.Tile(node, "Badge", GenericIcons.Submit, ButtonColor.Green, 60).At(1, 1, -14, -14, new Vector2(0.5f));
        var button = Kit.AddButton(node).WithRim(Radius);
        return node.Add<T>(tile =>
        {
            (tile._Image, tile._Name, tile._Frame, tile._Badge) = (image, label, frame, badge);
            (tile._Open, tile._Padlock, tile.Button) = (open, padlock, button);
        });
    }

    /// <param name="thumbnail">None where the place is locked.</param>
    protected void Show(WSSubChapter place, LevelBackground? thumbnail, bool isLocked)
    {
        (_Open.Active, _Padlock.Active, Button.Interactable) = (!isLocked, isLocked, !isLocked);
        (_Image.Background, _Name.Text) = (thumbnail, place.Title.GetTitle());
    }
}
