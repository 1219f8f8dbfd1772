using System.Numerics;

namespace Tallowmere;

/// <summary>A friendly word before an advertisement takes the screen.</summary>
public sealed partial class AdBreakOverlay : Component
{
    private const string Highlight = "#66FF81";
    private const float EntrySeconds = 0.2f;
    private const float ExitSeconds = 0.15f;

    private Timer? _exit;

    /// <summary>Springs up with the message on it.</summary>
    public required Node _Plate { get; init; }

    public required Label _MessageText { get; init; }

    /// <summary>Shows two lines for some seconds and then hands over. Shown again meanwhile, it starts anew and hands over only to the last caller.</summary>
    public void Show(string firstPart, string secondPart, float timeOnScreen, Action? onExit)
    {
        Node.Opacity = 0;
        Node.FadeTo(1, EntrySeconds);
        _Plate.Scale = new Vector2(0.8f);
        _Plate.ScaleTo(1, 0.3f).Ease(Eases.OutBack);
        _MessageText.SetLocalizedTextLiteral($"<color={Highlight}>{firstPart}</color>\\n{secondPart}");
        _exit?.Stop();
        _exit = After(timeOnScreen, () =>
        {
            Node.FadeTo(0, ExitSeconds).Then(() => Node.Active = false);
            onExit?.Invoke();
        });
    }
}
