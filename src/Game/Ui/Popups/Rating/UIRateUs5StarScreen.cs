/*
 * Asks for a rating with a compliment and sends the player to the store page. The rate button
 * closes the screen and opens the page through AppRaterHelper, while any other way out is noted by
 * OnPop as a refusal. The flag _isAccepted tells the two apart.
 */
namespace Tallowmere;

/// <summary>Pays the player a compliment, and asks for one in return.</summary>
public sealed partial class UIRateUs5StarScreen : UIScreen
{
    private const int TopPercent = 10;

    private bool _isAccepted;

    public override void OnPush(Data? data)
    {
        // The screen is cached, so the answer of the last time would otherwise still count.
        _isAccepted = false;
        var avatar = Vor.AvatarData.CurrentAvatar;
        // The first one is the mascot, who is there already.
        _Avatar.Node.Parent!.Active = avatar != AvatarStore.GetDefaultAvatar() && AvatarStore.GetSprite(avatar) != null;
        _Avatar.Name = AvatarStore.GetSprite(avatar) ?? "";
        // The brain stays hidden while the screen opens; OnPushFinished gives it the score and
        // shows it.
        _UIBrain.Hide();
        SetupStrings();
        PushFinished();
    }

    public override void OnPop()
    {
        if (!_isAccepted)
            AppRaterHelper.OnClosed(AnalyticsManager.RATE_US_SCREEN.Special);
        PopFinished();
    }

    /// <summary>Only the buttons answer.</summary>
    public override void OnBackButton() { }

    protected override void OnSetup() => _RateButton.AddOnClickListener(OnRateUsButton);

    protected override void RegisterScreenEvents() => RegisterEvent<GameStore, LanguageChangedEvent>(_ => SetupStrings());

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        _UIBrain.Setup(Vor.BrainData.BrainScore);
        _UIBrain.Show();
    }

    private void OnRateUsButton()
    {
        // Must be set before OnCloseButton, since OnPop reads it and would otherwise log a refusal
        // as well.
        _isAccepted = true;
        OnCloseButton();
        AppRaterHelper.OnStoreOpen(AnalyticsManager.RATE_US_SCREEN.Special);
    }

    private void SetupStrings() => _TopPercentText.SetLocalizedText(LocalizationKeyEnum.TOP_PERCENT, FontKeyEnum.None, false, TopPercent);
}
