namespace Quillfeather.RozaVodiru;

/// <summary>What a trace along the wall was.</summary>
/// <param name="Word">The word as the level spells it; empty when it was none.</param>
/// <param name="IsExtra">A bonus word: its blocks stay.</param>
/// <param name="AlreadyFound">Found before in this level.</param>
/// <param name="Burst">The blocks that a new word takes with it, in the order in which they burst.</param>
/// <param name="Fall">What the gap sets in motion.</param>
public sealed record BlocksFind(string Word, bool IsExtra, bool AlreadyFound, List<BlocksTile> Burst, BlocksFall Fall)
{
    public static BlocksFind Nothing { get; } = Of("", isExtra: false, alreadyFound: false);

    public static BlocksFind Of(string word, bool isExtra, bool alreadyFound) => new(word, isExtra, alreadyFound, [], new BlocksFall([], []));
}

/// <summary>The blocks that a find has moved. They know their new places already.</summary>
/// <param name="Drops">Stacks that fall, each from its lowest block up.</param>
/// <param name="Shifts">Columns that move together, each from its lowest block up.</param>
public sealed record BlocksFall(List<List<BlocksTile>> Drops, List<List<BlocksTile>> Shifts);
