namespace Kestrelkit.Essentials;

/// <summary>Brings work from other threads to the main one, and runs registered actions every frame or at a distance of seconds.</summary>
public sealed class ThreadHelper : SelfCreatingSingleton<ThreadHelper>
{
    private readonly Dictionary<Action, UpdateInfo> _UpdateList = [];
    private readonly List<UpdateInfo> _Running = [];

    /// <summary>Runs an action in the main thread's next frame. Callable from any thread.</summary>
    public static void RunOnMainThread(Action action) => App.Current.Post(action);

    /// <summary>Runs an action in every frame, or at most once in so many seconds.</summary>
    public void RegisterUpdate(Action action, float delaySec = 0) => _UpdateList.Add(action, new UpdateInfo(action, delaySec));

    public void UnRegisterUpdate(Action action) => _UpdateList.Remove(action);

    protected override void OnUpdate()
    {
        // An action may register or unregister others, or itself.
        _Running.AddRange(_UpdateList.Values);
        foreach (var info in _Running)
        {
            var now = App.Clock.Time;
            if (now - info.LastExecutionTime < info.DelaySec)
                continue;
            info.LastExecutionTime = now;
            App.Guard(info.Action, this);
        }
        _Running.Clear();
    }

    private sealed class UpdateInfo(Action action, float delaySec)
    {
        public Action Action { get; } = action;
        public float DelaySec { get; } = delaySec;
        public double LastExecutionTime { get; set; }
    }
}
