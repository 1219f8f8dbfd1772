/*
 * Shows one level as a button and starts it when tapped. Build lays out number, size, title and
 * the two marks once; SetData fills them and is called again when the button is reused for another
 * level. A tap goes to OnLevelClick, which closes the screens and dispatches the start of that
 * level.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>A level to be played, with its number, its name and the size of its board.</summary>
public sealed class SubCategoryLevelButtonView : Component
{
    private const string Faint = "<color=#00000033>";

    private Label _LevelIndex = null!;
    private Label _LevelTitle = null!;
    private Label _LevelSize = null!;
    private Node _CompletedBadge = null!;
    private Node _Lock = null!;

    internal static SubCategoryLevelButtonView Build(Node parent)
    {
        var (node, face) = Kit.Body(parent, "Level", ButtonColor.White, 38);
        var number = Kit.Caption(face, "Number", "", 40, Palette.DarkInk);
        number.Node.At(0, 1, 18, -8).Sized(100, 52);
        var size = Kit.Caption(face, "Size", "", 30, "#6B8A80");
        size.Weight = FontWeight.SemiBold;
        size.Node.At(0, 0, 18, 6).Sized(100, 38);
        var title = Kit.Caption(face, "Title", "", 33, Palette.DarkInk);
        (title.Align, title.Wraps, title.LineSpacing) = (TextAlign.Left, true, 0.85f);
        // Reaches from 130 to 362, between the number, which ends at 118, and the mark at the
        // right edge.
        title.Node.At(0, 0.5f, 130, 0).Sized(232, 88);
        var badge = Kit.Tile(face, "Completed", GenericIcons.Submit, ButtonColor.Green, 54).At(1, 0.5f, -18, 0, new Vector2(1, 0.5f));
        // Shares its place with the badge; SetData never shows both.
        var padlock = Kit.Icon(face, "Lock", GenericIcons.Lock, 54, "#8FA79C").Node.At(1, 0.5f, -18, 0, new Vector2(1, 0.5f));
        return node.Add<SubCategoryLevelButtonView>(view =>
        {
            (view._LevelIndex, view._LevelTitle, view._LevelSize) = (number, title, size);
            (view._CompletedBadge, view._Lock) = (badge, padlock);
        });
    }

    public void SetData(int index, string title, GridSize size, bool isCompleted, bool isLocked)
    {
        Node.Name = $"Level{index}";
        (_LevelIndex.Text, _LevelTitle.Text, _LevelSize.Text) = (FormatNumberWithColor(index), title, $"{size.x} × {size.y}");
        (_CompletedBadge.Active, _Lock.Active) = (isCompleted && !isLocked, isLocked);
        // Relies on the button that Kit.Body puts on the node.
        var button = Get<Button>()!;
        button.Interactable = !isLocked;
        // The former handler must go first, or a reused button would also start the level it
        // showed before.
        button.AddOnClickListener(() => OnLevelClick(index), clearFirst: true);
    }

    /// <summary>Three digits, of which those that say nothing are pale.</summary>
    public static string FormatNumberWithColor(int number)
    {
        var text = $"{number}";
        // The zeros in front are pale: 7 becomes a pale 00 and a 7, 42 a pale 0 and 42, while 123
        // and longer numbers stay as they are.
        return text.Length >= 3 ? text : $"{Faint}{new string('0', 3 - text.Length)}</color>{text}";
    }

    private static void OnLevelClick(int index)
    {
        // The open screens are queued to close before the start of the game is dispatched.
        UIManager.Instance.QueuePopAll();
        Dispatcher.Dispatch(new StartCampaignGameEvent(index, StartGameMode.Default));
    }
}
