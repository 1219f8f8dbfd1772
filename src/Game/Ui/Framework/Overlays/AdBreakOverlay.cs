using System.Numerics;

namespace Tallowmere;

/// <summary>A friendly word before an advertisement takes the screen.</summary>
public sealed partial class AdBreakOverlay : Component
{
    private const string DefaultHighlight = "#66FF81FF";

    private Timer? _exit;

    /// <summary>Springs up with the message on it.</summary>
    public required Node _Plate { get; init; }

    public required Label _MessageText { get; init; }

    /// <summary>Colour of the first line, with a leading "#".</summary>
    public string _MessageColourHighlight { get; set; } = DefaultHighlight;

    public float _EntrySpeed { get; set; } = 0.2f;
    public float _ExitSpeed { get; set; } = 0.15f;

    /// <summary>Shows two lines for some seconds and then hands over. Shown again meanwhile, it starts anew and hands over only to the last caller.</summary>
    public void Show(string firstPart, string secondPart, float timeOnScreen, Action? onExit)
    {
        Node.Opacity = 0;
        Node.FadeTo(1, _EntrySpeed);
        _Plate.Scale = new Vector2(0.8f);
        _Plate.ScaleTo(1, 0.3f).Ease(Eases.OutBack);
        var highlight = _MessageColourHighlight.StartsWith('#') ? _MessageColourHighlight : DefaultHighlight;
        var text = firstPart == "" ? "" : $"<color={highlight}>{firstPart}</color>";
        if (secondPart != "")
            text += "\\n" + secondPart;
        _MessageText.SetLocalizedTextLiteral(text);
        _exit?.Stop();
        _exit = After(timeOnScreen, () =>
        {
            Node.FadeTo(0, _ExitSpeed).Then(() => Node.Active = false);
            onExit?.Invoke();
        });
    }
}
