namespace Tallowmere.Backgrounds;

/// <summary>The colours of an hour and its weather, from which everything in a picture takes its own.</summary>
internal sealed class SceneColors
{
    /// <summary>From the top down to the horizon.</summary>
    public Color[] Sky { get; private set; } = ["#FFE9B8", "#D6E2BC", "#A9DCC0"];

    /// <summary>The land from far to near.</summary>
    public Color[] Land { get; private set; } = ["#8FCDB4", "#5FAE96", "#3A8A77", "#1F5F53"];

    /// <summary>What stands before everything else and frames the picture.</summary>
    public Color Front { get; private set; } = "#123F3A";

    /// <summary>The light of the sun or the moon.</summary>
    public Color Glow { get; private set; } = "#FFF6CF";

    /// <summary>What lies between near and far.</summary>
    public Color Haze { get; private set; } = "#EAF6DF";

    /// <summary>What white paper looks like in this light.</summary>
    public Color Paper { get; private set; } = Color.White;

    /// <summary>Windows, lanterns and fireflies.</summary>
    public Color Lamp { get; private set; } = "#FFF2A8";

    public Color Horizon => Sky[^1];

    /// <summary>Whether writing on the sky has to be pale.</summary>
    public bool IsDark => 0.299f * Sky[0].R + 0.587f * Sky[0].G + 0.114f * Sky[0].B < 0.45f;

    /// <summary>Takes a line of colours. False when the line is about something else.</summary>
    public bool TryRead(string[] words)
    {
        switch (words[0])
        {
            case "sky": Sky = Colors(words, 2); return true;
            case "land": Land = Colors(words, 2); return true;
            case "front": Front = Colors(words, 1)[0]; return true;
            case "glow": Glow = Colors(words, 1)[0]; return true;
            case "haze": Haze = Colors(words, 1)[0]; return true;
            case "paper": Paper = Colors(words, 1)[0]; return true;
            case "lamp": Lamp = Colors(words, 1)[0]; return true;
            default: return false;
        }
    }

    /// <summary>The land's colour at a distance from 0 (far) to 1 (near).</summary>
    public Color LandAt(float nearness) => Between(Land, nearness);

    private static Color Between(Color[] colors, float place)
    {
        var step = Math.Clamp(place, 0, 1) * (colors.Length - 1);
        var index = Math.Min((int)step, colors.Length - 2);
        return Color.Lerp(colors[index], colors[index + 1], step - index);
    }

    private static Color[] Colors(string[] words, int least)
    {
        var colors = new Color[words.Length - 1];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = Color.TryParse(words[i + 1], out var color) ? color : throw new FormatException($"'{words[i + 1]}' is no colour");
        return colors.Length >= least ? colors : throw new FormatException($"'{words[0]}' needs more colours");
    }
}
