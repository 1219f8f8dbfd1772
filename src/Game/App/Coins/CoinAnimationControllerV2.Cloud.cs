using System.Numerics;

namespace Tallowmere;

// All coins as one effect that flies as a whole.
public sealed partial class CoinAnimationControllerV2
{
    private const float Dip = -250;

    private const int Few = 5;

    /// <summary>Seconds that the cloud is on its way, and that the counter then takes.</summary>
    public float _Duration { get; set; } = 0.8f;

    // The least and the greatest amount, and how many coins are seen for them.
    public int _MinCoinAmount { get; set; }
    public int _MaxCoinAmount { get; set; } = 200;
    public int _MinParticleCount { get; set; }
    public int _MaxParticleCount { get; set; } = 20;

    /// <summary>Few coins are no feast: the weakest machines get at least these.</summary>
    public int _MaxParticlesVeryLow { get; set; } = 5;

    public void SetParticleCountRange(int min, int max) => (_MinParticleCount, _MaxParticleCount) = (min, max);

    public void SetCoinAmountRange(int min, int max) => (_MinCoinAmount, _MaxCoinAmount) = (min, max);

    /// <summary>How many coins the cloud has for an amount.</summary>
    public int CountParticles(int amount, bool useRealCoinAmount)
    {
        var count = useRealCoinAmount
            ? amount
            : (int)MathF.Round(Utilities.Remap(amount, _MinCoinAmount, _MaxCoinAmount, _MinParticleCount, _MaxParticleCount));
        var isWeak = QualityManager.Instantiated && QualityManager.Instance.DefaultLevel == QualityLevel.Very_Low;
        // So few are counted by the player, so all of them are seen.
        count = Math.Max(count, Math.Min(amount, Few));
        return Math.Min(isWeak ? Math.Max(count, _MaxParticlesVeryLow) : count, _MaxParticleCount);
    }

    private IEnumerator<Wait> FlyAsCloud(CoinFlight flight, float delay, bool useAlternativeParticle, bool useRealCoinAmount)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var cloud = (useAlternativeParticle ? _AlternativeCoinsParticlesPool : _CoinsParticlesPool)!.GetObject(_CoinsContainer);
        // The cloud itself flies straight; what hangs below it can swing.
        if (useAlternativeParticle && cloud.Children.Count > 0)
        {
            var child = cloud.Children[0];
            App.Tweens.Value(0, Dip, _Duration / 2, y => child.Position = child.Position with { Y = y }).Ease(Eases.InOutSine).Loop(2, yoyo: true).On(child);
        }
        cloud.WorldPosition = flight.From;
        cloud.GetBelow<Particles>()?.Emit(CountParticles(flight.Coins, useRealCoinAmount));
        App.Tweens.Value(flight.From, flight.To, _Duration, place => cloud.WorldPosition = place).Ease(Eases.InOutSine).On(cloud).Then(() =>
        {
            AudioManager.PlaySFX(SFXKeysEnum.Coins);
            Count(flight, flight.Coins, _Duration);
            Land(flight);
        });
    }
}
