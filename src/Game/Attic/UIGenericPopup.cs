/*
 * Shows fixed localized texts and runs an optional callback on closing. OnSetup ties the button to
 * OnCloseButton, and the back button goes the same way; OnPush takes the callback and fills in the
 * texts, and OnPop runs it.
 */
namespace Tallowmere;

/// <summary>A window that always says the same: its texts are those of its template.</summary>
public sealed class UIGenericPopup : UIScreen
{
    private Action? _OnCloseCallback;

    public LocalizationKeyEnum _TitleKey { get; set; }
    public LocalizationKeyEnum _MessageKey { get; set; }
    public LocalizationKeyEnum _ContinueKey { get; set; }
    public string[] _MessageArgs { get; set; } = [];

    public Label? _Title { get; set; }
    public Label? _Message { get; set; }
    public TextButton? _ContinueButton { get; set; }

    /// <summary>A bag says what runs when the window closes.</summary>
    public override void OnPush(Data? data)
    {
        // A bag without a callback clears an earlier one, while a null bag leaves it in place.
        if (data != null)
            _OnCloseCallback = data.TryGet(Constants.DataCallback, out Action? callback) ? callback : null;
        // A key of None leaves the label's text untouched; the same holds for the button and the
        // message.
        if (_TitleKey != LocalizationKeyEnum.None)
            _Title.SetLocalizedText(_TitleKey);
        if (_ContinueKey != LocalizationKeyEnum.None)
            _ContinueButton?.Initialize(_ContinueKey);
        if (_MessageKey != LocalizationKeyEnum.None)
            _Message.SetLocalizedText(_MessageKey, FontKeyEnum.None, false, _MessageArgs);
        PushFinished();
    }

    public override void OnPop()
    {
        // Runs before the pop is reported as finished, so an exception in the callback would keep
        // PopFinished from being reached.
        _OnCloseCallback?.Invoke();
        PopFinished();
    }

    public override void OnBackButton() => OnCloseButton();

    protected override void OnSetup() => _ContinueButton?.AddOnClickListener(OnCloseButton);
}
