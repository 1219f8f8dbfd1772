namespace Tallowmere;

/// <summary>Base of what stands around the boards, such as cameras and backgrounds. It hears when a level is ready to be shown.</summary>
public abstract class MonoObserverController : MonoObserver
{
    /// <summary>Null when the controller started without a game.</summary>
    protected GameStore? _Store { get; private set; }

    protected override void OnStart()
    {
        if (!GameStore.HasInstance)
            return;
        _Store = GameStore.Instance;
        RegisterEvent<GameStore, InitializeGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, InitializeBoardBackgroundEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, InitializeBlocksGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, InitializeConnectGameEvent>(_ => OnInitializeGame());
        RegisterEvent<GameStore, InitializeShuffleGameEvent>(_ => OnInitializeGame());
    }

    protected virtual void OnInitializeGame() { }
}
