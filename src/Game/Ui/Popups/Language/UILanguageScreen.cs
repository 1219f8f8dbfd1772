namespace Tallowmere;

/// <summary>
/// Asks for the language of the game. Each tap is heard at once, so that the player sees whether it is the right one; closing the window
/// without confirming takes it back.
/// </summary>
public sealed class UILanguageScreen : UIPopup
{
    private const int Tabs = 1;

    private LanguageList _ContentList = null!;
    private LanguageTabs _ContentTabs = null!;

    /// <summary>The language before the player looked at others.</summary>
    private string _CurrentCode = "";

    private bool _IsFirstAppOpen;

    private LanguagePanel Panel => _ContentTabs.Node.Active ? _ContentTabs : _ContentList;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.LANGUAGE);
        _IsFirstAppOpen = data?.TryGet(Constants.DataValue, out bool isFirst) == true && isFirst;
        _CurrentCode = _Store!.ConfigData.CurrentLanguage;
        if (!_IsFirstAppOpen)
            _Store.ConfigData.LanguageBeforeLook = _CurrentCode;
        var hasTabs = Vor.init_language.layout_type == Tabs;
        (_ContentTabs.Node.Active, _ContentList.Node.Active) = (hasTabs, !hasTabs);
        Panel.Initialize(_IsFirstAppOpen);
        Panel._InvokeOnConfirm = base.OnCloseButton;
        foreach (var button in _CloseButtons)
            button.Node.Active = !_IsFirstAppOpen;
        PushFinished();
    }

    /// <summary>Whatever is spoken now stays.</summary>
    public override void OnPop()
    {
        _Store!.ConfigData.LanguageBeforeLook = "";
        Vor.Save();
        base.OnPop();
    }

    public override void OnBackButton()
    {
        // A new player is asked once, and answers.
        if (!_IsFirstAppOpen)
            OnCloseButton();
    }

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        if (_Store!.ConfigData.CurrentLanguage != _CurrentCode)
            Dispatcher.Dispatch(new LanguageChangedEvent(_CurrentCode));
    }

    internal static void Build(Node root)
    {
        var screen = root.Add<UILanguageScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        (screen._ContentList, screen._ContentTabs) = (LanguageList.Build(window), LanguageTabs.Build(window));
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }

    protected override void RegisterScreenEvents() => RegisterEvent<GameStore, LanguageChangedEvent>(_ => Panel.OnLanguageChanged());

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        if (_IsFirstAppOpen)
            QualityManager.Instance.InitializeFPSCheck();
    }
}
