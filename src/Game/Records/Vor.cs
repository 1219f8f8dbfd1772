using System.Threading.Tasks;

namespace ZuzoroRividaDuv;

/// <summary>
/// The records store: every value that the game saves and every setting that may come from outside has a property here.
/// Values change in memory and reach the disk with <see cref="Save"/> or <see cref="ScheduleSave"/>.
/// The catalogue of records stands in other parts of this class.
/// </summary>
public sealed partial class Vor : IDisposable
{
    private const string _FILENAME = "dodere";
    private const float SaveIntervalSeconds = 30;
    private static readonly TimeSpan RemoteFetchInterval = TimeSpan.FromHours(24);

    private readonly List<BaseRecord> _LocalRecords = [];
    private readonly List<BaseRecord> _RemoteRecords = [];
    private readonly SortedDictionary<int, Action> _OnRCActions = [];
    private int _ActionCount;
    private OwlData? _Data;
    private IRemoteConfig? _RemoteConfig;
    private bool _UpdateSuccess;
    private bool _RemoteConfigProcessed;
    private bool _IsFetching;
    private Timer? _ScheduledSave;
    private bool _IsSaveDue;

    public Vor()
    {
        // What this store saves at its end still finds the queue, which ends later.
        _ = App.Current.Own<SaveQueue>();
        AddRecords();
    }

    public static bool Initialized => Here._Data != null;

    /// <summary>The remote settings are current: the last fetch succeeded, or it is recent enough.</summary>
    public static bool UpdateSuccess => Here._UpdateSuccess;

    /// <summary>The remote settings of this launch are in the records, new or kept.</summary>
    public static bool RemoteConfigProcessed => Here._RemoteConfigProcessed;

    public static EPersistentLoadStatus DataLoadStatus => Here._Data?.LoadStatus ?? EPersistentLoadStatus.Missing;

    /// <summary>Whether the last save is on the disk. Asking waits for it.</summary>
    public static bool LastSaveSucceeded
    {
        get
        {
            Here.SaveWhatIsDue();
            return Here._Data?.LastSaveSucceeded ?? false;
        }
    }

    /// <summary>Where remote settings come from.</summary>
    public static IRemoteConfig RemoteConfig
    {
        get => Here._RemoteConfig ??= new LocalRemoteConfig();
        set => Here._RemoteConfig = value;
    }

    private static Vor Here => App.Current.Own<Vor>();

    /// <summary>
    /// Makes the records with their defaults. It may run on another thread while nobody else needs them yet, so that
    /// <see cref="Initialize"/> is quick.
    /// </summary>
    public static void Prepare() => _ = Here;

    /// <summary>Loads all records, and asks for new remote settings when the last ones have grown old.</summary>
    public static void Initialize(bool autoRemoteFetch)
    {
        var here = Here;
        var data = OwlData.Load(_FILENAME);
        data.Initialize([.. here._LocalRecords, .. here._RemoteRecords]);
        here._Data = data;
        here._OnRCActions.Clear();
        here._ActionCount = 0;
        if (autoRemoteFetch)
            FetchRemoteData(force: false);
    }

    /// <summary>
    /// Saves at the end of this frame, without waiting for the disk, so that all that belongs together is saved together: a
    /// reward and the note that it was paid. <see cref="LastSaveSucceeded"/> tells the outcome.
    /// </summary>
    public static void Save()
    {
        var here = Here;
        if (here._Data == null || here._IsSaveDue)
            return;
        here._IsSaveDue = true;
        App.Current.Routines.Start(here.SaveAtEndOfFrame());
    }

    /// <summary>Has written what was changed up to now, for those who wait for the queue of the disk.</summary>
    public static void SaveAtOnce()
    {
        Here._IsSaveDue = true;
        Here.SaveWhatIsDue();
    }

    /// <summary>Saves once within half a minute, however often it is asked for, and at the latest when the game ends.</summary>
    public static void ScheduleSave()
    {
        var here = Here;
        if (here._ScheduledSave is not { IsRunning: true })
            here._ScheduledSave = App.Current.Timers.After(SaveIntervalSeconds, Save);
    }

    /// <summary>Calls back after every refresh of the remote settings. Whoever comes when <see cref="UpdateSuccess"/> is true reads them at once.</summary>
    public static void RegisterAction(Action callback) => Here._OnRCActions.Add(++Here._ActionCount, callback);

    /// <summary>Takes back a callback by its number; the first one registered is 1.</summary>
    public static void UnRegisterAction(int id) => Here._OnRCActions.Remove(id);

    public static List<BaseRecord> GetLocalRecords() => [.. Here._LocalRecords];

    public static List<BaseRecord> GetRemoteRecords() => [.. Here._RemoteRecords];

    /// <summary>Resets the record of a class, if there is just one of it.</summary>
    public static void ClearRecord<T>() where T : BaseRecord
    {
        var here = Here;
        if (here._Data == null)
            return;
        var found = GetLocalRecords().FindAll(IsExactly);
        found.AddRange(GetRemoteRecords().FindAll(IsExactly));
        if (found.Count == 1)
            OwlData.Clear(found[0]);

        static bool IsExactly(BaseRecord record) => record.GetType() == typeof(T);
    }

    public static void OnApplicationResume()
    {
        if (Initialized)
            FetchRemoteData(force: false);
    }

    /// <summary>Refreshes the remote settings, unless they are recent and nobody insists.</summary>
    public static void FetchRemoteData(bool force)
    {
        var here = Here;
        if (here._Data == null)
            return;
        if (!force && here.IsFetchRecent())
        {
            here._UpdateSuccess = true;
            here._RemoteConfigProcessed = true;
            App.Current.Routines.Start(here.TellNextFrame());
        }
        else if (!here._IsFetching)
        {
            App.Current.Routines.Start(here.Fetch());
        }
    }

    void IDisposable.Dispose()
    {
        _IsSaveDue |= _ScheduledSave is { IsRunning: true };
        SaveWhatIsDue();
    }

    private IEnumerator<Wait> SaveAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        SaveWhatIsDue();
    }

    private void SaveWhatIsDue()
    {
        if (!_IsSaveDue)
            return;
        // First, so that a save that fails doesn't keep the next one from being tried.
        _IsSaveDue = false;
        _Data?.Save(false);
    }

    /// <summary>A clock that was set back makes the last fetch lie in the future: then it says nothing.</summary>
    private bool IsFetchRecent()
    {
        var last = _Data!.LastRemoteFetchTicks;
        var age = App.Current.Clock.Now.Ticks - last;
        return last > 0 && age >= 0 && age < RemoteFetchInterval.Ticks && RemoteConfig.Content == _Data.LastRemoteFetchContent;
    }

    private IEnumerator<Wait> TellNextFrame()
    {
        yield return Wait.Frame;
        Tell();
    }

    private IEnumerator<Wait> Fetch()
    {
        _IsFetching = true;
        var defaults = new Dictionary<string, string>();
        foreach (var record in _RemoteRecords)
            defaults[record.RemoteName] = record.GetDefaultData();
        var content = RemoteConfig.Content;
        var fetch = Start(RemoteConfig, defaults);
        yield return Wait.Frame;
        yield return Wait.Until(() => fetch.IsCompleted);
        _IsFetching = false;
        _UpdateSuccess = fetch.IsCompletedSuccessfully;
        if (!_UpdateSuccess)
        {
            App.Current.Log.Warning($"The remote settings did not arrive: {fetch.Exception?.GetBaseException().Message ?? "cancelled"}");
            yield break;
        }
        _Data!.LastRemoteFetchTicks = App.Current.Clock.Now.Ticks;
        _Data.LastRemoteFetchContent = content;
        foreach (var record in _RemoteRecords)
        {
            if (fetch.Result.TryGetValue(record.RemoteName, out var value))
                record.Refresh(value);
        }
        _RemoteConfigProcessed = true;
        ScheduleSave();
        Tell();
    }

    /// <summary>Makes a failure of the call itself a failure of the task.</summary>
    private static async Task<IReadOnlyDictionary<string, string>> Start(IRemoteConfig service, Dictionary<string, string> defaults) =>
        await service.Fetch(defaults);

    private void Tell()
    {
        foreach (var callback in new List<Action>(_OnRCActions.Values))
            App.Current.Guard(callback, callback.Target);
    }
}
