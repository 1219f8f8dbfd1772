namespace Tallowmere;

// The same as in LabelAnimationExt, to be called on the label, and a text that appears.
public static partial class ExtensionMethod
{
    /// <summary>Counts from one number to another.</summary>
    public static void AnimateIntText(this Label text, int from, int to, string prefix, string suffix, float animationTime) =>
        LabelAnimationExt.AnimateIntText(text, from, to, prefix, suffix, animationTime);

    /// <summary>Changes one text into another letter by letter, in random order.</summary>
    public static void AnimateStringText(this Label text, string from, string to, float animationTime) =>
        LabelAnimationExt.AnimateStringText(text, from, to, animationTime);

    /// <summary>Fades one text out and another one in.</summary>
    public static void FadeAnimateText(this Label text, string from, string to, float animationTime) =>
        LabelAnimationExt.FadeAnimateText(text, from, to, animationTime);

    /// <summary>Writes a text letter by letter.</summary>
    public static void RevealRichText(this Label text, string to, float animationTime) =>
        LabelMotion.Start(text, motion => motion.Reveal, Reveal(text, to, animationTime));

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
