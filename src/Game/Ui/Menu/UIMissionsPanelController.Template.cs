/*
 * Builds the mission panel as a column: the time that is left, a strip with the button for all
 * rewards, and the scrolling list. SetupFeaturedContainer opens the strip when there is something
 * to collect, and HideFeaturedContainer folds it away. Both go through MoveFeaturedTo, which
 * changes the preferred height step by step, so the list below follows.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIMissionsPanelController
{
    // In a flat window the third mission has to look over the edge, so that players know of it.
    private const float _FeaturedExpandedHeight = 152;
    private const float TimeHeight = 116;

    private const float RowSpacing = 26;
    private const float GapHeight = 6;

    /// <summary>
    /// Stays null in the small panel, so whoever writes to it has to check.
    /// </summary>
    private Label? _HeaderText;
    private Node _FeaturedContainer = null!;
    private LayoutElement _FeaturedLayout = null!;
    private TextButton _ClaimAllButton = null!;
    private Node _ScrollContent = null!;
    /// <summary>
    /// True from the start of folding until SetupFeaturedContainer runs again; a second call to
    /// hide does nothing in between.
    /// </summary>
    private bool _IsFeaturedHiding;
    private bool _isSmall;

    /// <param name="isSmall">Only the list, without the time that is left and the button for all rewards.</param>
    internal static UIMissionsPanelController Build(Node parent, bool isSmall = false)
    {
        var root = new Node("Missions", parent).Stretch();
        root.Add<Column>(column => column.StretchAcross = true);
        return root.Add<UIMissionsPanelController>(panel =>
        {
            panel._isSmall = isSmall;
            if (!isSmall)
            {
                panel._HeaderText = Kit.Text(root, "TimeLeft", "", 38, FontWeight.Bold);
                panel._HeaderText.Node.Add<LayoutElement>(element => element.PreferredHeight = TimeHeight);
            }
            // Starts inactive and takes no room until SetupFeaturedContainer finds a reward to
            // collect.
            panel._FeaturedContainer = new Node("ClaimAll", root, active: false);
            panel._FeaturedLayout = panel._FeaturedContainer.Add<LayoutElement>();
            panel._ClaimAllButton = Kit.TextButton(panel._FeaturedContainer, "ClaimAllButton", LocalizationKeyEnum.CLAIM_ALL, ButtonColor.Gold, 56);
            panel._ClaimAllButton.Node.At(0.5f, 0.5f, 0, 8).Sized(620, 124);
            panel._ClaimAllButton.AddOnClickListener(panel.OnClaimAllButton);
            var view = Kit.Scroll(root, "View");
            // Asks for no height of its own and takes what the other parts leave. With its
            // content's height as its wish, a long list would press on them.
            view.Node.Add<LayoutElement>(element => (element.PreferredHeight, element.FlexibleHeight) = (0, 1));
            view.Content.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (RowSpacing, true, new Padding(24, 10, 24, 40)));
            // Lets the content grow with its rows, beyond the view, so that there is something to
            // scroll.
            view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
            panel._ScrollContent = view.Content;
        });
    }

    /// <summary>One button for all rewards at once, as long as there are some.</summary>
    private void SetupFeaturedContainer()
    {
        _IsFeaturedHiding = false;
        // Takes back what HideFeaturedContainer did to the button the last time.
        _ClaimAllButton.SetInteractable(true);
        _FeaturedContainer.Active = !_isSmall && DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.HasAnyMissionToCollect();
        if (!_FeaturedContainer.Active)
            return;
        _ClaimAllButton.PlayIntroAnimation();
        MoveFeaturedTo(_FeaturedExpandedHeight);
    }

    private void HideFeaturedContainer()
    {
        if (!_FeaturedContainer.Active || _IsFeaturedHiding)
            return;
        _IsFeaturedHiding = true;
        // Locked before the animation, so that no click gets through while the strip folds.
        _ClaimAllButton.SetInteractable(false);
        _ClaimAllButton.PlayOutroAnimation();
        // The strip stays active until its height is 0; switched off earlier, the list would jump
        // up.
        MoveFeaturedTo(0).Then(() => _FeaturedContainer.Active = false);
    }

    private Tween MoveFeaturedTo(float height)
    {
        // A height below zero is raised to 0 first: from -1 the strip would spend the start of the
        // tween on values that mean no height.
        _FeaturedLayout.PreferredHeight = Math.Max(0, _FeaturedLayout.PreferredHeight);
        return App.Tweens.To(() => _FeaturedLayout.PreferredHeight, height, HeightSeconds, now => _FeaturedLayout.PreferredHeight = now).On(_FeaturedLayout, "Height");
    }
}
