namespace Tallowmere.ZozeVezari;

// The hints of the blocks mode: other places for the blocks, the next letter of a word, and the block where it stands.
public sealed partial class GameStore
{
    public bool ShouldShowHint_Shuffle() => ShouldShowHint(BlocksConfigData.ShuffleAvailability);

    public bool ShouldShowHint_Letter() => ShouldShowHint(BlocksConfigData.LetterAvailability);

    public bool ShouldShowHint_Tile() => ShouldShowHint(BlocksConfigData.TileAvailability);

    /// <summary>Sayings offer every hint; otherwise the floors of the map open one after the other.</summary>
    private bool ShouldShowHint(Availability gate) =>
        ConfigData.ShowAllHints || InQuotesMode
        || (EventsManager.Instance.GetLastFloorCompleted() >= gate.levels && Vor.StatisticsData.TotalSessions >= gate.session);

    private void HintBlocks(string type)
    {
        if (GetCurrentBlocksManager() is not { Wall: { } wall } blocks)
            return;
        var prices = BlocksConfigData;
        var level = wall.Level;
        // While the blocks are being mixed, nobody knows where a word will stand.
        var canHelp = !blocks.IsShuffling && IsGameRunning && !wall.IsLevelCompleted;
        HintRequest? request = type switch
        {
            Constants.HintShuffle => new(type, HintType.None, WALLET_TYPE.SHUFFLE, prices.CoinCostPerShuffle, LocalizationKeyEnum.HINT_FAILED, HintShuffle),
            Constants.HintLetter => new(type, HintType.None, WALLET_TYPE.LETTER, prices.CoinCostPerLetter, LocalizationKeyEnum.HINT_FAILED,
                isPaidWithCoins => HintLetter(isPaidWithCoins, wall.FindHint(level.letterHints)!.Value)),
            Constants.HintTile => new(type, HintType.None, WALLET_TYPE.TILE, prices.CoinCostPerTile, LocalizationKeyEnum.HINT_FAILED,
                isPaidWithCoins => HintTile(isPaidWithCoins, wall.FindHint(level.tileHints)!.Value)),
            _ => null,
        };
        // Who can't pay learns that first.
        if (canHelp && type != Constants.HintShuffle && request?.CanBePaid(this) == true)
            canHelp = wall.FindHint(type == Constants.HintLetter ? level.letterHints : level.tileHints) != null;
        request?.TryPay(this, canHelp);

        void HintShuffle(bool isPaidWithCoins)
        {
            Owe(OwedFor.Hint, 0, RewardType.Shuffle, 1);
            Dispatcher.Dispatch(new HintShuffleEvent());
            Record.AddHintShuffle();
            AnalyticsManager.LogBlocksHintUsed(AnalyticsManager.BLOCKS_HINT.SHUFFLE, isPaidWithCoins);
        }

        void HintLetter(bool isPaidWithCoins, (SelectableWord Word, int Letter) hint)
        {
            Keep(level.letterHints, hint);
            Dispatcher.Dispatch(new BlocksHintLetterEvent(hint.Word, hint.Letter));
            Record.hintLetter++;
            AnalyticsManager.LogBlocksHintUsed(AnalyticsManager.BLOCKS_HINT.LETTER, isPaidWithCoins);
        }

        void HintTile(bool isPaidWithCoins, (SelectableWord Word, int Letter) hint)
        {
            Keep(level.tileHints, hint);
            Dispatcher.Dispatch(new HintTileEvent(hint.Word, hint.Letter));
            Record.AddHintTile();
            AnalyticsManager.LogBlocksHintUsed(AnalyticsManager.BLOCKS_HINT.TILE, isPaidWithCoins);
        }

        // It is saved before it is paid: nobody pays for what a crash takes back.
        void Keep(UDictionary<string, int> hints, (SelectableWord Word, int Letter) hint)
        {
            hints[hint.Word.word] = hint.Letter;
            blocks.SaveProgress();
        }
    }
}
