namespace Tallowmere;

/// <summary>What happens when the game can't start: it is written down, and the player hears of it and can try again.</summary>
public sealed class BootFailure
{
    /// <summary>Starts the game anew.</summary>
    public Action? Retry { get; set; }

    private Node? _notice;

    /// <param name="context">Where it happened, for the file.</param>
    /// <param name="error">What happened.</param>
    public static void Report(string context, Exception error)
    {
        var app = App.Current;
        app.Log.Exception(error);
        BootErrorLogger.WriteError(context, error);
        var here = app.Own<BootFailure>();
        // Whatever fails after the first failure fails because of it.
        if (here._notice.IsAlive())
            return;
        if (SplashManager.Instantiated)
            SplashManager.Instance.Node.Destroy();
        here._notice = BootFailureNotice.Build(app.Scenes.Kept.Root, error, () => here.Retry?.Invoke());
    }
}
