namespace Tallowmere;

/// <summary>An effect in steps, each with a profile of its own.</summary>
public class SFXGroup
{
    public List<AudioProfile> Profiles { get; } = [];

    public int CurrentIndex { get; private set; }

    public AudioProfile? GetProfile() => CurrentIndex < Profiles.Count ? Profiles[CurrentIndex] : null;

    public void AdvanceIndex()
    {
        if (CurrentIndex + 1 < Profiles.Count)
            CurrentIndex++;
    }

    /// <summary>One step down, but never back to the first: that one belongs to the touch that begins a selection.</summary>
    public void DecreaseIndex()
    {
        if (CurrentIndex > 1)
            CurrentIndex--;
    }

    public void ResetIndex() => CurrentIndex = 0;
}

/// <summary>Sounds of which one is heard from time to time.</summary>
public sealed class SoundscapeGroup : SFXGroup
{
    private const int _MaxLoopInteractions = 10;

    private int _LastPlayedSound = -1;

    /// <summary>How many may be heard at once.</summary>
    public int NumSimultaneousSFX { get; set; } = 1;

    /// <summary>Seconds from one to the next.</summary>
    public ValueRange DelayBetweenPlay { get; set; }

    /// <summary>Seconds before the first.</summary>
    public ValueRange InitializingDelay { get; set; }

    /// <summary>Any profile but the last one.</summary>
    public AudioProfile? GetRandomProfile(RandomSource random)
    {
        if (Profiles.Count == 0)
            return null;
        var index = _LastPlayedSound;
        for (var i = 0; i < _MaxLoopInteractions && index == _LastPlayedSound; i++)
            index = random.Range(0, Profiles.Count);
        _LastPlayedSound = index == _LastPlayedSound ? 0 : index;
        return Profiles[_LastPlayedSound];
    }
}
