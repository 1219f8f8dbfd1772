namespace Tallowmere;

/// <summary>Every word of the level, in the order of the alphabet. The level stands still meanwhile.</summary>
public sealed partial class UIGameWordListScreen : UIPopup
{
    private readonly List<GameWord> _entries = [];

    protected override bool LeavesBoardReadable => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.WORD_LIST);
        var (store, board) = (_Store!, _Store!.GetCurrentBoard());
        List<string> words = [.. board?.words ?? []];
        words.Sort(LetterCase.Comparer);
        var hidden = store.GetHiddenCharacters();
        foreach (var word in words)
            AddWord(word, hidden.GetValueOrDefault(word), board!.foundWords.Contains(word));
        _LevelName.Text = store.GetCurrentLevelName();
        var (found, all) = store.GetCurrentLevelWords();
        _WordList.Text = Utilities.FormatLastWordWithColor(
            $"{LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.WORD_LIST).ToCapitals()} {found}/{all}", MiscellaneousProvider.GetYellowColorHex());
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        base.OnPop();
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        _entries.ForEach(static entry => entry.Node.DestroyNow());
        _entries.Clear();
    }

    /// <summary>Words of a saying and letters under coins stay a riddle until they are found.</summary>
    private void AddWord(string word, int[]? hidden, bool isFound)
    {
        var entry = App.Templates.Make<GameWord>(GameWord.Template, _Container);
        entry.SetFontSize(_WordFontSize);
        entry.SetText(word, hidden);
        entry.SetWritten(_Store!.GetWrittenWord(word));
        if (isFound)
            entry.SetFoundWord(_Store.GetWordProfile(word), isFoundNow: false);
        else if (_Store.InQuotesMode || _Store.InSearchHiddenPhraseMode)
            entry.SetMystery();
        _entries.Add(entry);
    }
}
