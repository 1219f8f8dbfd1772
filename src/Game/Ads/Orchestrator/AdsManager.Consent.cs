/*
 * Settles the question of privacy and tells the sources the answer. AttemptConsentResolution runs
 * Gather where a source can ask, and otherwise ends at once with NotRequired; both ways meet in
 * CompleteConsentResolution, which tells the sources, raises the events and starts the update
 * loop. The cached handler also serves the privacy form and ReapplyConsentToNetworks later.
 */
namespace Kestrelkit.Ads;

// Nothing is requested before the player was asked, where the law wants it asked.
public sealed partial class AdsManager
{
    /// <summary>Seconds until the question is put again after it has failed.</summary>
    private const float ConsentRetryDelay = 5;

    private readonly RoutineSlot _Consent = new();
    private IConsentFormHandler? _CachedConsentHandler;

    public event Action<EConsentResult, bool>? OnConsentResolved;
    public event Action? OnInitialized;

    /// <summary>Of the first source that can ask.</summary>
    public IConsentFormHandler? ResolveConsentHandler()
    {
        // Stops at the first source that gives a handler. If none does, nothing is cached and the
        // next call asks them all again.
        for (var i = 0; i < _Mediators.Count && _CachedConsentHandler == null; i++)
            _CachedConsentHandler = _Mediators[i].GetConsentHandler();
        return _CachedConsentHandler;
    }

    public void ReapplyConsentToNetworks()
    {
        if (ResolveConsentHandler() is { } handler)
            TellConsent(handler.IsPersonalizedAdsEnabled ? EConsentResult.Accepted : EConsentResult.Rejected, handler.IsPersonalizedAdsEnabled);
        else
            TellConsent(EConsentResult.NotRequired, true);
    }

    public void ShowPrivacyOptionsForm(Action<EConsentResult>? callback)
    {
        if (ResolveConsentHandler() is not { } handler)
        {
            callback?.Invoke(EConsentResult.NotRequired);
            return;
        }
        handler.ShowPrivacyOptionsForm(result =>
        {
            // The sources hear before the caller does, and what they hear comes from the handler's
            // setting, not from this result.
            ReapplyConsentToNetworks();
            callback?.Invoke(result);
        });
    }

    private void AttemptConsentResolution()
    {
        if (ResolveConsentHandler() is { } handler)
            App.Current.Routines.Start(_Consent, Gather(handler));
        else
            CompleteConsentResolution(EConsentResult.NotRequired);
    }

    private IEnumerator<Wait> Gather(IConsentFormHandler handler)
    {
        while (true)
        {
            // Declared inside the loop, so each attempt has its own; a late answer to an earlier
            // attempt can't end this wait.
            EConsentResult? answer = null;
            handler.GatherConsent(result => answer = result);
            yield return Wait.Until(() => answer != null);
            // Only Error leads to another try. A refusal is an answer too, and ends the loop.
            if (answer is { } result and not EConsentResult.Error)
            {
                CompleteConsentResolution(result);
                yield break;
            }
            yield return Wait.Seconds(ConsentRetryDelay);
        }
    }

    private void CompleteConsentResolution(EConsentResult result)
    {
        _ConsentResolved = true;
        // The result alone doesn't decide: Accepted gives false here if the handler says
        // personalised ads are off.
        var personalized = result == EConsentResult.NotRequired || _CachedConsentHandler is { IsPersonalizedAdsEnabled: true };
        TellConsent(result, personalized);
        OnConsentResolved?.Invoke(result, personalized);
        OnInitialized?.Invoke();
        StartLoop();
    }

    private void TellConsent(EConsentResult result, bool personalized)
    {
        foreach (var mediator in _Mediators)
            App.Current.Guard(() => mediator.NotifyConsentResult(result, personalized), mediator);
    }
}
