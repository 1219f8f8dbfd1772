using System.Globalization;
using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>
/// Reads <c>sounds/profiles.txt</c>: how the game plays its sounds. What a line doesn't say stays as it is for all sounds of the kind.
/// </summary>
internal sealed class AudioProfileReader(App app, SoundLibrary clips)
{
    private readonly Dictionary<string, string[]> _lines = [];

    public void Read(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length > 0)
                _lines[words[0]] = words[1..];
        }
    }

    public AudioProfile Effect(SFXKeysEnum key) => Make($"sfx/{key}", (int)key, new AudioProfile());

    public AudioProfile Music(MusicKeysEnum key) =>
        Make($"music/{key}", (int)key, new AudioProfile { Loop = true, FadeIn = 1.2f, FadeOut = 1.5f, Priority = 0 });

    public AudioProfile Ambient(AmbientKeysEnum key) =>
        Make($"ambient/{key}", (int)key, new AudioProfile { Loop = true, FadeIn = 2.5f, FadeOut = 2, Priority = 0 });

    /// <summary>Steps that climb on the scale, with one clip for all.</summary>
    public SFXGroup Steps(ContinuousSFXKeysEnum key)
    {
        var group = new SFXGroup();
        var steps = (int)Value(key.ToString(), "steps", 1).Min;
        for (var i = 0; i < steps; i++)
            group.Profiles.Add(Make($"sfx/{key}", (int)key, new AudioProfile { Pitch = PentatonicScale.Pitch(i) }));
        return group;
    }

    /// <summary>All sounds in the folder of the group's name.</summary>
    public SoundscapeGroup Soundscape(SoundscapeKeysEnum key)
    {
        var group = new SoundscapeGroup
        {
            NumSimultaneousSFX = (int)Value(key.ToString(), "together", 1).Min,
            DelayBetweenPlay = Value(key.ToString(), "every", new ValueRange(6, 16)),
            InitializingDelay = Value(key.ToString(), "first", new ValueRange(2, 8)),
        };
        foreach (var name in clips.Names($"soundscape/{key}"))
            group.Profiles.Add(Make(name, (int)key, new AudioProfile { Volume = new ValueRange(0.6f, 1), Pitch = new ValueRange(0.95f, 1.05f), Priority = 200 }));
        return group;
    }

    private AudioProfile Make(string clip, int id, AudioProfile profile)
    {
        profile.ID = id;
        profile.Clip = clips.Get(clip);
        var name = clip[(clip.LastIndexOf('/') + 1)..];
        var words = _lines.GetValueOrDefault(name, []);
        for (var i = 0; i + 1 < words.Length; i += 2)
        {
            var value = Value(name, words[i], 0);
            switch (words[i])
            {
                case "volume": profile.Volume = value; break;
                case "pitch": profile.Pitch = value; break;
                case "pan": profile.StereoPan = value.Min; break;
                case "priority": profile.Priority = (int)value.Min; break;
                case "in": profile.FadeIn = value.Min; break;
                case "out": profile.FadeOut = value.Min; break;
                case "restart": profile.UsePause = value.Min == 0; break;
                case "last-volume": profile.SequentialVolumeEndRange = value; break;
                case "last-pitch": (profile.SequentialPitchEndRange, profile.KeepsToScale) = (value, true); break;
                case "steps" or "together" or "every" or "first": break;
                default: app.Log.Warning($"The sound profile '{name}' has no '{words[i]}'."); break;
            }
        }
        return profile;
    }

    /// <summary>A number ("0.8") or two bounds ("0.9..1.1") behind a word of a line.</summary>
    private ValueRange Value(string name, string word, ValueRange otherwise)
    {
        var words = _lines.GetValueOrDefault(name, []);
        var at = Array.IndexOf(words, word);
        if (at < 0 || at + 1 >= words.Length)
            return otherwise;
        var bounds = words[at + 1].Split("..");
        if (Number(bounds[0], out var min) && Number(bounds[^1], out var max) && bounds.Length <= 2)
            return new ValueRange(min, max);
        app.Log.Warning($"The sound profile '{name}' says '{word} {words[at + 1]}', which is no number.");
        return otherwise;
    }

    private static bool Number(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
