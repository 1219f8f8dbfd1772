/*
 * Shows how far the next avatar is and lets the player put on one that is listed. A push reads the
 * words needed first, as SetupNextUnlock divides by them, and then builds the list anew from
 * AvatarStore and the saved AvatarData. A tap in the list ends in Wear, which changes only the
 * data in memory; OnPop saves it.
 */
namespace Tallowmere;

/// <summary>The avatars that the player owns, to choose one, and the way to the next.</summary>
public sealed partial class UIProfileAvatarScreen : UIScreen
{
    /// <summary>
    /// Read once per push and kept for language changes; stays 0 when there is no AvatarStore.
    /// </summary>
    private int _InProgressWordsNeeded;

    private static AvatarData Avatars => Vor.AvatarData;

    public override Sorting? Covered => Node.Sorting;

    public override void OnPush(Data? data)
    {
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.EDIT_AVATAR);
        AnalyticsManager.LogAvatarScreenOpened(_Store?.GetCurrentLevelIndex() ?? 0);
        _InProgressWordsNeeded = AvatarStore.HasInstance ? AvatarStore.Instance.GetCurrentRequiredWords() : 0;
        SetupNextUnlock();
        _Scroller.Initialize(BuildScrollData());
        _Scroller.JumpToSelected();
        PushFinished();
    }

    /// <summary>The profile behind this screen comes into sight next, and no longer has to tell of a new avatar.</summary>
    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        Avatars.VisitedNewAvatar = true;
    }

    public override void OnPop()
    {
        Vor.Save();
        PopFinished();
    }

    public override void OnBackButton() => OnCloseButton();

    protected override void OnSetup() { }

    /// <summary>
    /// The unlock text is put together in code, so it has to be written again when the language
    /// changes.
    /// </summary>
    protected override void RegisterScreenEvents() => Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ => SetupNextUnlock());

    private void SetupNextUnlock()
    {
        var isInProgress = AvatarStore.IsAnyAvatarInProgress();
        _NextUnlockFillGroup.Active = isInProgress;
        if (isInProgress)
            _SlotMachine.SetupStatic();
        else
            _SlotMachine.SetupCurrentAvatarStatic();
        _NextUnlockCount.Text = $"{Avatars.WordsFoundForCurrentReward}/{_InProgressWordsNeeded}";
        // Without a requirement the bar is empty instead of dividing by zero. The cast comes
        // before the division to keep the fraction: 30 of 120 words gives 0.25.
        _NextUnlockFill.Value = _InProgressWordsNeeded < 1 ? 0 : (float)Avatars.WordsFoundForCurrentReward / _InProgressWordsNeeded;
        _NextUnlockText.Text = isInProgress
            ? UIAvatarSlotMachine.WordsToGo(MiscellaneousProvider.GetLightGreenColorHex())
            : LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.AVATAR_ALL_UNLOCKED);
    }

    private List<AvatarScrollData> BuildScrollData()
    {
        // The default avatar isn't won, so it gets slot -1, which Describe takes as unlocked with
        // no words needed.
        var avatars = new List<AvatarScrollData> { Describe(AvatarStore.GetDefaultAvatar(), -1) };
        if (!AvatarStore.HasInstance)
            return avatars;
        var order = AvatarStore.Instance.GetOrderedUnlockList();
        // The grid is shuffled by the player's seed, but the words needed depend on the order of
        // winning. So an avatar at place 3 of that order is described with slot 3 wherever the
        // grid shows it. The grid must hold only avatars from that order, as IndexOf gives -1 for
        // others and they would count as unlocked.
        foreach (var avatar in AvatarGridOrder.BuildSemiRandomGridOrder(order, Vor.UserData.Seed))
            avatars.Add(Describe(avatar, order.IndexOf(avatar)));
        return avatars;
    }

    /// <param name="rewardSlot">Its place in the order in which the player wins them.</param>
    private AvatarScrollData Describe(AvatarEnum avatar, int rewardSlot)
    {
        var rules = Vor.RC_SearchAvatarWords;
        var isInProgress = avatar == Avatars.NextAvatarReward;
        return new AvatarScrollData
        {
            Avatar = avatar,
            Icon = AvatarStore.GetSprite(avatar) ?? "",
            IsUnlocked = rewardSlot < 0 || Avatars.UnlockedAvatars.Contains(avatar),
            IsInProgress = isInProgress,
            WordsFound = isInProgress ? Avatars.WordsFoundForCurrentReward : 0,
            WordsNeeded = rewardSlot < 0 ? 0 : AvatarData.GetRequiredWordsForRewardSlot(rewardSlot, rules.progression, rules.first_level_exception),
            IsSelected = avatar == Avatars.CurrentAvatar,
            OnClicked = () => Wear(avatar),
        };
    }

    private void Wear(AvatarEnum avatar)
    {
        // Logged before the change, while CurrentAvatar still holds the old one.
        AnalyticsManager.LogAvatarChanged(Avatars.CurrentAvatar.ToString(), avatar.ToString());
        Avatars.CurrentAvatar = avatar;
        if (!AvatarStore.IsAnyAvatarInProgress())
            _SlotMachine.SetupCurrentAvatarStatic();
    }
}
