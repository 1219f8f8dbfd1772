namespace Tallowmere.DraggableGame;

/// <summary>What the scene has its players put together.</summary>
public enum ContentType
{
    FamousQuotes = 0,
    Idioms = 1,
}
