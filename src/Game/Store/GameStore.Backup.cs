namespace Tallowmere.ZozeVezari;

// The progress of a player with an account is kept outside, and taken up on every machine on which they sign in.
public sealed partial class GameStore
{
    /// <summary>The player is signing in. A backup that is further than this machine is shown before it is taken over.</summary>
    public bool TriggerBackupPopup { get; set; }

    /// <summary>Whose backup can be reached; empty for nobody's.</summary>
    private static string BackupOwner =>
        AuthManager.Instantiated && FirestoreManager.Instantiated && FirebaseManager.Status == FirebaseManager.STATUS.OK
            ? AuthManager.Instance.GetUserID()
            : "";

    private void BackupUser()
    {
        if (BackupOwner is not { Length: > 0 } player)
            return;
        var backup = DescribeProgress(player);
        FirestoreManager.Instance.UploadBackupData(player, backup);
        Vor.UserData.RememberBackup(player, backup.timestamp);
        Vor.Save();
    }

    private void RestoreUserData()
    {
        if (BackupOwner is { Length: > 0 } player)
            FirestoreManager.Instance.DownloadBackupData(player, OnRestoreUserDataCallback);
    }

    private void OnRestoreUserDataCallback(FirestoreManager.UserData? backup)
    {
        if (backup == null)
            return;
        var isAhead = GetMapLastLevelCompleted() < SearchCampaignGameManager.GetLastCompletedLevelInBackup(backup.GetProcessedProgressCampaign());
        var isShown = TriggerBackupPopup && isAhead;
        TriggerBackupPopup = false;
        if (!isShown)
        {
            // Whatever is wrong with a backup, the game goes on with what is here.
            App.Guard(() => TakeOver(backup, isAskedFor: false), this);
            return;
        }
        var data = new UIScreen.Data((Constants.DataValue, backup), (Constants.DataCallback, new Action(() => TakeOver(backup, isAskedFor: true))));
        UIManager.Instance.QueuePush(ScreenIDs.BACKUP_SCREEN, data);
    }

    private FirestoreManager.UserData DescribeProgress(string player)
    {
        var user = Vor.UserData;
        var backup = new FirestoreManager.UserData
        {
            coins = GetWalletAmount(WALLET_TYPE.COINS),
            hint_hint = GetWalletAmount(WALLET_TYPE.HINT),
            hint_fan = GetWalletAmount(WALLET_TYPE.FAN),
            hint_bomb = GetWalletAmount(WALLET_TYPE.BOMB),
            hint_shuffle = GetWalletAmount(WALLET_TYPE.SHUFFLE),
            hint_letter = GetWalletAmount(WALLET_TYPE.LETTER),
            hint_tile = GetWalletAmount(WALLET_TYPE.TILE),
            n_words_found = user.WordsFound,
            n_extra_words_found = user.GetExtraWordsFound(),
            game_points_str = user.GetAllGamePoints(),
            last_level_completed = GetMapLastLevelCompleted(),
            user_id = player,
            language = ConfigData.CurrentLanguage,
            username = user.Username,
            avatar = Vor.AvatarData.CurrentAvatar.ToString(),
            theme = ConfigData.CurrentTheme.ToString(),
            dynamic_difficulty_str = Vor.DynamicDifficultyData.SerializeToBackupString(),
        };
        backup.SetProcessedProgress(SearchCampaignGameManager.GetProgress());
        backup.SetProcessedProgressBlocks(user.GetProgressPerLanguage(UserData.ExtraGameModes.Blocks));
        backup.SetProcessedProgressCompetitive(user.GetProgressPerLanguage(UserData.ExtraGameModes.Competitive));
        backup.SetProcessedProgressDrag(user.GetProgressPerLanguage(UserData.ExtraGameModes.Draggable));
        return backup;
    }

    /// <summary>
    /// Of whatever can be counted the player keeps the larger amount; name and looks are those of the backup. A backup that this machine has
    /// made or taken over before knows nothing of what was spent and changed since then: only what never gets less can come from it.
    /// </summary>
    private void TakeOver(FirestoreManager.UserData backup, bool isAskedFor)
    {
        var user = Vor.UserData;
        user.SetGamePointsViaBackup(backup.game_points_str);
        user.LoadWordsFound(backup.n_words_found, backup.n_extra_words_found);
        SearchCampaignGameManager.RestoreProgressBackup(backup.GetProcessedProgressCampaign());
        SearchCampaignGameManager.SaveProgress();
        ExtraModesStore.Instance.RestoreProgressBackup(
            backup.GetProcessedProgressBlocks(), backup.GetProcessedProgressCompetitive(), backup.GetProcessedProgressDrag());
        if (isAskedFor || !user.KnowsBackup(BackupOwner, backup.timestamp))
        {
            TakeOverBelongings(backup);
            user.RememberBackup(BackupOwner, backup.timestamp);
        }
        Vor.Save();
        Emit(new BackupLoadedEvent());
        FirestoreManager.Instance.MarkDataAsApplied();
    }

    private void TakeOverBelongings(FirestoreManager.UserData backup)
    {
        var (least, most) = DynamicDifficultyHandler.GetDeltaRangeFromTiers(Vor.dynamic_difficulty.difficulty_tiers);
        Vor.DynamicDifficultyData.DeserializeFromBackupString(backup.dynamic_difficulty_str, least, most);
        KeepLarger(WALLET_TYPE.COINS, backup.coins);
        KeepLarger(WALLET_TYPE.HINT, backup.hint_hint);
        KeepLarger(WALLET_TYPE.FAN, backup.hint_fan);
        KeepLarger(WALLET_TYPE.BOMB, backup.hint_bomb);
        KeepLarger(WALLET_TYPE.SHUFFLE, backup.hint_shuffle);
        KeepLarger(WALLET_TYPE.LETTER, backup.hint_letter);
        KeepLarger(WALLET_TYPE.TILE, backup.hint_tile);
        if (UsernameProvider.IsNameValid(backup.username))
            Vor.UserData.Username = backup.username!;
        if (Enum.TryParse<AvatarEnum>(backup.avatar, out var avatar) && AvatarStore.GetSprite(avatar) != null)
            Vor.AvatarData.CurrentAvatar = avatar;
        if (Enum.TryParse<Theme>(backup.theme, out var theme) && Enum.IsDefined(theme) && theme != ConfigData.CurrentTheme)
            Dispatcher.Dispatch(new ChangedThemeEvent(theme));

        void KeepLarger(WALLET_TYPE element, int amount)
        {
            if (GetWalletAmount(element) < amount)
                SetWalletElement(element, amount);
        }
    }
}
