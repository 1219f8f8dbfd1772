/*
 * Describes the sounds that the SoundManager can play: it looks an entry up by id, and the type
 * decides whether the music or the effects setting can silence it.
 */
namespace Tallowmere;

public enum SOUND_ID
{
    MUSIC = 0,
    BUTTON_CLICK = 1,
    HIGHLIGHT = 2,
    HINT = 3,
    WORD_FOUND = 4,
    LEVEL_COMPLETED = 5,
    LEVEL_FAILED = 6,
    UNLOCK_CATEGORY = 7,
    DELETE_MESSAGE = 8,
    POP = 9,
    LEVEL_LOCKED = 10,
    LEVEL_START = 11,
    COINS_REWARDED = 12,
}

public enum SoundType
{
    SoundEffect = 0,
    Music = 1,
}

/// <summary>A sound of the <see cref="SoundManager"/>.</summary>
public sealed record SoundInfo
{
    public SOUND_ID id { get; init; } = SOUND_ID.BUTTON_CLICK;
    public SoundClip? audioClip { get; init; }
    public SoundType type { get; init; }
    /// <summary>
    /// Started in a loop by PlayAtStart, both when the manager starts and when its type is switched
    /// on.
    /// </summary>
    public bool playAndLoopOnStart { get; init; }
    public float clipVolume { get; init; } = 1;
}
