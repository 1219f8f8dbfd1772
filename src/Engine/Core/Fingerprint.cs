namespace Fernhollow.Engine;

/// <summary>
/// Tells contents apart, and keeps nothing secret. .NET's own hashes end the whole program on a Linux machine whose OpenSSL is older or newer
/// than it knows.
/// </summary>
public static class Fingerprint
{
    private const ulong HashStart = 14695981039346656037;
    private const ulong HashPrime = 1099511628211;

    /// <summary>16 digits.</summary>
    public static string Of(string text, ReadOnlySpan<byte> bytes = default)
    {
        var hash = HashStart;
        foreach (var letter in text)
            hash = (hash ^ letter) * HashPrime;
        foreach (var value in bytes)
            hash = (hash ^ value) * HashPrime;
        return hash.ToString("x16");
    }
}
