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
    private void BackupUser()
    {
        // Also when nobody is signed in, or asked: this data may be copied, and what was won before that must not count on both machines.
        if (Vor.UserData.Backup.HasBegun)
        {
            Vor.UserData.Backup.Say(GetSharedWallet());
            Vor.SaveAtOnce();
        }
        Exchange(takesOver: false);
    }

    /// <summary>Goes on from what was played on all machines.</summary>
    private void RestoreUserData()
    {
        if (BackupOwner is not { Length: > 0 } player)
            return;
        if (!TriggerBackupPopup && (_IsBackupInQuestion || Vor.UserData.BelongsToBackup(player)))
        {
            Exchange(takesOver: true);
            return;
        }
        _IsBackupInQuestion = true;
        FirestoreManager.Instance.DownloadBackupData(player, OnRestoreUserDataCallback);
    }

    private void OnRestoreUserDataCallback(FirestoreManager.UserData? backup)
    {
        var isAsked = TriggerBackupPopup;
        TriggerBackupPopup = false;
        // The player may have another name there, but this machine has its share in it, or nobody can say now that it has none.
        if (backup is null or { IsDamaged: true } || backup.shares?.Knows(Vor.UserData.Backup.shares) == true)
            Vor.UserData.RenameBackup(BackupOwner);
        if (backup == null || !isAsked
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
        if (BackupOwner is { Length: > 0 } player)
            Vor.UserData.JoinBackup(player);
        Exchange(takesOver: true);
    }

    private void Exchange(bool takesOver)
    {
        var user = Vor.UserData;
        if (_IsBackupInQuestion || BackupOwner is not { Length: > 0 } player || !user.BelongsToBackup(player))
            return;
        var mine = DescribeProgress(player);
        user.Backup.Begin(mine.GetWallet());
        NoteShare();
        var exchange = new BackupExchange(mine, user.Backup, user.BackupTime, takesOver);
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
                OnBackupFailed(player);
            else if (BackupOwner == player && user.BelongsToBackup(player))
            {
                var hasNews = takesOver && joined.timestamp != _TakenOver;
                // Whatever is wrong with a backup, the game goes on with what is here.
                if (hasNews)
                    App.Guard(() => GoOnFrom(joined, player), this);
                var now = hasNews ? DescribeProgress(player) : mine;
                Remember(now);
                // What had to wait until the machine's name was confirmed.
                if (hasNews && user.Backup.HasToSay(now.GetWallet()))
                    BackupUser();
            }
        }
    }

    private void GoOnFrom(FirestoreManager.UserData joined, string player)
    {
        var before = DescribeProgress(player);
        TakeOverWallet(Vor.UserData.Backup.Take(joined.shares!, before.GetWallet()));
        TakeOver(joined);
        Vor.UserData.BackupTime = _TakenOver = joined.timestamp;
        if (FirestoreManager.Write(DescribeProgress(player)) != FirestoreManager.Write(before))
            TellOfProgress();
    }

    private void OnBackupFailed(string player)
    {
        if (BackupOwner is not { Length: > 0 } owner || owner == player)
            TellOfFailedBackup();
        else if (!_IsBackupInQuestion)
            SignInAgain();
    }

    /// <summary>
    /// The player had signed in here before the backup of another machine arrived, and has its name now. It may be further: that is the same question
    /// as at the first time.
    /// </summary>
    private void SignInAgain()
    {
        _IsBackupInQuestion = true;
        Run(Ask());

        IEnumerator<Wait> Ask()
        {
            yield return Wait.Until(() => IsOpen && !InGameMode);
            TriggerBackupPopup = true;
            RestoreUserData();
        }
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
            ShowBackupFailure(BackupFolder.Here is { IsNobodys: true } ? LocalizationKeyEnum.BACKUP_LOGIN_FAILED : LocalizationKeyEnum.BACKUP_FAILED_TEXT);
        }
    }

    private void ShowBackupFailure(LocalizationKeyEnum advice) =>
        ShowGenericMessagePopup(LocalizationKeyEnum.BACKUP_FAILED_TITLE, LocalizationKeyEnum.None, advice, null);
}
