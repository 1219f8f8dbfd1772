using System.IO;

namespace Fernhollow.Engine;

/// <summary>
/// What an app has to make itself heard: <c>App.Current.Own&lt;Sound&gt;()</c>. Until a host opens a device the time of all voices passes
/// with the app's own, and no score is ever played into memory.
/// </summary>
public sealed class Sound : IDisposable
{
    private readonly App _app = App.Current;
    private SdlAudioOutput? _output;

    public Sound()
    {
        Clips = new SoundLibrary(_app.Content.PathOf("sounds"), Path.Combine(_app.Data.Folder, "sounds"), line => _app.Log.Warning(line));
        _app.Arranging += PassTime;
        if (_app.Device.HasSpeakers)
            Open();
    }

    public Mixer Mixer { get; } = new() { IsDeaf = true, Gain = 2 };

    public SoundLibrary Clips { get; }

    /// <summary>Starts to play through the speakers, and gets all sounds ready. Without a device it stays silent and says so.</summary>
    public void Open()
    {
        _output ??= SdlAudioOutput.Open(Mixer, line => _app.Log.Warning(line));
        if (_output is not null)
            Clips.Prepare();
    }

    /// <summary>Lets sounds come a little late while the window is behind others, for less work.</summary>
    public void MixAhead(bool ahead) => _output?.MixesAhead = ahead;

    /// <summary>Holds everything while nobody can see the game, and lets it go on where it was.</summary>
    public void Pause(bool pause) => _output?.Pause(pause);

    public void Dispose()
    {
        _app.Arranging -= PassTime;
        _output?.Dispose();
    }

    private void PassTime()
    {
        if (Mixer.IsDeaf)
            Mixer.Advance(_app.Clock.RealDelta);
    }
}
