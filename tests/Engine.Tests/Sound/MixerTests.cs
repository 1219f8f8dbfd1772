/*
 * Checks the mixer by reading its output as numbers, without a sound device. Most tests build a
 * sine of amplitude 0.5, start it with Play, pull interleaved stereo samples with Read and measure
 * them with Loudest or LargestStep. Time passes only as samples are read or Advance is called, so
 * each result depends on how much was read before. A sine has a known greatest slope, and a larger
 * step between neighbouring frames betrays a click, a seam or clipping.
 */
namespace Fernhollow.Engine.Tests;

public sealed class MixerTests
{
    private const int Rate = Mixer.Rate;

    /// <summary>The mixer answers a moment late, since it looks ahead for peaks.</summary>
    private const int Latency = 64;

    private readonly Mixer _mixer = new();

    [Fact]
    public void A_clip_comes_out_as_it_is_and_ends()
    {
        var voice = Play(Sine(1000, frames: 480));

        var heard = Read(1000);
        // Compares the left channel, shifted by the latency: frame 0 of the clip is found at
        // sample 128.
        for (var i = 0; i < 480; i++)
            Assert.Equal(0.5 * Math.Sin(Math.Tau * 1000 * i / Rate), heard[2 * (i + Latency)], 3);
        Assert.All(heard[(2 * (480 + Latency))..], sample => Assert.Equal(0, sample));
        Assert.False(voice.IsPlaying);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.7)]
    [InlineData(2.5)]
    public void A_loop_has_no_seam(float pitch)
    {
        var voice = Play(Sine(500, frames: 960, loops: true), v => (v.Loop, v.Pitch) = (true, pitch));

        // A sine of amplitude 0.5 changes by at most 0.5 * Tau * 500 * pitch / Rate per frame, and
        // 5 % is allowed on top. A jump where the end meets the beginning would be larger.
        Assert.InRange(LargestStep(Read(Rate)), 0, 1.05 * 0.5 * Math.Tau * 500 * pitch / Rate);
        Assert.True(voice.IsPlaying);
    }

    [Fact]
    public void Nothing_that_the_game_does_to_a_voice_clicks()
    {
        var voice = Play(Sine(100, frames: Rate, loops: true), v => v.Loop = true);
        var before = Read(4800);
        // The positions are chosen to hurt: 0.4025 s at 100 Hz is 40.25 cycles, which is the peak
        // of the wave, and so is 0.3025 s.
        Action[] deeds =
        [
            () => voice.Volume = 0.1f, () => voice.Pan = -1, () => voice.Pan = 1, () => voice.Volume = 1, () => voice.Position = 0.4025,
            () => voice.Filters = [new LowPass(800)], () => voice.Filters = [], () => _mixer.Volume = 0, () => _mixer.Volume = 1,
            () => voice.Play(0.3025), () => voice.Stop(), () => voice.Play(), () => voice.Stop(),
        ];
        foreach (var deed in deeds)
        {
            deed();
            // A cut in this sound would be a step of up to 0.5.
            Assert.InRange(LargestStep([.. before[^2..], .. before = Read(4800)]), 0, 0.02);
        }
        Assert.All(Read(100), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void Volume_fades_over_the_time_that_was_asked_for()
    {
        var voice = Play(Sine(1000, frames: Rate, loops: true), v => (v.Loop, v.Volume) = (true, 0));
        voice.FadeTo(0.8f, 1);
        // Volume tells the target at once, while the sound is still on its way. Half a second in,
        // the gain is 0.4, and 0.4 * 0.5 gives the 0.2 expected below.
        Assert.Equal(0.8f, voice.Volume);
        Assert.Equal(0.2, Loudest(Read(Rate / 2)), 0.01);
        Assert.Equal(0.4, Loudest(Read(Rate)), 0.01);

        voice.Stop(fadeOut: 1);
        // A voice that fades out counts as stopped straight away, though it can be heard until the
        // fade ends.
        Assert.False(voice.IsPlaying);
        Read(Rate / 2);
        Assert.Equal(0.2, Loudest(Read(Rate / 100)), 0.01);
        Read(Rate / 2);
        Assert.Equal(0, Loudest(Read(Rate / 100)));
    }

    [Fact]
    public void Many_loud_voices_stay_below_full_scale_without_being_cut_off()
    {
        for (var i = 0; i < 20; i++)
            Play(Sine(300, frames: Rate));

        var heard = Read(Rate);
        Assert.InRange(Loudest(heard), 0.5, 1);
        // Twenty sines add up to a peak of 10. Cutting that off at 1 would leave flanks about ten
        // times as steep as those of a clean sine of amplitude 1, which this bound rules out. The
        // beginning is skipped.
        Assert.InRange(LargestStep(heard[9600..]), 0, 1.1 * Math.Tau * 300 / Rate);
    }

    [Fact]
    public void Only_the_most_important_voices_are_heard()
    {
        var mixer = new Mixer { MaxHeard = 2 };
        // A lower number is more important. Priorities 10 and 100 are heard, giving 0.5 * (0.2 +
        // 0.3) = 0.25, while the loudest voice is left out.
        foreach (var (priority, volume) in new[] { (200, 1f), (10, 0.2f), (100, 0.3f) })
        {
            var voice = mixer.Add();
            (voice.Clip, voice.Priority, voice.Volume) = (Sine(1000, frames: Rate), priority, volume);
            voice.Play();
        }
        var heard = new float[9600];
        mixer.Read(heard);
        Assert.Equal(0.25, Loudest(heard), 0.01);
    }

    [Fact]
    public void Where_nobody_listens_time_passes_all_the_same()
    {
        _mixer.IsDeaf = true;
        var music = Play(Sine(100, frames: 2 * Rate, loops: true), v => v.Loop = true);
        var effect = _mixer.Add();
        effect.Clip = Sine(100, frames: Rate);
        effect.Play(delay: 0.5);

        _mixer.Advance(1.25);
        Assert.True(effect.IsPlaying);
        // 1.25 s less the delay of 0.5 s. After 2.5 s the effect is past its one second, and the
        // music, two seconds long, is at 0.5 s of its second round.
        Assert.Equal(0.75, effect.Position, 0.01);
        _mixer.Advance(1.25);
        Assert.False(effect.IsPlaying);
        Assert.Equal(0.5, music.Position, 0.01);

        music.Stop();
        // A stopped voice keeps its position while time goes on, so it can be resumed from there.
        _mixer.Advance(1);
        music.Play(music.Position);
        Assert.Equal(0.5, music.Position, 0.01);
    }

    [Fact]
    public void An_echo_outlasts_its_sound()
    {
        // The first repeat is as loud as the sound and the second is halved by the decay. Both
        // come long after the clip's 480 frames, so the voice's filters must run on after its end.
        Play(Sine(1000, frames: 480), v => v.Filters = [new Echo(0.1, decay: 0.5f)]);

        var heard = Read(Rate);
        Assert.Equal(0.5, Loudest(heard[..1200]), 0.01);
        Assert.Equal(0, Loudest(heard[1200..9600]), 0.001);
        Assert.Equal(0.5, Loudest(heard[9600..11000]), 0.01);
        Assert.Equal(0.25, Loudest(heard[19200..20600]), 0.01);
    }

    [Fact]
    public void Reading_makes_no_garbage()
    {
        Play(Sine(100, frames: Rate, loops: true), v => (v.Loop, v.Pitch, v.Filters) = (true, 1.1f, [new LowPass(900), new Echo(0.2), new Chorus()]));
        var buffer = new float[2 * 512];
        // The first read is not measured, since it may allocate while things are set up.
        _mixer.Read(buffer);
        // A collection that other tests cause shifts the count a little, but not every time.
        var least = long.MaxValue;
        for (var attempt = 0; attempt < 5 && least > 0; attempt++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
                _mixer.Read(buffer);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }

    private static SoundClip Sine(double frequency, int frames, bool loops = false)
    {
        var samples = new float[2 * frames];
        // Halving the index as an integer gives both samples of a frame the same value, so left
        // and right are equal.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)(0.5 * Math.Sin(Math.Tau * frequency * (i / 2) / Rate));
        return SoundClip.FromSamples("sine", samples, loops: loops);
    }

    private Voice Play(SoundClip clip, Action<Voice>? set = null)
    {
        var voice = _mixer.Add();
        voice.Clip = clip;
        // Settings are made before the voice starts, so they hold from its first frame and no
        // change is faded in.
        set?.Invoke(voice);
        voice.Play();
        return voice;
    }

    private float[] Read(int frames)
    {
        var heard = new float[2 * frames];
        _mixer.Read(heard);
        return heard;
    }

    private static float Loudest(ReadOnlySpan<float> stereo)
    {
        var loudest = 0f;
        foreach (var sample in stereo)
            loudest = Math.Max(loudest, Math.Abs(sample));
        return loudest;
    }

    private static double LargestStep(ReadOnlySpan<float> stereo)
    {
        var largest = 0.0;
        // Left and right alternate, so the neighbour in the same channel is two samples back.
        for (var i = 2; i < stereo.Length; i++)
            largest = Math.Max(largest, Math.Abs(stereo[i] - stereo[i - 2]));
        return largest;
    }
}
