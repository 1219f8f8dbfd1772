using System.IO;

namespace Fernhollow.Engine;

/// <summary>
/// What an app has to make itself heard: <c>App.Current.Own&lt;Sound&gt;()</c>. Until a host opens a device the time of all voices passes
/// with the app's own, and no score is ever played into memory.
/// </summary>
public sealed class Sound : IDisposable
{
    /// <summary>A sound server that is started anew takes some seconds, too.</summary>
    private const double SecondsBetweenTries = 3;

    private readonly App _app = App.Current;
    private SdlAudioOutput? _output;
    private bool _isLost;
    private bool _isHeld;
    private double _triesAt;
    private bool _hasSaidSo;
    private bool _isPreparing;

    public Sound()
    {
        Clips = new SoundLibrary(_app.Content.PathOf("sounds"), Path.Combine(_app.Data.Folder, "sounds"), line => _app.Log.Warning(line));
        _app.Arranging += PassTime;
        if (_app.Device.HasSpeakers)
            Open();
    }

    public Mixer Mixer { get; } = new() { IsDeaf = true, Gain = 2 };

    public SoundLibrary Clips { get; }

    /// <summary>
    /// Starts to play through the speakers. Without a device it stays silent and says so, once. Whoever calls again finds what has come
    /// since, such as headphones, or a sound server that was started anew.
    /// </summary>
    public void Open()
    {
        if (_output != null && !_isLost)
            return;
        _output?.Dispose();
        _output = SdlAudioOutput.Open(Mixer, line =>
        {
            if (!_hasSaidSo)
                _app.Log.Warning(line);
            _hasSaidSo = true;
        });
        if (_output == null)
            return;
        _isLost = _hasSaidSo = false;
        if (_isPreparing)
            Clips.Prepare();
    }

    /// <summary>
    /// Gets all sounds ready, now or when there is a device. At the very first start that is much work, which is begun when the player
    /// has something to look at. What is played sooner is made when it is asked for.
    /// </summary>
    public void Prepare()
    {
        _isPreparing = true;
        if (_output != null)
            Clips.Prepare();
    }

    /// <summary>
    /// A device went away. What plays goes over to another one if there is any, but not to one that comes later: that has to be looked for.
    /// </summary>
    public void NoteLoss()
    {
        _isLost |= _output != null;
        _triesAt = _app.Clock.RealTime + SecondsBetweenTries;
    }

    /// <summary>Lets sounds come a little late while the window is behind others, for less work.</summary>
    public void MixAhead(bool ahead) => _output?.MixesAhead = ahead;

    /// <summary>Holds everything while nobody can see the game, and lets it go on where it was.</summary>
    public void Pause(bool pause)
    {
        _isHeld = pause;
        _output?.Pause(pause);
    }

    public void Dispose()
    {
        _app.Arranging -= PassTime;
        _output?.Dispose();
    }

    private void PassTime()
    {
        if (Mixer.IsDeaf)
            Mixer.Advance(_app.Clock.RealDelta);
        if (!_isLost || _isHeld || _app.Clock.RealTime < _triesAt)
            return;
        _triesAt = _app.Clock.RealTime + SecondsBetweenTries;
        Open();
    }
}
