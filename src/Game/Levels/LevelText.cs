using System.Text;

namespace Tallowmere.ZozeVezari;

/// <summary>Draws a board with letters, for people without a window: the words in capitals, all else in small letters.</summary>
public static class LevelText
{
    /// <summary>A level of the campaign as a new player gets it.</summary>
    public static string OfCampaignLevel(int index)
    {
        if (LevelContent.Current.SearchData.GetLevel(index) is not { } level)
            return $"There is no level {index}.\n";
        level.ProcessInfo();
        var board = level.Board!.GenerateBoardNow(CustomSeedsData.GetCampaignSeed(ConfigData.LanguageOfPlay, index, index).seed);
        return $"{index}: {level.GetCategoryName()}\n{(board == null ? "No board could be made.\n" : Of(board))}";
    }

    public static string Of(Board board)
    {
        var onWords = new HashSet<Position>();
        board.wordPlacements.ForEach(placement => onWords.UnionWith(placement.GetCells()));
        var text = new StringBuilder();
        foreach (var cell in board.boardCharacters)
        {
            var isOnWord = onWords.Contains(new Position(cell.row, cell.col));
            text.Append(' ').Append(isOnWord ? cell.character.ToCapital() : cell.character.ToSmallLetter());
            if (cell.col == board.cols - 1)
                text.Append('\n');
        }
        text.Append(' ').AppendJoin(", ", board.words);
        if (board.extraWords.Count > 0)
            text.Append("; and ").AppendJoin(", ", board.extraWords);
        return text.Append('\n').ToString();
    }
}
