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
    public int Frames => (int)Math.Round((Loops ? Body : Math.Max(0.02, LastSound)) * Rate);

    /// <summary>When the last note has died away, in seconds.</summary>
    public double LastSound
    {
        get
        {
            var last = 0.0;
            foreach (var note in Notes)
            {
                var room = note.Instrument.Room > 0 ? 0.8 * RoomSeconds : 0;
                last = Math.Max(last, note.Start + note.Instrument.Lasts(note.Key, note.Duration) + room);
            }
            return last;
        }
    }
}

/// <summary>One note; times in seconds, loudness in decibels.</summary>
internal readonly record struct Note(Instrument Instrument, float Key, double Start, double Duration, float Loudness);

/// <summary>A score that can't be read, with the line that is to blame.</summary>
public sealed class ScoreException(string message) : Exception(message);
