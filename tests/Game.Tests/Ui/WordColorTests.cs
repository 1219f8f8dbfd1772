/*
 * Measures the colours of words against the ink written on them and against each other. The
 * colours are first mixed with the page as on the board. Contrast then compares brightness in
 * linear light, and Perceived turns each colour into a point whose distance to another tells how
 * different they look. The second measure is repeated for each kind of eyes, the first is not.
 */
using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Looks at the colours of words as they lie on the board of each theme, with different eyes.</summary>
public sealed class WordColorTests : GameTest
{
    // How red, green and blue reach eyes that lack one kind of cone (Machado, Oliveira and Fernandes, 2009).
    private static readonly Dictionary<string, Matrix4x4> Eyes = new()
    {
        ["usual"] = Matrix4x4.Identity,
        ["no red"] = Cones(0.152286f, 1.052583f, -0.204868f, 0.114503f, 0.786281f, 0.099216f, -0.003882f, -0.048116f, 1.051998f),
        ["no green"] = Cones(0.367322f, 0.860646f, -0.227968f, 0.280085f, 0.672501f, 0.047413f, -0.011820f, 0.042940f, 0.968881f),
        ["no blue"] = Cones(1.255528f, -0.076749f, -0.178779f, -0.078411f, 0.930809f, 0.147602f, 0.004733f, 0.691367f, 0.303900f),
    };

    [Theory]
    [InlineData(Theme.Nature, 4.5)]
    [InlineData(Theme.Light, 4.5)]
    [InlineData(Theme.Dark, 3.4)]
    public void Words_can_be_read_and_told_apart(Theme theme, double leastContrast)
    {
        Vor.Initialize(autoRemoteFetch: false);
        MiscellaneousProvider.Register(App.Templates);
        var provider = App.Templates.Make<MiscellaneousProvider>(ManagerTemplates.Path + nameof(MiscellaneousProvider));
        var board = Palette.Board.Of(theme);
        // The board runs from one colour to another, and its middle stands for the whole.
        var page = Color.Lerp(board.Top, board.Bottom, 0.5f);
        var seen = provider._ColorProfiles.ConvertAll(profile => Color.Lerp(page, profile.Under(theme), 0.8f));
        // Guards the checks below, which would pass without a word on an empty list.
        Assert.True(seen.Count >= 12);
        // 21 is the greatest contrast there is, black on white: 1.05 / 0.05.
        Assert.All(seen, color => Assert.InRange(Contrast(color, Palette.Ink.Of(theme)), leastContrast, 21));

        // Added only after the contrast check: no ink is measured on the bare page, but each word
        // must stand out from it.
        seen.Add(page);
        foreach (var (name, cones) in Eyes)
        {
            // Each pair comes up once, and no colour meets itself, which would give a distance of
            // 0.
            for (var i = 0; i < seen.Count; i++)
            {
                // 0.02 is the least difference that anybody sees.
                for (var j = 0; j < i; j++)
                    Assert.True(Vector3.Distance(Perceived(seen[i], cones), Perceived(seen[j], cones)) > 0.038f, $"{seen[i].ToHex()} and {seen[j].ToHex()}: {name}");
            }
        }
    }

    /// <summary>
    /// The numbers come in by rows, but Vector3.Transform multiplies a row vector from the left, so
    /// they are laid down by columns. Red then becomes r * rr + g * rg + b * rb.
    /// </summary>
    private static Matrix4x4 Cones(float rr, float rg, float rb, float gr, float gg, float gb, float br, float bg, float bb) =>
        new(rr, gr, br, 0, rg, gg, bg, 0, rb, gb, bb, 0, 0, 0, 0, 1);

    internal static double Contrast(Color one, Color other) => Contrast(Brightness(one), Brightness(other));

    /// <summary>
    /// The order of the two does not matter, and the 0.05 keeps black from dividing by zero.
    /// </summary>
    internal static double Contrast(double one, double other) => (Math.Max(one, other) + 0.05) / (Math.Min(one, other) + 0.05);

    private static double Brightness(Color color) => Vector3.Dot(Linear(color), new Vector3(0.2126f, 0.7152f, 0.0722f));

    private static Vector3 Linear(Color color) => new(Linear(color.R), Linear(color.G), Linear(color.B));

    /// <summary>
    /// Undoes the sRGB curve: a part of 0.5 is only about 0.214 of the light.
    /// </summary>
    internal static float Linear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);

    /// <summary>A place in OKLab, a space in which equal distances look equal.</summary>
    private static Vector3 Perceived(Color color, Matrix4x4 cones)
    {
        // The cones work on linear light and can leave its range: pure red gives a blue of -0.0039
        // to eyes without red, which is cut to 0.
        var light = Vector3.Clamp(Vector3.Transform(Linear(color), cones), Vector3.Zero, Vector3.One);
        var l = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.41222147f, 0.53633254f, 0.05144599f)));
        var m = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.2119035f, 0.6806995f, 0.10739696f)));
        var s = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.08830246f, 0.28171884f, 0.6299787f)));
        var lms = new Vector3(l, m, s);
        return new Vector3(
            Vector3.Dot(lms, new Vector3(0.21045426f, 0.7936178f, -0.00407205f)),
            Vector3.Dot(lms, new Vector3(1.9779985f, -2.4285922f, 0.4505937f)),
            Vector3.Dot(lms, new Vector3(0.02590404f, 0.78277177f, -0.80867577f)));
    }
}
