namespace Tallowmere.RozaVodiru;

/// <summary>What the hints of the blocks mode cost, how many a new player has, and when they open. The game never writes this file.</summary>
public sealed class BlocksConfigData : PersistentDataHelper<BlocksConfigData>
{
    public const string FileName = "config_blocks";

    private int _LetterBuyCost = 100;
    private int _TileBuyCost = 100;
    private int _ShuffleBuyCost = 100;
    private int _LetterInitialAmount = 1;
    private int _TileInitialAmount = 1;
    private int _ShuffleInitialAmount = 1;
    private int _coinCostPerLetter = 10;
    private Availability _LetterAvalilability = new() { session = 1, levels = 2 };
    private int _CoinCostPerTile = 25;
    private Availability _TileAvailability = new() { session = 1, levels = 12 };
    private int _CoinCostPerShuffle = 50;
    private Availability _ShuffleAvailability = new() { session = 1, levels = 24 };

    /// <summary>The prices that are paid.</summary>
    public int CoinCostPerLetter { get => _coinCostPerLetter; set => _coinCostPerLetter = value; }
    public int CoinCostPerTile { get => _CoinCostPerTile; set => _CoinCostPerTile = value; }
    public int CoinCostPerShuffle { get => _CoinCostPerShuffle; set => _CoinCostPerShuffle = value; }

    /// <summary>The prices on the buttons: the same ones, set together.</summary>
    public int LetterBuyCost { get => _LetterBuyCost; set => _LetterBuyCost = value; }
    public int TileBuyCost { get => _TileBuyCost; set => _TileBuyCost = value; }
    public int ShuffleBuyCost { get => _ShuffleBuyCost; set => _ShuffleBuyCost = value; }

    /// <summary>What a new wallet holds.</summary>
    public int LetterInitialAmount { get => _LetterInitialAmount; set => _LetterInitialAmount = value; }
    public int TileInitialAmount { get => _TileInitialAmount; set => _TileInitialAmount = value; }
    public int ShuffleInitialAmount { get => _ShuffleInitialAmount; set => _ShuffleInitialAmount = value; }

    /// <summary>From which floor on each hint is offered.</summary>
    public Availability LetterAvailability => _LetterAvalilability;
    public Availability TileAvailability => _TileAvailability;
    public Availability ShuffleAvailability => _ShuffleAvailability;
}
