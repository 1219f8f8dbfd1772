/*
 * Renders a score in one pass: every note is mixed into a left and a right buffer, and its share
 * for the room into two more. Finish then adds the room, folds a loop's overhang back or fades the
 * end, and scales to 16 bits, so it must follow the last Play. Buffers and cached notes are native
 * memory, and no span of them may outlive Dispose.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine.Synth;

/// <summary>Plays a score into memory. The same score always gives the same samples.</summary>
internal sealed class Synthesiser : IDisposable
{
    private const float LoudestPeak = 0.89f;
    private const float FadeSeconds = 0.25f;

    /// <summary>
    /// Frames is 0 for an instrument that does not mind duration, so its notes of different lengths
    /// share one entry.
    /// </summary>
    private readonly Dictionary<(Instrument, float Key, int Frames, int Force, int Side), Scratch> _notes = [];
    private readonly Score _score;
    private readonly Scratch _left;
    private readonly Scratch _right;
    private readonly Scratch _roomLeft;
    private readonly Scratch _roomRight;
    private bool _usesRoom;

    private Synthesiser(Score score)
    {
        _score = score;
        // The last notes ring on behind the end; a loop takes that over into its beginning.
        var length = (int)(Math.Max(score.Body, score.End + 0.1) * score.Rate) + 2 * Waves.Grain;
        _left = new Scratch(length);
        _right = new Scratch(length);
        _roomLeft = new Scratch(length);
        _roomRight = new Scratch(length);
    }

    /// <summary>Fills a clip with the finished sound.</summary>
    public static void Render(Score score, SoundClip clip)
    {
        using var synthesiser = new Synthesiser(score);
        foreach (var note in score.Notes)
            synthesiser.Play(note);
        synthesiser.Finish(clip);
    }

    public void Dispose()
    {
        foreach (var note in _notes.Values)
            note.Dispose();
        _left.Dispose();
        _right.Dispose();
        _roomLeft.Dispose();
        _roomRight.Dispose();
    }

    private void Play(Note note)
    {
        var instrument = note.Instrument;
        var start = (int)Math.Round(_score.StartOf(note) * _score.Rate);
        // Both are decibels and simply add up: -6 in all gives a gain of about 0.5.
        var gain = MathF.Pow(10, (note.Loudness + instrument.Volume) / 20);
        // Key 67 sits at the instrument's own pan; 24 keys higher moves the note by the whole
        // spread.
        var pan = Math.Clamp(instrument.Pan + instrument.Spread * (note.Key - 67) / 24, -1, 1);
        // The power of both sides together stays the same: pan 0 gives each about 0.71, pan -1
        // gives left 1 and right 0.
        var (right, left) = MathF.SinCos(MathF.PI / 4 * (1 + pan));
        Add(Sound(note, 0), start, left * gain, _left, _roomLeft, instrument.Room);
        Add(Sound(note, instrument.IsWide ? 1 : 0), start, right * gain, _right, _roomRight, instrument.Room);
    }

    private void Add(ReadOnlySpan<float> sound, int start, float level, Scratch dry, Scratch wet, float room)
    {
        sound = sound[..Math.Min(sound.Length, dry.Samples.Length - start)];
        Waves.Add(dry.Samples[start..], sound, level);
        if (room > 0)
        {
            _usesRoom = true;
            Waves.Add(wet.Samples[start..], sound, level * room);
        }
    }

    /// <summary>A tune comes back to its notes often: each is made once.</summary>
    private ReadOnlySpan<float> Sound(Note note, int side)
    {
        // Loudness -12 gives force 0, -6 gives 1, 0 gives 2 and 6 gives 3, so nearby loudnesses
        // share a sound. The exact loudness still comes from the gain in Play.
        var force = Math.Clamp((int)MathF.Round((note.Loudness + 12) / 6), 0, 3);
        var frames = note.Instrument.MindsDuration ? (int)(note.Duration * _score.Rate) : 0;
        // The reference points into the dictionary, so nothing may be added there before the new
        // sound is stored.
        ref var sound = ref CollectionsMarshal.GetValueRefOrAddDefault(_notes, (note.Instrument, note.Key, frames, force, side), out var isThere);
        if (!isThere)
            sound = NoteSound.Make(note.Instrument, note.Key, note.Duration, force / 3f, _score.Rate, side);
        return sound.Samples;
    }

    private void Finish(SoundClip clip)
    {
        var left = _left.Samples;
        var right = _right.Samples;
        if (_usesRoom)
            new Reverb(_score.RoomSeconds, _score.Rate).Add(_roomLeft.Samples, _roomRight.Samples, left, right);
        // With 1000 frames in the clip and 2500 in the buffer, frames 1000 to 1999 and then 2000
        // to 2499 are added onto the start. The room is already in, so it crosses the seam too.
        for (var from = clip.Frames; _score.Loops && from < left.Length; from += clip.Frames)
        {
            var tail = Math.Min(clip.Frames, left.Length - from);
            Waves.Add(left, left.Slice(from, tail), 1);
            Waves.Add(right, right.Slice(from, tail), 1);
        }
        left = left[..clip.Frames];
        right = right[..clip.Frames];
        if (!_score.Loops)
        {
            var fade = Math.Min(left.Length / 3, (int)(FadeSeconds * _score.Rate));
            Waves.Shape(left[^fade..], 1, 0);
            Waves.Shape(right[^fade..], 1, 0);
        }
        Balance(left, right, clip);
    }

    /// <summary>Brings the sound to the loudness that the score asks for, and into the clip.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Balance(ReadOnlySpan<float> left, ReadOnlySpan<float> right, SoundClip clip)
    {
        // The floor keeps silence from dividing by zero below.
        var peak = Math.Max(1e-6f, Math.Max(Waves.Peak(left), Waves.Peak(right)));
        var gain = MathF.Pow(10, (_score.Loudness - Loudness.Measure(left, right, _score.Rate, _score.Loops)) / 20);
        var samples = new short[2 * left.Length];
        var scale = short.MaxValue / peak;
        for (var i = 0; i < left.Length; i++)
        {
            samples[2 * i] = (short)(left[i] * scale);
            samples[2 * i + 1] = (short)(right[i] * scale);
        }
        // The samples fill the 16-bit range, and the loudness travels beside them: a peak of 0.5
        // with a gain of 2 would be 1 and is held at 0.89.
        clip.Fill(samples, Math.Min(LoudestPeak, peak * gain));
    }
}
