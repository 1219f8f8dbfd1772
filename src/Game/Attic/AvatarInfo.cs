namespace Tallowmere;

/// <summary>The drawings of one look of the mascot.</summary>
/// <param name="Main">The name of its drawing.</param>
/// <param name="Shadow">The name of the drawing of its shadow.</param>
public sealed record AvatarInfo(string Main, string Shadow, string Variant = AvatarInfo.DefaultVariant)
{
    public const string DefaultVariant = "A";

    private const string _BrainPrefix = "Brain";

    /// <summary>"B" for a drawing that is called "BrainB"; null where the name tells of no look.</summary>
    public static string? ExtractVariantFromKey(string? key) =>
        key?.Length > _BrainPrefix.Length && key.StartsWith(_BrainPrefix, StringComparison.Ordinal) ? key[_BrainPrefix.Length..] : null;
}
