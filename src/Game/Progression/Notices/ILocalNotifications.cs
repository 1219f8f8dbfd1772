namespace Tallowmere;

/// <summary>Shows notices outside the game's window, also while the game is closed.</summary>
public interface ILocalNotifications
{
    /// <summary>What the notice carried that opened the game; empty when none did.</summary>
    string LaunchPayload { get; }

    bool IsPermitted { get; }

    /// <summary>Asks the player who hasn't answered yet, and calls back within the frame loop.</summary>
    void RequestPermission(Action<bool> answer);

    void Schedule(LocalNotification notification);

    /// <summary>Takes back every notice, shown or not.</summary>
    void CancelAll();
}

/// <summary>One notice, which comes once.</summary>
/// <param name="Delay">From now on.</param>
/// <param name="Payload">What the game is told when the notice opens it.</param>
/// <param name="Picture">The name of a drawing.</param>
public sealed record LocalNotification(string Title, string Text, TimeSpan Delay, string Payload, string Picture);
