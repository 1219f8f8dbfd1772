using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Fernhollow.Engine;

/// <summary>Plays a mixer through the computer's speakers.</summary>
public sealed unsafe class SdlAudioOutput : IDisposable
{
    private const int MostFramesAtOnce = 1024;
    private const int FramesAhead = Mixer.Rate / 5;

    /// <summary>What the device asks for at once: half as much again as is usual. Nobody hears 11 milliseconds, and the processor wakes less often.</summary>
    private const string DeviceFrames = "1536";

    // Milliseconds until nothing of the sound is on its way to the speakers.
    private const int SilentSoon = 80;
    private const int SilentAhead = 300;

    private readonly Mixer _mixer;
    private readonly float[] _buffer = new float[2 * MostFramesAtOnce];
    private readonly System.Threading.Timer _holding;
    private bool _isHeld;
    private GCHandle _self;
    private SDL_AudioStream* _stream;

    private SdlAudioOutput(Mixer mixer)
    {
        _mixer = mixer;
        _holding = new System.Threading.Timer(_ => Hold());
    }

    /// <summary>Opens the default device. Without one it says so in one line, and answers nothing: the game plays on in silence.</summary>
    public static SdlAudioOutput? Open(Mixer mixer, Action<string> log)
    {
        var output = new SdlAudioOutput(mixer);
        if (output.Start(out var problem))
        {
            mixer.IsDeaf = false;
            // The device before may have gone while it was held.
            mixer.Volume = 1;
            return output;
        }
        log($"No sound: {problem}");
        output.Dispose();
        mixer.IsDeaf = true;
        return null;
    }

    /// <summary>
    /// While nobody sees what they belong to, sounds may come a little late: then many moments are mixed at once, with less work for
    /// the processor.
    /// </summary>
    public bool MixesAhead { get; set; }

    /// <summary>
    /// Holds the sound while the window is out of sight, and lets it go on where it was. It fades before the device stops: cut off in the middle
    /// of a wave it would click.
    /// </summary>
    public void Pause(bool pause)
    {
        lock (_holding)
        {
            _mixer.Volume = pause ? 0 : 1;
            _holding.Change(pause ? MixesAhead ? SilentAhead : SilentSoon : Timeout.Infinite, Timeout.Infinite);
            _isHeld = pause;
            if (!pause && _stream is not null)
                SDL_ResumeAudioStreamDevice(_stream);
        }
    }

    public void Dispose()
    {
        lock (_holding)
        {
            _holding.Dispose();
            if (_stream is not null)
            {
                SDL_DestroyAudioStream(_stream);
                _stream = null;
                SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            }
        }
        if (_self.IsAllocated)
            _self.Free();
    }

    /// <summary>The last that was mixed has been heard.</summary>
    private void Hold()
    {
        lock (_holding)
        {
            if (_isHeld && _stream is not null)
                SDL_PauseAudioStreamDevice(_stream);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int wanted, int total)
    {
        var output = (SdlAudioOutput)GCHandle.FromIntPtr(self).Target!;
        fixed (float* buffer = output._buffer)
        {
            var needed = (wanted + 7) / 8;
            for (var frames = output.MixesAhead && needed > 0 ? Math.Max(needed, FramesAhead) : needed; frames > 0; frames -= MostFramesAtOnce)
            {
                var now = Math.Min(frames, MostFramesAtOnce);
                output._mixer.Read(new Span<float>(buffer, 2 * now));
                SDL_PutAudioStreamData(stream, (IntPtr)buffer, now * 8);
            }
        }
    }

    private bool Start(out string? problem)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            problem = SDL_GetError();
            return false;
        }
        _self = GCHandle.Alloc(this);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, DeviceFrames);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(_self));
        // What comes next may forget it.
        problem = SDL_GetError();
        if (_stream is null)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        return SDL_ResumeAudioStreamDevice(_stream);
    }
}
