namespace Tallowmere.ZozeVezari;

/// <summary>One meaning of a word, with its word class.</summary>
public sealed record Definition(string type, string description)
{
    /// <summary>The meaning as an entry of a list, with its number in a colour. The word class stays as its language writes it: "noun", but "Nomen".</summary>
    public string ToDefinitionColorString(int number, string color) =>
        $"<b><color={color}>{number}.</color></b> ({type}) {description}";
}
