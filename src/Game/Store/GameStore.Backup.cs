namespace Tallowmere.ZozeVezari;

// The progress of a player with an account is kept outside, and taken up on every machine on which they sign in.
public sealed partial class GameStore
{
    /// <summary>The player is signing in. A backup that is further than this machine is shown before it is taken over.</summary>
    public bool TriggerBackupPopup { get; set; }

    /// <summary>The player hasn't agreed to go on from the backup. Until then, or the next start, nothing takes its place.</summary>
    private bool _IsBackupInQuestion;

    private bool _HasToldOfFailedBackup;

    /// <summary>The time of the backup that this run has taken over last. Nothing in it is new.</summary>
    private long _TakenOver;

    /// <summary>Whose backup can be reached; empty for nobody's.</summary>
    private static string BackupOwner =>
        AuthManager.Instantiated && FirestoreManager.Instantiated && FirebaseManager.Status == FirebaseManager.STATUS.OK
            ? AuthManager.Instance.GetUserID()
            : "";

    /// <summary>Tells the backup what is new here. What is new there comes when the player is at home, or starts the next time.</summary>
    private void BackupUser() => Exchange(takesOver: false);

    /// <summary>Goes on from what was played on all machines.</summary>
    private void RestoreUserData()
    {
        if (!TriggerBackupPopup)
        {
            Exchange(takesOver: true);
            return;
        }
        if (BackupOwner is not { Length: > 0 } player)
            return;
        _IsBackupInQuestion = true;
        FirestoreManager.Instance.DownloadBackupData(player, OnRestoreUserDataCallback);
    }

    private void OnRestoreUserDataCallback(FirestoreManager.UserData? backup)
    {
        TriggerBackupPopup = false;
        if (backup == null
            || GetMapLastLevelCompleted() >= SearchCampaignGameManager.GetLastCompletedLevelInBackup(backup.GetProcessedProgressCampaign()))
        {
            GoOnFromBackup();
            return;
        }
        var data = new UIScreen.Data((Constants.DataValue, backup), (Constants.DataCallback, new Action(GoOnFromBackup)));
        UIManager.Instance.QueuePush(ScreenIDs.BACKUP_SCREEN, data);
    }

    private void GoOnFromBackup()
    {
        _IsBackupInQuestion = false;
        Exchange(takesOver: true);
    }

    private void Exchange(bool takesOver)
    {
        if (_IsBackupInQuestion || BackupOwner is not { Length: > 0 } player)
            return;
        var user = Vor.UserData;
        user.JoinBackup(player);
        var mine = DescribeProgress(player);
        var exchange = new BackupExchange(mine, user.Backup, user.BackupTime);
        // Whatever the backup says of this machine is on its disk first: after a kill it doesn't hold less.
        Vor.SaveAtOnce();
        var saves = SaveQueue.Here;
        FirestoreManager.Instance.UploadBackupData(player, Join, OnExchanged);

        FirestoreManager.UserData Join(FirestoreManager.UserData? last)
        {
            saves.Settle();
            return exchange.Join(last);
        }

        void OnExchanged(FirestoreManager.UserData? joined)
        {
            if (joined == null)
                TellOfFailedBackup();
            else if (BackupOwner == player && user.BelongsToBackup(player))
            {
                var hasNews = takesOver && joined.timestamp != _TakenOver;
                // Whatever is wrong with a backup, the game goes on with what is here.
                if (hasNews)
                    App.Guard(() => GoOnFrom(joined, exchange, player), this);
                Remember(hasNews ? DescribeProgress(player) : mine);
            }
        }
    }

    private void GoOnFrom(FirestoreManager.UserData joined, BackupExchange exchange, string player)
    {
        var before = DescribeProgress(player);
        TakeOverWallet(exchange.TakeWallet(joined, before, Vor.UserData.Backup));
        TakeOver(joined);
        Vor.UserData.BackupTime = _TakenOver = joined.timestamp;
        if (FirestoreManager.Write(DescribeProgress(player)) != FirestoreManager.Write(before))
            TellOfProgress();
    }

    private void TellOfProgress()
    {
        Emit(new BackupLoadedEvent());
        FirestoreManager.Instance.MarkDataAsApplied();
    }

    private static void Remember(FirestoreManager.UserData mine)
    {
        var memory = Vor.UserData.Backup;
        (memory.username, memory.avatar, memory.theme, memory.difficulty) =
            (mine.username ?? "", mine.avatar ?? "", mine.theme ?? "", mine.dynamic_difficulty_str ?? "");
        memory.hasLooks = true;
        Vor.Save();
    }

    /// <summary>Once, and not before the first screen is there.</summary>
    private void TellOfFailedBackup()
    {
        if (!_HasToldOfFailedBackup)
            Run(Tell());
        _HasToldOfFailedBackup = true;

        IEnumerator<Wait> Tell()
        {
            yield return Wait.Until(() => IsOpen);
            ShowBackupFailure(LocalizationKeyEnum.BACKUP_FAILED_TEXT);
        }
    }

    private void ShowBackupFailure(LocalizationKeyEnum advice) =>
        ShowGenericMessagePopup(LocalizationKeyEnum.BACKUP_FAILED_TITLE, LocalizationKeyEnum.None, advice, null);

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
        user.LoadWordsFound(joined.n_words_found, joined.n_extra_words_found);
        SearchCampaignGameManager.RestoreProgressBackup(joined.GetProcessedProgressCampaign());
        SearchCampaignGameManager.SaveProgress();
        ExtraModesStore.Instance.RestoreProgressBackup(
            joined.GetProcessedProgressBlocks(), joined.GetProcessedProgressCompetitive(), joined.GetProcessedProgressDrag());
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
