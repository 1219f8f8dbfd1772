using System.Linq;
using System.Numerics;

namespace Fernhollow.Play;

/// <summary>Knows where to drag to find a word, in every way to play. Null when none is left, or its letters are still on their way.</summary>
internal sealed class Finger(Session session, Random random)
{
    private static GameStore Store => GameStore.Instance;

    private HeadlessHost Host => session.Host;

    public Vector2[]? FindWord() => Store.HasFoundAllWords() ? null : Store.GetCurrentGameMode() switch
    {
        GameMode.Connect => FindOnWheel(Store.ConnectQuotesGameManager.Wheel!.Answer),
        GameMode.Draggable => FindGap(),
        GameMode.BlocksCampaign or GameMode.BlocksQuotes => FindInBlocks(),
        _ => FindOnBoard(),
    };

    /// <summary>The word that a lesson asks for, or any of those that are left from either end.</summary>
    private Vector2[]? FindOnBoard()
    {
        if (Store.GetCurrentBoard() is not { } board)
            return null;
        if (OnBoardingManager.Instance.GetCurrentStepExpectedWord().Placement is { } asked)
            return Line($"{asked.startingPosition.col},{asked.startingPosition.row}", $"{asked.LastCell.col},{asked.LastCell.row}");
        var word = Choose(board.wordPlacements.FindAll(placement => !board.foundWords.Contains(placement.word)));
        var (first, last) = (word.startingPosition, word.LastCell);
        if (random.Next(2) == 0)
            (first, last) = (last, first);
        return Line($"{first.col},{first.row}", $"{last.col},{last.row}");
    }

    private Vector2[]? FindInBlocks()
    {
        if (Store.GetCurrentBlocksManager()?.SelectableWords is not { Count: > 0 } words)
            return null;
        var word = Choose(words);
        var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
        return Line($"Blocks/{first.Col},{first.Row}", $"Blocks/{last.Col},{last.Row}");
    }

    /// <summary>From letter to letter. Null also when the wheel doesn't have them all.</summary>
    public Vector2[]? FindOnWheel(string word)
    {
        var tiles = UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<LetterTile>();
        var way = new List<Vector2>();
        foreach (var letter in word.ToCapitals())
        {
            if (tiles.Find(tile => tile.Node.GetBelow<Label>()!.Characters == $"{letter}") is not { } tile)
                return null;
            tiles.Remove(tile);
            way.Add(tile.Node.WorldRect.Center);
        }
        return [.. way];
    }

    /// <summary>The open gaps of the saying on the screen.</summary>
    public static List<DropSlot> FindGaps() =>
        UIManager.Instance.GetTopScreen()?.Node.GetAllBelow<DropSlot>().FindAll(static slot => !slot.Gap.IsFilled) ?? [];

    /// <summary>What belongs into a gap.</summary>
    public static WordBlock? FindWordFor(DropSlot slot) =>
        UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<WordBlock>().Find(block => !block.Chip.IsUsed && block.Chip.Word == slot.Gap.Word);

    private Vector2[]? FindGap()
    {
        var slots = FindGaps();
        if (slots.Count == 0)
            return null;
        var slot = Choose(slots);
        return FindWordFor(slot) is { } block ? [block.Node.WorldRect.Center, slot.Node.WorldRect.Center] : null;
    }

    private Vector2[]? Line(string first, string last) =>
        Host.Find(first) is { } from && Host.Find(last) is { } to ? [from.WorldRect.Center, to.WorldRect.Center] : null;

    private T Choose<T>(IReadOnlyList<T> all) => all[random.Next(all.Count)];
}
