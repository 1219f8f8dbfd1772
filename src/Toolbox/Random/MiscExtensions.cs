using System.Security.Cryptography;

namespace Kestrelkit.Essentials;

public static class MiscExtensions
{
    /// <summary>A random order that nobody can foresee.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count - 1; n > 0; n--)
        {
            var k = RandomNumberGenerator.GetInt32(n + 1);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>See <see cref="Utilities.Randomize{T}"/>.</summary>
    public static List<T> Randomize<T>(this List<T> list, int seed = -1) => Utilities.Randomize(list, seed);
}
