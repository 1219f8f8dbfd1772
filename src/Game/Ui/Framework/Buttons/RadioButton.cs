namespace Tallowmere;

/// <summary>One of several choices. Its clips are 0 off at once, 1 on, 2 off and 3 on at once.</summary>
public sealed class RadioButton : UIButton
{
    private LocalizationKeyEnum _MainTextKey;
    private FontKeyEnum _MainFontKey;
    private string _Literal = "";

    public Label? _LabelText { get; set; }

    /// <summary>What the choice stands for, in the words of its owner.</summary>
    public string Key { get; private set; } = "";

    public bool IsOn { get; private set; } = true;

    public void SetKey(string key) => Key = key;

    public void Initialize(LocalizationKeyEnum mainKey, bool state, FontKeyEnum mainFont = FontKeyEnum.None)
    {
        (_MainTextKey, _MainFontKey) = (mainKey, mainFont);
        SetToggle(state, instant: true);
        OnLanguageChanged();
    }

    public void InitializeLiteral(string literal, bool state, FontKeyEnum mainFont = FontKeyEnum.None)
    {
        (_Literal, _MainFontKey) = (literal, mainFont);
        SetToggle(state, instant: true);
        OnLanguageChanged();
    }

    public void SetToggle(bool state, bool instant = false)
    {
        if (state == IsOn && !instant)
            return;
        IsOn = state;
        _AnimationHelper?.PlayClip((state, instant) switch
        {
            (false, true) => 0,
            (true, false) => 1,
            (false, false) => 2,
            (true, true) => 3,
        });
    }

    protected override void OnLanguageChanged()
    {
        if (_Literal != "")
            _LabelText.SetLocalizedTextLiteral(_Literal, _MainFontKey);
        else if (_MainTextKey != LocalizationKeyEnum.None)
            _LabelText.SetLocalizedText(_MainTextKey, _MainFontKey);
    }
}
