namespace Tallowmere;

// The buttons below the board.
public sealed partial class UIGameScreen
{
    private const float LockedSeconds = 1.5f;

    private CommandButton _HintButton = null!;
    private CommandButton _FanButton = null!;
    private CommandButton _BombButton = null!;
    private CommandButton _RotateButton = null!;

    protected override void OnResourceUpdateGameMode(ResourceUpdateEvent change)
    {
        if (change.Name is WALLET_TYPE.HINT or WALLET_TYPE.FAN or WALLET_TYPE.BOMB)
            UpdateHints();
    }

    private void BuildHints()
    {
        _HintButton = Hint("HintButton", CommandButtonType.Hint, GenericIcons.Lettercell, ButtonColor.Blue, LocalizationKeyEnum.HINT, HintType.Letter);
        _FanButton = Hint("FanButton", CommandButtonType.Fan, GenericIcons.Wind, ButtonColor.Leaf, LocalizationKeyEnum.FAN, HintType.Fan);
        _BombButton = Hint("BombButton", CommandButtonType.Bomb, GenericIcons.Fire, ButtonColor.Coral, LocalizationKeyEnum.BOMB, HintType.Bomb);
        _RotateButton = Hint("RotateButton", CommandButtonType.Rotate, GenericIcons.Rotation, ButtonColor.Violet, LocalizationKeyEnum.ROTATE, HintType.Rotate);
        _RotateButton.HideAllValues();

        CommandButton Hint(string name, CommandButtonType type, GenericIcons icon, ButtonColor color, LocalizationKeyEnum label, HintType hint)
        {
            var button = AddCommand(name, type, icon, color, label);
            button.AddOnClickListener(() => OnHintButtonClicked(hint));
            button.SetNotInteractableCallback(() => OnHintLocked(hint));
            return button;
        }
    }

    private CommandButton? ButtonOf(HintType hint) => hint switch
    {
        HintType.Letter => _HintButton,
        HintType.Fan => _FanButton,
        HintType.Bomb => _BombButton,
        _ => null,
    };

    private void UpdateHints()
    {
        var config = _Store!.ConfigData;
        Update(HintType.Letter, config.CoinCostPerHint, WALLET_TYPE.HINT);
        Update(HintType.Fan, config.CoinCostPerFanHint, WALLET_TYPE.FAN);
        Update(HintType.Bomb, config.CoinCostPerBombHint, WALLET_TYPE.BOMB);

        void Update(HintType hint, int price, WALLET_TYPE item) =>
            UpdateHint(ButtonOf(hint)!, SearchHints.IsHintAvailable(hint, daily: false), GetUnlockLevel(hint), price, item);
    }

    private int GetUnlockLevel(HintType hint) => hint switch
    {
        HintType.Letter => _Store!.ConfigData.HintAvailability.levels,
        HintType.Fan => _Store!.ConfigData.FanAvailability.levels,
        HintType.Bomb => _Store!.ConfigData.BombHintAvailability.levels,
        _ => 0,
    };

    private void OnHintButtonClicked(HintType hint)
    {
        if (_Store is { IsCorrectWordAnimationPlaying: false, IsGameRunning: true })
            SearchHints.TryToUseHint(hint);
    }

    private void OnHintLocked(HintType hint)
    {
        if (!CanExitScreen() || GetUnlockLevel(hint) is not (> 0 and var level))
            return;
        _Store!.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.UNLOCK_LEVEL, level) { AnimateText = true, OnScreenDelay = LockedSeconds });
        AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Locked);
        AnalyticsManager.LogHintClickedWhenLocked(hint switch
        {
            HintType.Fan => AnalyticsManager.HINTS.FAN,
            HintType.Bomb => AnalyticsManager.HINTS.BOMB,
            _ => AnalyticsManager.HINTS.HINT,
        });
    }
}
