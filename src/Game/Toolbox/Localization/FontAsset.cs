/*
 * Maps font keys to looks made of weight, outline and shadow, and puts them on labels. Apply finds
 * the look in a static table and copies its three parts to the label. The looks are shared between
 * labels, and the table is built once.
 */
using System.Numerics;
using Fernhollow.Engine;

namespace Kestrelkit.Localization;

/// <summary>One look of letters: how heavy they are, and what lies around or behind them.</summary>
public sealed record FontAsset(FontWeight Weight, TextOutline? Outline = null, Shadow? Shadow = null)
{
    /// <summary>
    /// Must stay above Looks: static fields are initialised in textual order, and the table's
    /// outlines and shadows read this colour.
    /// </summary>
    private static readonly Color Ink = "#21463F";

    private static readonly Dictionary<FontKeyEnum, FontAsset> Looks = new()
    {
        [FontKeyEnum.ROBOTO_MEDIUM_BOLD] = new(FontWeight.ExtraBold),
        [FontKeyEnum.ROBOTO_MEDIUM_MATERIAL] = new(FontWeight.Bold),
        [FontKeyEnum.ROBOTO_SLAB_MEDIUM] = new(FontWeight.Bold),
        [FontKeyEnum.ROBOTO_SLAB_MEDIUM_MATERIAL] = new(FontWeight.Bold),
        [FontKeyEnum.ROBOTO_MEDIUM_DROPSHADOW_01] = new(FontWeight.Bold, Shadow: Below(2)),
        [FontKeyEnum.ROBOTO_MEDIUM_DROPSHADOW_02] = new(FontWeight.Bold, Shadow: Below(4)),
        [FontKeyEnum.ROBOTO_MEDIUM_LIGHT_DROPSHADOW_02] = new(FontWeight.SemiBold, Shadow: Below(4)),
        [FontKeyEnum.ROBOTO_MEDIUM_BOLD_DROPSHADOW_01] = new(FontWeight.ExtraBold, Shadow: Below(2)),
        [FontKeyEnum.ROBOTO_MEDIUM_BOLD_DROPSHADOW_03] = new(FontWeight.ExtraBold, Shadow: Below(6)),
        [FontKeyEnum.ROBOTO_MEDIUM_OUTLINE] = new(FontWeight.Bold, new TextOutline(Ink, 4)),
        [FontKeyEnum.ROBOTO_MEDIUM_BOLD_OUTLINE_02] = new(FontWeight.ExtraBold, new TextOutline(Ink, 6)),
        [FontKeyEnum.ROBOTO_MEDIUM_BOLD_OUTLINE_03] = new(FontWeight.ExtraBold, new TextOutline(Ink, 8)),
    };

    /// <summary>Gives a label the look of a key; <see cref="FontKeyEnum.None"/> leaves it as it is.</summary>
    public static void Apply(FontKeyEnum key, Label label)
    {
        if (!Looks.TryGetValue(key, out var look))
            return;
        label.Weight = look.Weight;
        // Null is assigned too, so a look without outline or shadow clears what an earlier look
        // left.
        label.Outline = look.Outline;
        label.Shadow = look.Shadow;
    }

    /// <summary>
    /// The distance is used twice: Below(4) gives the offset (0, -4) and 4 as the last argument.
    /// </summary>
    private static Shadow Below(float distance) => new(Ink.WithAlpha(0.45f), new Vector2(0, -distance), distance);
}
