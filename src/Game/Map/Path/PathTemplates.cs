namespace Tallowmere;

/// <summary>The pieces of the campaign's path. All of them begin and end in the middle and run straight up there, so each joins every other.</summary>
internal static class PathTemplates
{
    private const int Length = 10;
    private const int Middle = 1;

    /// <summary>On the right, buttons stand over the map, and the path never comes so far.</summary>
    private const float Rightmost = 300;

    public static readonly PathTemplate Start = Piece("Start", 4, static t => -230 * Bow(t));

    public static readonly PathTemplate Finish = Piece("Finish", 4, static t => 210 * Bow(t));

    public static readonly PathTemplate[] Between =
    [
        Piece("Right", 4, static t => 270 * Bow(t)),
        Piece("Left", 4, static t => -270 * Bow(t)),
        Piece("RightLeft", 4, static t => 330 * Swing(t)),
        Piece("LeftRight", 4, static t => -330 * Swing(t)),
        Piece("RightThenLeft", 5, static t => 190 * Bow(t) + 240 * Swing(t)),
        Piece("LeftThenRight", 5, static t => -190 * Bow(t) - 240 * Swing(t)),
        Piece("LateRight", 4, static t => 190 * Bow(t) - 240 * Swing(t)),
        Piece("LateLeft", 4, static t => -190 * Bow(t) + 240 * Swing(t)),
    ];

    private static PathTemplate Piece(string name, int slots, Func<float, float> way) => new(name, Length, Middle, Middle, slots, t => KeepLeft(way(t)));

    private static float KeepLeft(float side) => side <= 0 ? side : Rightmost * (1 - MathF.Exp(-side / Rightmost));

    /// <summary>Out to one side and back.</summary>
    private static float Bow(float t) => MathF.Pow(MathF.Sin(t * MathF.PI), 2);

    /// <summary>Out to one side, then to the other.</summary>
    private static float Swing(float t) => MathF.Sin(t * MathF.Tau) * MathF.Sin(t * MathF.PI);
}
