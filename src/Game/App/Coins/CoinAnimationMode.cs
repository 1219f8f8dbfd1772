namespace Tallowmere;

/// <summary>How coins travel.</summary>
public enum CoinAnimationMode
{
    /// <summary>One after the other, each on its own way.</summary>
    CoinTemplate = 0,

    /// <summary>As one cloud, which costs less.</summary>
    ParticleSystem = 1,
}
