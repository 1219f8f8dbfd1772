namespace Kestrelkit.Essentials;

/// <summary>The animations that run on a label: one of each kind, where a new one takes the place of the old.</summary>
internal sealed class LabelMotion : Component
{
    public RoutineSlot Count { get; } = new();
    public RoutineSlot Scramble { get; } = new();
    public RoutineSlot Fade { get; } = new();
    public RoutineSlot Reveal { get; } = new();

    public static void Start(Label label, Func<LabelMotion, RoutineSlot> kind, IEnumerator<Wait> steps) =>
        label.Run(kind(label.Node.GetOrAdd<LabelMotion>()), steps, StartMode.Replace);
}
