namespace Tallowmere;

// What is shown over everything while the game waits.
public sealed partial class MiscellaneousProvider
{
    private const float GenericLoadingSeconds = 0.4f;

    public LoadingOverlay _AdsLoadingOverlay { get; set; } = new("");
    public LoadingOverlay _LoadingOverlay { get; set; } = new("");

    /// <summary>Answers how many seconds the overlay takes to appear.</summary>
    public float ShowAdsLoading() => _AdsLoadingOverlay.Show(App);

    public void HideAdsLoading() => _AdsLoadingOverlay.Hide();

    /// <summary>Answers how many seconds the overlay takes to appear.</summary>
    public float ShowGenericLoading() => _LoadingOverlay.Show(App);

    public void HideGenericLoading() => _LoadingOverlay.Hide();

    public void ShowAndHideGenericLoading()
    {
        ShowGenericLoading();
        After(GenericLoadingSeconds, HideGenericLoading);
    }
}
