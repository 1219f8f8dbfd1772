using System.Numerics;

namespace Tallowmere.Essentials;

// Places, screens, scroll views, and how words are laid out.
public static partial class Utilities
{
    private static readonly (Ratio Ratio, float Value)[] Ratios =
        [(Ratio._18x9, 2), (Ratio._16x9, 16 / 9f), (Ratio._16x10, 1.6f), (Ratio._4x3, 4 / 3f)];

    public enum VerticalAnchor
    {
        Top = 0,
        Middle = 1,
        Bottom = 2,
    }

    /// <summary>Shapes of a screen, by its longer side.</summary>
    public enum Ratio
    {
        _4x3 = 0,
        _16x9 = 1,
        _16x10 = 2,
        _18x9 = 3,
    }

    /// <summary>Puts a node on the upper or lower edge of another one, or in its middle, wherever both hang in the tree.</summary>
    public static void PositionRectNodeLikeChild(Node toMove, Node reference, VerticalAnchor anchor)
    {
        var rect = reference.LocalRect;
        var y = anchor switch
        {
            VerticalAnchor.Top => rect.Max.Y,
            VerticalAnchor.Bottom => rect.Min.Y,
            _ => rect.Center.Y,
        };
        toMove.WorldPosition = reference.ToWorld(new Vector2(rect.Center.X, y));
    }

    /// <summary>The upright rectangle around a node as another node sees it.</summary>
    public static Rect TransformBoundsTo(Node? source, Node target) =>
        source != null && Matrix3x2.Invert(target.World, out var toTarget) ? source.LocalRect.Transform(source.World * toTarget) : default;

    /// <summary>Whether the device keeps a part of the screen for itself at the top or at the bottom.</summary>
    public static bool HasNotch() => App.Current.Screen.UnsafeMargins is { Top: > 0 } or { Bottom: > 0 };

    /// <summary>The shape that the screen is nearest to.</summary>
    public static Ratio CalculateScreenRatio()
    {
        var size = App.Current.Screen.Size;
        var nearest = Ratios[^1];
        for (var i = Ratios.Length - 1; i >= 0; i--)
        {
            if (Math.Abs(size.Y / size.X - Ratios[i].Value) < Math.Abs(size.Y / size.X - nearest.Value))
                nearest = Ratios[i];
        }
        return nearest.Ratio;
    }

    public static bool IsTabletDevice() => CalculateScreenRatio() is Ratio._4x3 or Ratio._16x10;

    /// <summary>Moves a number from one range to another; what lies outside stays outside.</summary>
    public static float Remap(float value, float oldFrom, float oldTo, float newFrom, float newTo) =>
        (value - oldFrom) / (oldTo - oldFrom) * (newTo - newFrom) + newFrom;

    /// <summary>A curve's value at a share of the longest time.</summary>
    public static float GetNormalizedCurveValue(Curve curve, float time, float maxTime) =>
        curve.At(maxTime == 0 ? 0 : Math.Clamp(time / maxTime, 0, 1));

    public static bool IsInteger(float number, float tolerance) => Math.Abs(number - MathF.Round(number)) < tolerance;

    /// <summary>Glides until a part of the content stands in the middle of the view.</summary>
    public static Tween ScrollToCenter(ScrollView scrollView, Node target, float transitionSpeed, Ease? ease = null)
    {
        var tween = scrollView.ScrollToCenter(target, transitionSpeed);
        return ease == null ? tween : tween.Ease(ease);
    }

    public static Color HexToColor(string hex)
    {
        var digits = hex.TrimStart('#');
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Map(digit => new string(digit, 2)));
        return Color.TryParse(digits, out var color) ? color : Color.White;
    }

    /// <summary>The colour between those of the nearest numbers of a table, which stand in rising order.</summary>
    public static Color InterpolateColor(UDictionary<int, Color> colours, float numericValue)
    {
        (float Number, Color Color)? lower = null;
        foreach (var (number, color) in colours)
        {
            if (number >= numericValue)
            {
                return lower is not { } below || number == numericValue
                    ? color
                    : Color.Lerp(below.Color, color, (numericValue - below.Number) / (number - below.Number));
            }
            lower = (number, color);
        }
        return lower?.Color ?? Color.White;
    }

    /// <summary>
    /// Spreads words over lines of about the same length and gives them back line by line. Without a number of lines, short and
    /// long words take turns.
    /// </summary>
    public static List<string> EvenlyDistributeWords(List<string> inputList, int lines, int maxCharsPerLine)
    {
        if (lines < 1)
            return AlternateLengths(inputList);
        var total = 0;
        foreach (var word in inputList)
            total += word.Length;
        if (maxCharsPerLine > 0)
            lines = Math.Min(lines, (total + maxCharsPerLine - 1) / maxCharsPerLine);
        if (lines < 2 || maxCharsPerLine <= 0)
            return [.. inputList];

        var wish = (float)total / lines;
        var lengths = new int[lines];
        var rows = new List<string>[lines];
        for (var line = 0; line < lines; line++)
            rows[line] = [];
        foreach (var word in inputList)
        {
            var best = 0;
            var least = float.PositiveInfinity;
            for (var line = 0; line < lines; line++)
            {
                var length = lengths[line] + word.Length;
                if (length <= maxCharsPerLine && Math.Abs(length - wish) < least)
                    (best, least) = (line, Math.Abs(length - wish));
            }
            lengths[best] += word.Length;
            rows[best].Add(word);
        }
        return [.. rows.Reduce((List<string> row, List<string> all) => [.. all, .. row], [])];
    }

    private static List<string> AlternateLengths(List<string> words)
    {
        var sorted = new List<string>(words);
        // Equal lengths keep their order, which List.Sort doesn't promise.
        sorted.Sort((one, other) => one.Length != other.Length ? one.Length - other.Length : words.IndexOf(one) - words.IndexOf(other));
        var alternating = new List<string>();
        for (int first = 0, last = sorted.Count - 1; first <= last; first++, last--)
        {
            alternating.Add(sorted[first]);
            if (first < last)
                alternating.Add(sorted[last]);
        }
        return alternating;
    }
}
