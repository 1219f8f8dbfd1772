using System.Globalization;
using System.Linq;

namespace Fernhollow.Play;

/// <summary>What a player sees of the saying or phrase in play, in every way to play with one.</summary>
internal static class TextPage
{
    private static GameStore Store => GameStore.Instance;

    private static Node? Page => UIManager.Instance.GetScreen(Store.GetCurrentExpectedGameScreen())?.Node;

    /// <summary>Its words, with _ for each letter that is missing. Nothing when the page has gone.</summary>
    public static string Words => Page is not { } page ? "" : Plain(string.Join(' ', Store.GetCurrentGameMode() switch
    {
        GameMode.Connect => [page.FindDeep("Quote")!.Get<Label>()!.Characters],
        GameMode.Draggable => page.GetAllBelow<DropSlot>().ConvertAll(static gap => Letters(gap.Node)),
        GameMode.BlocksQuotes => page.GetAllBelow<MainWord>().FindAll(static word => word.Node.ActiveInTree).ConvertAll(static word => Letters(word.Node)),
        _ => page.GetAllBelow<GameWord>().FindAll(static word => word.Node.ActiveInTree).ConvertAll(static word => word._Text.Characters.Replace(" ", "")),
    }));

    /// <summary>Everything that is written there.</summary>
    public static string Labels => string.Join('\n', Page?.GetAllBelow<Label>().Select(static label => label.Characters) ?? []);

    /// <summary>The words that are still to be found. The level says so, not its page.</summary>
    public static List<string> WordsToFind => Store.GetCurrentGameMode() switch
    {
        GameMode.Connect => Store.HasFoundAllWords() ? [] : [Store.ConnectQuotesGameManager.Wheel!.Answer],
        GameMode.Draggable => Store.ShuffleQuotesGameManager.DragBoard!.Gaps.FindAll(static gap => !gap.IsFilled).ConvertAll(static gap => gap.Word),
        GameMode.BlocksQuotes => Store.GetBlocksActiveLevelSaveData()!.GetWordsToFind(),
        _ => [.. Store.GetCurrentBoard()!.words.Except(Store.GetCurrentBoardFoundWords())],
    };

    /// <summary>A text in the form that all pages have in common: in capitals, and without signs around its words.</summary>
    public static string Plain(string text)
    {
        var letters = string.Concat(text.Where(static sign => char.IsLetterOrDigit(sign) || char.IsWhiteSpace(sign) || sign is '_' or '-' or '’'));
        return string.Join(' ', letters.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ToUpper(CultureInfo.GetCultureInfo(ConfigData.LanguageOfPlay));
    }

    private static string Letters(Node word) =>
        string.Concat(word.GetAllBelow<MainWordLetter>().ConvertAll(static letter => letter.IsLetterVisible ? letter.Node.GetBelow<Label>()!.Characters : "_"));
}
