using System.Text.Json.Serialization;

namespace Tallowmere.RozaVodiru;

/// <summary>What the hints of the blocks mode cost, how many a new player has, and when they open. The game never writes this file.</summary>
public sealed class BlocksConfigData : PersistentDataHelper<BlocksConfigData>
{
    public const string FileName = "config_blocks";

    /// <summary>The prices on the buttons: the same ones, set together.</summary>
    public int LetterBuyCost { get; set; } = 100;
    public int TileBuyCost { get; set; } = 100;
    public int ShuffleBuyCost { get; set; } = 100;

    /// <summary>What a new wallet holds.</summary>
    public int LetterInitialAmount { get; set; } = 1;
    public int TileInitialAmount { get; set; } = 1;
    public int ShuffleInitialAmount { get; set; } = 1;

    /// <summary>The prices that are paid, and from which floor on each hint is offered.</summary>
    [JsonPropertyName("_coinCostPerLetter")] public int CoinCostPerLetter { get; set; } = 10;
    [JsonPropertyName("_LetterAvalilability")] public Availability LetterAvailability { get; set; } = new() { session = 1, levels = 2 };
    public int CoinCostPerTile { get; set; } = 25;
    public Availability TileAvailability { get; set; } = new() { session = 1, levels = 12 };
    public int CoinCostPerShuffle { get; set; } = 50;
    public Availability ShuffleAvailability { get; set; } = new() { session = 1, levels = 24 };
}
