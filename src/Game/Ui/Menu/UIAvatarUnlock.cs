namespace Tallowmere;

/// <summary>An avatar was won: it gets its colours, and the reel turns to the next one. The screen goes by itself.</summary>
public sealed partial class UIAvatarUnlock : UIScreen
{
    private const string SubtitleColor = "#DEDE43";

    private AvatarEnum _UnlockedAvatar;
    private AvatarEnum _NewUnlockAvatar;

    /// <summary>By then the words about the next avatar have been read; 0 as long as they aren't there.</summary>
    private double _readAt;

    private AvatarEnum Next => _NewUnlockAvatar == AvatarEnum.None ? Vor.AvatarData.NextAvatarReward : _NewUnlockAvatar;

    internal override bool StopsLevel => true;

    public override void OnPush(Data? data)
    {
        _UnlockedAvatar = Read(Constants.DataUnlockedAvatar);
        _NewUnlockAvatar = Read(Constants.DataNewUnlockAvatar);
        _Title.SetLocalizedText(MotivationalStringProvider.GetShortString());
        _Subtitle.Text = Utilities.FormatLastWordWithColor(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.AVATAR_UNLOCK_TEXT), SubtitleColor);
        _readAt = 0;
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
        _Subtitle.Text = Next == AvatarEnum.None
            ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.AVATAR_ALL_UNLOCKED)
            : UIAvatarSlotMachine.WordsToGo(SubtitleColor);
        _readAt = App.Clock.Time + FirstLook + _Subtitle.Characters.Length / UIPassingScreen.LettersASecond;
    }

    /// <summary>What was quicker than the screen's entry waits for it.</summary>
    private IEnumerator<Wait> Leave()
    {
        yield return Wait.Until(() => _PushFinished);
        if (_readAt == 0)
            SpeakOfNext();
        yield return Wait.Until(() => App.Clock.Time >= _readAt);
        OnCloseButton();
    }
}
