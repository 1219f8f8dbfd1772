namespace Kestrelkit.Ads;

/// <summary>Under which names answers about privacy are stored, by common agreement of all who advertise.</summary>
public static class IABTcfReader
{
    public const string KEY_PURPOSE_CONSENTS = "IABTCF_PurposeConsents";
    public const string KEY_PURPOSE_LEGITIMATE_INTERESTS = "IABTCF_PurposeLegitimateInterests";

    /// <summary>All that may be stored.</summary>
    public static IReadOnlyList<string> Keys { get; } =
    [
        "IABTCF_gdprApplies", "IABTCF_idfaFlowControl", "IABTCF_CmpSdkID", "IABTCF_CmpSdkVersion", "IABTCF_PolicyVersion", "IABTCF_PublisherCC",
        "IABTCF_PublisherConsent", "IABTCF_PublisherLegitimateInterests", KEY_PURPOSE_CONSENTS, KEY_PURPOSE_LEGITIMATE_INTERESTS,
        "IABTCF_PurposeOneTreatment", "IABTCF_SpecialFeaturesOptIns", "IABTCF_UseNonStandardStacks", "IABTCF_VendorConsents",
        "IABTCF_VendorLegitimateInterests", "IABTCF_TCString", "IABTCF_AddtlConsent", "IABTCF_UserConsentRecordId",
    ];

    public static void DeleteAllTcfKeys(IConsentLibrary library)
    {
        foreach (var key in Keys)
            library.Delete(key);
    }
}

/// <summary>Reads answers about privacy. Each is a row of zeros and ones, one for every purpose.</summary>
public static class IABTcfUtils
{
    /// <param name="purpose">Counted from 1.</param>
    public static bool HasConsent(string? bits, int purpose) => bits?.Length >= purpose && bits[purpose - 1] == '1';

    public static bool HasConsentOrLI(string? consents, string? legitimateInterests, int purpose) =>
        HasConsent(consents, purpose) || HasConsent(legitimateInterests, purpose);

    /// <summary>Following somebody's habits needs a yes; measuring may also rest on the advertiser's own interest.</summary>
    public static bool CanShowPersonalizedAds(string? consents, string? legitimateInterests)
    {
        if (string.IsNullOrEmpty(consents) || string.IsNullOrEmpty(legitimateInterests))
            return false;
        return Array.TrueForAll([1, 3, 4], purpose => HasConsent(consents, purpose))
            && Array.TrueForAll([2, 7, 9, 10], purpose => HasConsentOrLI(consents, legitimateInterests, purpose));
    }
}
