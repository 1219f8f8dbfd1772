namespace Tallowmere;

public sealed partial class UIManager
{
    /// <summary>A request that waits for its turn.</summary>
    private abstract record QueuedScreen(UIScreen.ID id, bool instant);

    private sealed record QueuedScreenPush(UIScreen.ID id, UIScreen.Data? data, Action<UIScreen?>? callback, bool instant) : QueuedScreen(id, instant)
    {
        public override string ToString() => $"[UIManager][Push] {id}";
    }

    private sealed record QueuedScreenPop(UIScreen.ID id, Action<UIScreen.ID>? callback, bool instant) : QueuedScreen(id, instant)
    {
        /// <summary>The one that is meant where several have the name. It leaves from wherever it stands.</summary>
        public UIScreen? Screen { get; init; }

        public override string ToString() => $"[UIManager][Pop] {id}";
    }
}
