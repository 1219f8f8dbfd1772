namespace Kestrelkit.Ads;

/// <summary>Asks the player whether advertisements may follow their habits, where the law wants it asked.</summary>
public interface IConsentFormHandler
{
    /// <summary>The question is still open.</summary>
    bool IsConsentRequired { get; }

    bool IsConsentObtained { get; }

    /// <summary>The question is one for this player, whether it was answered or not.</summary>
    bool HasConsentToGive { get; }

    bool IsPersonalizedAdsEnabled { get; }

    void GatherConsent(Action<EConsentResult> onComplete);

    /// <summary>Asks again because the player wants to be asked.</summary>
    void ShowPrivacyOptionsForm(Action<EConsentResult> onComplete);

    /// <summary>Forgets every answer that was given on this device.</summary>
    void ResetConsent();
}
