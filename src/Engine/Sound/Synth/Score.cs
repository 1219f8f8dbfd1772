namespace Fernhollow.Engine.Synth;

/// <summary>A sound or a piece of music as it is written: which notes, when, on what.</summary>
internal sealed class Score
{
    /// <summary>Frames a second of the finished sound. Long and soft ones need fewer.</summary>
    public int Rate { get; set; } = Mixer.Rate;

    /// <summary>The end flows into the beginning.</summary>
    public bool Loops { get; set; }

    /// <summary>How loud the finished sound is, in LUFS: the scale on which all sounds are balanced.</summary>
    public float Loudness { get; set; } = -22;

    /// <summary>Seconds in which the room falls silent.</summary>
    public float RoomSeconds { get; set; } = 1.4f;

    /// <summary>From the first beat to the last, in seconds.</summary>
    public double Body { get; set; }

    public List<Note> Notes { get; } = [];

    /// <summary>Length of the finished sound, with all that rings on when it doesn't loop.</summary>
    public int Frames => (int)Math.Round((Loops ? Body : Math.Max(0.02, Silence(0.6, 0.4))) * Rate);

    /// <summary>When the very last of the sound is gone, in seconds.</summary>
    public double End => Silence(1, 0.8);

    /// <summary>What a hand strikes a little before the first beat of a loop is heard at its end.</summary>
    public double StartOf(Note note) => note.Start < 0 ? note.Start + Body : note.Start;

    /// <summary>When nothing is left but so much of the time in which notes and room fall silent.</summary>
    private double Silence(double ofNote, double ofRoom)
    {
        var last = 0.0;
        foreach (var note in Notes)
        {
            var held = note.Instrument.MindsDuration ? note.Duration : 0;
            var rest = note.Instrument.Lasts(note.Key, note.Duration) - held;
            var room = note.Instrument.Room > 0 ? ofRoom * RoomSeconds : 0;
            last = Math.Max(last, StartOf(note) + held + Math.Max(0, rest * ofNote) + room);
        }
        return last;
    }
}

/// <summary>One note; times in seconds, loudness in decibels.</summary>
internal readonly record struct Note(Instrument Instrument, float Key, double Start, double Duration, float Loudness);

/// <summary>A score that can't be read, with the line that is to blame.</summary>
public sealed class ScoreException(string message) : Exception(message);
