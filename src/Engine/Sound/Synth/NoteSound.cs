/*
 * Renders one note into a buffer of samples. Make builds a NoteSound, which holds the note's
 * settings, the running noise state and two scratch buffers, and then takes the layers in order.
 * Each layer is made in the second buffer by the method that fits its kind, gets its course of
 * loudness from Shape, and is added to the sum in the first. Work goes in grains, blocks of
 * Waves.Grain samples: slow changes such as bend, band and loudness are worked out once a grain,
 * so both buffers hold whole grains.
 */
using System.Runtime.CompilerServices;

namespace Fernhollow.Engine.Synth;

/// <summary>Makes the sound of one note: all layers of its instrument, without place and room.</summary>
internal sealed class NoteSound
{
    /// <summary>
    /// The natural logarithm of 1000: whatever shrinks by e to this power is a thousandth as high,
    /// which is sixty decibels down.
    /// </summary>
    private const double SixtyDecibels = 6.907755;

    private readonly int _rate;
    private readonly float _key;
    private readonly double _duration;
    private readonly float _force;
    private readonly Scratch _sound;
    private readonly Scratch _layer;
    private ulong _noise;

    private NoteSound(Instrument instrument, float key, double duration, float force, int rate, int side)
    {
        _rate = rate;
        _key = key;
        _duration = duration;
        _force = force;
        // Rounded up to whole grains, at least one, because the loops below slice full grains and
        // Shape fades the last one.
        var grains = (int)(instrument.Lasts(key, duration) * rate / Waves.Grain) + 1;
        _sound = new Scratch(grains * Waves.Grain);
        _layer = new Scratch(grains * Waves.Grain);
        // Key and side alone set the start, so the same note gets the same noise again. Key 60 on
        // side 0 gives 2 * 960 + 0 + 3 = 1923 times the constant. A state of zero would stay zero
        // in Noise.
        _noise = 0x9E3779B97F4A7C15 * (ulong)(2 * (int)(key * 16) + side + 3);
    }

    /// <summary>
    /// The samples of a note. <paramref name="force"/>, from 0 to 1, is how hard it is struck: harder is brighter.
    /// Two sides of the same note differ as two players do.
    /// </summary>
    public static Scratch Make(Instrument instrument, float key, double duration, float force, int rate, int side)
    {
        var note = new NoteSound(instrument, key, duration, force, rate, side);
        foreach (var layer in instrument.Layers)
            note.Add(layer, side);
        // The layer buffer ends here; the sum goes to the caller, who now owns it.
        note._layer.Dispose();
        return note._sound;
    }

    private void Add(Layer layer, int side)
    {
        // A layer may end before the longest one, so just its own grains are worked on. The buffer
        // still holds the layer before, hence the Clear: partials are summed onto what is there.
        var length = ((int)(layer.Lasts(_key, _duration) * _rate) / Waves.Grain + 1) * Waves.Grain;
        var samples = _layer.Samples[..Math.Min(_layer.Samples.Length, length)];
        samples.Clear();
        switch (layer.Kind)
        {
            case LayerKind.Ring:
            case LayerKind.Tone:
                AddPartials(layer, samples, side);
                break;
            case LayerKind.Pluck:
                Pluck(layer, samples);
                break;
            default:
                Blow(layer, samples);
                break;
        }
        Shape(layer, samples);
        Waves.Add(_sound.Samples, samples, 1);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddPartials(Layer layer, Span<float> samples, int side)
    {
        var shortening = Layer.Shortening(_key);
        // With a fixed pitch a partial is one call over its whole length; otherwise it has to be
        // cut into grains.
        var isSteady = !layer.Bend.Moves && layer.Vibrato.Depth == 0;
        var brightness = 0.55 + 0.75 * _force;
        for (var i = 0; i < layer.Partials.Count; i++)
        {
            var partial = layer.Partials[i];
            // The sides are detuned by about two cents, even partials one way and odd ones the
            // other, so that they beat against each other. Side 0 stays in tune.
            var frequency = Layer.Frequency(_key) * partial.Ratio * (1 + side * 0.0011 * (i % 2 == 0 ? 1 : -1));
            // Close to half the rate a sine would fold back as a false lower tone, so it is left
            // out: at 48000, anything above 21600 Hz.
            if (frequency > 0.45 * _rate)
                continue;
            var seconds = layer.Kind == LayerKind.Ring ? partial.Seconds * shortening : layer.Decay;
            // The factor for each sample that adds up to sixty decibels after "seconds"; 1 means
            // no fall.
            var fall = seconds > 0 ? Math.Exp(-SixtyDecibels / (seconds * _rate)) : 1;
            var level = partial.Level * (partial.Ratio > 1.5 ? brightness : 1);
            var phase = layer.Kind == LayerKind.Ring ? 0 : 2.4 * i + 1.7 * side;
            // A tenth longer than the sixty decibels, which is 66 down, then up to whole grains;
            // computing further would add nothing to hear.
            var heard = seconds > 0 ? Math.Min(samples.Length, ((int)(1.1 * seconds * _rate) / Waves.Grain + 1) * Waves.Grain) : samples.Length;
            if (isSteady)
            {
                var bend = Math.Pow(2, layer.Bend.At(0) / 12);
                Waves.AddSine(samples[..heard], Math.Tau * frequency * bend / _rate, fall, ref phase, ref level);
                continue;
            }
            // Phase and level are handed on by reference, so each grain takes up where the last
            // one stopped and no click is heard between them.
            for (var at = 0; at < heard; at += Waves.Grain)
            {
                var time = (float)at / _rate;
                // Bend runs over the length of the note, vibrato over real seconds. The vibrato
                // grows in during the first third of a second: at 0.1 s it has 30 percent of its
                // depth.
                var bend = layer.Bend.At(time / (float)_duration)
                    + layer.Vibrato.Depth * Math.Min(1, 3 * time) * MathF.Sin(MathF.Tau * layer.Vibrato.Rate * time);
                var turn = Math.Tau * Math.Min(0.45, frequency * Math.Pow(2, bend / 12) / _rate);
                Waves.AddSine(samples.Slice(at, Waves.Grain), turn, fall, ref phase, ref level);
            }
        }
    }

    /// <summary>A string: a short noise that runs round and round and loses its edges on the way.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Pluck(Layer layer, Span<float> samples)
    {
        var period = _rate / (double)Layer.Frequency(_key);
        var softness = 0.5f - 0.2f * _force;
        // The averaging in the loop delays low tones by "softness" samples, so the line must be
        // that much shorter or the string sounds flat. Key 69 at 48000 with force 0.5: period
        // 109.09, softness 0.4, delay 108.69, so whole is 108, part 0.69 and the line has 110
        // places.
        var delay = period - softness;
        var whole = (int)delay;
        var part = (float)(delay - whole);
        var line = new float[whole + 2];
        var smooth = 0f;
        var colour = 0.25f + 0.45f * _force;
        var sum = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            smooth += colour * (Noise() - smooth);
            line[i] = smooth;
            sum += smooth;
        }
        // The averaging lets a constant offset through, so it would linger under the tone; the
        // mean is taken out first.
        for (var i = 0; i < line.Length; i++)
            line[i] -= sum / line.Length;
        // What is left after one round of the string, so that sixty decibels are gone after Decay,
        // shortened for high keys.
        var keep = (float)Math.Exp(-SixtyDecibels * period / (layer.Decay * Layer.Shortening(_key) * _rate));
        var last = 0f;
        var at = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var next = at + 1 == line.Length ? 0 : at + 1;
            var after = next + 1 == line.Length ? 0 : next + 1;
            // The line is one longer than the delay: "next" is the oldest sample but one.
            var late = line[after] + part * (line[next] - line[after]);
            var output = keep * (late + softness * (last - late));
            last = late;
            line[at] = output;
            at = next;
            samples[i] = 2 * output;
        }
    }

    /// <summary>Noise around one height.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Blow(Layer layer, Span<float> samples)
    {
        float low = 0, band = 0, low2 = 0, band2 = 0;
        var damping = 1 / layer.Narrowness;
        var height = layer.BandFollowsNote ? Layer.Frequency(_key) : 1;
        var lasts = layer.Decay > 0 ? layer.Decay : (float)_duration;
        for (var at = 0; at < samples.Length; at += Waves.Grain)
        {
            // Either a multiple of the note or plain Hz. The upper limit keeps the tangent below
            // finite, as it runs away at half the rate.
            var frequency = Math.Clamp(height * layer.Band.At(at / (lasts * _rate)), 20, 0.45f * _rate);
            var g = MathF.Tan(MathF.PI * frequency / _rate);
            var scale = 1 / (1 + g * (g + damping));
            // Narrow bands lose energy: make up for it, so that "level" means the same for all.
            var level = 2 * damping * MathF.Sqrt(layer.Narrowness * _rate / (frequency * 12));
            foreach (ref var sample in samples.Slice(at, Waves.Grain))
            {
                // One step of a state-variable filter: "band" and "low" are its memory, and "high"
                // must be worked out from their old values before they change.
                var high = (Noise() - (g + damping) * band - low) * scale;
                var middle = g * high + band;
                band = g * high + middle;
                low += 2 * g * middle;
                // Through the same filter again: once leaves a hiss.
                high = (damping * middle - (g + damping) * band2 - low2) * scale;
                middle = g * high + band2;
                band2 = g * high + middle;
                low2 += 2 * g * middle;
                sample = middle * level;
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Shape(Layer layer, Span<float> samples)
    {
        // Gains are taken at the edges of the grains, and each grain starts with the gain at which
        // the last one ended.
        var before = Loudness(layer, 0);
        for (var at = 0; at < samples.Length; at += Waves.Grain)
        {
            var after = Loudness(layer, (at + Waves.Grain) / (float)_rate);
            Waves.Shape(samples.Slice(at, Waves.Grain), before, after);
            before = after;
        }
        // Whatever is left after sixty decibels of fall goes without a step.
        Waves.Shape(samples[^Waves.Grain..], 1, 0);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float Loudness(Layer layer, float time)
    {
        var loudness = layer.Level.At(time / (float)_duration);
        if (time < layer.Attack)
            loudness *= 0.5f - 0.5f * MathF.Cos(MathF.PI * time / layer.Attack);
        // Begins when the note is let go and reaches zero after Release; Math.Min keeps it there
        // instead of letting the cosine rise again.
        if (layer.IsHeld && time > _duration)
            loudness *= 0.5f + 0.5f * MathF.Cos(MathF.PI * Math.Min(1, (time - (float)_duration) / layer.Release));
        // Noise alone gets its fall here. Partials and strings already lose theirs sample by
        // sample, and would fall twice.
        if (layer.Kind == LayerKind.Noise && layer.Decay > 0)
            loudness *= MathF.Exp(-(float)SixtyDecibels * time / layer.Decay);
        // Starts at its quietest and swings up to full: a depth of 0.4 moves between 0.6 and 1.
        if (layer.Tremolo.Depth > 0)
            loudness *= 1 - layer.Tremolo.Depth * (0.5f + 0.5f * MathF.Cos(MathF.Tau * layer.Tremolo.Rate * time));
        return loudness;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Noise()
    {
        // A xorshift step; the upper half, read as a signed number, is scaled to between -1 and 1.
        _noise ^= _noise << 13;
        _noise ^= _noise >> 7;
        _noise ^= _noise << 17;
        return (int)(_noise >> 32) * (1f / int.MaxValue);
    }
}
