/*
 * Produces a voice's sound one block at a time: Mix takes up a new order or jump, moves the
 * volume, and adds both lanes to the sum, directly or through the filters. Skip keeps the same
 * state moving in silence. The game's changes are noticed by comparing its fields with what was
 * last taken here, so each one is picked up at the start of a block.
 */
using System.Threading;

namespace Fernhollow.Engine;

/// <summary>The mixer's side of a voice. Only the thread that reads the mixer comes here.</summary>
public sealed partial class Voice
{
    private readonly float[] _own = new float[2 * Mixer.BlockLength];
    private readonly float[] _before = new float[2 * Mixer.BlockLength];
    private SoundFilter[] _filtersHeard = [];
    /// <summary>
    /// Seconds that the filters may still ring after the lanes fall silent; it keeps the voice
    /// busy.
    /// </summary>
    private double _tail;
    private long _glideHeard;
    private float _level;
    private float _levelStep;
    private int _levelBlocks;
    private Lane _now;
    private Lane _leaving;

    /// <summary>True while the voice has something to play.</summary>
    internal bool IsBusy => Volatile.Read(ref _order) != _now.Order || _now.IsOn || _leaving.IsOn || _tail > 0;

    /// <summary>Adds the next block of this voice to <paramref name="sum"/>.</summary>
    internal void Mix(Span<float> sum, bool heard)
    {
        TakeOrder();
        MoveLevel(1);
        var filters = Volatile.Read(ref _filters);
        // Filters that were just removed still need one block to blend out, so both lists must be
        // empty.
        if (filters.Length == 0 && _filtersHeard.Length == 0)
        {
            MixLanes(sum, heard);
            return;
        }
        var own = _own.AsSpan();
        own.Clear();
        if (MixLanes(own, heard))
        {
            _tail = 0;
            foreach (var filter in filters)
                _tail += filter.Tail;
        }
        else
            _tail -= Mixer.BlockSeconds;
        if (filters == _filtersHeard)
            Filter(filters, own);
        else
        {
            own.CopyTo(_before);
            Filter(_filtersHeard, _before);
            Filter(filters, own);
            // Blends from the old filters to the new over one block, with half of each in the
            // middle.
            for (var i = 0; i < own.Length; i++)
                own[i] = _before[i] + (own[i] - _before[i]) * i / own.Length;
            _filtersHeard = filters;
        }
        Samples.Add(own, sum);
    }

    /// <summary>Moves on by some blocks without making a sound.</summary>
    internal void Skip(int blocks)
    {
        TakeOrder();
        MoveLevel(blocks);
        _tail = 0;
        // Nobody hears this voice now, so the old sound is dropped without its fade.
        _leaving = default;
        if (_now.IsOn)
            _now.Skip(blocks, _pitch, _loop);
    }

    private static void Filter(SoundFilter[] filters, Span<float> samples)
    {
        foreach (var filter in filters)
            filter.Process(samples);
    }

    private void TakeOrder()
    {
        var order = Volatile.Read(ref _order);
        if (order != _now.Order)
        {
            // The old sound must move to the other lane before the new one overwrites it.
            LeaveLane();
            _now = new Lane(order!);
            _level = order!.Volume;
            // Forgetting the glide lets MoveLevel take up the latest one again, starting from the
            // order's volume.
            _glideHeard = 0;
        }
        // The exchange puts -1 back as it reads, so a jump is carried out once.
        if (_now.IsOn && Interlocked.Exchange(ref _now.Order!.JumpTo, -1) is >= 0 and var place)
        {
            LeaveLane();
            _now.JumpTo(place);
        }
    }

    private void LeaveLane()
    {
        if (_now.IsOn)
        {
            // Copies the struct, which replaces a sound that was still fading there.
            _leaving = _now;
            _leaving.Leave();
        }
    }

    private void MoveLevel(int blocks)
    {
        var glide = Volatile.Read(ref _glide);
        if (glide != _glideHeard)
        {
            _glideHeard = glide;
            // The upper 32 bits hold the number of blocks, the lower 32 the target as a float.
            // From 1 to 0.5 in 10 blocks, the step is -0.05.
            _levelBlocks = (int)(glide >> 32);
            _levelStep = (BitConverter.UInt32BitsToSingle((uint)glide) - _level) / Math.Max(1, _levelBlocks);
        }
        if (_levelBlocks > 0)
        {
            blocks = Math.Min(blocks, _levelBlocks);
            _levelBlocks -= blocks;
            // The last step takes the target itself, so rounding errors do not stay.
            _level = _levelBlocks == 0 ? BitConverter.UInt32BitsToSingle((uint)glide) : _level + _levelStep * blocks;
        }
    }

    /// <summary>
    /// Returns true if a lane was on at the start, even when it added only silence.
    /// </summary>
    private bool MixLanes(Span<float> into, bool heard)
    {
        if (!_now.IsOn && !_leaving.IsOn)
            return false;
        // An unheard voice ramps down to zero and its lanes keep moving.
        var level = heard ? _level : 0;
        // The centre leaves both sides full; pan 0.5 gives left 0.5 and right 1.
        var left = level * Math.Min(1, 1 - _pan);
        var right = level * Math.Min(1, 1 + _pan);
        if (_leaving.IsOn)
            _leaving.MixAway(into);
        if (_now.IsOn)
            _now.Mix(into, left, right, _pitch, _loop);
        return true;
    }
}
