namespace Tallowmere;

/// <summary>Speaks of the level that the campaign goes on with, when the player has left it unfinished.</summary>
public abstract class LocalPushOfLevel(LocalPushType type, LocalizationKeyEnum title, LocalizationKeyEnum subtitle) : LocalPush(type, title, subtitle)
{
    protected static int Level => Store.GetNextCampaignLevel();

    /// <summary>Some of its words are found, and some are not. An old level that is played again doesn't count: no notice leads there.</summary>
    protected static Board? Board =>
        Store.SearchCampaignGameManager is { Board: { } board } campaign && campaign.GetLevelIndex() == Level
        && board.foundWords.Count > 0 && board.foundWords.Count < board.words.Count ? board : null;

    /// <summary>The level that the last notice of this kind spoke of; 0 for none.</summary>
    protected abstract int LastLevel { get; }

    public override bool IsAvailable() =>
        base.IsAvailable() && Board != null && Level >= MinimumLevel && (Interval <= 1 || LastLevel == 0 || Level % Interval == 0);
}

/// <summary>So many words are still to find.</summary>
public sealed class LocalPushGame() : LocalPushOfLevel(
    LocalPushType.CompleteLevel, LocalizationKeyEnum.LOCAL_PUSH_GAME_TITLE, LocalizationKeyEnum.LOCAL_PUSH_GAME_TEXT)
{
    protected override int LastLevel => LocalPushManager.Instance.Data.LevelWhenSentLocalPushGame;

    /// <summary>A letter hint waits for whoever comes back through it.</summary>
    private bool BringsHint => GiveHints && SearchHints.IsHintAvailable(HintType.Letter, daily: false);

    public override string GetTitle() =>
        TextOf(LocalizationKeyEnum.LOCAL_PUSH_GAME_TITLE, Board!.words.Count - Board.foundWords.Count, Level);

    public override string GetSubTitle() => BringsHint ? TextOf(LocalizationKeyEnum.LOCAL_PUSH_GAME_TEXT_HINTS) : base.GetSubTitle();

    public override string GetPayload() => base.GetPayload() + (BringsHint ? Constants.HintsSuffix : "");

    public override void Remember(LocalPushData data) => data.LevelWhenSentLocalPushGame = Level;
}

/// <summary>Tells in which direction one of the missing words lies.</summary>
public sealed class LocalPushGameClue() : LocalPushOfLevel(
    LocalPushType.CompleteLevel_WithClue, LocalizationKeyEnum.LOCAL_PUSH_GAME_CLUE_TITLE, LocalizationKeyEnum.LOCAL_PUSH_GAME_CLUE_TEXT)
{
    protected override int LastLevel => LocalPushManager.Instance.Data.LevelWhenSentLocalPushGameClue;

    private static Board.WordPlacement? Word => Board is { } board ? board.wordPlacements.Find(word => !board.foundWords.Contains(word.word)) : null;

    public override bool IsAvailable() =>
        base.IsAvailable() && Word is { } word && word.word != LocalPushManager.Instance.Data.LastWordSentOnLocalPushGameClue;

    public override string GetTitle() => TextOf(LocalizationKeyEnum.LOCAL_PUSH_GAME_CLUE_TITLE, Level);

    public override string GetSubTitle()
    {
        var word = Word!;
        var direction = word switch
        {
            { horizontalDirection: not 0, verticalDirection: not 0 } => LocalizationKeyEnum.LOCAL_PUSH_DIRECTION_DIAGONAL,
            { horizontalDirection: not 0 } => LocalizationKeyEnum.LOCAL_PUSH_DIRECTION_HORIZONTAL,
            _ => LocalizationKeyEnum.LOCAL_PUSH_DIRECTION_VERTICAL,
        };
        return TextOf(SubtitleKey, Utilities.CapitalizeFirstLetter(word.word), TextOf(direction));
    }

    public override void Remember(LocalPushData data) =>
        (data.LevelWhenSentLocalPushGameClue, data.LastWordSentOnLocalPushGameClue) = (Level, Word!.word);
}
