/*
 * Turns the text of a score into a Score with all its notes. Read takes the shared instruments
 * first and the score after them, line by line, and Finish then has a Performer play the sections
 * in order. What a line means depends on what was opened before: a layer belongs to the open
 * instrument, and bars without a name go on with the current part. Whatever can't be read ends in
 * a ScoreException, to which ReadLines adds the line number.
 */
using System.Globalization;

namespace Fernhollow.Engine.Synth;

/// <summary>
/// Reads the notation that <c>content/README.md</c> describes. Instruments may come from a file that all scores share.
/// </summary>
internal sealed class ScoreReader
{
    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, Section> _sections = [];
    private readonly List<string> _order = [];
    private readonly Score _score = new();
    /// <summary>
    /// The instrument whose lines are being read, or null. While it is set, "room" is how much the
    /// instrument gets of the room; otherwise it is the seconds of the room itself.
    /// </summary>
    private Instrument? _instrument;
    /// <summary>
    /// True while the open instrument still shares its list of layers with the one it is "like".
    /// </summary>
    private bool _layersAreBorrowed;
    private Section _section = new();
    private Part? _part;
    private double _tempo = 100;
    private double _beats = 4;
    private float _loose;
    private int _seed = 1;

    public static Score Read(string text, string sharedInstruments = "")
    {
        var reader = new ScoreReader();
        reader.ReadLines(sharedInstruments, "instruments, ");
        reader.ReadLines(text, "");
        return reader.Finish();
    }

    private void ReadLines(string text, string file)
    {
        // Each text starts with a fresh unnamed section and no open instrument, so bars that stand
        // without a section among the shared instruments don't sound in the score. Named sections,
        // settings and instruments carry over.
        _sections[""] = _section = new Section();
        _instrument = null;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            // Inside a line a comment needs a space before its "#", so a "#" within a word remains
            // part of it.
            var comment = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
            var written = (comment < 0 ? line : line[..comment]).Trim();
            if (written == "")
                continue;
            try
            {
                ReadLine(written);
            }
            catch (ScoreException error)
            {
                throw new ScoreException($"{file}line {number}: {error.Message}");
            }
        }
    }

    private void ReadLine(string line)
    {
        var bar = line.IndexOf('|');
        if (bar >= 0)
        {
            // The bar at the end of a line is optional: "flute | a | b |" has the head "flute" and
            // two bars, not an empty third.
            ReadBars(Words(line[..bar]), line[(bar + 1)..].TrimEnd('|', ' ').Split('|'));
            return;
        }
        var words = Words(line);
        if (words[0] == "instrument")
            StartInstrument(words);
        else if (words[0] == "section")
            _sections[Word(words, 1)] = _section = new Section();
        else if (words[0] == "play")
            _order.AddRange(words[1..]);
        else if (_instrument is not null && ReadInstrumentLine(_instrument, words))
            return;
        else
            ReadSetting(words);
    }

    private void ReadSetting(string[] words)
    {
        _instrument = null;
        switch (words[0])
        {
            case "tempo": _tempo = Number(words, 1, 10, 2000); break;
            case "beats": _beats = Number(words, 1, 0.1f, 64); break;
            case "loop": _score.Loops = true; break;
            case "rate": _score.Rate = (int)Number(words, 1, 8000, Mixer.Rate); break;
            case "loudness": _score.Loudness = Number(words, 1, -60, -6); break;
            case "room": _score.RoomSeconds = Number(words, 1, 0.1f, 10); break;
            // Written in thousandths of a second, kept in seconds: 20 becomes 0.02.
            case "loose": _loose = Number(words, 1, 0, 200) / 1000; break;
            case "seed": _seed = (int)Number(words, 1, 0, 1e6f); break;
            default: throw new ScoreException($"'{words[0]}' is neither a setting nor an instrument with bars");
        }
    }

    private void StartInstrument(string[] words)
    {
        var name = Word(words, 1);
        _instrument = new Instrument(name);
        _layersAreBorrowed = words.Length > 3 && words[2] == "like";
        // The copy is shallow: values such as Pan are its own, but Layers is the same list as in
        // the model.
        if (_layersAreBorrowed)
            _instrument = Find(words[3]) with { Name = name };
        _instruments[name] = _instrument;
    }

    private bool ReadInstrumentLine(Instrument instrument, string[] words)
    {
        switch (words[0])
        {
            case "room": instrument.Room = Number(words, 1, 0, 2); return true;
            case "pan": instrument.Pan = Number(words, 1, -1, 1); return true;
            case "spread": instrument.Spread = Number(words, 1, -2, 2); return true;
            case "volume": instrument.Volume = Number(words, 1, -60, 20); return true;
            case "roll": instrument.Roll = Number(words, 1, 0, 1); return true;
            case "wide": instrument.IsWide = true; return true;
        }
        // Not a failure: the caller then tries the line as a setting.
        if (!Enum.TryParse<LayerKind>(words[0], ignoreCase: true, out var kind))
            return false;
        // The first layer of its own replaces all borrowed ones; without this the model would gain
        // the layer too. Layers can be set only at creation, so a new Instrument is made, and both
        // the dictionary and the open instrument must point to it. After "instrument harp like
        // lute", a "room" line keeps the lute's layers and a "pluck" line drops them.
        if (_layersAreBorrowed)
        {
            _layersAreBorrowed = false;
            _instruments[instrument.Name] = _instrument = instrument = instrument with { Layers = [] };
        }
        instrument.Layers.Add(ReadLayer(kind, words));
        return true;
    }

    private static Layer ReadLayer(LayerKind kind, string[] words)
    {
        var layer = new Layer(kind);
        var i = 1;
        // Words that begin with a digit or a dot come first: ratio:level:seconds for a ring,
        // ratio:level for a tone, the decay alone for a pluck. The first other word starts the
        // pairs of name and value.
        for (; i < words.Length && (char.IsAsciiDigit(words[i][0]) || words[i][0] == '.'); i++)
        {
            var numbers = Numbers(words[i], kind == LayerKind.Ring ? 3 : kind == LayerKind.Tone ? 2 : 1);
            if (kind == LayerKind.Pluck)
                layer.Decay = numbers[0];
            else
                layer.Partials.Add(new Partial(numbers[0], numbers[1], numbers.Length > 2 ? numbers[2] : 0));
        }
        for (; i < words.Length; i += 2)
        {
            var value = Word(words, i + 1);
            switch (words[i])
            {
                case "level": layer.Level = ReadGlide(value); break;
                case "attack": layer.Attack = Numbers(value, 1)[0]; break;
                case "release": layer.Release = Numbers(value, 1)[0]; break;
                case "decay": layer.Decay = Numbers(value, 1)[0]; break;
                case "bend": layer.Bend = ReadGlide(value); break;
                case "vibrato": layer.Vibrato = Pair(value); break;
                case "tremolo": layer.Tremolo = Pair(value); break;
                case "band":
                    var parts = value.Split(':');
                    // "2x:5" is a band at twice the note with a narrowness of 5, "800" one at 800
                    // Hz with 0.7. The narrowness has a floor because NoteSound divides by it.
                    layer.BandFollowsNote = parts[0].EndsWith('x');
                    layer.Band = ReadGlide(parts[0].TrimEnd('x'));
                    layer.Narrowness = parts.Length > 1 ? Math.Max(0.3f, Numbers(parts[1], 1)[0]) : 0.7f;
                    break;
                default: throw new ScoreException($"a {words[0]} where a layer has 'level', 'attack', 'release', 'decay', 'bend', 'vibrato', 'tremolo' or 'band'");
            }
        }
        return layer;
    }

    private void ReadBars(string[] head, string[] bars)
    {
        // A head opens a new part, even for an instrument that already plays in the section, which
        // gives it a second voice. Without a head, the bars are added to the current part.
        if (head.Length > 0)
        {
            _instrument = null;
            // A part without an instrument is the harmony: it is kept as Chords and stays out of
            // Parts, so everything in Parts has an instrument to play it.
            _part = head[0] == "chords" ? _section.Chords = new Part(null) : new Part(Find(head[0]));
            if (_part.Instrument is not null)
                _section.Parts.Add(_part);
            for (var i = 1; i < head.Length; i++)
            {
                // Steps over the note as well, so that it isn't read as a loudness next.
                if (head[i] == "from" && Harmony.TryNote(Word(head, ++i), out var from))
                    _part.From = from;
                else if (Dynamics.TryRead(head[i], out var mark))
                    _part.Loudness = mark.Loudness;
                else
                    throw new ScoreException($"'{head[i]}' is neither a loudness nor 'from' and a note");
            }
        }
        if (_part is null)
            throw new ScoreException("bars without an instrument");
        foreach (var bar in bars)
        {
            var cells = bar.Trim();
            // Adds the same list again rather than a copy, so a change to one of these bars would
            // show in both.
            if (cells == "%" && _part.Bars.Count > 0)
                _part.Bars.Add(_part.Bars[^1]);
            else
                _part.Bars.Add(Cell.ReadBar(cells, isHarmony: _part.Instrument is null));
        }
    }

    private Score Finish()
    {
        // Seconds in one beat: a tempo of 100 gives 0.6.
        var beat = 60 / _tempo;
        var start = 0.0;
        // One performer for all sections, so its random draws run on, and a section played twice
        // with some looseness isn't twice the same.
        var performer = new Performer(_score, beat, _beats, _loose, _seed);
        // Without a "play" line, the unnamed section is played, the one that holds the bars
        // written before any "section".
        foreach (var name in _order.Count > 0 ? _order : [""])
        {
            if (!_sections.TryGetValue(name, out var section))
                throw new ScoreException($"there is no section '{name}' to play");
            start += performer.Play(section, start);
        }
        // The sum of the sections, without what rings on; for a loop it is the length of the
        // finished sound.
        _score.Body = start;
        if (_score.Notes.Count == 0)
            throw new ScoreException("there is no note in it");
        return _score;
    }

    private Instrument Find(string name) =>
        _instruments.TryGetValue(name, out var found) ? found : throw new ScoreException($"there is no instrument '{name}'");

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private static string Word(string[] words, int index) =>
        index < words.Length ? words[index] : throw new ScoreException($"something is missing after '{words[^1]}'");

    private static float Number(string[] words, int index, float least, float most)
    {
        // Further numbers after a ":" are ignored here.
        var number = Numbers(Word(words, index), 1)[0];
        return number >= least && number <= most
            ? number
            : throw new ScoreException($"{words[0]} is {words[index]}, but goes from {least} to {most}");
    }

    private static float[] Numbers(string text, int least)
    {
        // A piece that is no finite number becomes NaN, so that one test below catches all of
        // them. The invariant culture keeps "0.5" the same on every computer.
        var numbers = Array.ConvertAll(
            text.Split(':'), part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : float.NaN);
        return numbers.Length >= least && !Array.Exists(numbers, float.IsNaN)
            ? numbers
            : throw new ScoreException($"'{text}' should be {(least == 1 ? "a number" : $"{least} numbers with ':' between them")}");
    }

    /// <summary>
    /// The pattern just gives the array a name, and it matches whatever comes; too few numbers have
    /// already thrown in Numbers.
    /// </summary>
    private static (float First, float Second) Pair(string text) => Numbers(text, 2) is var pair ? (pair[0], pair[1]) : default;

    private static Glide ReadGlide(string text) =>
        Glide.TryRead(text, out var glide) ? glide : throw new ScoreException($"'{text}' should be a number, or some with '>' between them");
}

/// <summary>A passage that can be played more than once.</summary>
internal sealed class Section
{
    public Part? Chords { get; set; }
    public List<Part> Parts { get; } = [];
}

/// <summary>What one instrument (or, without one, the harmony) does in a section.</summary>
internal sealed class Part(Instrument? instrument)
{
    public Instrument? Instrument { get; } = instrument;
    /// <summary>
    /// Cells bar by bar. Performer starts over at the first when the section is longer, so a part
    /// needs at least one bar.
    /// </summary>
    public List<List<Cell>> Bars { get; } = [];
    /// <summary>
    /// The key that "x" plays, and from which chord tones are sought; 60 is middle C.
    /// </summary>
    public int From { get; set; } = 60;
    /// <summary>
    /// In decibels, in force until the first mark in the bars.
    /// </summary>
    public float Loudness { get; set; }
}
