namespace Tallowmere;

/// <summary>A line that shows for a moment and goes by itself. Handed to its screen under <see cref="Constants.DataMessage"/>.</summary>
public sealed class QuickMessageData(LocalizationKeyEnum key, params object[] args)
{
    public LocalizationKeyEnum Key { get; } = key;

    public object[] Args { get; } = args;

    /// <summary>Seconds between its entry and its exit.</summary>
    public float OnScreenDelay { get; init; }

    /// <summary>It writes itself, letter by letter.</summary>
    public bool AnimateText { get; init; }

    /// <summary>It stays when the screens under it are taken away.</summary>
    public bool ExcludeFromPopTo { get; init; }
}
