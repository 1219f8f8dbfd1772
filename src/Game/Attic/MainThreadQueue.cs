namespace Kestrelkit.Essentials;

/// <summary>Hands work to the main thread, from any thread.</summary>
public static class MainThreadQueue
{
    public static void ExecuteInUpdate(Action action)
    {
        ArgumentNullException.ThrowIfNull(action);
        App.Current.Post(action);
    }

    public static void ExecuteFrameTask(IEnumerator<Wait> routine)
    {
        var app = App.Current;
        app.Post(() => app.Routines.Start(routine));
    }
}
