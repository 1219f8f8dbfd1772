namespace Tallowmere.ZozeVezari;

/// <summary>The hints of the search board: "HINT" (a letter), "FAN" and "BOMB".</summary>
public sealed class RC_Hints
{
    public List<RC_Hints_Hints> hints = [];
}

/// <summary>One hint: its price in coins, how many a new player owns, and from when on it is offered.</summary>
public sealed class RC_Hints_Hints
{
    public string name = "";
    public int cost;
    public int initial_amount;
    public Availability availability_conditions = new();
}

/// <summary>The hints of the blocks board: "SHUFFLE", "LETTER" and "TILE". Their levels count floors of the blocks map.</summary>
public sealed class RC_HintsBlocks
{
    public List<RC_HintsBlocks_Hints> hints = [];
}

public sealed class RC_HintsBlocks_Hints
{
    public string name = "";
    public int cost;
    public int initial_amount;
    public Availability availability_conditions = new();
}
