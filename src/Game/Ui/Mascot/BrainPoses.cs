/*
 * Lists the mascot's ready-made poses, shared by all who apply them. Each one sets both the
 * cheering and the consoling flag, so that no pose leaves the flag of the one before it standing.
 * UIBrain reads these flags to choose the face and to hop.
 */
namespace Tallowmere;

/// <summary>The mascot's poses.</summary>
public static class BrainPoses
{
    internal const string Cheering = "Cheering";
    internal const string Consoling = "Consoling";

    /// <summary>It is itself again.</summary>
    public static readonly AnimatorPreSet Rest = new(Flag(Cheering, false), Flag(Consoling, false), Ahead(AnimatorBrainPreSet.EyesH), Ahead(AnimatorBrainPreSet.EyesV))
        { _SmoothChange = true };

    /// <summary>It hops for joy.</summary>
    public static readonly AnimatorPreSet Cheer = new(Flag(Cheering, true), Flag(Consoling, false), Ahead(AnimatorBrainPreSet.EyesH), Ahead(AnimatorBrainPreSet.EyesV));

    /// <summary>It feels with the player, and looks up to them.</summary>
    public static readonly AnimatorPreSet Console = new AnimatorBrainPreSet(Flag(Cheering, false), Flag(Consoling, true)) { _LookAnimation = BrainLookAnimation.LookUp };

    /// <summary>It looks about for what comes next.</summary>
    public static readonly AnimatorPreSet LookAbout = new AnimatorBrainPreSet(
        Flag(Cheering, false), Flag(Consoling, false), new AnimatorParamEntry(AnimatorBrainPreSet.EyesH, AnimatorParamType.Float) { FloatValue = -1 })
    {
        // Eyes_H is put at -1 above, and the loop takes it to 1 and back, 1.4 seconds each way. It
        // goes on until another pose is applied.
        _LookAnimation = BrainLookAnimation.LookRight, _LookSettings = new BrainLookTweenSettings { Speed = 1.4f, Ease = Eases.InOutQuint, Loop = true },
    };

    private static AnimatorParamEntry Flag(string name, bool value) => new(name, AnimatorParamType.Bool) { BoolValue = value };

    /// <summary>
    /// No value is given, so it stays at 0, the middle of the eyes' range from -1 to 1.
    /// </summary>
    private static AnimatorParamEntry Ahead(string eyes) => new(eyes, AnimatorParamType.Float);
}
