/*
 * Carries one order through its clip, block by block. The current lane is driven by Mix, or by
 * Skip when it makes no sound; after Leave, a lane is driven by MixAway until it is silent. Each
 * block ramps from the gains the last one ended on to new ones, which avoids jumps in level. Stops
 * arrive through the order, and the place and the end go back through it to the game's thread.
 */
using System.Threading;

namespace Fernhollow.Engine;

public sealed partial class Voice
{
    /// <summary>A clip on its way. A voice has two, so that the end of one sound can overlap the start of the next.</summary>
    private struct Lane
    {
        /// <summary>
        /// The place in frames of the clip, with a fraction.
        /// </summary>
        private double _at;
        private float _gain;
        private float _gainStep;
        /// <summary>
        /// The gains that the last block ended on, where the next ramp begins.
        /// </summary>
        private float _left;
        private float _right;
        private float _pitch;
        private bool _loop;
        private bool _atFullAtOnce;
        private int _blocksToLeave;
        private Stretch? _stretch;

        public Lane(Order order)
        {
            Order = order;
            IsOn = true;
            _at = order.Position;
            // An order stopped before it was taken up ends here without a sound.
            if (Volatile.Read(ref order.StopWithin) > 0)
            {
                End();
                return;
            }
            // A clip that starts in the middle of its sound needs a moment to come in.
            var fade = order.FadeIn > 0 ? order.FadeIn : order.Clip.Loops || _at > 0 ? Mixer.ShortFade : 0;
            _atFullAtOnce = fade == 0;
            _gain = fade == 0 ? 1 : 0;
            // Fades count in blocks: a fade of 4 adds 0.25 with each.
            _gainStep = fade == 0 ? 0 : 1f / fade;
        }

        public Order? Order { get; }

        public bool IsOn { get; private set; }

        public void JumpTo(double place)
        {
            _at = place;
            _left = _right = 0;
        }

        /// <summary>From now on the lane only fades away, whatever becomes of its voice.</summary>
        public void Leave() => _blocksToLeave = Mixer.ShortFade;

        /// <summary>
        /// Leaves Position and Ended of the order alone, because after a jump the same order plays
        /// on in the other lane.
        /// </summary>
        public void MixAway(Span<float> into)
        {
            if (FindSamples())
            {
                // The fall is even and ends at exactly zero: with 4 blocks left the factors are
                // 3/4, 2/3, 1/2 and 0.
                var keep = (_blocksToLeave - 1f) / _blocksToLeave;
                Add(into, _left * keep, _right * keep);
            }
            _blocksToLeave--;
            IsOn = IsOn && _blocksToLeave > 0;
        }

        public void Mix(Span<float> into, float left, float right, float pitch, bool loop)
        {
            var isStopping = ObeyStop();
            // A delay may end inside a block: with 100 frames left, the sound begins at index 200
            // of the interleaved samples.
            var waiting = Math.Min(Mixer.BlockLength, Order!.Delay);
            Order.Delay -= waiting;
            if (waiting == Mixer.BlockLength || !FindSamples())
            {
                // Whatever comes next comes in softly.
                _left = _right = 0;
                if (isStopping)
                    End();
                return;
            }
            _pitch = pitch;
            _loop = loop;
            _gain = Math.Clamp(_gain + _gainStep, 0, 1);
            var gain = _gain * Order.Clip.Peak / short.MaxValue;
            // The ramp of the first block that sounds is made flat, so the attack is not softened.
            // The flag outlasts a delay or missing samples.
            if (_atFullAtOnce)
            {
                _atFullAtOnce = false;
                (_left, _right) = (left * gain, right * gain);
            }
            Add(into[(2 * waiting)..], left * gain, right * gain);
            Volatile.Write(ref Order.Position, _at);
            if (!IsOn || (isStopping && _gain == 0))
                End();
        }

        /// <summary>Moves on without a sound.</summary>
        public void Skip(int blocks, float pitch, bool loop)
        {
            // Nothing is heard here, so a stop needs no fade.
            if (ObeyStop())
            {
                End();
                return;
            }
            var frames = blocks * Mixer.BlockLength;
            var waiting = Math.Min(frames, Order!.Delay);
            Order.Delay -= waiting;
            _gain = 1;
            _gainStep = 0;
            _pitch = pitch;
            _loop = loop;
            Move(frames - waiting);
            Volatile.Write(ref Order.Position, _at);
            if (!IsOn)
                End();
        }

        /// <summary>
        /// Clip frames for each frame of output: a clip at half the mixer's rate with pitch 2 moves
        /// by 1.
        /// </summary>
        private readonly double Step => _pitch * (double)Order!.Clip.Rate / Mixer.Rate;

        private bool ObeyStop()
        {
            var stop = Volatile.Read(ref Order!.StopWithin);
            // The step is set only once, when it is not yet negative: gain 0.5 and 5 blocks give
            // -0.1. The floor of 0.01 makes it negative even from gain 0.
            if (stop > 0 && _gainStep >= 0)
                _gainStep = -Math.Max(_gain, 0.01f) / stop;
            return stop > 0;
        }

        private bool FindSamples()
        {
            _stretch = Order!.Clip.Find((int)_at, _stretch);
            return _stretch is not null;
        }

        private void Add(Span<float> into, float left, float right)
        {
            // Resampling is left out when the ramp starts and ends in silence, but the place still
            // moves on.
            if (left != 0 || right != 0 || _left != 0 || _right != 0)
                Resampler.Add(_stretch!.Samples, _at - _stretch.Origin, Step, _loop && !_stretch.IsPiece, into, (_left, _right), (left, right));
            (_left, _right) = (left, right);
            Move(into.Length / 2);
        }

        private void Move(int frames)
        {
            _at += frames * Step;
            var length = Order!.Clip.Frames;
            if (_at >= length)
            {
                IsOn = _loop;
                // With 1000 frames, 1003.5 becomes 3.5 in a loop; otherwise the place rests at
                // 1000 and the lane goes off.
                _at = _loop ? _at % length : length;
            }
        }

        private void End()
        {
            IsOn = false;
            _stretch = null;
            Volatile.Write(ref Order!.Ended, true);
        }
    }
}
