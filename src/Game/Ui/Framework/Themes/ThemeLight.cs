using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>Lets the light on a whole scenery follow the theme.</summary>
public sealed class ThemeLight : ThemeElement
{
    public ThemeLights Lights { get; set; }

    protected override void ApplyLook(ThemeLook look, float seconds)
    {
        var (from, to) = (Node.Lighting, Lights.Of(CurrentTheme));
        App.Tweens.Stop(this);
        if (seconds > 0)
            App.Tweens.Value(0, 1, seconds, t => Node.Lighting = Lighting.Lerp(from, to, t)).Ease(Eases.InOutSine).On(this);
        else
            Node.Lighting = to;
    }
}
