namespace Tallowmere;

/// <summary>The time that is left for the level of the day.</summary>
public sealed class TimerLine : Component
{
    public required Label _Label { get; init; }

    public void Setup(string text) => _Label.SetLocalizedTextLiteral(text);

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;
}
