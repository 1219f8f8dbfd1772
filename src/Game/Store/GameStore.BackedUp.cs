using System.Linq;

namespace Tallowmere.ZozeVezari;

// What a backup holds of the player's progress, and how it is taken over from one.
public sealed partial class GameStore
{
    /// <summary>
    /// What is earned or spent goes into this machine's share at once, and with it onto the disk: this data may be copied, or put back, at any moment.
    /// Only while the game opens it waits, for the backup to confirm the machine's name.
    /// </summary>
    private void NoteShare()
    {
        var memory = Vor.UserData.Backup;
        if (memory.IsNamed || (IsOpen && memory.HasBegun))
            memory.Say(GetSharedWallet());
    }

    private int[] GetSharedWallet() => [.. FirestoreManager.UserData.Wallet.Select(GetWalletAmount)];

    private FirestoreManager.UserData DescribeProgress(string player)
    {
        var user = Vor.UserData;
        var backup = new FirestoreManager.UserData
        {
            n_words_found = user.WordsFound,
            n_extra_words_found = user.GetExtraWordsFound(),
            game_points_str = user.GetAllGamePoints(),
            last_level_completed = GetMapLastLevelCompleted(),
            user_id = player,
            language = ConfigData.CurrentLanguage,
            username = user.Username,
            avatar = Vor.AvatarData.CurrentAvatar.ToString(),
            avatars = string.Join(';', Vor.AvatarData.UnlockedAvatars),
            theme = ConfigData.CurrentTheme.ToString(),
            dynamic_difficulty_str = Vor.DynamicDifficultyData.SerializeToBackupString(),
        };
        backup.SetWallet(GetSharedWallet());
        backup.SetProcessedProgress(SearchCampaignGameManager.GetProgress());
        backup.SetProcessedProgressBlocks(ExtraModesStore.GetProgress(UserData.ExtraGameModes.Blocks));
        backup.SetProcessedProgressCompetitive(ExtraModesStore.GetProgress(UserData.ExtraGameModes.Competitive));
        backup.SetProcessedProgressDrag(ExtraModesStore.GetProgress(UserData.ExtraGameModes.Draggable));
        return backup;
    }

    /// <summary>What was reached on any machine is reached here, too.</summary>
    private void TakeOver(FirestoreManager.UserData joined)
    {
        var user = Vor.UserData;
        user.SetGamePointsViaBackup(joined.game_points_str);
        BrainLogicStore.Instance.TakeUpRank();
        user.LoadWordsFound(joined.n_words_found, joined.n_extra_words_found);
        SearchCampaignGameManager.RestoreProgressBackup(joined.GetProcessedProgressCampaign());
        SearchCampaignGameManager.SaveProgress();
        ExtraModesStore.Instance.RestoreProgressBackup(
            joined.GetProcessedProgressBlocks(), joined.GetProcessedProgressCompetitive(), joined.GetProcessedProgressDrag());
        AvatarStore.Win([joined.avatar ?? "", .. joined.GetAvatars()]);
        TakeOverLooks(joined);
        Vor.Save();
    }

    private void TakeOverWallet(int[] amounts)
    {
        for (var i = 0; i < amounts.Length; i++)
        {
            if (FirestoreManager.UserData.Wallet[i] is var element && GetWalletAmount(element) != amounts[i])
                SetWalletElement(element, amounts[i]);
        }
    }

    private void TakeOverLooks(FirestoreManager.UserData joined)
    {
        var (least, most) = DynamicDifficultyHandler.GetDeltaRangeFromTiers(Vor.dynamic_difficulty.difficulty_tiers);
        Vor.DynamicDifficultyData.DeserializeFromBackupString(joined.dynamic_difficulty_str, least, most);
        if (UsernameProvider.IsNameValid(joined.username))
            Vor.UserData.Username = joined.username!;
        if (Enum.TryParse<AvatarEnum>(joined.avatar, out var avatar) && AvatarStore.GetSprite(avatar) != null)
            Vor.AvatarData.CurrentAvatar = avatar;
        if (Enum.TryParse<Theme>(joined.theme, out var theme) && Enum.IsDefined(theme) && theme != ConfigData.CurrentTheme)
            Dispatcher.Dispatch(new ChangedThemeEvent(theme));
    }
}
