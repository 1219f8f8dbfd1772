namespace Tallowmere;

/// <summary>Brings messages from outside to this machine. Both callbacks may come from any thread.</summary>
public interface IPushService
{
    /// <summary>Asks the player, where the machine wants that.</summary>
    void AskForPermissions();

    /// <param name="onToken">The address under which this machine can be reached has changed.</param>
    /// <param name="onMessage">A message has come: what it says, by keys.</param>
    void Start(Action<string> onToken, Action<IReadOnlyDictionary<string, string>> onMessage);
}
