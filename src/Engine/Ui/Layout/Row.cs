namespace Fernhollow.Engine;

/// <summary>Children side by side, from left to right.</summary>
public sealed class Row : Lineup
{
    private protected override Axis Main => Axis.Horizontal;
}

/// <summary>Children below each other, from top to bottom.</summary>
public sealed class Column : Lineup
{
    private protected override Axis Main => Axis.Vertical;
}

/// <summary>Children in one line along an axis.</summary>
public abstract class Lineup : LayoutGroup
{
    /// <summary>Makes the children as large as the group across its line.</summary>
    public bool StretchAcross { get; set => Arranger.Store(this, ref field, value); }

    /// <summary>Shares left-over room among the children, also those that did not ask for it.</summary>
    public bool Expand { get; set => Arranger.Store(this, ref field, value); }

    private protected abstract Axis Main { get; }

    public override SizeWish Wish(Axis axis)
    {
        float least = 0, preferred = 0, flexible = 0;
        var members = Members();
        foreach (var child in members)
        {
            var wish = Arranger.WishOf(child, axis);
            if (axis == Main)
            {
                least += wish.Least;
                preferred += wish.Preferred;
                flexible += wish.Flexible;
            }
            else
            {
                least = Math.Max(least, wish.Least);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }
        var around = Padding.Along(axis) + (axis == Main ? Spacing * Math.Max(0, members.Count - 1) : 0);
        return new SizeWish(least + around, preferred + around, flexible);
    }

    internal override void Arrange(Axis axis)
    {
        var members = Members();
        if (members.Count == 0)
            return;
        var room = Arranger.Along(Node.Size, axis) - Padding.Along(axis);
        var start = axis == Axis.Horizontal ? Padding.Left : Padding.Top;
        var align = axis == Axis.Horizontal ? Align.X : 1 - Align.Y;
        if (axis == Main)
            ArrangeAlong(members, axis, start, room, align);
        else
            ArrangeAcross(members, axis, start, room, align);
    }

    private void ArrangeAlong(List<Node> members, Axis axis, float start, float room, float align)
    {
        room -= Spacing * (members.Count - 1);
        float least = 0, preferred = 0, flexible = 0;
        foreach (var child in members)
        {
            var wish = Arranger.WishOf(child, axis);
            least += wish.Least;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }
        var spare = Math.Max(0, room - preferred);
        // Between the least and the preferred size, all give in by the same share.
        var squeeze = preferred > room && preferred > least ? Math.Clamp((room - least) / (preferred - least), 0, 1) : 1;
        if (flexible <= 0 && !Expand)
            start += spare * align;
        foreach (var child in members)
        {
            var wish = Arranger.WishOf(child, axis);
            var length = wish.Least + (wish.Preferred - wish.Least) * squeeze;
            if (flexible > 0)
                length += spare * wish.Flexible / flexible;
            else if (Expand)
                length += spare / members.Count;
            Place(child, axis, start, length);
            start += length + Spacing;
        }
    }

    private void ArrangeAcross(List<Node> members, Axis axis, float start, float room, float align)
    {
        foreach (var child in members)
        {
            var wish = Arranger.WishOf(child, axis);
            var length = StretchAcross || wish.Flexible > 0 ? room : Math.Max(wish.Least, Math.Min(wish.Preferred, room));
            Place(child, axis, start + (room - length) * align, length);
        }
    }
}
