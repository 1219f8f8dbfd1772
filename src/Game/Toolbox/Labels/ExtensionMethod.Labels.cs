/*
 * Animates a label's text with iterators: each public method builds one and hands it to
 * LabelMotion.Start together with the slot of its kind. The iterators change the label a little,
 * yield a wait, and go on from there. Each sets the exact end state after its loop, so that is
 * reached only if the iterator runs to its end.
 */
using Fernhollow.Engine;

namespace Tallowmere;

// Texts that count, change, fade and appear. Each ends with its label.
public static partial class ExtensionMethod
{
    /// <summary>Counts from one number to another.</summary>
    public static void AnimateIntText(this Label text, int from, int to, string prefix, string suffix, float animationTime) =>
        LabelMotion.Start(text, motion => motion.Count, Count(text, from, to, prefix, suffix, animationTime));

    /// <summary>Changes one text into another letter by letter, in random order.</summary>
    public static void AnimateStringText(this Label text, string from, string to, float animationTime) =>
        LabelMotion.Start(text, motion => motion.Scramble, Scramble(text, from, to, animationTime));

    /// <summary>Fades one text out and another one in.</summary>
    public static void FadeAnimateText(this Label text, string from, string to, float animationTime) =>
        LabelMotion.Start(text, motion => motion.Fade, Fade(text, from, to, animationTime / 2));

    /// <summary>Writes a text letter by letter.</summary>
    public static void RevealRichText(this Label text, string to, float animationTime) =>
        LabelMotion.Start(text, motion => motion.Reveal, Reveal(text, to, animationTime));

    private static IEnumerator<Wait> Count(Label label, int from, int to, string prefix, string suffix, float time)
    {
        // With frames of 0.02 s and a time of 0.5 s, share grows by 0.04 a frame.
        for (var share = 0f; share < 1; share += label.App.Clock.Delta / time)
        {
            // Subtracting as float avoids int overflow between distant numbers; the cast cuts off
            // fractions, so 0 to 10 at share 0.25 shows 2.
            label.Text = $"{prefix}{(int)(from + share * ((float)to - from))}{suffix}";
            yield return Wait.Frame;
        }
        label.Text = $"{prefix}{to}{suffix}";
    }

    private static IEnumerator<Wait> Scramble(Label label, string from, string to, float time)
    {
        var length = Math.Max(from.Length, to.Length);
        // Both texts are padded to one length so that every place exists in each.
        var letters = from.PadRight(length).ToCharArray();
        to = to.PadRight(length);
        var places = new List<int>();
        for (var i = 0; i < length; i++)
            places.Add(i);
        foreach (var place in Kestrelkit.Utilities.Randomize(places))
        {
            letters[place] = to[place];
            label.Text = new string(letters);
            yield return Wait.Seconds(time / length);
        }
        // A shorter new text keeps its padding, so it ends in spaces.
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
        // The loop ends without drawing share 1, so full opacity is set here.
        label.Node.Opacity = 1;
    }

    private static IEnumerator<Wait> Reveal(Label label, string to, float time)
    {
        label.Text = to;
        var length = label.Characters.Length;
        for (var shown = 0; shown < length; shown++)
        {
            label.VisibleCharacters = shown;
            // The empty start lasts one frame only: ten characters in 1 s take nine waits of 0.1
            // s.
            yield return shown == 0 ? Wait.Frame : Wait.Seconds(time / length);
        }
        // Lifts the limit, so that a longer text set later is not cut.
        label.VisibleCharacters = int.MaxValue;
    }
}
