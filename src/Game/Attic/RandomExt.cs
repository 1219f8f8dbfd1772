namespace Kestrelkit.Essentials;

/// <summary>Chances in percent, drawn from the engine's random source.</summary>
public static class RandomExt
{
    public static bool Chance(int probability) => App.Current.Random.Range(0, 100) < probability;

    public static bool Chance(float probability) => App.Current.Random.Range(0f, 100f) < probability;
}
