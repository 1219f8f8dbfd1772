using System.Numerics;
using Fernhollow.Engine;
using Tallowmere;

namespace Fernhollow.Gallery;

/// <summary>Coins to be earned in both ways. Several taps send several flights into one purse.</summary>
internal static class PursePage
{
    private static int _coins;

    public static void Build(Node parent)
    {
        _coins = 1240;
        var purse = Kit.CoinPill(parent, "Coins", $"{_coins}");
        purse.Node.Parent!.At(1, 1);
        foreach (var (name, amount, place) in (ReadOnlySpan<(string, int, Vector2)>)[("Few", 5, new(-250, 260)), ("Some", 80, new(160, 80)), ("Many", 500, new(-120, -160))])
        {
            var button = Kit.TextButton(parent, name, $"+{amount}", ButtonColor.Gold, 56);
            button.Node.At(0.5f, 0.5f, place.X, place.Y).Sized(280, 130);
            button.AddOnClickListener(() => Earn(button.Node, purse, amount));
        }
    }

    private static void Earn(Node from, Label purse, int amount) => CoinAnimationControllerV2.Instance.AnimateCoins(
        from.WorldPosition, purse.Node.Parent!.Find("Coin")!.WorldPosition, purse, _coins, _coins + amount, () => _coins += amount);
}
