namespace Tallowmere;

/// <summary>An avatar was won: it gets its colours, and the reel turns to the next one. The screen goes by itself.</summary>
public sealed partial class UIAvatarUnlock : UIScreen
{
    private const string SubtitleColor = "#DEDE43";

    private AvatarEnum _UnlockedAvatar;
    private AvatarEnum _NewUnlockAvatar;

    /// <summary>The words about the next avatar are there.</summary>
    private bool _hasSpoken;

    private AvatarEnum Next => _NewUnlockAvatar == AvatarEnum.None ? Vor.AvatarData.NextAvatarReward : _NewUnlockAvatar;

    internal override bool StopsLevel => true;

    public override void OnPush(Data? data)
    {
        _UnlockedAvatar = Read(Constants.DataUnlockedAvatar);
        _NewUnlockAvatar = Read(Constants.DataNewUnlockAvatar);
        _Title.SetLocalizedText(MotivationalStringProvider.GetShortString());
        _Subtitle.Text = Utilities.FormatLastWordWithColor(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.AVATAR_UNLOCK_TEXT), SubtitleColor);
        _hasSpoken = false;
        _SlotMachine.RunAnimation(_UnlockedAvatar, () => Run(Leave()));
        PushFinished();

        AvatarEnum Read(string key) => data != null && data.TryGet(key, out AvatarEnum avatar) ? avatar : AvatarEnum.None;
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup() { }

    protected override void RegisterScreenEvents() => Dispatcher.RegisterObserver<AvatarStore, UpdateMainAvatarEvent>(this, _ =>
    {
        _SlotMachine.TurnTo(AvatarStore.GetSprite(Next));
        SpeakOfNext();
    });

    private void SpeakOfNext()
    {
        _hasSpoken = true;
        _Subtitle.Text = Next == AvatarEnum.None
            ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.AVATAR_ALL_UNLOCKED)
            : UIAvatarSlotMachine.WordsToGo(SubtitleColor);
    }

    /// <summary>What was quicker than the screen's entry waits for it.</summary>
    private IEnumerator<Wait> Leave()
    {
        yield return Wait.Until(() => _PushFinished);
        var hasTurned = _hasSpoken;
        if (!hasTurned)
            SpeakOfNext();
        yield return Wait.Seconds(hasTurned ? LastLook : LastRead);
        OnCloseButton();
    }
}
