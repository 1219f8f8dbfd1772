using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Coins to be earned. Several taps send several flights into one purse.</summary>
internal static class PursePage
{
    public static void Build(Node parent)
    {
        var coins = 1240;
        var purse = Kit.CoinPill(parent, "Coins", $"{coins}");
        var pill = purse.Node.Parent!.At(1, 1);
        foreach (var (name, amount, place) in (ReadOnlySpan<(string, int, Vector2)>)[("Few", 5, new(-250, 260)),
            ("Some", 80, new(160, 80)), ("Many", 500, new(-120, -160))])
        {
            var button = Kit.TextButton(parent, name, $"+{amount}", ButtonColor.Gold, 56);
            button.Node.At(0.5f, 0.5f, place.X, place.Y).Sized(280, 130);
            button.AddOnClickListener(() => CoinAnimationControllerV2.Instance.AnimateCoins(
                button.Node.WorldPosition, pill.Find("Coin")!.WorldPosition, purse, coins, coins + amount, () => coins += amount));
        }
    }
}
