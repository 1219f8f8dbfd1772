namespace Tallowmere.ZozeVezari;

// What the player has won and not been given yet. A celebration only shows it: whatever cuts that off, it is paid, and paid once.
public sealed partial class GameStore
{
    private const int CategoryCoins = 10;

    /// <summary>Notes what will be paid later. It counts from the next save, which is that of the win.</summary>
    public OwedReward Owe(OwedFor source, int level, RewardType type, int amount)
    {
        var owed = new OwedReward { source = source, level = level, type = type, amount = type == RewardType.Coins ? CountCoins(amount) : amount };
        if (amount > 0)
            Vor.UserData.Owed.Add(owed);
        return owed;
    }

    public List<OwedReward> GetOwed(OwedFor source) => Vor.UserData.Owed.FindAll(owed => owed.source == source);

    /// <summary>Pays everything that is owed for something, and strikes it off with the same save. Who has been paid already gets nothing more.</summary>
    public void PayOwed(OwedFor source)
    {
        var rewards = GetOwed(source).ConvertAll(static owed => (new RewardElement { Type = owed.type }.GetWalletType(), owed.amount));
        if (Vor.UserData.Owed.RemoveAll(owed => owed.source == source) > 0)
            AddToWallet([.. rewards]);
    }

    /// <summary>Pays one thing of all that is owed.</summary>
    public void PayOwed(OwedReward owed)
    {
        if (Vor.UserData.Owed.Remove(owed))
            AddToWallet([(new RewardElement { Type = owed.type }.GetWalletType(), owed.amount)]);
    }

    /// <summary>Pays what quests bring in a gift, which only shows it. Double coins would run out while it is closed, and are owed until then.</summary>
    public void PayQuests(List<RewardElement> rewards)
    {
        foreach (var minutes in rewards.FindAll(static reward => reward.Type == RewardType.Coins2X))
            Owe(OwedFor.Quests, 0, minutes.Type, minutes.Amount);
        AddRewards(rewards.FindAll(static reward => reward.Type != RewardType.Coins2X));
    }

    /// <summary>A gift has grown before it was opened: the player is owed what it has become.</summary>
    public void RaiseOwed(OwedFor source, List<RewardElement> rewards)
    {
        Vor.UserData.Owed.RemoveAll(owed => owed.source == source);
        Vor.UserData.Owed.AddRange(rewards.ConvertAll(reward => new OwedReward { source = source, type = reward.Type, amount = reward.Amount }));
        Vor.Save();
    }

    /// <summary>A hint that works a while after it was paid has done so, or will never do so and comes back.</summary>
    public void SettleHint(bool hasWorked)
    {
        if (hasWorked)
            Vor.UserData.Owed.RemoveAll(static owed => owed.source == OwedFor.Hint);
        else
            PayOwed(OwedFor.Hint);
    }

    /// <summary>Pays what a chapter's end brought: the points of its last level, and coins.</summary>
    public void PayChapterEnd()
    {
        PayMapExtraRadiancePoints();
        PayOwed(OwedFor.Chapter);
    }

    /// <summary>
    /// The last run ended before everything was given. What a chapter's end brought waits for its celebration at home, and double coins for a
    /// gift that is still to be shown there.
    /// </summary>
    private void PayWhatWasCutOff()
    {
        PayOwed(OwedFor.Level);
        PayOwed(OwedFor.Notice);
        PayOwed(OwedFor.Gift);
        PayOwed(OwedFor.Flight);
        PayOwed(OwedFor.Hint);
        if (Vor.DailyMissionsData.UntoldRewards.Count == 0)
            PayOwed(OwedFor.Quests);
    }

    /// <summary>Works out what a won level brings besides its points.</summary>
    private void OweRewards(WonLevel won)
    {
        var extra = Vor.extra_modes;
        switch (won.mode)
        {
            case GameMode.SearchCampaign when !won.isReplay:
                if (IsMedalWaitingOnMap(won))
                    Owe(OwedFor.Chapter, won.level, RewardType.Coins, GetCurrentCategoryCoinsReward());
                else if (EndsCategory(won))
                    Owe(OwedFor.Level, won.level, RewardType.Coins, CategoryCoins + GetCurrentCategoryCoinsReward());
                break;
            case GameMode.Daily when !won.isReplay && !InSearchHiddenPhraseMode:
                foreach (var prize in GetCurrentDailyReward() ?? [])
                    Owe(OwedFor.Level, won.level, prize.GetRewardType(), prize.ammount);
                break;
            case GameMode.SearchCompetitive:
                OweForExtraMode(RewardType.Hint, RewardType.Fan, RewardType.Bomb);
                break;
            case GameMode.BlocksCampaign:
                OweForExtraMode(RewardType.Shuffle, RewardType.Letter, RewardType.Tile);
                break;
            case GameMode.Draggable:
                OweForExtraMode(RewardType.Shuffle_Letter);
                break;
        }

        void OweForExtraMode(params ReadOnlySpan<RewardType> hints)
        {
            Owe(OwedFor.Level, won.level, RewardType.Coins, extra.coins_on_win);
            foreach (var hint in hints)
                Owe(OwedFor.Level, won.level, hint, extra.hints_on_win);
        }
    }
}
