using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>Puts a drawing into the light of a picture.</summary>
internal static class Weathering
{
    /// <summary>
    /// Everything takes the colour of the light and, with the distance, that of the air; only what is as yellow as a lit window
    /// keeps its own.
    /// </summary>
    private const string Weather = """
        uniform half3 paper;
        uniform half3 air;
        uniform half far;
        half4 main(half4 color) {
            half3 own = color.a > 0 ? color.rgb / color.a : half3(0);
            half lamp = smoothstep(0.97, 0.995, own.r) * smoothstep(0.66, 0.8, own.g) * smoothstep(0.08, 0.24, own.r - own.b);
            half3 seen = mix(own * paper, air, far);
            return half4(mix(seen, own, lamp * (1 - 0.4 * far)) * color.a, color.a);
        }
        """;

    private static readonly Lazy<SKRuntimeEffect> Effect = new(() =>
        SKRuntimeEffect.CreateColorFilter(Weather, out var errors) ?? throw new InvalidOperationException(errors));

    public static SKColorFilter InWeather(SceneColors colors, float nearness)
    {
        var air = Color.Lerp(colors.LandAt(nearness), colors.Haze, 0.25f);
        var uniforms = new SKRuntimeEffectUniforms(Effect.Value)
        {
            ["paper"] = new[] { colors.Paper.R, colors.Paper.G, colors.Paper.B },
            ["air"] = new[] { air.R, air.G, air.B },
            ["far"] = 0.72f * MathF.Pow(1 - nearness, 1.3f),
        };
        return Effect.Value.ToColorFilter(uniforms);
    }

    /// <summary>Black becomes one colour, white another, and greys lie between them.</summary>
    public static SKColorFilter Outline(Color shape, Color lit) => SKColorFilter.CreateColorMatrix(
    [
        lit.R - shape.R, 0, 0, 0, shape.R,
        lit.G - shape.G, 0, 0, 0, shape.G,
        lit.B - shape.B, 0, 0, 0, shape.B,
        0, 0, 0, 1, 0,
    ]);
}
