namespace Tallowmere;

/// <summary>Something that the game says in or after a level.</summary>
public sealed class Message : ContentEntity
{
    public MessageProvider.Type Type { get; init; }

    public MessageProvider.Trigger Trigger { get; init; }

    public MessageProvider.Position Position { get; init; }

    /// <summary>The figures that its text mentions.</summary>
    public List<MessageProvider.Parameter> Parameters { get; init; } = [];

    public MessageProvider.Unique Unique { get; init; }

    public bool IsVolatile { get; init; }

    public override string GenerateLocalizedKey() => ID;
}
