/*
 * Runs a rating popup with two pages, of which ShowFeedback keeps exactly one active. OnPush
 * brings both back to their empty state. A tapped heart goes to OnHeartClicked, which animates the
 * fill and sets _CurrentStars only at its end; the rate button and OnSendRate go by that count,
 * not by _Rate. OnSendRate then turns to the feedback page or closes the popup.
 */
namespace Tallowmere;

/// <summary>
/// Asks for hearts. Who gives all of them is led to the page where the game is rated, the others are asked what is missing, if somebody can read it.
/// </summary>
public sealed partial class UIRateUsScreen : UIPopup
{
    private const int MostHearts = 5;
    private const int LongestFeedback = 1000;
    private const float _HeartFillDuration = 0.1f;

    private int _CurrentStars;

    /// <summary>How many hearts are seen: more or less than were given, while they fill.</summary>
    private float _Rate;

    protected override bool CanBeSecondLevelPopup => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.RATE_US);
        // A fill that still runs would go on calling ShowRate and undo the reset to 0 below.
        App.Tweens.Stop(this);
        _CurrentStars = 0;
        ShowRate(0);
        UpdateContinueButton();
        _FeedbackTextField.Text = "";
        UpdateSendButton();
        ShowFeedback(false);
        PushFinished();
    }

    public override void OnPop()
    {
        AppRaterHelper.OnClosed(AnalyticsManager.RATE_US_SCREEN.Default);
        base.OnPop();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _SendRateButton.AddOnClickListener(OnSendRate);
        _SendFeedbackButton.AddOnClickListener(OnSendFeedback);
        _FeedbackTextField.Changed += _ => UpdateSendButton();
    }

    private void OnHeartClicked(int stars)
    {
        // Each heart of difference takes 0.1 seconds: from 1 to 4 is 0.3. Tapping the present
        // count again still takes 0.1, never 0.
        var seconds = _HeartFillDuration * Math.Max(1, Math.Abs(stars - _CurrentStars));
        App.Tweens.Stop(this);
        // Starts from _Rate, what is seen now, so a tap in the middle of a fill goes on without a
        // jump.
        App.Tweens.Value(_Rate, stars, seconds, ShowRate).On(this).Then(() =>
        {
            _CurrentStars = stars;
            UpdateContinueButton();
        });
    }

    private void UpdateContinueButton()
    {
        _SendRateButton.SetInteractable(_CurrentStars > 0);
        _SendRateButton.Initialize(_CurrentStars > 0 ? LocalizationKeyEnum.APP_RATER_GAME : LocalizationKeyEnum.GIVE_STARS);
    }

    private void OnSendRate()
    {
        AnalyticsManager.LogAppRater(AnalyticsManager.APPRATER.STARS, AnalyticsManager.RATE_US_SCREEN.Default, _CurrentStars);
        // With 4 hearts and a support address the popup stays open and asks for words. Without an
        // address it closes with a short message, and 5 hearts lead to the store.
        if (_CurrentStars < MostHearts && AppInfo.SupportEmail.Length > 0)
        {
            ShowFeedback(true);
            return;
        }
        OnCloseButton();
        if (_CurrentStars < MostHearts)
            _Store!.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.REPORT_NOTED));
        else
            AppRaterHelper.OnStoreOpen(AnalyticsManager.RATE_US_SCREEN.Default);
    }

    /// <summary>There is nothing to send until something is written.</summary>
    private void UpdateSendButton() => _SendFeedbackButton.SetInteractable(!string.IsNullOrWhiteSpace(_FeedbackTextField.Text));

    private void OnSendFeedback()
    {
        _Store!.ContactUs(_FeedbackTextField.Text);
        AnalyticsManager.LogAppRater(AnalyticsManager.APPRATER.FEEDBACK, AnalyticsManager.RATE_US_SCREEN.Default);
    }

    private void ShowFeedback(bool asks) => (_RatingPage.Active, _FeedbackPage.Active) = (!asks, asks);
}
