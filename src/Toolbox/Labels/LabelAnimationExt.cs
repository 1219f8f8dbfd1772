namespace Kestrelkit.Essentials;

/// <summary>Texts that change before one's eyes. On each label one animation of a kind runs at a time; it ends with the label.</summary>
public static class LabelAnimationExt
{
    /// <summary>Fades one text out and another one in.</summary>
    public static void FadeAnimateText(Label label, string from, string to, float animationTime) =>
        LabelMotion.Start(label, motion => motion.Fade, Fade(label, from, to, animationTime / 2));

    /// <summary>Changes one text into another letter by letter, in random order.</summary>
    public static void AnimateStringText(Label label, string from, string to, float animationTime) =>
        LabelMotion.Start(label, motion => motion.Scramble, Scramble(label, from, to, animationTime));

    /// <summary>Counts from one number to another.</summary>
    public static void AnimateIntText(Label? label, int from, int to, string prefix, string suffix, float animationTime) =>
        AnimateLongText(label, from, to, prefix, suffix, animationTime);

    /// <summary>Counts from one large number to another.</summary>
    public static void AnimateLongText(Label? label, long from, long to, string prefix, string suffix, float animationTime)
    {
        if (label.IsAlive())
            LabelMotion.Start(label, motion => motion.Count, Count(label, from, to, prefix, suffix, animationTime));
    }

    private static IEnumerator<Wait> Count(Label label, long from, long to, string prefix, string suffix, float time)
    {
        for (var share = 0f; share < 1; share += label.App.Clock.Delta / time)
        {
            label.Text = $"{prefix}{((long)(from + share * ((double)to - from))).Grouped()}{suffix}";
            yield return Wait.Frame;
        }
        label.Text = $"{prefix}{to.Grouped()}{suffix}";
    }

    private static IEnumerator<Wait> Scramble(Label label, string from, string to, float time)
    {
        var length = Math.Max(from.Length, to.Length);
        var letters = from.PadRight(length).ToCharArray();
        to = to.PadRight(length);
        var places = new List<int>();
        for (var i = 0; i < length; i++)
            places.Add(i);
        foreach (var place in Utilities.Randomize(places))
        {
            letters[place] = to[place];
            label.Text = new string(letters);
            yield return Wait.Seconds(time / length);
        }
        label.Text = to;
    }

    private static IEnumerator<Wait> Fade(Label label, string from, string to, float half)
    {
        label.Text = from;
        for (var share = 0f; share < 1; share += label.App.Clock.Delta / half)
        {
            label.Node.Opacity = 1 - share;
            yield return Wait.Frame;
        }
        label.Text = to;
        for (var share = 0f; share < 1; share += label.App.Clock.Delta / half)
        {
            label.Node.Opacity = share;
            yield return Wait.Frame;
        }
        label.Node.Opacity = 1;
    }
}
