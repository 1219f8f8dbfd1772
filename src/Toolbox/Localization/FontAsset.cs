using System.Numerics;

namespace Kestrelkit.Localization;

/// <summary>One look of letters: their font, how heavy they are, and what lies around or behind them.</summary>
/// <param name="Font">The game's own font when not given.</param>
/// <param name="Outline">How wide the dark line around the letters is; 0 for none.</param>
/// <param name="Shadow">How far the shadow falls; 0 for none.</param>
public sealed record FontAsset(string? Font = null, FontWeight Weight = FontWeight.Bold, float Outline = 0, float Shadow = 0)
{
    private static readonly Color Ink = "#21463F";

    private readonly TextOutline? _outline = Outline > 0 ? new TextOutline(Ink, Outline) : null;
    private readonly Shadow? _shadow = Shadow > 0 ? new Shadow(Ink.WithAlpha(0.45f), new Vector2(0, -Shadow), Shadow) : null;

    public void Apply(Label label)
    {
        label.Font = Font == null ? null : label.App.Typography.Find(Font);
        label.Weight = Weight;
        label.Outline = _outline;
        label.Shadow = _shadow;
    }
}
