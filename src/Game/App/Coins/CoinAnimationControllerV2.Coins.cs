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

    /// <summary>Seconds between two coins.</summary>
    public float _CoinInterval { get; set; } = 0.1f;

    public float _InitialSize { get; set; } = 50;
    public float _FinalSize { get; set; }

    /// <summary>No more than this in one flight.</summary>
    public int _MaxCoins { get; set; } = 25;

    /// <summary>Seconds that a coin is in the air.</summary>
    public float _Speed { get; set; } = 0.5f;

    /// <summary>Sparks where coins land.</summary>
    public Particles? _Sparks { get; set; }

    public void SetCoinSpeed(float speed) => _Speed = speed;

    public void SetCoinSize(float initialSize, float finalSize) => (_InitialSize, _FinalSize) = (initialSize, finalSize);

    public void SetCoinDelayInterval(float interval) => _CoinInterval = interval;

    /// <summary>How many coins are seen for an amount.</summary>
    public int CountCoins(int fromCoins, int amount) => Math.Clamp(amount / (fromCoins > SmallBalance ? CoinsForOne : 1), 1, _MaxCoins);

    private IEnumerator<Wait> FlyOneByOne(CoinFlight flight, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var count = CountCoins(flight.FromCoins, flight.Coins);
        for (var i = 0; i < count; i++)
        {
            Launch(flight, i, count);
            yield return Wait.Seconds(_CoinInterval);
        }
    }

    private void Launch(CoinFlight flight, int index, int count)
    {
        var coin = _CoinsPool!.GetObject(_CoinsContainer);
        var (sin, cos) = MathF.SinCos(index * Turn);
        var peak = flight.From + new Vector2(cos, sin) * Hop;
        Pose(0);
        App.Tweens.Value(0, 1, _Speed, Pose).Ease(Eases.InOutSine).On(coin).Then(() =>
        {
            _CoinsPool.ReturnObjectToPool(coin);
            OnLanded(flight, index, count);
        });

        void Pose(float t)
        {
            coin.WorldPosition = Vector2.Lerp(Vector2.Lerp(flight.From, peak, t), Vector2.Lerp(peak, flight.To, t), t);
            coin.Size = new Vector2(_InitialSize + (_FinalSize - _InitialSize) * t);
            // Seen from its edge now and then.
            coin.Scale = new Vector2(0.25f + 0.75f * MathF.Abs(MathF.Cos(t * MathF.Tau)), 1);
        }
    }

    private void OnLanded(CoinFlight flight, int index, int count)
    {
        // Whole coins, and all of them with the last one.
        var isLast = index == count - 1;
        Count(flight, flight.Coins * (index + 1) / count - flight.Coins * index / count, isLast ? 0 : _CoinInterval);
        if (flight.Text.IsAlive())
            flight.Text.Node.Pulse(1.14f, 0.16f);
        AudioManager.PlaySequentialSFX(SFXKeysEnum.Coins, index, count, seed: -1);
        _Sparks?.Node.WorldPosition = flight.To;
        _Sparks?.Emit(isLast ? 9 : 2);
        if (isLast)
            Land(flight);
    }
}
