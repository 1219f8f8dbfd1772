using System.Runtime.InteropServices;

namespace Fernhollow.Engine.Synth;

/// <summary>Plays a score into memory. The same score always gives the same samples.</summary>
internal sealed class Synthesiser
{
    private const float LoudestPeak = 0.89f;
    private const float FadeSeconds = 0.03f;

    private readonly Dictionary<(Instrument, float Key, int Frames, int Force, int Side), float[]> _notes = [];
    private readonly Score _score;
    private readonly float[] _left;
    private readonly float[] _right;
    private readonly float[] _roomLeft;
    private readonly float[] _roomRight;
    private bool _usesRoom;

    private Synthesiser(Score score)
    {
        _score = score;
        // The last notes ring on behind the end; a loop takes that over into its beginning.
        var length = (int)(Math.Max(score.Body, score.LastSound + 0.1) * score.Rate) + 2 * Waves.Grain;
        _left = new float[length];
        _right = new float[length];
        _roomLeft = new float[length];
        _roomRight = new float[length];
    }

    /// <summary>The finished sound, left and right in turn.</summary>
    public static float[] Render(Score score)
    {
        var synthesiser = new Synthesiser(score);
        foreach (var note in score.Notes)
            synthesiser.Play(note);
        return synthesiser.Finish();
    }

    private void Play(Note note)
    {
        var instrument = note.Instrument;
        var start = (int)Math.Round(note.Start * _score.Rate);
        if (start < 0)
            start += (int)(_score.Body * _score.Rate);
        var gain = MathF.Pow(10, (note.Loudness + instrument.Volume) / 20);
        var pan = Math.Clamp(instrument.Pan + instrument.Spread * (note.Key - 67) / 24, -1, 1);
        var (right, left) = MathF.SinCos(MathF.PI / 4 * (1 + pan));
        Add(Sound(note, 0), start, left * gain, instrument.IsWide ? 0 : right * gain, instrument.Room);
        if (instrument.IsWide)
            Add(Sound(note, 1), start, 0, right * gain, instrument.Room);
    }

    private void Add(float[] sound, int start, float left, float right, float room)
    {
        var heard = sound.AsSpan(0, Math.Min(sound.Length, _left.Length - start));
        Waves.Add(_left.AsSpan(start), heard, left);
        Waves.Add(_right.AsSpan(start), heard, right);
        if (room > 0)
        {
            _usesRoom = true;
            Waves.Add(_roomLeft.AsSpan(start), heard, left * room);
            Waves.Add(_roomRight.AsSpan(start), heard, right * room);
        }
    }

    /// <summary>A tune comes back to its notes often: each is made once.</summary>
    private float[] Sound(Note note, int side)
    {
        var force = Math.Clamp((int)MathF.Round((note.Loudness + 12) / 6), 0, 3);
        var frames = note.Instrument.MindsDuration ? (int)(note.Duration * _score.Rate) : 0;
        var id = (note.Instrument, note.Key, frames, force, side);
        ref var sound = ref CollectionsMarshal.GetValueRefOrAddDefault(_notes, id, out _);
        return sound ??= NoteSound.Make(note.Instrument, note.Key, note.Duration, force / 3f, _score.Rate, side);
    }

    private float[] Finish()
    {
        if (_usesRoom)
            new Reverb(_score.RoomSeconds, _score.Rate).Add(_roomLeft, _roomRight, _left, _right);
        var frames = _score.Frames;
        if (_score.Loops)
        {
            for (var i = frames; i < _left.Length; i++)
            {
                _left[i % frames] += _left[i];
                _right[i % frames] += _right[i];
            }
        }
        var left = _left.AsSpan(0, Math.Min(frames, _left.Length));
        var right = _right.AsSpan(0, left.Length);
        if (!_score.Loops)
        {
            var fade = Math.Min(left.Length, (int)(FadeSeconds * _score.Rate));
            Waves.Shape(left[^fade..], 1, 0);
            Waves.Shape(right[^fade..], 1, 0);
        }
        return Balance(left, right);
    }

    private float[] Balance(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var peak = 1e-6f;
        for (var i = 0; i < left.Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));
        var gain = MathF.Pow(10, (_score.Loudness - Loudness.Measure(left, right, _score.Rate, _score.Loops)) / 20);
        gain = Math.Min(gain, LoudestPeak / peak);
        var stereo = new float[2 * left.Length];
        for (var i = 0; i < left.Length; i++)
        {
            stereo[2 * i] = left[i] * gain;
            stereo[2 * i + 1] = right[i] * gain;
        }
        return stereo;
    }
}
