using System.Linq;

namespace Tallowmere;

// The words that a lesson asks for, and the hand that shows them.
public sealed partial class OnBoardingStep
{
    /// <summary>Chooses the word to find now and lets the hand show it. False when there is none left.</summary>
    /// <param name="args">What the message is filled with.</param>
    private bool FindWordToShow(out string[] args)
    {
        args = [];
        switch (Step)
        {
            case OnBoardingManager.STEP_V2.Level01_SwipeWord:
                if (FindBoardWord() is not { } placement)
                    return false;
                (ExpectedWord, ExpectedWordPlacement) = (placement.word, placement);
                // The last one is for the player alone.
                if (Part.ShowBackground)
                    PlaceHandMotionOnWord(placement);
                args = [Bold(placement.word), Bold(placement.word[..1]), Bold(placement.word[^1..])];
                return true;
            case OnBoardingManager.STEP_V2.Blocks_Swipe or OnBoardingManager.STEP_V2.Blocks_Swipe_Short:
                if (FindBlocksWord() is not { } word)
                    return false;
                ExpectedWord = word.word;
                args = [Bold(word.word), Bold(word.word[..1]), Bold(word.word[^1..])];
                if (Part.ShowBackground)
                    PlaceHandMotionOnWord(word);
                return true;
            case OnBoardingManager.STEP_V2.Level01_Quick:
                manager.Run(manager._example, ShowExamples(), StartMode.Replace);
                return true;
            case OnBoardingManager.STEP_V2.Unlock_Bomb:
                args = [$"{Constants.BombRemoveAmount}"];
                return true;
            case OnBoardingManager.STEP_V2.Draggable_Mode_01:
                ExpectedWord = Read(_ElementToClick);
                args = [Bold(ExpectedWord)];
                return ExpectedWord != "";
            case OnBoardingManager.STEP_V2.Connect_Mode:
                ExpectedWord = string.Concat(_ElementsToHighlight.ConvertAll(Read));
                args = [Bold(ExpectedWord)];
                if (ExpectedWord == "")
                    return false;
                manager._UIHand.UIHandMotionDragWithPath([.. _ElementsToHighlight], default, settings.HandInterval, settings.HandSpeed, settings.HandRotation);
                return true;
            default:
                return true;
        }
    }

    /// <summary>What is written on a piece.</summary>
    private static string Read(Node? piece) => piece?.GetBelow<Label>()?.Characters ?? "";

    private Board.WordPlacement? FindBoardWord() => _CurrentSubStep switch
    {
        0 => Store.GetBoardFirstNonDiagonalWord(includeFound: false),
        1 => Store.GetBoardFirstDiagonalWord(includeFound: false),
        2 => Store.GetBoardFirstReverseWord(includeFound: false),
        _ => Store.GetCurrentLevelFirstWordNotFound(),
    };

    private void PlaceHandMotionOnWord(Board.WordPlacement word)
    {
        if (CellAt(word.startingPosition) is not { } first || CellAt(word.LastCell) is not { } last)
            return;
        // The hand comes from where it covers no letter of the word.
        var rotation = word.verticalDirection == 0 ? 0 : word.horizontalDirection == 0 ? 60 : -25;
        ShowWord(first, last, rotation);
    }

    /// <summary>First one that reads as everybody expects, if there is any, then one that runs to the left. Sayings have what they have.</summary>
    private SelectableWord? FindBlocksWord()
    {
        var words = manager.BlocksWorldGrid?.SelectableWords ?? [];
        return (Step, _CurrentSubStep) switch
        {
            (OnBoardingManager.STEP_V2.Blocks_Swipe, 0) =>
                Find(isVertical: true, isReversed: true) ?? Find(isVertical: false, isReversed: false) ?? words.FirstOrDefault(),
            (OnBoardingManager.STEP_V2.Blocks_Swipe, _) => Find(isVertical: false, isReversed: true),
            _ => words.FirstOrDefault(),
        };

        SelectableWord? Find(bool isVertical, bool isReversed) => words.FirstOrDefault(word => word.isVertical == isVertical && word.isReversed == isReversed);
    }

    private void PlaceHandMotionOnWord(SelectableWord word)
    {
        if (BlockOf(word, 0) is { } first && BlockOf(word, word.word.Length - 1) is { } last)
            ShowWord(first, last, word.isVertical ? 60 : 0);
    }

    private Node? BlockOf(SelectableWord word, int letter)
    {
        var (row, col) = word.CellOf(letter);
        foreach (var item in manager.BlocksWorldGrid!.GridItems)
        {
            if (item.Tile.Row == row && item.Tile.Col == col)
                return item.Node;
        }
        return null;
    }

    private void ShowWord(Node first, Node last, float rotation)
    {
        _spokenOf = [first, last];
        manager._BackgroundRenderer.ShineOn(first, last);
        manager._UIHand.UIHandMotionPointAndDrag(first, last, rotation);
    }

    private Node? CellAt(Position cell)
    {
        if (cell.row >= manager.CharacterItems.Count)
            return null;
        foreach (var item in manager.CharacterItems[cell.row])
        {
            if (item.Col == cell.col)
                return item.Node;
        }
        return null;
    }

    private static string Bold(string word) => $"<b>{Utilities.AsPlainText(word.ToCapitals())}</b>";
}
