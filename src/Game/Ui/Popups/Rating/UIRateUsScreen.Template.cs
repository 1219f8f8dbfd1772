/*
 * Builds the window that asks for a rating in hearts, with a second page for written feedback.
 * BuildRating makes a row of MostHearts buttons that pass their value to OnHeartClicked, and
 * BuildFeedback makes the text field and its send button. ShowRate draws a rating by fading and
 * scaling the full hearts, which BuildRating collects in _Hearts.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIRateUsScreen
{
    private const string HeartPicture = "art/icons/painted/Heart";
    private const float HeartSize = 136;

    private readonly List<Node> _Hearts = [];

    private Node _RatingPage = null!;
    private Node _FeedbackPage = null!;
    private TextButton _SendRateButton = null!;
    private TextField _FeedbackTextField = null!;
    private TextButton _SendFeedbackButton = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIRateUsScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen.BuildRating(screen._RatingPage = Page("Rating"));
        screen.BuildFeedback(screen._FeedbackPage = Page("Feedback"));
        screen._CloseButtons.Add(Kit.CloseButton(window));

        Node Page(string name)
        {
            var page = new Node(name, window);
            page.Add<Column>(column => (column.Spacing, column.StretchAcross) = (32, true));
            return page;
        }
    }

    private void BuildRating(Node page)
    {
        Kit.Header(page).SetupTitle(LocalizationKeyEnum.APP_RATER_DESC);
        Kit.Text(page, "Subtitle", LocalizationKeyEnum.APP_RATER_SUBTITLE, 38).Balanced = true;
        var row = new Node("Hearts", page);
        row.Add<Row>(line => line.Spacing = 20);
        for (var value = 1; value <= MostHearts; value++)
        {
            // A for loop has one variable for all its rounds, so the listener needs its own copy;
            // with value itself every heart would report MostHearts + 1.
            var stars = value;
            var place = new Node($"Heart{value}", row).Sized(HeartSize, HeartSize);
            place.Add<HitArea>();
            // The faint heart stays visible beneath the full one, whose opacity ShowRate changes.
            new Node("Empty", place) { Opacity = 0.22f }.Stretch().Add(new Picture(HeartPicture));
            var heart = new Node("Full", place).Stretch();
            heart.Add(new Picture(HeartPicture));
            // Added from left to right, so index i holds the heart of value i + 1, as ShowRate
            // expects.
            _Hearts.Add(heart);
            Kit.AddButton(place).WithRim().AddOnClickListener(() => OnHeartClicked(stars), mayFollow: true);
        }
        _SendRateButton = Kit.TextButton(page, "SendRateButton", LocalizationKeyEnum.GIVE_STARS);
    }

    private void BuildFeedback(Node page)
    {
        Kit.Header(page).SetupTitle(LocalizationKeyEnum.APP_RATER);
        Kit.Text(page, "Question", LocalizationKeyEnum.APP_RATER_FEEDBACK, 38).Balanced = true;
        _FeedbackTextField = Kit.Field(page, "Text", lines: 5);
        // Caps the length of what the player can write at LongestFeedback.
        _FeedbackTextField.Limit = LongestFeedback;
        _SendFeedbackButton = Kit.TextButton(page, "SendFeedbackButton", LocalizationKeyEnum.SEND);
    }

    /// <summary>Fills as many hearts, the last one in part.</summary>
    private void ShowRate(float rate)
    {
        _Rate = rate;
        for (var i = 0; i < _Hearts.Count; i++)
        {
            // The part of this heart that is filled: a rate of 2.5 gives 1, 1, 0.5 and then 0. A
            // share of 0 is invisible at scale 0.6, and a share of 1 is opaque at full size.
            var share = Math.Clamp(rate - i, 0, 1);
            (_Hearts[i].Opacity, _Hearts[i].Scale) = (share, new Vector2(0.6f + 0.4f * Eases.OutBack(share)));
        }
    }
}
