/*
 * Gives the banner and the rectangle of a snapshot one common shape, so that the writers need not
 * ask which of them they tell. Its properties are worked out from Info at each access, with
 * IsBanner choosing between the two sets of fields. Describe puts an offer into words and RoleOf a
 * mediator, both by comparing with the current holder and with Best.
 */
using System.Linq;
using System.Numerics;

namespace Tallowmere;

public sealed partial class AdsDebugTexts
{
    /// <summary>The banner or the rectangle: what stands on the screen, and what waits to take its place.</summary>
    private sealed record Place(AdsManagerV2DebugInfo Info, AdFormat Format)
    {
        public bool IsBanner => Format == AdFormat.BANNER;

        public string Name => IsBanner ? "banner" : "MREC";

        public string? MediatorId => IsBanner ? Info.CurrentBannerMediatorId : Info.CurrentMrecMediatorId;

        public string? InstanceId => IsBanner ? Info.CurrentBannerInstanceId : Info.CurrentMrecInstanceId;

        public float Value => IsBanner ? Info.CurrentBannerEstimatedValue : Info.CurrentMrecEstimatedValue;

        public bool IsWanted => IsBanner ? Info.BannerDesiredVisible : Info.MrecDesiredVisible;

        public bool IsVisible => IsBanner ? Info.IsBannerVisible : Info.IsMrecVisible;

        public Vector2 Size => IsBanner ? Info.BannerSizePixels : Info.MrecSizePixels;

        /// <summary>Banners stand at the edge; only rectangles have a place to choose.</summary>
        public MrecPlacement? Shown => IsBanner ? null : Info.CurrentMrecPlacement;

        public IReadOnlyList<AdOpportunity> Candidates => Info.AuctionCandidates[Format];

        /// <summary>Of two that are worth the same, the one that came first.</summary>
        public AdOpportunity? Best => Candidates.MaxBy(static offer => offer.EstimatedValue);

        /// <summary>The handler whose advertisement is shown, and what it loads meanwhile.</summary>
        public FormatHandlerDebugInfo Handler => Mediator?.HandlerDebugInfo.GetValueOrDefault(Format) ?? default;

        /// <summary>
        /// Null without a current id, and also when no mediator in the list bears that id.
        /// </summary>
        public MediatorDebugInfo? Mediator => MediatorId == null ? null : Info.Mediators.Find(it => it.MediatorId == MediatorId);

        /// <summary>
        /// Both ids are needed: a mediator without an instance does not count as something to
        /// compare offers with.
        /// </summary>
        private bool HasCurrent => MediatorId != null && InstanceId != null;

        /// <summary>
        /// Whatever is not the banner would be read as the rectangle by the properties above, so
        /// other formats get null here.
        /// </summary>
        public static Place? Of(AdsManagerV2DebugInfo info, AdFormat format) =>
            format is AdFormat.BANNER or AdFormat.MREC ? new Place(info, format) : null;

        public string Describe(AdOpportunity offer)
        {
            var isBest = offer.AdInstanceId == Best?.AdInstanceId;
            if (!HasCurrent)
                return isBest ? "READY TO SHOW" : "READY";
            var isSame = offer.MediatorId == MediatorId;
            // For the rectangle worth is not compared with the current one; only being best and
            // coming from the same mediator matter.
            if (!IsBanner)
                return (isBest ? "BEST PRELOADED" : "PRELOADED") + (isSame ? " (same mediator)" : "");
            if (isSame)
                return isBest ? "SELF-REFRESH READY" : "SELF-REFRESH";
            // Equal worth counts as an upgrade. With 0.5 on the screen, a best offer of 0.5 is
            // "BEST UPGRADE", a best offer of 0.4 is "BEST WAITING" and a lesser one of 0.3 is
            // "WAITING".
            return (isBest ? "BEST " : "") + (offer.EstimatedValue >= Value ? "UPGRADE" : "WAITING");
        }

        /// <summary>What a source does for the place; null when nothing.</summary>
        public string? RoleOf(MediatorDebugInfo mediator)
        {
            // The holder is answered first, so its own candidates do not change its role. A
            // pending load with an id counts as ready, one without as still loading.
            if (mediator.MediatorId == MediatorId)
            {
                var what = IsBanner ? "refresh" : "preload";
                return Handler is not { HasPendingLoad: true } handler ? "Active slot"
                    : handler.PendingAdInstanceId != null ? $"Active + staged {what} ready"
                    : IsBanner ? "Active + pending refresh load" : "Active + pending preload";
            }
            // A mediator with several candidates is judged by the first in the list.
            if (Candidates.FirstOrDefault(offer => offer.MediatorId == mediator.MediatorId) is not { } first)
                return null;
            var isBest = first.AdInstanceId == Best?.AdInstanceId;
            if (!HasCurrent)
                return isBest ? "Ready to show" : "Ready";
            var kind = !IsBanner ? "preloaded" : first.EstimatedValue >= Value ? "upgrade" : "waiting";
            // The first letter is raised when no "Best" stands before it: "Upgrade candidate", but
            // "Best upgrade candidate".
            return isBest ? $"Best {kind} candidate" : $"{char.ToUpperInvariant(kind[0])}{kind[1..]} candidate";
        }
    }
}
