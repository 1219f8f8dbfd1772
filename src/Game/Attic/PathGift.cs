using System.Numerics;

namespace Tallowmere;

/// <summary>A gift that waits beside the map's path, with some words about it.</summary>
public sealed partial class PathGift : Component
{
    // Clips of the gift.
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Appearing = 2;
    private const int Vanishing = 3;
    private const int Opening = 4;
    private const int Closing = 5;

    private const string Closed = "art/gift";
    private const string Opened = "art/gift-open";

    public Picture _IconMain { get; set; } = null!;
    public Picture _IconShadow { get; set; } = null!;
    public Label _Text { get; set; } = null!;

    /// <summary>Holds the words, and follows their length.</summary>
    public DynamicSize _TextContainer { get; set; } = null!;

    public void Show(bool instant = false) => Play(instant ? Shown : Appearing);

    public void Hide(bool instant = false) => Play(instant ? Hidden : Vanishing);

    /// <summary>Seconds until it is open.</summary>
    public float Open() => Play(Opening);

    /// <summary>Seconds until it is closed.</summary>
    public float Close() => Play(Closing);

    /// <summary>Brings the words to the middle of the view, wherever the gift stands.</summary>
    public void CenterText() => _TextContainer.Node.WorldPosition = Vector2.Zero;

    public void SetIcon(string main, string shadow) => (_IconMain.Name, _IconShadow.Name) = (main, shadow);

    public void SetText(string text)
    {
        _Text.SetLocalizedTextLiteral(text);
        _TextContainer.AdjustRect();
        _TextContainer.AdjustRectDelayed();
    }

    /// <summary>Another icon than a gift has no lid.</summary>
    private void ShowLid(bool isOpen)
    {
        if (_IconMain.Name is Closed or Opened)
            SetIcon(isOpen ? Opened : Closed, (isOpen ? Opened : Closed) + Pictures.ShadowEnding);
    }

    private float Play(int clip)
    {
        var motion = Get<AnimationHelper>()!;
        motion.PlayClip(clip);
        return motion.GetCurrentClipLength();
    }
}
