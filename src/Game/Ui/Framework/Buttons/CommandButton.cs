namespace Tallowmere;

/// <summary>
/// A button below a board: a hint, or coins for watching something. It shows what one use costs or how many uses the player
/// has, and a padlock while the hint is not won yet. The screen that owns it knows the numbers.
/// </summary>
public sealed class CommandButton : UIButton
{
    private LocalizationKeyEnum _LabelKey;
    private FontKeyEnum _LabelFont;
    private FontKeyEnum _CostFont;
    private FontKeyEnum _StackFont;
    private string _CostLabelValue = "";
    private string _StackLabelValue = "";
    private string? _LabelArgs;
    private LocalizationKeyEnum _padlockKey;
    private string[] _padlockArgs = [];
    private bool _Visible = true;
    private Action? _OnNotInteractableCallback;

    public CommandButtonType Type { get; set; }

    public Label? _Label { get; set; }

    /// <summary>Holds the price.</summary>
    public Node? _CostContainer { get; set; }
    public Label? _CostLabel { get; set; }

    /// <summary>Holds the number of uses that the player has.</summary>
    public Node? _StackContainer { get; set; }
    public Label? _StackLabel { get; set; }

    public Node? _PadlockContainer { get; set; }
    public Label? _PadlockLabel { get; set; }

    public ButtonIcon Icon { get; } = new();

    public Button MainButton => Button;

    /// <summary>Whether the button is there: it comes by its intro and goes by its outro.</summary>
    public bool IsVisible => _Visible;

    public void Initialize(LocalizationKeyEnum labelKey, FontKeyEnum labelFont = FontKeyEnum.None)
    {
        (_LabelKey, _LabelFont) = (labelKey, labelFont);
        _IsInteractable = true;
        OnLanguageChanged();
    }

    public void Initialize(
        LocalizationKeyEnum labelKey, FontKeyEnum labelFont, int cost, FontKeyEnum costFont, int stack, FontKeyEnum stackFont, bool showStack,
        params ReadOnlySpan<string> args)
    {
        (_CostFont, _StackFont) = (costFont, stackFont);
        if (args.Length > 0)
            _LabelArgs = args[0];
        Initialize(labelKey, labelFont);
        UpdateValues(cost, stack, showStack);
    }

    /// <summary>Shows the price, or with <paramref name="showStack"/> the number of uses. A locked button keeps what it has.</summary>
    public void UpdateValues(int cost, int stack, bool showStack, bool plusSign = false)
    {
        if (!_IsInteractable)
            return;
        _CostLabelValue = plusSign ? $"+ {cost}" : $"{cost}";
        _StackLabelValue = $"{stack}";
        _CostContainer?.Active = !showStack;
        _StackContainer?.Active = showStack;
        OnLanguageChanged();
    }

    public void HideAllValues()
    {
        _CostContainer?.Active = false;
        _StackContainer?.Active = false;
    }

    public void UpdateLabelKey(LocalizationKeyEnum labelKey, params ReadOnlySpan<string> args)
    {
        _LabelKey = labelKey;
        if (args.Length > 0)
            _LabelArgs = args[0];
        OnLanguageChanged();
    }

    /// <summary>What a click on the locked button does.</summary>
    public void SetNotInteractableCallback(Action? callback) => _OnNotInteractableCallback = callback;

    public void SetIcon(string main, string? shadow = null) => Icon.Set(main, shadow);

    /// <summary>Puts a padlock on the button, with a text such as the level that opens it.</summary>
    public void LockButton(LocalizationKeyEnum padlock, params ReadOnlySpan<string> args)
    {
        _IsInteractable = false;
        HideAllValues();
        _PadlockContainer?.Active = true;
        (_padlockKey, _padlockArgs) = (padlock, [.. args]);
        OnLanguageChanged();
    }

    /// <summary>Takes the padlock away. The values come back with <see cref="UpdateValues"/>.</summary>
    public void UnlockButton()
    {
        _IsInteractable = true;
        Button.Interactable = true;
        _PadlockContainer?.Active = false;
    }

    public override void PlayIntroAnimation()
    {
        if (_Visible)
            return;
        _Visible = true;
        base.PlayIntroAnimation();
    }

    public override void PlayOutroAnimation()
    {
        if (!_Visible)
            return;
        _Visible = false;
        base.PlayOutroAnimation();
    }

    protected override void OnNotInteractable() => _OnNotInteractableCallback?.Invoke();

    protected override void OnLanguageChanged()
    {
        if (_LabelKey != LocalizationKeyEnum.None)
            _Label.SetLocalizedText(_LabelKey, _LabelFont, false, _LabelArgs);
        _CostLabel.SetLocalizedTextLiteral(_CostLabelValue, _CostFont);
        _StackLabel.SetLocalizedTextLiteral(_StackLabelValue, _StackFont);
        if (_padlockKey != LocalizationKeyEnum.None)
            _PadlockLabel.SetLocalizedText(_padlockKey, FontKeyEnum.None, false, _padlockArgs);
    }
}
