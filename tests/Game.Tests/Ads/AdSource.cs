/*
 * Lets a test play the part of an advertising library. Ask, Refuse, Offer, End and Pay go to the
 * handler of a format, which sets its state or raises the event that a real answer would cause. In
 * the other direction the code under test calls Load and Show, which leave their traces in Loads
 * and Shown. A source has to be initialized before it is used, and End needs an earlier Offer,
 * because it passes on the id made there.
 */
using System.Numerics;
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>A source of advertisements without a library: it offers what a test tells it to.</summary>
internal sealed class AdSource(string id, int rank) : BaseMediatorSystem(new Settings { _Priority = rank })
{
    public override string MediatorID => id;

    public IConsentFormHandler? Consent { get; init; }

    /// <summary>The last that was shown.</summary>
    public string? Shown { get; set; }

    public int Loads { get; set; }

    public override IConsentFormHandler? GetConsentHandler() => Consent;

    public void Ask(AdFormat format) => Of(format).Ask();

    public void Refuse(AdFormat format) => Of(format).Refuse();

    public void Offer(AdFormat format, float worth) => Of(format).Offer(worth);

    public void End(AdFormat format, AdShowResult result) => Of(format).End(result);

    public void Pay(AdFormat format, long micros) => Of(format).Pay(micros);

    protected override void InitializeSdk() { }

    protected override BaseFormatHandler CreateHandler(AdFormat format) => new Handler(this, format);

    // Presumes that the format has a handler; null isn't caught here.
    private Handler Of(AdFormat format) => GetHandler<Handler>(format)!;

    private sealed class Settings : AdMediatorConfig
    {
        /// <summary>
        /// Three formats share one unit, and only the Android code is filled in.
        /// </summary>
        public Settings() => _BannerData = _InterstitialData = _RewardedData = new AdInfo { AndroidCode = "unit" };

        public override string MediatorID => "";
    }

    private sealed class Handler(AdSource source, AdFormat format) : BasePlacedHandler(format, "unit", source.MediatorID, AdFormatTiming.Default)
    {
        /// <summary>
        /// Only counts. Nothing is loaded until the test calls Offer.
        /// </summary>
        public override void Load() => source.Loads++;

        public override void Show(string adInstanceId)
        {
            // The size is set before the state, so whoever hears of Showing can already read it.
            SetSize(new Vector2(320, 50));
            SetState(AdState.Showing);
            source.Shown = adInstanceId;
        }

        public override void Hide() { }

        public void Ask() => SetState(AdState.Requesting);

        public void Refuse() => SetState(AdState.RequestFailed);

        public void Offer(float worth)
        {
            // Each offer gets a new id with a rising number, such as one_BANNER_0 and then
            // one_BANNER_1, by which tests tell offers of the same source apart. It must be made
            // before the event that carries it.
            AdInstanceId = GenerateInstanceId();
            SetState(AdState.RequestSuccess);
            RaiseAdLoaded(CreateOpportunity(_AdUnit, worth, AdInstanceId));
        }

        public void End(AdShowResult result)
        {
            // The state is cleared first, so a listener that shows or requests something on
            // hearing the result finds this format free.
            SetState(AdState.None);
            RaiseShowResult(AdInstanceId!, result);
        }

        public void Pay(long micros) => RaiseRevenuePaid(new AdRevenueData(micros, "USD", "", 0, _AdUnit, "buyer", "", _MediatorId, AdInstanceId, ""));
    }
}
