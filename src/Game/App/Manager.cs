namespace Tallowmere;

/// <summary>
/// Base of the game's managers: one object for each type, which knows the game store, hears events, follows the remote
/// settings and saves its data whenever the player may leave.
/// </summary>
public abstract class Manager<T> : ManagerObserver<T> where T : Manager<T>, new()
{
    /// <summary>The game store as it was when the manager was initialised; null when there was none yet.</summary>
    protected GameStore? _Store { get; private set; }

    /// <summary>Whether the manager of this type was brought up in this game.</summary>
    public static bool IsInitialized
    {
        get => App.Current.Own<State>().IsInitialized;
        protected set => App.Current.Own<State>().IsInitialized = value;
    }

    /// <summary>Called once by whoever brings the manager up.</summary>
    public override void Initialize()
    {
        IsInitialized = true;
        if (GameStore.HasInstance)
            _Store = GameStore.Instance;
        base.Initialize();
        if (Vor.UpdateSuccess)
            UpdateRemoteConfigValues();
        else
            Vor.RegisterAction(UpdateRemoteConfigValues);
    }

    /// <summary>Reads the manager's remote settings. Runs once they are current, and after every refresh.</summary>
    protected virtual void UpdateRemoteConfigValues() { }

    private sealed class State
    {
        public bool IsInitialized { get; set; }
    }
}
