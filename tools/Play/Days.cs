/*
 * Plays through a number of days and keeps books beside the game. Play takes the wallet as the
 * starting point; each action then works through Until, which repeats taps and moves, interrupts
 * the game at random and waits until it is ready again. Afterwards the action adds its prizes to
 * the expected amounts in _owned, and Check compares them with the wallet. Quests are followed
 * inside Check, because they can be paid during any action. A difference or an endless wait ends
 * the run with an exception.
 */
using System.Linq;

namespace Fernhollow.Play;

/// <summary>
/// A player who opens the gift of each day, wins some of its levels and now and then others of all kinds, loses some, and whom life interrupts at
/// any moment. Whatever was won must be paid once. While coins count twice nobody can keep count, so that time is let pass.
/// </summary>
internal sealed partial class Days(Session session, int seed, System.IO.TextWriter output)
{
    private const int Riches = 10_000;
    /// <summary>
    /// Limits both waiting loops. At 0.2 a turn or more, Until gives up after at least 600 of game
    /// time, and GoHome at 0.1 after at least 300.
    /// </summary>
    private const int MostTurns = 3000;

    /// <summary>All but the minutes of double coins, which are used up by themselves.</summary>
    private const int Items = (int)WALLET_TYPE.DOUBLE_COINS;

    /// <summary>
    /// Three generators with neighbouring seeds keep the choices apart: another draw in one of them
    /// doesn't shift the numbers of the others.
    /// </summary>
    private readonly Random _random = new(seed);
    private readonly Life _life = new(session, new Random(seed + 1));
    private readonly Finger _finger = new(session, new Random(seed + 2));
    /// <summary>
    /// The expected wallet, indexed by WALLET_TYPE with coins at 0. The type of double coins and
    /// whatever lies behind it don't fit in.
    /// </summary>
    private readonly int[] _owned = new int[Items];

    /// <summary>Quests that are done, by their day and number, until they are paid.</summary>
    private readonly Dictionary<(string Day, int Quest), RewardElement> _quests = [];

    /// <summary>
    /// A paid quest may still be listed as completed. Its key stays here so that FollowQuests
    /// doesn't book it again.
    /// </summary>
    private readonly HashSet<(string Day, int Quest)> _paidQuests = [];

    private static GameStore Store => GameStore.Instance;

    private static DailyGameManager Daily => Store.DailyGameManager;

    /// <summary>
    /// The order matters: each instance is touched only after the check that it exists, as a
    /// restart may have taken it away.
    /// </summary>
    private static bool IsReady => UIManager.Instantiated && UIManager.Instance.IsManagerReady && GameStore.HasInstance && Store.IsOpen;

    private HeadlessHost Host => session.Host;

    public void Play(int days)
    {
        _life.WaitFor(() => IsAt(ScreenIDs.HOME_SCREEN), "the way home");
        // The gift of coins comes before the counting below, so it belongs to the starting point
        // and isn't taken for a difference.
        Store.AddWalletElement(WALLET_TYPE.COINS, Riches);
        for (var i = 0; i < Items; i++)
            _owned[i] = Count(i);
        (_avatarWords, _theme) = (AvatarWords, Vor.ConfigData.CurrentTheme);
        for (var day = 1; day <= days; day++)
        {
            _life.Forget();
            var done = new List<string>();
            if (_random.Next(5) > 0)
                done.Add(OpenGift());
            if (HiddenPhraseHandler.HasContentForDaily())
                done.Add(WinPhrase());
            // A day has either a phrase or levels. Without a phrase the number drawn lies between
            // 0 and LevelCount, both included.
            for (var levels = HiddenPhraseHandler.HasContentForDaily() ? 0 : _random.Next(Daily.LevelCount + 1); levels > 0; levels--)
                done.Add(WinStep());
            // Behind the end of the path there must be something of everything on every day.
            var isOver = Store.IsCampaignCompleted();
            if (IsOpen(UserData.ExtraGameModes.Competitive) && (isOver || _random.Next(2) == 0))
                done.Add(WinTimed());
            if (!isOver && _random.Next(2) == 0)
                done.Add(WinLevel());
            if (IsOpen(UserData.ExtraGameModes.Blocks) && (isOver || _random.Next(2) == 0))
                done.Add(WinBlocks());
            if (IsOpen(UserData.ExtraGameModes.Draggable) && (isOver || _random.Next(2) == 0))
                done.Add(WinSaying());
            // This is asked after the day's games, so a further timed level must be left even when
            // one has just been won.
            if (isOver && (!IsOpen(UserData.ExtraGameModes.Competitive) || Vor.DailyMissionsData.ActiveMissions.Count < Vor.daily_missions.missions_count))
                throw _life.Wrong("The day has too little to do.");
            if (_random.Next(3) == 0)
                done.Add(ChangeTheme());
            if (DailyMissionsStore.Instance.HasAnyMissionToCollect() && _random.Next(2) == 0)
                done.Add(ClaimQuests());
            // Going home can collect rewards, so the check has to follow it.
            GoHome();
            Check("the day");
            output.WriteLine($"{day}: {string.Join(", ", done)}{(_life.Story.Length > 0 ? "; " : "")}{_life.Story}");
            // Goes to midnight and up to 19 whole hours beyond. At 22:30 that is 1.5 hours plus 0
            // to 19, which ends between 00:00 and 19:00 of the next day, so no day is skipped.
            session.Run(FormattableString.Invariant($"later {24 - App.Current.Clock.Now.TimeOfDay.TotalHours + _random.Next(20)}"));
            Host.Advance(2);
        }
    }

    private static bool IsOpen(UserData.ExtraGameModes mode) => ExtraModesStore.Instance.HasLevelToPlay(mode);

    /// <summary>
    /// The extra 0.001 hours, 3.6 seconds, lead past the end of the booster instead of just up to
    /// it.
    /// </summary>
    private void LetDoubleCoinsEnd()
    {
        if (CoinBoosterStore.Instance.IsActive)
            session.Run(FormattableString.Invariant($"later {CoinBoosterStore.Instance.GetTimeRemaining().TotalHours + 0.001}"));
    }

    private string OpenGift()
    {
        if (Store.IsCurrentDailyCollected())
            throw _life.Wrong("Today's gift is open already.");
        // Index and prizes are read before the gift is opened, since both depend on the current
        // index.
        var (index, gift) = (Vor.UserData.CurrentDailyRewardIndex, Vor.UserData.DailyRewardLevels[Vor.UserData.CurrentDailyRewardIndex].GetRewards());
        // The taps are tried in turn until one succeeds, from the last step of the way back to the
        // first. So the same line works from whatever screen an interruption leaves behind.
        Until(() => Store.IsCurrentDailyCollected(), () => _life.TryTap("CollectButton") || _life.TryTap("DailyGiftButton") || TryLeave());
        foreach (var prize in gift)
            _owned[(int)prize.Type] += prize.ammount;
        return Check($"gift {index + 1}");
    }

    private string WinPhrase()
    {
        Until(static () => Store.IsDailyChallengeCompleted() && Vor.UserData.WonLevel == null, () =>
            Store.InDailyMode && TryPlay() || _life.TryTap("DailyChallengeButton") || TryLeave());
        _owned[0] += Vor.daily_challenge_quotes.coins_on_complete;
        return Check("phrase");
    }

    private string WinStep()
    {
        // More levels may have been drawn than are left. Nothing was won then, so there is nothing
        // to book or check.
        var step = Daily.GetNextLevelToCollect();
        if (step == null)
            return "no more levels";
        var prizes = step.GetRewards();
        // The index is compared with the count before the level is looked up. On the daily screen
        // only the play button is tried, because TryLeave would lead away from it again.
        Until(() => step.index < Daily.LevelCount && Daily.GetLevel(step.index)!.isCollected && Vor.UserData.WonLevel == null, () =>
            Store.InDailyMode && TryPlay() || (IsAt(ScreenIDs.DAILY_CHALLENGE_SCREEN) ? _life.TryTap("PlayButton") : _life.TryTap("DailyChallengeButton") || TryLeave()));
        foreach (var prize in prizes)
            _owned[(int)prize.Type] += prize.ammount;
        // The last level pays the large coin prize on top of its own: with 5 levels that is index
        // 4.
        if (step.index == Daily.LevelCount - 1)
            _owned[0] += Daily.GetMaxCoinPrize();
        return Check($"level {step.index + 1}");
    }

    /// <summary>
    /// Books nothing itself. FollowQuests, called by Check, finds the collected quests and adds
    /// their rewards.
    /// </summary>
    private string ClaimQuests()
    {
        Until(static () => !DailyMissionsStore.Instance.HasAnyMissionToCollect(), () =>
            _life.TryTap("ClaimAllButton") || _life.TryTap("QuestsTab") || _life.TryTap("DailyMissionsButton") || TryLeave());
        return Check("quests");
    }

    private string WinTimed()
    {
        var level = Store.SearchCompetitiveGameManager.LastCompletedLevelNumber + 1;
        Until(() => Store.SearchCompetitiveGameManager.LastCompletedLevelNumber == level && Vor.UserData.WonLevel == null, () =>
            Store.InSearchCompetitiveMode && TryPlay() || _life.TryTap("CompetitiveModeButton") || TryLeave());
        _owned[0] += Vor.extra_modes.coins_on_win;
        return Check($"timed level {level}");
    }

    /// <summary>
    /// Makes one move in a running game or answers the message after it. True means that something
    /// was tried, even if no word could be found at the moment; false leaves the turn to the
    /// caller's other taps.
    /// </summary>
    private bool TryPlay()
    {
        if (Store.IsGameRunning)
        {
            if (_random.Next(25) == 0)
                Host.Advance(70);
            else if (_random.Next(15) == 0)
                BuyHint();
            else if (_finger.FindWord() is { } word)
                Host.Drag(word);
            return true;
        }
        if (!IsAt(ScreenIDs.MESSAGE_SCREEN))
            return false;
        // More time, another try, or enough of it.
        var coins = Life.Coins;
        var button = new[] { "Offer", "First", "Second" }[_random.Next(3)];
        if (!_life.TryTap(button))
            return false;
        // The coins really spent are booked, and the next line checks the price on its own: 25 for
        // the offer, nothing for the other buttons. From 300 coins the offer must lead to 275.
        _owned[0] -= coins - Life.Coins;
        if (coins - Life.Coins != (button == "Offer" ? 25 : 0))
            throw _life.Wrong($"{button} cost {coins - Life.Coins}.");
        return true;
    }

    /// <summary>
    /// Takes one step towards home. At home it returns false, which lets callers put it last in
    /// their chain of taps.
    /// </summary>
    private bool TryLeave()
    {
        // Home may show what quests have paid over night.
        if (IsAt(ScreenIDs.REWARD_SCREEN) && _life.TryTap("CollectButton"))
            return true;
        return !IsAt(ScreenIDs.HOME_SCREEN) && (_life.TryTap("BackButton") || _life.TryTap("HomeButton") || _life.TryAnswer());
    }

    private void GoHome()
    {
        // Being ready is part of the condition, because the screen alone says too little while the
        // game is starting.
        for (var turn = 0; !IsReady || !IsAt(ScreenIDs.HOME_SCREEN); turn++)
        {
            if (turn > MostTurns)
                throw _life.Wrong("There is no way home.");
            if (IsReady && (_life.TryCloseAd() || TryLeave()))
                Host.Advance(1);
            Host.Advance(0.1);
        }
    }

    /// <summary>
    /// Repeats one step at a time until the goal is reached, and throws when that takes too many
    /// turns. The goal is only asked for while the game is ready, so both functions may use the
    /// store freely. They must look things up anew on each call, since an interruption can come
    /// between two turns.
    /// </summary>
    private void Until(Func<bool> isDone, Func<bool> act)
    {
        for (var turn = 0; !IsReady || !isDone(); turn++)
        {
            if (turn > MostTurns)
                throw _life.Wrong("It doesn't end.");
            // Must come before the step, or a win in it could pay double and no longer match the
            // books.
            if (IsReady)
                LetDoubleCoinsEnd();
            if (IsReady && (_life.TryCloseAd() || act()) && _random.Next(6) == 0)
            {
                // Most that can go wrong does so in the first moments.
                Host.Advance(2 * Math.Pow(_random.NextDouble(), 3));
                _life.Interrupt();
            }
            Host.Advance(0.2);
        }
        // In half of the cases the time just after the goal is disturbed as well, when prizes may
        // still be on their way.
        if (_random.Next(2) == 0)
        {
            Host.Advance(_random.NextDouble() * 8);
            _life.Interrupt();
        }
        _life.WaitFor(() => IsReady, "the game");
    }

    /// <summary>
    /// Returns its argument, so an action can check the books and name itself for the day's line in
    /// one go.
    /// </summary>
    private string Check(string what)
    {
        // Has to come first: a quest paid in the meantime would otherwise look like a surplus in
        // the wallet.
        FollowQuests();
        for (var i = 0; i < Items; i++)
        {
            if (Count(i) != _owned[i])
                throw _life.Wrong($"After {what} there are {Count(i)} {(WALLET_TYPE)i}, not {_owned[i]}.");
        }
        CheckLooks();
        return what;
    }

    /// <summary>Quests are paid when they are claimed, or else when their day is over.</summary>
    private void FollowQuests()
    {
        var data = Vor.DailyMissionsData;
        foreach (var quest in data.ActiveMissions.Where(static quest => quest.IsCompleted))
        {
            // The day is part of the key, so the same quest number on another day counts as a new
            // quest.
            var key = (data.GenerationDate, quest.ID);
            if (!_paidQuests.Contains(key))
                _quests[key] = new RewardElement { Type = quest.RewardType, Amount = quest.RewardAmount };
        }
        foreach (var (key, reward) in _quests)
        {
            // A quest of today waits until it is collected. For one of an earlier day the first
            // half is already false, so it is booked without looking for it among today's quests.
            if (key.Day == data.GenerationDate && !data.GetMissionByDefinitionID(key.Quest)!.IsCollected)
                continue;
            if (reward.Type != RewardType.Coins2X)
                _owned[(int)reward.GetWalletType()] += reward.Amount;
            // A Dictionary allows removal while it is enumerated; adding an entry here would make
            // the loop throw.
            _quests.Remove(key);
            _paidQuests.Add(key);
        }
    }

    /// <summary>What the player has, and what is still to be given.</summary>
    private static int Count(int item) => Store.GetWalletAmount((WALLET_TYPE)item)
        + Vor.UserData.Owed.Where(owed => (int)new RewardElement { Type = owed.type }.GetWalletType() == item).Sum(static owed => owed.amount);

    private static bool IsAt(UIScreen.ID screen) => UIManager.Instantiated && UIManager.Instance.IsTopScreen(screen);
}
