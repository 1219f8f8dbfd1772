namespace Tallowmere;

public sealed partial class UIManager
{
    /// <summary>Answers a push: with the screen when its entry is over, with null at once when there will be none.</summary>
    public delegate void PushedDelegate(UIScreen? screen);

    /// <summary>Answers a pop when the exit is over.</summary>
    public delegate void PoppedDelegate(UIScreen.ID screen);

    /// <summary>Answers a push when the screen has been given the focus, or when its entry is over.</summary>
    public delegate void FocusGainedDelegate(UIScreen? screen);

    /// <summary>A request that waits for its turn.</summary>
    public abstract record QueuedScreen(UIScreen.ID id, bool instant);

    public sealed record QueuedScreenPush(
        UIScreen.ID id, UIScreen.Data? data, PushedDelegate? callback, FocusGainedDelegate? focusCallback, bool instant) : QueuedScreen(id, instant)
    {
        public override string ToString() => $"[UIManager][Push] {id}";
    }

    public sealed record QueuedScreenPop(UIScreen.ID id, PoppedDelegate? callback, bool instant) : QueuedScreen(id, instant)
    {
        /// <summary>The one that is meant where several have the name. It leaves from wherever it stands.</summary>
        public UIScreen? Screen { get; init; }

        public override string ToString() => $"[UIManager][Pop] {id}";
    }
}
