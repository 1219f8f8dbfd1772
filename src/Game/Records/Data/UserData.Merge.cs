namespace Tallowmere;

public sealed partial class UserData
{
    /// <summary>
    /// Joins the progress of another copy of this player: what was earned adds up, what was reached stays, and where only one
    /// can stand the further one does. Name, seed and this copy's own unfinished boards stay.
    /// </summary>
    public void MergeFrom(UserData? oldData)
    {
        if (oldData is null)
            return;
        AddAll(_GamePoints, oldData._GamePoints);
        AddAll(_Wallet, oldData._Wallet);
        _Owed.AddRange(oldData._Owed);
        _PendingMapPoints += oldData._PendingMapPoints;
        _WordsFound += oldData._WordsFound;
        _ExtraWordsFound += oldData._ExtraWordsFound;
        _CoinBoosterDeadlineTicks = Math.Max(_CoinBoosterDeadlineTicks, oldData._CoinBoosterDeadlineTicks);
        foreach (var (id, languages) in oldData._SavedBoards)
            _SavedBoards.TryAdd(id, languages);
        for (var i = 0; i < Math.Min(_OnBoardingSteps.Count, oldData._OnBoardingSteps.Count); i++)
            _OnBoardingSteps[i] |= oldData._OnBoardingSteps[i];
        if (CountSolved(_DailyRewardLevels) < CountSolved(oldData._DailyRewardLevels))
        {
            _DailyRewardLevels = oldData._DailyRewardLevels;
            _CurrentDailyRewardIndex = oldData._CurrentDailyRewardIndex;
            _NextDailyReward = oldData._NextDailyReward;
        }
        foreach (var theirs in oldData._ExtraModesLevels)
        {
            _ExtraModesLevels.RemoveAll(mine =>
                mine.Language == theirs.Language && mine.LevelsCompleted.Count < theirs.LevelsCompleted.Count);
            if (!_ExtraModesLevels.Exists(mine => mine.Language == theirs.Language))
                _ExtraModesLevels.Add(theirs);
        }
        foreach (var (mode, level) in oldData._ModesOpenAt)
            _ModesOpenAt[mode] = Math.Min(_ModesOpenAt.GetValueOrDefault(mode, level), level);
        _TriedToShowGameUpdateMessage |= oldData._TriedToShowGameUpdateMessage;
        _Migrated |= oldData._Migrated;
        _LastInviteDay = Math.Max(_LastInviteDay, oldData._LastInviteDay);
    }

    private static void AddAll(UDictionary<string, int> mine, UDictionary<string, int> theirs)
    {
        foreach (var (key, amount) in theirs)
            mine[key] = mine.GetValueOrDefault(key) + amount;
    }

    private static int CountSolved(List<DailyRewardLevel> days) => days.FindAll(day => day.isSolved).Count;

    /// <summary>
    /// Takes over what the first form of saved games held. Files that are missing or unreadable take nothing away, and what
    /// was reached since then stays.
    /// </summary>
    private void TakeOverFirstForm(bool isNewToGifts)
    {
        var (points, boards) = DataLoaderHelper.ConvertGameManagerData();
        _GamePoints[ConfigData.LanguageOfPlay] = Math.Max(GetGamePoints(), points);
        foreach (var (id, board) in boards)
        {
            if (board.foundWords.Count == 0 || board.foundWords.Count < board.words.Count)
                _SavedBoards.TryAdd(id, new() { [ConfigData.LanguageOfPlay] = board });
        }

        var (days, nextReward, dayIndex) = DataLoaderHelper.ConvertDailyRewardData();
        if (isNewToGifts)
        {
            // Without an older save this is the first day, and its gift can be opened at once.
            _NextDailyReward = nextReward.Ticks;
            _CurrentDailyRewardIndex = dayIndex >= 0 && dayIndex < DailyRewardCount ? dayIndex : 0;
            for (var i = 0; i < DailyRewardCount && days.Count == DailyRewardCount; i++)
                _DailyRewardLevels[i].LoadFromString(days[i]);
        }

        foreach (var (element, amount) in DataLoaderHelper.ConvertWalletManagerData())
            _Wallet[element] = Math.Max(GetWalletAmount(element), amount);
        _LastInviteDay = Math.Max(_LastInviteDay, DataLoaderHelper.ConvertSharedButtonsData());
    }
}
