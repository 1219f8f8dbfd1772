using System.Numerics;

namespace Tallowmere;

/// <summary>Finds the height at which a message stands in nobody's way.</summary>
internal static class NoticePlace
{
    private const float Margin = 36;

    /// <summary>From the middle of the screen, as near to the wish as there is room.</summary>
    /// <param name="bottom">There and at the top the room for it ends.</param>
    /// <param name="spokenOf">Is never covered, if there is any room beside it.</param>
    /// <param name="other">Is covered only when there is no other place, and the board before it.</param>
    public static float Find(Vector2 wish, Vector2 size, float bottom, float top, Rect spokenOf, Rect other, Rect board)
    {
        var lowest = bottom + size.Y / 2 + Margin;
        var highest = Math.Max(lowest, top - size.Y / 2 - Margin);
        wish.Y = Math.Clamp(wish.Y, lowest, highest);
        return Beside(spokenOf, other, board) ?? Beside(spokenOf, other) ?? Beside(spokenOf) ?? wish.Y;

        float? Beside(params ReadOnlySpan<Rect> things)
        {
            float? best = Rate(wish.Y, null, things);
            foreach (var thing in things)
                best = Rate(Below(thing), Rate(Above(thing), best, things), things);
            return best;
        }

        float? Rate(float place, float? best, ReadOnlySpan<Rect> things)
        {
            if (place < lowest || place > highest || (best != null && MathF.Abs(place - wish.Y) >= MathF.Abs(best.Value - wish.Y)))
                return best;
            var notice = new Rect(new Vector2(wish.X, place) - size / 2, size).Grow(Margin / 2);
            foreach (var thing in things)
            {
                if (thing.Width > 0 && notice.Overlaps(thing))
                    return best;
            }
            return place;
        }

        float Above(Rect rect) => rect.Max.Y + (size.Y + Margin) / 2 + 1;

        float Below(Rect rect) => rect.Min.Y - (size.Y + Margin) / 2 - 1;
    }
}
