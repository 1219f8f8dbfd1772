/*
 * Plays the cells of a section into the notes of the score. Play goes through the parts one after
 * the other, and through each part bar by bar: a cell is a rest, a hold, a loudness mark or a
 * strike, and Strike asks Keys and ChordAt which keys it means. Places are counted in bars from
 * the start of the section and become seconds only when a note is made. All parts draw from one
 * random source, so the order of parts, cells and draws decides how each note strays.
 */
namespace Fernhollow.Engine.Synth;

/// <summary>
/// Turns signs into notes, a little unevenly, as hands would: the first beat weighs more, a phrase swells and ebbs and takes
/// its time at the ends, nobody hits the beat to the millisecond. The same score is always played the same.
/// </summary>
internal sealed class Performer(Score score, double beat, double beats, float loose, int seed)
{
    private const float Accent = 3;
    private const float Whisper = -5;
    private const float Unevenness = 0.8f;
    private const float Swell = 0.9f;
    private const float Sway = 1.5f;
    private const int PhraseBars = 4;

    private readonly RandomSource _random = new(seed);
    private readonly double _bar = beat * beats;

    /// <summary>Plays a section from a time on, and answers how long it takes.</summary>
    public double Play(Section section, double start)
    {
        // The longest part sets the length; shorter ones start over until it is done.
        var bars = section.Chords?.Bars.Count ?? 0;
        foreach (var part in section.Parts)
            bars = Math.Max(bars, part.Bars.Count);
        foreach (var part in section.Parts)
            Play(part, section.Chords, start, bars);
        return bars * _bar;
    }

    private void Play(Part part, Part? chords, double start, int bars)
    {
        // Index of the first note of the last strike. Notes of a part are added in one run, so
        // everything from here to the end of the list is what a "-" lengthens, a whole chord at
        // once. After a rest it points past the end, and a "-" just lengthens the silence.
        var held = score.Notes.Count;
        var loudness = new Ramp(part.Loudness);
        for (var bar = 0; bar < bars; bar++)
        {
            foreach (var cell in part.Bars[bar % part.Bars.Count])
            {
                var place = bar + cell.Start;
                if (cell.Sign == ".")
                {
                    held = score.Notes.Count;
                }
                else if (cell.Sign == "-")
                {
                    for (var i = held; i < score.Notes.Count; i++)
                        score.Notes[i] = score.Notes[i] with { Duration = score.Notes[i].Duration + cell.Length * _bar };
                }
                else if (Dynamics.TryRead(cell.Sign, out var mark))
                {
                    // Leaves "held" alone, so a note can be held on across a change of loudness.
                    loudness.Mark(place, mark, NextMark(part, bar, cell));
                }
                else
                {
                    held = score.Notes.Count;
                    Strike(part, chords, cell, start, bar, loudness.At(place));
                }
            }
        }
    }

    private void Strike(Part part, Part? chords, Cell cell, double start, int bar, float loudness)
    {
        var sign = cell.Sign.TrimEnd('\'', ',');
        // How far into the phrase, from 0 to just under 1: bar 5 at its half is 5.5 % 4 / 4 =
        // 0.375.
        var phrase = (bar + cell.Start) % PhraseBars / PhraseBars;
        loudness += cell.Sign.EndsWith('\'') ? Accent : cell.Sign.EndsWith(',') ? Whisper : 0;
        loudness += cell.Start == 0 ? Unevenness : 0;
        if (loose > 0)
            loudness += _random.Range(-Unevenness, Unevenness) + Swell * MathF.Sin(MathF.PI * (float)phrase);
        // Two draws less one gather around the beat. The sine makes the first half of a phrase
        // late and the second early: with loose at 0.02, a quarter of the way in is 0.03 s late.
        // With loose at 0 the notes stand exactly on the grid.
        var time = start + (bar + cell.Start) * _bar + loose * (_random.Value + _random.Value - 1 + Sway * Math.Sin(Math.Tau * phrase));
        foreach (var key in Keys(sign, part, chords, bar, cell.Start))
        {
            // A loop keeps the negative time, which Score.StartOf moves to its end; any other
            // score has nothing before 0. Tested for each key, as Roll moves the time on.
            if (time < 0)
                time = score.Loops ? time : 0;
            score.Notes.Add(new Note(part.Instrument!, key, time, cell.Length * _bar, loudness));
            time += part.Instrument!.Roll;
        }
    }

    private static List<int> Keys(string sign, Part part, Part? chords, int bar, double place)
    {
        // "+" joins names that sound together. A name is tried as a written note before it is
        // taken as a number in the chord.
        var keys = new List<int>();
        foreach (var name in sign.Split('+'))
        {
            if (name == "x")
                keys.Add(part.From);
            else if (Harmony.TryNote(name, out var key))
                keys.Add(key);
            else if (name is [>= '0' and <= '9'])
                keys.Add(ChordAt(chords, bar, place).Key(name[0] - '0', part.From));
            else if (name == "*")
                keys.AddRange(ChordAt(chords, bar, place).Voicing(part.From));
            else
                throw new ScoreException($"'{name}' is no note");
        }
        return keys;
    }

    private static Chord ChordAt(Part? chords, int bar, double place)
    {
        var sign = "";
        if (chords is not null)
        {
            // The last sign at or before the place counts, and "-" means the one before goes on.
            // If a bar gives none, the search steps back a bar and takes in all of it, hence place
            // = 1. With Am in bar 0 and "-" in bar 1, a note in bar 1 finds Am.
            for (var from = bar; sign == "" && from >= 0; from--, place = 1)
            {
                foreach (var cell in chords.Bars[from % chords.Bars.Count])
                {
                    // The small margin forgives rounding in places such as thirds of a bar.
                    if (cell.Start <= place + 1e-6 && cell.Sign != "-")
                        sign = cell.Sign;
                }
            }
        }
        return Harmony.TryChord(sign, out var chord) ? chord : throw new ScoreException($"'{sign}' is no chord");
    }

    /// <summary>The place of the next mark in the part: a gradual one is reached where it stands.</summary>
    private static double NextMark(Part part, int bar, Cell after)
    {
        for (var i = bar; i < part.Bars.Count; i++)
        {
            foreach (var cell in part.Bars[i])
            {
                // In the bar of the mark itself, just later cells count; in later bars, the first
                // mark found.
                if ((i > bar || cell.Start > after.Start) && Dynamics.TryRead(cell.Sign, out _))
                    return i + cell.Start;
            }
        }
        return part.Bars.Count;
    }

    /// <summary>
    /// Loudness over the course of a part, in a straight line between two marks.
    /// </summary>
    private struct Ramp(float loudness)
    {
        private float _from = loudness;
        private float _to = loudness;
        private double _start;
        private double _end;

        public void Mark(double place, Dynamics mark, double next)
        {
            // At reads the old line, so this has to come before the other three are overwritten. A
            // sudden mark starts and ends at the same loudness.
            _from = mark.IsGradual ? At(place) : mark.Loudness;
            _to = mark.Loudness;
            _start = place;
            _end = next;
        }

        /// <summary>
        /// From 0 to 6 between places 1 and 3, place 2 gives 3. Before the first mark start and end
        /// are equal, and the part's own loudness holds.
        /// </summary>
        public readonly float At(double place) =>
            _end > _start ? _from + (_to - _from) * (float)Math.Clamp((place - _start) / (_end - _start), 0, 1) : _to;
    }
}
