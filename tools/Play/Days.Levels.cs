/*
 * Adds to the daily player the levels started from home, the buying of hints and the change of
 * theme. A method that wins something reads what the win is worth, lets Until repeat small steps
 * until the win is registered, adds the worth to the expected amounts and ends with Check. Check
 * compares these with the real wallet and calls CheckLooks for the avatar words and the theme.
 * BuyHint is reached from TryPlay in the midst of a game and leaves the comparison to the next
 * Check.
 */
using System.Linq;
using Tallowmere;
using Tallowmere.ZozeVezari;
using ZuzoroRividaDuv;

namespace Fernhollow.Play;

// The levels from home: of the campaign, of blocks, and sayings. Their marked words count for avatars, and hidden letters pay.
internal sealed partial class Days
{
    /// <summary>
    /// The expected count. Play takes it over from the game once, and after that only WinLevel
    /// raises it.
    /// </summary>
    private int _avatarWords;
    private Theme _theme;

    /// <summary>All words that have counted for an avatar so far.</summary>
    private static int AvatarWords
    {
        get
        {
            // The game keeps only the words for the current reward, so those of the finished slots
            // are added. With ProgressionIndex 2, slots that needed 5 and 10 words, and 3 words
            // since, the sum is 18.
            var (data, rules) = (Vor.AvatarData, Vor.RC_SearchAvatarWords);
            return data.WordsFoundForCurrentReward + Enumerable.Range(0, data.ProgressionIndex)
                .Sum(slot => AvatarData.GetRequiredWordsForRewardSlot(slot, rules.progression, rules.first_level_exception));
        }
    }

    /// <summary>
    /// Wins the next campaign level and books its coins, one more for each hidden letter, and its
    /// marked words.
    /// </summary>
    private string WinLevel()
    {
        var level = Store.GetNextCampaignLevel();
        var (worth, hidden, marked) = (Campaign.WorthOf(level), 0, 0);
        Until(() => Store.SearchCampaignGameManager.LastCompletedLevelNumber >= level && Vor.UserData.WonLevel == null, () =>
        {
            if (Store.InSearchCampaignMode && Store.IsGameRunning && Store.GetCurrentLevelIndex() == level)
            {
                // Both numbers are read again on each turn while the level runs, and replaced
                // rather than summed. What was seen last remains for the booking after the win,
                // and a level that is begun again doesn't count twice.
                hidden = Store.GetHiddenCharacters().Values.Sum(static letters => letters.Length);
                marked = Store.InSearchXPWordsMode ? AvatarStore.GetXPWordsForLevel(level, Store.CurrentGameManager!.CurrentBoard!).Count : 0;
            }
            return (Store.InSearchCampaignMode && TryPlay()) || (IsAt(ScreenIDs.HOME_SCREEN) && _life.TryTap("PlayButton")) || TryLeave();
        });
        _owned[0] += worth + hidden;
        _avatarWords += marked;
        return Check($"level {level} with {hidden} hidden letters and {marked} words for an avatar");
    }

    private string WinBlocks()
    {
        var floor = Store.BlocksCampaignGameManager.LastCompletedLevelNumber + 1;
        WinBeside(Store.BlocksCampaignGameManager, floor, "BlocksModeButton");
        return Check($"floor {floor}");
    }

    private string WinSaying()
    {
        var saying = Store.ShuffleQuotesGameManager.LastCompletedLevelNumber + 1;
        WinBeside(Store.ShuffleQuotesGameManager, saying, "DraggableModeButton");
        return Check($"saying {saying}");
    }

    /// <summary>
    /// Wins a level outside the campaign. The door is the button at home that opens this way to
    /// play.
    /// </summary>
    private void WinBeside(BaseGameManager mode, int level, string door)
    {
        // The type is kept instead of the manager itself, so that Here can look up the present one
        // on each turn.
        var (way, bonusWords) = (mode.GetType(), 0);
        // After a restart the managers are others.
        Until(() => Here()!.LastCompletedLevelNumber >= level && Vor.UserData.WonLevel == null, () =>
        {
            var isHere = Store.CurrentGameManager == Here();
            if (isHere && Store.InGameMode)
                bonusWords = Math.Max(bonusWords, Store.GetExtraWordsFound().Count);
            return (isHere && TryPlay()) || (IsAt(ScreenIDs.HOME_SCREEN) && _life.TryTap(door)) || TryLeave();
        });
        _owned[0] += Vor.extra_modes.coins_on_win + bonusWords * Vor.extra_words.prize_coins;

        BaseGameManager? Here() => way == typeof(BlocksCampaignGameManager) ? Store.BlocksCampaignGameManager : Store.ShuffleQuotesGameManager;
    }

    /// <summary>What is paid works at once, or never was paid.</summary>
    private void BuyHint()
    {
        // Prices come from the settings of the present way to play. Other ways offer no hints
        // here, and the empty list ends the method.
        var (search, blocks) = (Store.ConfigData, Store.BlocksConfigData);
        (string Button, WALLET_TYPE Item, int Price)[] hints = Store.InSearchMode
            ? [("HintButton", WALLET_TYPE.HINT, search.CoinCostPerHint), ("FanButton", WALLET_TYPE.FAN, search.CoinCostPerFanHint),
                ("BombButton", WALLET_TYPE.BOMB, search.CoinCostPerBombHint)]
            : Store.InBlocksMode ? [("LetterButton", WALLET_TYPE.LETTER, blocks.CoinCostPerLetter), ("TileButton", WALLET_TYPE.TILE, blocks.CoinCostPerTile)]
            : [];
        // The coins of a word that was just found are still to come.
        if (hints.Length == 0 || Store.IsCorrectWordAnimationPlaying)
            return;
        var (button, item, price) = hints[_random.Next(hints.Length)];
        // This must be read before buying, because the purchase may use up the last one.
        var isHeld = Store.HasWalletElement(item);
        if (!_life.TryBuy(button, item, price))
            return;
        // One item goes if the player had it, otherwise its price in coins, which are at index 0.
        // With a price of 100 and no hint held, the coins fall by 100 and the hints stay as they
        // are.
        _owned[isHeld ? (int)item : 0] -= isHeld ? 1 : price;
        if (_random.Next(2) == 0)
            _life.Interrupt();
    }

    private string ChangeTheme()
    {
        // The choice may fall on the theme that is already set. It is noted before the command
        // runs, so that CheckLooks has something to compare with.
        _theme = (Theme)_random.Next(3);
        session.Run($"theme {_theme}");
        if (_random.Next(2) == 0)
            _life.Interrupt();
        _life.WaitFor(() => IsReady, "the game");
        return Check($"{_theme}");
    }

    /// <summary>
    /// Runs at the end of Check, and so also after actions that should change neither the words nor
    /// the theme.
    /// </summary>
    private void CheckLooks()
    {
        if (AvatarWords != _avatarWords)
            throw _life.Wrong($"{AvatarWords} words have counted for avatars, not {_avatarWords}.");
        if (Vor.ConfigData.CurrentTheme != _theme)
            throw _life.Wrong($"The theme is {Vor.ConfigData.CurrentTheme}, not {_theme}.");
    }
}
