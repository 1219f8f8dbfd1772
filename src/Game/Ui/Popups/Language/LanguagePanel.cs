namespace Tallowmere;

/// <summary>What both forms of the choice have in common: two proposals, the list of all languages, and a button that settles it.</summary>
public abstract class LanguagePanel : Component
{
    private readonly List<string> _LanguagesOnMainTab = [];
    private string _CurrentCode = "";
    private bool _IsFirstAppOpen;
    private bool _InitialCallbackSet;

    public TextButton _ConfirmButton { get; set; } = null!;
    public LanguageCellView _MainLanguage { get; set; } = null!;
    public LanguageCellView _SecondLanguage { get; set; } = null!;
    public Label _MoreLanguagesSubtitle { get; set; } = null!;
    public LanguageScrollController _AllLanguagesScroller { get; set; } = null!;

    /// <summary>Closes the window that the panel is in.</summary>
    public Action? _InvokeOnConfirm { get; set; }

    /// <summary>The player would leave a trail behind with the language.</summary>
    protected static bool HasTrail => GameStore.Instance.HasWonCampaignLevel;

    private static string Default =>
        LocalizationManager.Instance.IsLanguageSupported(Vor.init_language.default_language) ? Vor.init_language.default_language : Constants.DefaultLanguageCode;

    private static string Current => Vor.ConfigData.CurrentLanguage;

    public virtual void Initialize(bool isFirstOpen)
    {
        _IsFirstAppOpen = isFirstOpen;
        if (isFirstOpen)
            AnalyticsManager.LogLanguageScreen();
        else
            AnalyticsManager.LogEvent(AnalyticsEvent.EVENT_LANGUAGE_SCREEN_FROM_SETTINGS);
        _CurrentCode = Current;
        _ConfirmButton.AddOnClickListener(OnConfirmButton, clearEvents: true);
        SetupLanguagePanel();
        _AllLanguagesScroller.Initialize();
        SetupStrings();
    }

    public void OnLanguageChanged() => SetupStrings();

    protected virtual void SetupStrings()
    {
        _MoreLanguagesSubtitle.SetLocalizedText(
            LocalizationKeyEnum.X_LANGUAGES, FontKeyEnum.None, false, LocalizationManager.Instance.GetSupportedLanguages().Count);
    }

    /// <summary>Later on, the player's own language stands below the usual one.</summary>
    private void SetupLanguagePanel()
    {
        var proposal = new LanguageProposal(Default, _CurrentCode, _CurrentCode);
        if (_IsFirstAppOpen)
        {
            proposal = LanguageProposal.Make(
                CountryByIP.Country, NativeTools.GetLanguageCode(), NativeTools.GetLanguageTag(), Default, LocalizationManager.Instance.IsLanguageSupported);
            AnalyticsManager.LogInitialLanguageLayout(Vor.init_language.layout_type, proposal.Main, proposal.Second);
            if (!_InitialCallbackSet)
                Dispatcher.Dispatch(new LanguageChangedEvent(proposal.Chosen));
            _InitialCallbackSet = true;
        }
        _LanguagesOnMainTab.Clear();
        _LanguagesOnMainTab.AddRange([proposal.Main, proposal.Second]);
        Show(_MainLanguage, proposal.Main);
        Show(_SecondLanguage, proposal.Second);
        _SecondLanguage.Node.Active = proposal.Second != proposal.Main;

        static void Show(LanguageCellView cell, string code) => cell.SetData(code, LocalizationManager.Instance.GetSupportedLanguageName(code));
    }

    private bool DidLanguageChange() => _CurrentCode != Current;

    private void OnConfirmButton()
    {
        if (_IsFirstAppOpen)
            ReportFirstChoice();
        else if (!DidLanguageChange())
            AnalyticsManager.LogEvent(AnalyticsEvent.EVENT_LANGUAGE_NOT_CHANGED_FROM_SETTINGS);
        _InvokeOnConfirm?.Invoke();
        // The words on the board are those of the old language.
        if (DidLanguageChange() && GameStore.Instance.InGameMode)
            GameStore.Instance.LeaveLevelForHome();
    }

    private void ReportFirstChoice()
    {
        QualityManager.Instance.StopFPSCheck();
        if (!DidLanguageChange())
            AnalyticsManager.LogLanguageNoChanged();
        else if (_LanguagesOnMainTab.Contains(Current))
            AnalyticsManager.LogLanguageChangedOnFirstOptions();
        else
            AnalyticsManager.LogLanguageChangedOnOtherOptions();
        AnalyticsManager.LogInitialLanguageChoice(_LanguagesOnMainTab[0], _LanguagesOnMainTab[1], Current);
    }
}
