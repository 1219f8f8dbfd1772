namespace Tallowmere;

// The buttons below the wall.
public sealed partial class UIGameBlocksScreen
{
    private CommandButton _LetterButton = null!;
    private CommandButton _TileButton = null!;
    private CommandButton _ShuffleButton = null!;

    protected override void OnResourceUpdateGameMode(ResourceUpdateEvent change)
    {
        if (change.Name is WALLET_TYPE.SHUFFLE or WALLET_TYPE.LETTER or WALLET_TYPE.TILE)
            UpdateHints();
    }

    private void BuildHints()
    {
        _LetterButton = Hint(Constants.HintLetter, CommandButtonType.Fan, GenericIcons.Letter, ButtonColor.Blue, LocalizationKeyEnum.LETTER);
        _TileButton = Hint(Constants.HintTile, CommandButtonType.Bomb, GenericIcons.Lettercell, ButtonColor.Coral, LocalizationKeyEnum.TILE);
        _ShuffleButton = Hint(Constants.HintShuffle, CommandButtonType.Hint, GenericIcons.Shuffle, ButtonColor.Violet, LocalizationKeyEnum.SHUFFLE);

        CommandButton Hint(string type, CommandButtonType place, GenericIcons icon, ButtonColor color, LocalizationKeyEnum label)
        {
            var button = AddCommand($"{type}Button", place, icon, color, label);
            button.AddOnClickListener(() => OnHintButtonClicked(type));
            button.SetNotInteractableCallback(static () => AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Locked));
            return button;
        }
    }

    private CommandButton? ButtonOf(string? type) => type switch
    {
        Constants.HintLetter => _LetterButton,
        Constants.HintTile => _TileButton,
        Constants.HintShuffle => _ShuffleButton,
        _ => null,
    };

    private void UpdateHints()
    {
        var config = _Store!.BlocksConfigData;
        // The gates count completed floors.
        UpdateHint(_LetterButton, _Store.ShouldShowHint_Letter(), config.LetterAvailability.levels + 1, config.CoinCostPerLetter, WALLET_TYPE.LETTER);
        UpdateHint(_TileButton, _Store.ShouldShowHint_Tile(), config.TileAvailability.levels + 1, config.CoinCostPerTile, WALLET_TYPE.TILE);
        UpdateHint(_ShuffleButton, _Store.ShouldShowHint_Shuffle(), config.ShuffleAvailability.levels + 1, config.CoinCostPerShuffle, WALLET_TYPE.SHUFFLE);
    }

    private void OnHintButtonClicked(string type)
    {
        if (_Store is not { IsCorrectWordAnimationPlaying: false, IsGameRunning: true, IsWordAnimating: false })
            return;
        AnalyticsManager.LogBlocksGameScreenButtonClicked(AnalyticsManager.BLOCKS_GAME_BUTTONS.HINT);
        Dispatcher.Dispatch(new HintEvent(type));
    }
}
