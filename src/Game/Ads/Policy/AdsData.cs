namespace Tallowmere;

/// <summary>What the game remembers of its first advertisement.</summary>
public sealed class AdsData
{
    private int _InterstitialKVPFirstValue = -1;

    /// <summary>The first price step that a full-screen advertisement reported; -1 before that.</summary>
    public int InterstitialKVPFirstValue { get => _InterstitialKVPFirstValue; set => _InterstitialKVPFirstValue = value; }
}
