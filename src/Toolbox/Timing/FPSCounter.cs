namespace Tallowmere.Utils;

/// <summary>Frames per second over the last fifty frames.</summary>
public static class FPSCounter
{
    private const int Length = 50;

    private static Meter Here => App.Current.Own<Meter>();

    /// <summary>Counts the current frame and answers the rate. Called once in a frame.</summary>
    public static float GetFPSValue()
    {
        var here = Here;
        here.FrameTimes[here.Next] = App.Current.Clock.RealDelta;
        var value = MathF.Round(CalculateFPS());
        here.Values[here.Next] = value;
        here.Next = (here.Next + 1) % Length;
        return value;
    }

    public static float CalculateFPS() => Length / Here.FrameTimes.Reduce((time, sum) => sum + time, 0f);

    public static float GetAverageFPS() => Here.Values.Reduce((value, sum) => sum + value, 0f) / Length;

    /// <summary>How much the rate differs from one frame to the next, on average.</summary>
    public static float GetAverageFPSDrop()
    {
        var values = Here.Values;
        var sum = 0f;
        for (var i = 1; i < Length; i++)
            sum += Math.Abs(values[i] - values[i - 1]);
        return sum / (Length - 1);
    }

    private sealed class Meter
    {
        public float[] FrameTimes { get; } = new float[Length];
        public float[] Values { get; } = new float[Length];
        public int Next { get; set; }
    }
}
