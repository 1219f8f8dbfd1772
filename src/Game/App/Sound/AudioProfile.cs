namespace Tallowmere;

/// <summary>How one sound is played: its clip, its loudness, its fades and what it goes through.</summary>
public sealed class AudioProfile
{
    /// <summary>The number of the sound's key.</summary>
    public int ID { get; set; }

    public SoundClip? Clip { get; set; }

    /// <summary>Played in place of the clip while <see cref="UseAlternativeClip"/> is set, when there is one.</summary>
    public SoundClip? AlternativeClip { get; set; }
    public bool UseAlternativeClip { get; set; }

    /// <summary>One of these is drawn for each play, when there are any.</summary>
    public List<SoundClip> PossibleRandomClips { get; } = [];

    /// <summary>Music that goes on when another piece begins.</summary>
    public bool AlwaysPlaying { get; set; }
    public bool Loop { get; set; }

    /// <summary>How many times a loop is played; below 0 without end.</summary>
    public int LoopCount { get; set; } = -1;

    /// <summary>Seconds; 0 starts at full loudness.</summary>
    public float FadeIn { get; set; }
    public float FadeOut { get; set; }

    /// <summary>Seconds in which music makes room for a popup and comes back.</summary>
    public float LowerTime { get; set; } = 0.5f;

    /// <summary>Music that is stopped goes on from there the next time.</summary>
    public bool UsePause { get; set; } = true;

    /// <summary>When too many sounds play, those with high numbers are not heard.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>Drawn anew for each play when the bounds differ.</summary>
    public ValueRange Volume { get; set; } = 1;
    public ValueRange Pitch { get; set; } = 1;

    public float StereoPan { get; set; }

    /// <summary>Where the volume of a sequence ends, drawn for each word; null when it doesn't move.</summary>
    public ValueRange? SequentialVolumeEndRange { get; set; }
    public ValueRange? SequentialPitchEndRange { get; set; }

    /// <summary>A sequence climbs on the tones of a scale instead of gliding between them.</summary>
    public bool KeepsToScale { get; set; }

    /// <summary>Takes away what is deeper, in Hz; 0 lets everything through.</summary>
    public float HighCutoffFrequency { get; set; }
    public float HighPassResonanceQ { get; set; } = 0.7f;

    /// <summary>Takes away what is higher, in Hz; 0 lets everything through.</summary>
    public float LowCutoffFrequency { get; set; }
    public float LowPassResonanceQ { get; set; } = 0.7f;

    /// <summary>Seconds until the echo; 0 for none.</summary>
    public float EchoDelay { get; set; }
    public float EchoDecayRatio { get; set; } = 0.5f;
    public float EchoDryMix { get; set; } = 1;
    public float EchoWetMix { get; set; } = 1;

    public bool UseChorusFilter { get; set; }
    public float ChorusDryMix { get; set; } = 0.5f;
    public float ChorusWetMix1 { get; set; } = 0.5f;
    public float ChorusWetMix2 { get; set; } = 0.5f;
    public float ChorusWetMix3 { get; set; } = 0.5f;

    /// <summary>Seconds by which the other voices are late.</summary>
    public float ChorusDelay { get; set; } = 0.04f;

    /// <summary>How often in a second they go out of tune and back, and how far.</summary>
    public float ChorusRate { get; set; } = 0.8f;
    public float ChorusDepth { get; set; } = 0.03f;

    public SoundClip? GetClip(RandomSource random) =>
        UseAlternativeClip && AlternativeClip != null ? AlternativeClip
        : PossibleRandomClips.Count > 0 ? PossibleRandomClips[random.Range(0, PossibleRandomClips.Count)]
        : Clip;

    /// <summary>New filters for one play: a filter remembers what went through it.</summary>
    public List<SoundFilter> MakeFilters()
    {
        var filters = new List<SoundFilter>();
        if (HighCutoffFrequency > 0)
            filters.Add(new HighPass(HighCutoffFrequency, HighPassResonanceQ));
        if (LowCutoffFrequency > 0)
            filters.Add(new LowPass(LowCutoffFrequency, LowPassResonanceQ));
        if (EchoDelay > 0)
            filters.Add(new Echo(EchoDelay, EchoDecayRatio, EchoDryMix, EchoWetMix));
        if (UseChorusFilter)
            filters.Add(new Chorus(ChorusDelay, ChorusRate, ChorusDepth, ChorusDryMix, ChorusWetMix1, ChorusWetMix2, ChorusWetMix3));
        return filters;
    }
}
