/*
 * Turns the library's status and stored answers into one EConsentResult. GatherConsent updates the
 * status first and then reports at once, shows the form, or asks a player again whose refusal has
 * grown old. Both ways of showing a form end in Finish, which notes the date and count before it
 * reports. The date in _Persistence decides when an answer is old enough to be looked at again.
 */
namespace Kestrelkit.Ads;

/// <summary>Asks about privacy, and asks again after a while whoever has declined.</summary>
public sealed class AdMobConsentFormHandler : IConsentFormHandler
{
    private readonly IConsentLibrary _Library;
    private readonly int _ReConsentIntervalMinutes;
    private readonly ConsentPersistenceData _Persistence;

    /// <param name="reConsentIntervalMinutes">0 and less never asks again.</param>
    public AdMobConsentFormHandler(IConsentLibrary library, int reConsentIntervalMinutes)
    {
        (_Library, _ReConsentIntervalMinutes) = (library, reConsentIntervalMinutes);
        _Persistence = ConsentPersistenceData.Load(ConsentPersistenceData.FileName, out _);
        // Sets the date to now if none was set before. Otherwise it would lie in the year 1, and
        // the interval would be over at once.
        _Persistence.Init();
    }

    public bool IsConsentRequired => _Library.Status == ConsentStatus.Required;

    public bool IsConsentObtained => _Library.Status is ConsentStatus.NotRequired or ConsentStatus.Obtained;

    public bool HasConsentToGive => _Library.Status is ConsentStatus.Required or ConsentStatus.Obtained;

    /// <summary>
    /// Purposes 1, 3 and 4 need consent itself; 2, 7, 9 and 10 may rest on legitimate interest
    /// instead. If either text is missing or empty, the answer is no.
    /// </summary>
    public bool IsPersonalizedAdsEnabled => IABTcfUtils.CanShowPersonalizedAds(
        _Library.Read(IABTcfReader.KEY_PURPOSE_CONSENTS), _Library.Read(IABTcfReader.KEY_PURPOSE_LEGITIMATE_INTERESTS));

    private EConsentResult Answer => IsPersonalizedAdsEnabled ? EConsentResult.Accepted : EConsentResult.Rejected;

    public void GatherConsent(Action<EConsentResult> onComplete) => _Library.Update(error =>
    {
        // An error from the update counts as Unknown, whatever status the library still holds, and
        // so ends in the default case.
        switch (error == null ? _Library.Status : ConsentStatus.Unknown)
        {
            case ConsentStatus.NotRequired:
                onComplete(EConsentResult.NotRequired);
                break;
            case ConsentStatus.Required:
                _Library.ShowFormIfRequired(problem => Finish(problem, onComplete));
                break;
            case ConsentStatus.Obtained when IsTimeToAskAgain():
                ShowPrivacyOptionsForm(onComplete);
                break;
            case ConsentStatus.Obtained:
                onComplete(Answer);
                break;
            default:
                onComplete(EConsentResult.Error);
                break;
        }
    });

    public void ShowPrivacyOptionsForm(Action<EConsentResult> onComplete) => _Library.ShowForm(problem => Finish(problem, onComplete));

    public void ResetConsent()
    {
        _Library.Reset();
        IABTcfReader.DeleteAllTcfKeys(_Library);
    }

    /// <summary>Looks at an older answer once in an interval. Only who has declined is asked again.</summary>
    private bool IsTimeToAskAgain()
    {
        var now = App.Current.Clock.UtcNow;
        if (_ReConsentIntervalMinutes <= 0 || (now - _Persistence.LastUpdateDate).TotalMinutes < _ReConsentIntervalMinutes)
            return false;
        // The date moves even when the player had accepted, so the answer is looked at once per
        // interval. With 1440 minutes that is once a day at most.
        _Persistence.UpdateConsentDate(now);
        return !IsPersonalizedAdsEnabled;
    }

    private void Finish(string? problem, Action<EConsentResult> onComplete)
    {
        // A form that failed leaves date and count alone, for the player has answered nothing.
        if (problem != null)
        {
            onComplete(EConsentResult.Error);
            return;
        }
        _Persistence.UpdateConsentDate(App.Current.Clock.UtcNow);
        _Persistence.IncrementShowCount();
        onComplete(Answer);
    }
}
