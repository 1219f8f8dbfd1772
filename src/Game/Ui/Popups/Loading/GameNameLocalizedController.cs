namespace Tallowmere;

/// <summary>Shows the game's name in the player's language, and passes on what happens to the screen that it stands on.</summary>
public sealed class GameNameLocalizedController : Component
{
    private bool _Initialized;
    private GameNameLocalized? _CurrentName;

    public static GameNameLocalizedController Build(Node parent) => new Node("GameName", parent).Sized(960, 340).Add<GameNameLocalizedController>();

    /// <summary>Only the first call counts.</summary>
    public void Initialize(bool changeLanguage)
    {
        if (!_Initialized && changeLanguage)
            OnLanguageChanged();
        _Initialized = true;
    }

    /// <summary>Puts up the name of the current language, not yet written, unless it stands there already.</summary>
    public void OnLanguageChanged()
    {
        var code = LocalizationManager.Instance.CurrentLanguageCode;
        if (_CurrentName?.Code == code)
            return;
        Node.DestroyChildren();
        _CurrentName = GameNameLocalized.Build(Node, code);
        _CurrentName.OnLanguageChanged();
    }

    public void OnEntry() => _CurrentName?.PlayEntryAnimation();

    public void OnExit() => _CurrentName?.PlayExitAnimation();

    public void OnFocus() => _CurrentName?.OnFocus();

    public void OnFocusLost() => _CurrentName?.OnFocusLost();

    public void AnimateText() => _CurrentName?.AnimateTopText();
}
