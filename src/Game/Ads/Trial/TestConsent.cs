namespace Kestrelkit.Ads;

/// <summary>Asks about privacy wherever the player is, and keeps the answer in the player's settings.</summary>
internal sealed class TestConsent : IConsentLibrary
{
    /// <summary>One sign for each purpose.</summary>
    private const int Purposes = 10;

    private static App Here => App.Current;

    public ConsentStatus Status => string.IsNullOrEmpty(Read(IABTcfReader.KEY_PURPOSE_CONSENTS)) ? ConsentStatus.Required : ConsentStatus.Obtained;

    public void Update(Action<string?> onDone) => Here.Post(() => onDone(null));

    public void ShowFormIfRequired(Action<string?> onDismissed)
    {
        if (Status == ConsentStatus.Required)
            ShowForm(onDismissed);
        else
            onDismissed(null);
    }

    public void ShowForm(Action<string?> onDismissed) => TestConsentForm.Open(isAllowed =>
    {
        var answer = new string(isAllowed ? '1' : '0', Purposes);
        Here.Settings.Set(IABTcfReader.KEY_PURPOSE_CONSENTS, answer);
        Here.Settings.Set(IABTcfReader.KEY_PURPOSE_LEGITIMATE_INTERESTS, answer);
        onDismissed(null);
    });

    /// <summary>There is nothing but the answers, which are deleted one by one.</summary>
    public void Reset() { }

    public string? Read(string key) => Here.Settings.Get(key);

    public void Delete(string key)
    {
        if (Here.Settings.Get(key).Length > 0)
            Here.Settings.Set(key, "");
    }
}
