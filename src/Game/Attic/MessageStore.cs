namespace Tallowmere;

/// <summary>The place of the messages among the stores. It hears no events.</summary>
public sealed class MessageStore : FluxStore<MessageStore>;
