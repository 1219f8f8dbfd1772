/*
 * Builds the strip that OfflineAdsManager shows while no real banner is on screen, and fades it
 * away again. Build assembles the nodes, reports the banner's size to AdsStore and returns the
 * component; the click goes to the caller's action. Hide ends its life, so another invitation
 * needs a new Build.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>An invitation at the lower end of the window. The screens make room for it as for any banner.</summary>
internal sealed class OfflineBanner : Component
{
    private const float Height = 150;
    private const float ShowSpeed = 0.35f;
    private const float HideSpeed = 0.2f;

    /// <summary>
    /// OfflineAdsManager compares this with its next choice, and leaves the banner alone when both
    /// are the same.
    /// </summary>
    public required HouseInvitation Invitation { get; init; }

    public static OfflineBanner Build(Node parent, HouseInvitation invitation, Action onClicked)
    {
        var root = new Node(nameof(OfflineBanner), parent) { Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, -10), Opacity = 0 }.Stretch();
        root.Add<SafeArea>();
        var (plate, face) = Kit.Body(root, "Plate", invitation.Color, 40);
        plate.At(0.5f, 0, 0, 20, new Vector2(0.5f, 0)).Sized(Screen.Width - 40, Height - 34);
        face.Add<Row>(row => (row.Spacing, row.Padding) = (30, new Padding(30, 0)));
        Kit.Icon(face, "Icon", invitation.Icon, 76, Palette.OnButton(invitation.Color));
        Say(face, invitation.Title, 42, invitation.Color);
        Say(face, invitation.Action, 34, invitation.Color).Node.Opacity = 0.8f;
        plate.Get<Button>().AddOnClickListener(onClicked);
        root.FadeTo(1, ShowSpeed);
        AdsStore.OnBannerSizeChanged(new Vector2(Screen.Width, Height));
        return root.Add(new OfflineBanner { Invitation = invitation });
    }

    public void Hide()
    {
        // Clicks end at once, but the node lives on for the 0.2 seconds of the fade, so a
        // successor may already stand beside it.
        Node.CatchesPointer = false;
        Node.FadeTo(0, HideSpeed).Then(Node.Destroy);
    }

    private static Label Say(Node face, LocalizationKeyEnum key, float size, ButtonColor color)
    {
        var label = Kit.Words(face, $"{key}", "", size, color);
        label.Node.Add<LocalizationAutoUpdater>(it => it.Key = key);
        return label;
    }
}
