namespace Tallowmere;

/// <summary>Lists the words that were found in the level, and explains them.</summary>
public sealed partial class UIDictionaryScreen : UIPopup
{
    private const float _DefinitionFadeSpeed = 0.15f;

    private readonly RoutineSlot _DefinitionHandle = new();
    private readonly List<DictionaryWord> _WordList = [];

    /// <summary>The found words in the order of the alphabet.</summary>
    private List<string> _DictionaryWords = [];

    /// <summary>The place of the word that is explained; −1 for none.</summary>
    private int _SelectedWordIndex = -1;

    private string _SelectedWord => _SelectedWordIndex < 0 ? "" : _DictionaryWords[_SelectedWordIndex];

    internal override bool ReplacesButtons => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.DICTIONARY);
        _SelectedWordIndex = -1;
        _DictionaryWords = [.. _Store!.GetFoundWords(sortAlphabetically: true)];
        SetupWordsListPanel();
        SetupDictionaryPanel();
        _Pages.GoTo(WordsListPage, atOnce: true);
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        base.OnPop();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _ReportErrorButton.AddOnClickListener(OnReportErrorButton);
        _DictionaryWordsContainer.SetupArrows(() => Turn(-1), () => Turn(1));
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        _WordList.ForEach(static word => word.Node.DestroyNow());
        _WordList.Clear();
        _DictionaryWordsContainer.Clear();
    }

    /// <summary>Bonus words first, then those of the level.</summary>
    private void SetupWordsListPanel()
    {
        var extra = _Store!.GetExtraWordsFound();
        for (var i = 0; i < _DictionaryWords.Count; i++)
        {
            var place = i;
            var group = extra.Contains(_DictionaryWords[i]) ? _ExtraWords : _LevelWords;
            _WordList.Add(DictionaryWord.Build(group, _DictionaryWords[i], () => OnWordListedClicked(place)));
        }
        foreach (var group in new[] { _ExtraWords, _LevelWords })
            group.Parent!.Active = group.Children.Count > 0;
    }

    private void SetupDictionaryPanel()
    {
        var hasDictionary = _Store!.DoesCurrentCategoryHaveDictionary();
        (_MainContainer.Active, _NoDictionaryContainer.Active) = (hasDictionary, !hasDictionary);
        _DictionaryDefinitionText.Text = "";
        _ReportErrorButton.SetInteractable(false);
        if (!hasDictionary)
            return;
        _DictionaryWordsContainer.Setup(_DictionaryWords, OnWordClicked);
        if (_DictionaryWords.Count > 0)
            OnWordClicked(0);
    }

    private void OnWordListedClicked(int index)
    {
        _Pages.GoTo(DictionaryPage);
        if (_MainContainer.Active)
            OnWordClicked(index);
    }

    private void OnWordClicked(int index)
    {
        if (index == _SelectedWordIndex)
            return;
        _SelectedWordIndex = index;
        _DictionaryWordsContainer.SelectWord(index);
        for (var i = 0; i < _WordList.Count; i++)
            _WordList[i].Choose(i == index);
        Run(_DefinitionHandle, UpdateCurrentDefinition(_SelectedWord), StartMode.Replace);
    }

    /// <summary>From the last word on to the first, and back.</summary>
    private void Turn(int step)
    {
        if (_DictionaryWords.Count > 0)
            OnWordClicked((_SelectedWordIndex + step + _DictionaryWords.Count) % _DictionaryWords.Count);
    }

    private IEnumerator<Wait> UpdateCurrentDefinition(string word)
    {
        var definitions = DefinitionsManager.Instance;
        // The very first word opens the dictionary, which takes a moment: it can use the one in which the last text goes.
        var definition = definitions.GetWordDefinition(word);
        var text = _DictionaryDefinitionText.Node;
        text.FadeTo(0, _DefinitionFadeSpeed);
        yield return Wait.Seconds(_DefinitionFadeSpeed);
        definition ??= definitions.GetWordDefinition(word);
        Show(definition);
        if (definition == null)
        {
            definitions.GetDefinition(word, found =>
            {
                if (word == _SelectedWord)
                    Show(found);
            });
        }
        _DefinitionScroll.Offset = default;
        _ReportErrorButton.SetInteractable(true);
        text.FadeTo(1, _DefinitionFadeSpeed);
        AnalyticsManager.LogDictionaryConsulted(_Store!.GetCurrentLevelIndex(), GameStore.GetCurrentLanguage(), word);
    }

    private void Show(WordDefinition? definition) => _DictionaryDefinitionText.Text =
        definition?.GetDefinitionColorString(MiscellaneousProvider.GetDarkGreenDictionaryColorHex())
        ?? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.NO_DEFINITION);

    private void OnReportErrorButton()
    {
        StepAsideFor(ScreenIDs.REPORT_ERROR_SCREEN, new Data((Constants.DataValue, _SelectedWord)));
    }
}
