/*
 * Turns lines of text into the profiles and groups with which AudioManager fills its tables. Read
 * has to come first: it only stores the words of each line by name, and the methods for the kinds
 * of sound look them up when called. Each of these hands its defaults to Make, which finds the
 * clips, lays the words of the line over the defaults and shifts the volume by the offset of the
 * kind. Steps and Soundscape also read words that concern a whole group.
 */
using System.Globalization;

namespace Tallowmere;

/// <summary>
/// Reads <c>sounds/profiles.txt</c>: how the game plays its sounds. What a line doesn't say stays as it is for all sounds of the kind.
/// </summary>
internal sealed class AudioProfileReader(App app, SoundLibrary clips)
{
    /// <summary>
    /// Keyed by the bare name without its folder, so sounds of different kinds with the same name
    /// share a line. The kinds themselves can have lines too, for their offset.
    /// </summary>
    private readonly Dictionary<string, string[]> _lines = [];
    private readonly List<string> _clipNames = clips.Names();

    public void Read(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            // What follows a # is dropped. Trimming also removes the carriage return that Windows
            // line ends leave behind.
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Blank lines give no words; a later line with the same name replaces the earlier one.
            if (words.Length > 0)
                _lines[words[0]] = words[1..];
        }
    }

    public AudioProfile Effect(SFXKeysEnum key) => Make($"sfx/{key}", (int)key, new AudioProfile());

    /// <summary>
    /// Priority 0 makes music the last to go unheard when too many sounds play.
    /// </summary>
    public AudioProfile Music(MusicKeysEnum key) =>
        Make($"music/{key}", (int)key, new AudioProfile { Loop = true, FadeIn = 1.2f, FadeOut = 1.5f, Priority = 0 });

    public AudioProfile Ambient(AmbientKeysEnum key) =>
        Make($"ambient/{key}", (int)key, new AudioProfile { Loop = true, FadeIn = 2.5f, FadeOut = 2, Priority = 0 });

    /// <summary>Steps that climb on the scale, with one clip for all.</summary>
    public SFXGroup Steps(ContinuousSFXKeysEnum key)
    {
        var group = new SFXGroup();
        var steps = (int)Value(key.ToString(), "steps", 1).Min;
        var louder = Value(key.ToString(), "louder", 0).Min;
        var limit = Value(key.ToString(), "limit", new ValueRange(0, 1));
        for (var i = 0; i < steps; i++)
        {
            // Make reads the line after this pitch is set, so a "pitch" in the line replaces the
            // scale's tone on every step.
            var step = Make($"sfx/{key}", (int)key, new AudioProfile { Pitch = PentatonicScale.Pitch(i) });
            // Works on the volume that already holds the line's value and the offset. With louder
            // 0.1 and volume 0.5, the step with i = 3 gets 0.5 * 1.3 = 0.65, kept within the
            // limit.
            if (louder != 0)
                step.Volume = step.Volume.Map(volume => Math.Max(limit.Min, Math.Min(limit.Max, volume * (1 + i * louder))));
            group.Profiles.Add(step);
        }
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
        // Variations are left out because Make adds them to the sound they belong to; otherwise
        // they would also count as sounds of their own.
        foreach (var name in _clipNames.FindAll(name => name.StartsWith($"soundscape/{key}/", StringComparison.Ordinal) && !IsVariation(name)))
            group.Profiles.Add(Make(name, (int)key, new AudioProfile { Volume = new ValueRange(0.6f, 1), Pitch = new ValueRange(0.95f, 1.05f), Priority = 200 }));
        return group;
    }

    private AudioProfile Make(string clip, int id, AudioProfile profile)
    {
        profile.ID = id;
        profile.Clip = clips.Get(clip);
        TakeVariations(clip, profile);
        var name = clip[(clip.LastIndexOf('/') + 1)..];
        var words = _lines.GetValueOrDefault(name, []);
        // Words come in pairs of name and value; a last word without a value is passed over.
        for (var i = 0; i + 1 < words.Length; i += 2)
        {
            if (!TrySet(profile, words[i], Value(name, words[i], 0)))
                app.Log.Warning($"The sound profile '{name}' has no '{words[i]}'.");
        }
        // Read from the line of the kind, the part before the first slash, so the clip name must
        // hold one. It is added after the line's own words: with -0.2, a volume of 0.9 becomes 0.7
        // and one of 0.1 stops at 0.
        var offset = Value(clip[..clip.IndexOf('/')], "offset", 0).Min;
        profile.Volume = profile.Volume.Map(Shift);
        profile.SequentialVolumeEndRange = profile.SequentialVolumeEndRange?.Map(Shift);
        return profile;

        float Shift(float volume) => Math.Clamp(volume + offset, 0, 1);
    }

    /// <summary>
    /// Volume, pitch and the ends of a sequence keep both bounds; the other settings take the lower
    /// one. False means that the word is unknown, which Make logs.
    /// </summary>
    private static bool TrySet(AudioProfile profile, string word, ValueRange value)
    {
        switch (word)
        {
            case "volume": profile.Volume = value; break;
            case "pitch": profile.Pitch = value; break;
            case "pan": profile.StereoPan = value.Min; break;
            case "priority": profile.Priority = (int)value.Min; break;
            case "in": profile.FadeIn = value.Min; break;
            case "out": profile.FadeOut = value.Min; break;
            case "lower": profile.LowerTime = value.Min; break;
            case "restart": profile.UsePause = value.Min == 0; break;
            case "always": profile.AlwaysPlaying = value.Min != 0; break;
            // Also turns looping on, as the count holds only for loops.
            case "times": (profile.Loop, profile.LoopCount) = (true, (int)value.Min); break;
            case "last-volume": profile.SequentialVolumeEndRange = value; break;
            // Naming a last pitch also makes the sequence climb on the scale instead of gliding.
            case "last-pitch": (profile.SequentialPitchEndRange, profile.KeepsToScale) = (value, true); break;
            case "high-pass": profile.HighCutoffFrequency = value.Min; break;
            case "high-pass-q": profile.HighPassResonanceQ = value.Min; break;
            case "low-pass": profile.LowCutoffFrequency = value.Min; break;
            case "low-pass-q": profile.LowPassResonanceQ = value.Min; break;
            case "echo": profile.EchoDelay = value.Min; break;
            case "echo-decay": profile.EchoDecayRatio = value.Min; break;
            case "echo-dry": profile.EchoDryMix = value.Min; break;
            case "echo-wet": profile.EchoWetMix = value.Min; break;
            case "chorus": profile.UseChorusFilter = value.Min != 0; break;
            case "chorus-dry": profile.ChorusDryMix = value.Min; break;
            case "chorus-wet-1": profile.ChorusWetMix1 = value.Min; break;
            case "chorus-wet-2": profile.ChorusWetMix2 = value.Min; break;
            case "chorus-wet-3": profile.ChorusWetMix3 = value.Min; break;
            case "chorus-delay": profile.ChorusDelay = value.Min; break;
            case "chorus-rate": profile.ChorusRate = value.Min; break;
            case "chorus-depth": profile.ChorusDepth = value.Min; break;
            // These belong to groups, which read them on their own. They are accepted here because
            // the steps of a group are made from the same line and would otherwise log a warning.
            case "steps" or "louder" or "limit" or "together" or "every" or "first": break;
            default: return false;
        }
        return true;
    }

    /// <summary>"Coins.2.score" beside "Coins.score" is played now and then in its place, "Coins.alternative.score" when alternatives are asked for.</summary>
    private void TakeVariations(string clip, AudioProfile profile)
    {
        // The dot keeps "Coins" from taking the clips of a sound whose name merely begins the same
        // way.
        foreach (var name in _clipNames.FindAll(name => name.StartsWith(clip + ".", StringComparison.Ordinal)))
        {
            if (name == clip + ".alternative")
                profile.AlternativeClip = clips.Get(name);
            else
                profile.PossibleRandomClips.Add(clips.Get(name));
        }
        // GetClip draws only from this list once it has entries, so the usual clip must join it to
        // be heard at all. Without variations the list stays empty and the clip is used directly.
        if (profile.PossibleRandomClips.Count > 0)
            profile.PossibleRandomClips.Add(profile.Clip!);
    }

    /// <summary>
    /// Looks only behind the last slash, so a dot in a folder's name doesn't count.
    /// </summary>
    private static bool IsVariation(string clip) => clip.AsSpan(clip.LastIndexOf('/')).Contains('.');

    /// <summary>A number ("0.8") or two bounds ("0.9..1.1") behind a word of a line.</summary>
    private ValueRange Value(string name, string word, ValueRange otherwise)
    {
        var words = _lines.GetValueOrDefault(name, []);
        var at = Array.IndexOf(words, word);
        // A missing line, word or value is no mistake: the caller's default holds, without a
        // warning.
        if (at < 0 || at + 1 >= words.Length)
            return otherwise;
        // A single number is both first and last part, so "0.8" gives equal bounds; "1..2..3" has
        // three parts and is refused.
        var bounds = words[at + 1].Split("..");
        if (Number(bounds[0], out var min) && Number(bounds[^1], out var max) && bounds.Length <= 2)
            return new ValueRange(min, max);
        app.Log.Warning($"The sound profile '{name}' says '{word} {words[at + 1]}', which is no number.");
        return otherwise;
    }

    /// <summary>
    /// The invariant culture reads the dot as the decimal sign on every machine. TryParse also
    /// accepts NaN and infinity, which the second check turns away.
    /// </summary>
    private static bool Number(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
