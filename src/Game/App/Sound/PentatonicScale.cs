namespace Tallowmere;

/// <summary>
/// The scale on which the player makes music: five tones of which any two sound well together, so every order of words is a tune.
/// Its root is pitch 1.
/// </summary>
public static class PentatonicScale
{
    /// <summary>Two octaves. Above, wood and glass only tick.</summary>
    private const int HighestStep = 10;

    private static readonly int[] Semitones = [0, 2, 4, 7, 9];

    /// <summary>The pitch of a step; 5 is the octave.</summary>
    public static float Pitch(int step) => MathF.Pow(2, step / Semitones.Length + Semitones[step % Semitones.Length] / 12f);

    /// <summary>The highest step that is not above a pitch.</summary>
    public static int Step(float pitch)
    {
        var step = 0;
        while (step < HighestStep && Pitch(step + 1) <= pitch * 1.001f)
            step++;
        return step;
    }

    /// <summary>
    /// The pitch at a place in a run of <paramref name="count"/> tones that ends near <paramref name="end"/>. As long as there is room, each tone
    /// is higher than the one before, so a long run climbs further.
    /// </summary>
    public static float Run(int index, int count, float end)
    {
        var last = Math.Max(Step(end), Math.Min(count - 1, HighestStep));
        return Pitch((int)MathF.Round((float)last * index / Math.Max(1, count - 1)));
    }
}
