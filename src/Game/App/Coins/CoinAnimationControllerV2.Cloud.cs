using System.Numerics;

namespace Tallowmere;

// All coins as one effect that flies as a whole.
public sealed partial class CoinAnimationControllerV2
{
    private const float Dip = -250;

    /// <summary>Seconds that the cloud is on its way, and that the counter then takes.</summary>
    private const float CloudSeconds = 0.8f;

    /// <summary>For this amount the cloud is as large as it gets.</summary>
    private const int GreatAmount = 200;

    /// <summary>So few coins are all seen.</summary>
    private const int Few = 5;

    private int _MinParticleCount;
    private int _MaxParticleCount = 20;

    public void SetParticleCountRange(int min, int max) => (_MinParticleCount, _MaxParticleCount) = (min, max);

    /// <summary>How many coins the cloud has for an amount.</summary>
    public int CountParticles(int amount)
    {
        var count = (int)MathF.Round(Utilities.Remap(amount, 0, GreatAmount, _MinParticleCount, _MaxParticleCount));
        return Math.Min(Math.Max(count, Math.Min(amount, Few)), _MaxParticleCount);
    }

    private IEnumerator<Wait> FlyAsCloud(CoinFlight flight, float delay, bool useAlternativeParticle)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var cloud = (useAlternativeParticle ? _AlternativeCoinsParticlesPool : _CoinsParticlesPool)!.GetObject(Node);
        // The cloud itself flies straight; what hangs below it can swing.
        if (useAlternativeParticle && cloud.Children.Count > 0)
        {
            var child = cloud.Children[0];
            App.Tweens.Value(0, Dip, CloudSeconds / 2, y => child.Position = child.Position with { Y = y }).Ease(Eases.InOutSine).Loop(2, yoyo: true).On(child);
        }
        cloud.WorldPosition = flight.From;
        cloud.GetBelow<Particles>()?.Emit(CountParticles(flight.Coins));
        App.Tweens.Value(flight.From, flight.To, CloudSeconds, place => cloud.WorldPosition = place).Ease(Eases.InOutSine).On(cloud).Then(() =>
        {
            AudioManager.PlaySFX(SFXKeysEnum.Coins);
            Count(flight, flight.Coins, CloudSeconds);
            Land(flight);
        });
    }
}
