/*
 * Runs small auctions written as text, "mediator rank worth", and checks which offer wins. Rank 1
 * goes before rank 2, rank 0 comes after the ranked ones, and worth decides only between equals.
 */
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

public sealed class AuctionTests
{
    [Theory]
    [InlineData("first of equals", 1, "a 0 1", "b 0 2", "c 0 2")]
    [InlineData("rank before worth", 1, "a 2 5", "b 1 0.1")]
    [InlineData("no rank comes last", 1, "a 0 9", "b 3 1")]
    [InlineData("a newer offer takes the place of the older", 1, "a 0 9", "b 0 5", "a 0 1")]
    public void The_best_offer_wins(string why, int best, params string[] offers)
    {
        var auction = new AdAuctionSystem();
        foreach (var offer in offers)
        {
            var (mediator, rank, worth) = offer.Split(' ') is [var id, var first, var second] ? (id, first, second) : default;
            var value = float.Parse(worth!, System.Globalization.CultureInfo.InvariantCulture);
            // The whole text of the offer serves as its AdInstanceId, so the winner can be
            // compared with offers[best]. In the last case "a 0 1" replaces "a 0 9", and b wins
            // with 5.
            auction.Register(new AdOpportunity(mediator!, AdFormat.REWARDED, "", value, 0, offer, int.Parse(rank!, System.Globalization.CultureInfo.InvariantCulture)));
        }
        Assert.True(auction.GetBestCandidate(AdFormat.REWARDED)!.AdInstanceId == offers[best], why);
        Assert.False(auction.HasCandidate(AdFormat.INTERSTITIAL));
    }
}
