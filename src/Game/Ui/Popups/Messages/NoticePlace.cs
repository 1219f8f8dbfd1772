using System.Numerics;

namespace Tallowmere;

/// <summary>Finds the height at which a message stands in nobody's way.</summary>
internal static class NoticePlace
{
    private const float Margin = 36;

    /// <summary>From the middle of the screen, as near to the wish as there is room.</summary>
    /// <param name="bottom">There and at the top the room for it ends.</param>
    /// <param name="spokenOf">Is never covered, if there is any room beside it.</param>
    /// <param name="board">Is covered only when there is no other place.</param>
    public static float Find(float wish, Vector2 size, float bottom, float top, Rect spokenOf, Rect board)
    {
        var lowest = bottom + size.Y / 2 + Margin;
        var highest = Math.Max(lowest, top - size.Y / 2 - Margin);
        wish = Math.Clamp(wish, lowest, highest);
        return Beside(spokenOf, board) ?? Beside(spokenOf, default) ?? wish;

        float? Beside(Rect one, Rect other)
        {
            float? best = null;
            ReadOnlySpan<float> places = [wish, Above(one), Below(one), Above(other), Below(other)];
            foreach (var place in places)
            {
                var notice = new Rect(new Vector2(0, place) - size / 2, size).Grow(Margin / 2);
                if (place >= lowest && place <= highest && !notice.Overlaps(one) && !notice.Overlaps(other) && (best == null || MathF.Abs(place - wish) < MathF.Abs(best.Value - wish)))
                    best = place;
            }
            return best;
        }

        float Above(Rect rect) => rect.Max.Y + (size.Y + Margin) / 2 + 1;

        float Below(Rect rect) => rect.Min.Y - (size.Y + Margin) / 2 - 1;
    }
}
