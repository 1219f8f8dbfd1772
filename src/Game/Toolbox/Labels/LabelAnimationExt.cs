namespace Kestrelkit.Essentials;

/// <summary>Texts that change before one's eyes. On each label one animation of a kind runs at a time; it ends with the label.</summary>
public static class LabelAnimationExt
{
    /// <summary>Counts from one number to another.</summary>
    public static void AnimateIntText(this Label? label, long from, long to, string prefix, string suffix, float animationTime)
    {
        if (label.IsAlive())
            LabelMotion.Start(label, motion => motion.Count, Count(label, from, to, prefix, suffix, animationTime));
    }

    /// <summary>Writes a text letter by letter.</summary>
    public static void RevealRichText(this Label label, string to, float animationTime) =>
        LabelMotion.Start(label, motion => motion.Reveal, Reveal(label, to, animationTime));

    private static IEnumerator<Wait> Count(Label label, long from, long to, string prefix, string suffix, float time)
    {
        for (var share = 0f; share < 1; share += label.App.Clock.Delta / time)
        {
            label.Text = $"{prefix}{((long)(from + share * ((double)to - from))).Grouped()}{suffix}";
            yield return Wait.Frame;
        }
        label.Text = $"{prefix}{to.Grouped()}{suffix}";
    }

    private static IEnumerator<Wait> Reveal(Label label, string to, float time)
    {
        label.Text = to;
        var length = label.Characters.Length;
        for (var shown = 0; shown < length; shown++)
        {
            label.VisibleCharacters = shown;
            yield return shown == 0 ? Wait.Frame : Wait.Seconds(time / length);
        }
        label.VisibleCharacters = int.MaxValue;
    }
}
