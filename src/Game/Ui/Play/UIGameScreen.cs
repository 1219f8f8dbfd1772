namespace Tallowmere;

/// <summary>What stands around the search board: the words to find, the one that is being traced, and the way home.</summary>
public sealed partial class UIGameScreen : UIGameBaseScreen
{
    public override void OnPush(Data? data)
    {
        AudioManager.PlayAllSoundscapes();
        _SelectedWord.Initialize();
        CreateTopWords();
        SetupStrings();
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new UIGameScreenPoppedEvent());
        PopFinished();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Game);
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InitializeGameEvent>(_ => CreateTopWords());
        RegisterEvent<GameStore, WordFoundEvent>(found => OnWordFound(found.FoundWord, found.StartOfGame));
        RegisterEvent<GameStore, SetSelectedWordEvent>(OnSelectedWord);
        RegisterEvent<GameStore, ClearSelectedWordEvent>(_ => _SelectedWord.Clear());
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => _Words.ForEach(static word => word.SetColor()));
        RegisterEvent<GameStore, HideGameUIEvent>(_ => HideInterface());
    }

    /// <summary>The pill has the colour that the word will keep, and stands on the upper edge of the board.</summary>
    private void OnSelectedWord(SetSelectedWordEvent selected)
    {
        var room = App.Own<BoardRoom>();
        _SelectedWord.Node.WorldPosition = new System.Numerics.Vector2(0, room.PageTop + PillAbovePage);
        var color = _Store!.GetGurrentHighlightProfile();
        _SelectedWord.UpdateWord(selected.Word, selected.IsCorrect, selected.IsWrong, Color.Lerp(color.Pattern, color.Outline, 0.2f));
    }

    private void SetupStrings()
    {
        _LevelNumber.Text = LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.LEVEL_X, _Store!.GetCurrentLevelIndex()).ToUpperInvariant();
        _LevelName.Text = _Store.GetCurrentLevelName();
    }
}
