namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>The name of a chapter or a category, in the language that is played in.</summary>
public sealed record WSTitle(string Text)
{
    public string GetTitle() => Text;
}
