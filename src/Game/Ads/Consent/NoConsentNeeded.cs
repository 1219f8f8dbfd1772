/*
 * Says that no consent is required and calls back before it returns, so
 * AdMobConsentFormHandler.GatherConsent reports NotRequired within the same call and shows no
 * form.
 */
namespace Kestrelkit.Ads;

/// <summary>Nothing leaves the machine, so there is nothing to ask.</summary>
internal sealed class NoConsentNeeded : IConsentLibrary
{
    public ConsentStatus Status => ConsentStatus.NotRequired;

    public void Update(Action<string?> onDone) => onDone(null);

    public void ShowFormIfRequired(Action<string?> onDismissed) => onDismissed(null);

    public void ShowForm(Action<string?> onDismissed) => onDismissed(null);

    public void Reset() { }

    public string? Read(string key) => null;

    public void Delete(string key) { }
}
