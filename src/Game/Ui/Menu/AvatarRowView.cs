/*
 * Shows one avatar as a square button with a picture, a green ground when selected, a word count
 * while locked and a badge when new. Build makes the parts once; SetData then fills the cell,
 * again and again as its row is reused for other avatars, so it has to set everything that differs
 * between them. ApplySelectionState reads the selection from the data kept by SetData and can be
 * called alone when only that has changed.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>An avatar in the collection: one to wear, or one that still takes some words.</summary>
public sealed class AvatarRowView : Component
{
    private const float Size = 206;
    private const float _SelectionTweenDuration = 0.2f;

    // What isn't won yet can be guessed at.
    private static readonly Color Shade = "#7FA096";

    private AvatarScrollData? _Data;
    private Picture _Avatar = null!;
    private Node _ProgressionContainer = null!;
    private Label _ProgressionText = null!;
    private Node _SelectionGroup = null!;
    private Node _BadgeContainer = null!;

    public static AvatarRowView Build(Node parent)
    {
        var (node, face) = Kit.Body(parent, "Avatar", ButtonColor.White, 66);
        node.Sized(Size, Size);
        return node.Add<AvatarRowView>(cell =>
        {
            cell._SelectionGroup = new Node("Selection", face).Stretch();
            cell._SelectionGroup.Add(new Shape(Palette.Button(ButtonColor.Green) with { Shadow = null }, 66));
            cell._Avatar = new Node("Picture", face).Stretch(16, 12, 16, 20).Add(new Picture { InBackground = true });
            cell._ProgressionContainer = new Node("Progress", face).At(0.5f, 0, 0, 6).Sized(116, 48);
            cell._ProgressionContainer.Add(new Shape(new ShapeStyle(Palette.DeepGreen.WithAlpha(0.82f))));
            cell._ProgressionText = Kit.Caption(cell._ProgressionContainer, "Label", "", 32, Color.White);
            cell._ProgressionText.Node.Stretch(10, 2, 10, 2);
            cell._BadgeContainer = Kit.Badge(node, "Badge", "!").Node.Parent!;
            cell._BadgeContainer.Position -= new Vector2(30, 14);
        });
    }

    public void SetData(AvatarScrollData data, Action selected)
    {
        _Data = data;
        _Avatar.Name = data.Icon;
        _Avatar.Color = data.IsUnlocked ? Color.White : Shade.WithAlpha(0.6f);
        _ProgressionContainer.Active = !data.IsUnlocked;
        _ProgressionText.Text = $"<color=#D3E2DA>{data.WordsFound}/</color>{data.WordsNeeded}";
        // Only on the avatar unlocked last, and only until it has been visited.
        _BadgeContainer.Active = data.Avatar == Vor.AvatarData.GetLastUnlockedAvatar() && !Vor.AvatarData.VisitedNewAvatar;
        // Cleared first, or a tap on a reused cell would also select the avatars it showed before.
        Get<Button>().AddOnClickListener(selected, clearFirst: true);
        ApplySelectionState(animate: false);
    }

    public void ApplySelectionState(bool animate)
    {
        // A cell that was never filled has no data and counts as not selected.
        var goal = _Data is { IsSelected: true } ? 1 : 0;
        if (goal == 1)
            _BadgeContainer.Active = false;
        if (animate)
        {
            _SelectionGroup.FadeTo(goal, _SelectionTweenDuration);
            return;
        }
        // A fade begun for the avatar shown before would otherwise go on and overwrite the
        // opacity.
        _SelectionGroup.StopTweens();
        _SelectionGroup.Opacity = goal;
    }
}
