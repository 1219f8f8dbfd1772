using System.Numerics;

namespace Tallowmere;

// One coin after the other: each hops out of its place, turns in the air and drops into the counter with a tone of its own.
public sealed partial class CoinAnimationControllerV2
{
    // Above this balance a coin stands for ten.
    private const int SmallBalance = 100;
    private const int CoinsForOne = 10;

    // Each coin leaves in another direction; by this angle no two neighbours do.
    private const float Turn = 2.4f;
    private const float Hop = 260;

    // Seconds that a coin is in the air, and that pass until the next one follows.
    private const float FlightSeconds = 0.7f;
    private const float CoinInterval = 0.06f;

    // How large a coin is when it starts and when it lands.
    private const float FirstSize = 96;
    private const float LastSize = 62;

    /// <summary>No more than this in one flight.</summary>
    private const int MaxCoins = 25;

    /// <summary>How many coins are seen for an amount.</summary>
    public static int CountCoins(int fromCoins, int amount) => Math.Clamp(amount / (fromCoins > SmallBalance ? CoinsForOne : 1), 1, MaxCoins);

    private IEnumerator<Wait> FlyOneByOne(CoinFlight flight, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var count = CountCoins(flight.FromCoins, flight.Coins);
        for (var i = 0; i < count; i++)
        {
            Launch(flight, i, count);
            yield return Wait.Seconds(CoinInterval);
        }
    }

    private void Launch(CoinFlight flight, int index, int count)
    {
        var coin = _CoinsPool!.GetObject(Node);
        var (sin, cos) = MathF.SinCos(index * Turn);
        var peak = flight.From + new Vector2(cos, sin) * Hop;
        Pose(0);
        App.Tweens.Value(0, 1, FlightSeconds, Pose).Ease(Eases.InOutSine).On(coin).Then(() =>
        {
            _CoinsPool.ReturnObjectToPool(coin);
            OnLanded(flight, index, count);
        });

        void Pose(float t)
        {
            coin.WorldPosition = Vector2.Lerp(Vector2.Lerp(flight.From, peak, t), Vector2.Lerp(peak, flight.To, t), t);
            coin.Size = new Vector2(FirstSize + (LastSize - FirstSize) * t);
            // Seen from its edge now and then.
            coin.Scale = new Vector2(0.25f + 0.75f * MathF.Abs(MathF.Cos(t * MathF.Tau)), 1);
        }
    }

    private void OnLanded(CoinFlight flight, int index, int count)
    {
        // Whole coins, and all of them with the last one.
        var isLast = index == count - 1;
        Count(flight, flight.Coins * (index + 1) / count - flight.Coins * index / count, isLast ? 0 : CoinInterval);
        if (flight.Text.IsAlive())
            flight.Text.Node.Pulse(1.14f, 0.16f);
        AudioManager.PlaySequentialSFX(SFXKeysEnum.Coins, index, count, seed: -1);
        _sparks.Node.WorldPosition = flight.To;
        _sparks.Emit(isLast ? 9 : 2);
        if (isLast)
            Land(flight);
    }
}
