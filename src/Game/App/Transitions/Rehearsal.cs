namespace Tallowmere;

/// <summary>
/// Whatever is drawn for the first time holds up many frames, because the graphics driver gets ready for it. So each effect shows
/// itself once while the game opens, too faint to be seen; without such a driver, a small stage does.
/// </summary>
public sealed class Rehearsal : Component
{
    private const float Faint = 0.004f;
    private const float SmallStage = 60;
    private const int Frames = 3;
    private const float FrameSeconds = 0.017f;

    public required Visual[] Cast { get; init; }

    /// <summary>The effects have all that they need.</summary>
    public required Func<bool> IsReady { get; init; }

    protected override void OnStart() => Run(Rehearse());

    private IEnumerator<Wait> Rehearse()
    {
        yield return Wait.Until(IsReady);
        foreach (var actor in Cast)
        {
            var stage = new Node("Stage", Node) { CatchesPointer = false }.Sized(SmallStage, SmallStage);
            if (!App.Device.IsDrawnByProcessor)
                stage.Add<Backdrop>();
            actor.Color = Color.White.WithAlpha(Faint);
            stage.Add(actor);
        }
        for (var i = 0; i < Frames; i++)
        {
            Node.Redraw();
            // Not each frame is drawn while the game opens.
            yield return Wait.Seconds(FrameSeconds);
        }
        Node.Destroy();
    }
}
