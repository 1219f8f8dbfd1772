/*
 * Builds the looks of a path button, one method for each. All go through Build, which sets the
 * state, the number and the badge's holder; some then add parts of their own. Setup later fills in
 * the level, so nothing here depends on one.
 */
using System.Numerics;
using Tallowmere.Backgrounds;

namespace Tallowmere;

public sealed partial class PathButton
{
    private const float Usual = 112;

    private static readonly string[] Plants = ["flower-daisy", "fern-3", "mushroom-red", "flower-poppy", "flower-tulip", "flower-bluebell"];

    private static readonly ShapeStyle Ring = new(Color.White) { Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 12, 26) };

    private Label? _Number;
    private Picture? _Icon;
    private Picture? _Adornment;
    private Node _RewardContainer = null!;

    internal static void BuildActive(Node node)
    {
        // Light and ring are added before the body, so that they lie behind it; the ring is 30
        // units wider than the button.
        new Node("Light", node).Sized(400, 400).Add<Glow>().Color = "#FFFBD6C0";
        new Node("Ring", node).Sized(180, 180).Add(new Shape(Ring));
        Build(node, State.Available, ButtonColor.Green, 150, 58);
    }

    internal static void BuildInactive(Node node) => Build(node, State.Unavailable, ButtonColor.White, Usual, 44);

    internal static void BuildStandby(Node node)
    {
        var button = Build(node, State.Completed, ButtonColor.Gold, Usual, 44);
        button._Adornment = new Node("Adornment", node) { CatchesPointer = false }.Sized(60, 60).Add(new Picture());
    }

    internal static void BuildExtra(Node node)
    {
        var button = Build(node, State.Available, ButtonColor.Violet, 124, 0);
        // The icon takes the number's place on the face, so the parent is read before the label is
        // destroyed. With the field null, Setup skips the text.
        button._Icon = Kit.Icon(button._Number!.Node.Parent!, "Icon", GenericIcons.None, 80, Palette.OnButton(ButtonColor.Violet));
        button._Number.Node.Destroy();
        button._Number = null;
    }

    private static PathButton Build(Node node, State state, ButtonColor color, float size, float number)
    {
        node.Sized(size, size);
        var (body, face) = Kit.Body(node, "Body", color, Shape.Round);
        body.Sized(size, size);
        var label = Kit.Words(face, "Number", "", Math.Max(1, number), state == State.Unavailable ? ButtonColor.White : color);
        label.Node.Stretch(12, 0, 12, 0);
        var badge = new Node("Badge", node) { CatchesPointer = false }.At(1, 1, 6, 2, new Vector2(0.5f)).Sized(1, 1);
        return node.Add<PathButton>(it =>
        {
            (it._ButtonState, it._Number, it._RewardContainer) = (state, label, badge);
            var button = body.Get<Button>()!;
            button.Interactable = state != State.Unavailable;
            // Callback and ID are read at the press, not now: a reused button answers for its
            // present level, and after Reset it does nothing.
            button.AddOnClickListener(() => it._OnClickCallback?.Invoke(it.ID));
        });
    }

    /// <summary>Something small grows at a completed level, always the same.</summary>
    private void ShowAdornment(int level)
    {
        if (_Adornment == null)
            return;
        // The level seeds the choice, so a reused button shows the same plant for the same level.
        // A draw of 0.5 gives index 3, the poppy; the remainder keeps a draw of 1 inside the
        // array.
        var chance = new Chance(level);
        _Adornment.Name = $"art/nature/{Plants[(int)(chance.At(1) * Plants.Length) % Plants.Length]}";
        var side = chance.At(2) < 0.5f ? -1 : 1;
        _Adornment.Node.Position = new Vector2(side * 62, -44);
    }
}
