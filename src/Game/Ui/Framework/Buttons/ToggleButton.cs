namespace Tallowmere;

/// <summary>
/// Something that is on or off, with a name and a line of explanation. A click changes nothing by itself: whoever owns the
/// setting says what the button shows. Its looks follow the number "State" of the animator beside it: 0 is on, 1 is off.
/// </summary>
public sealed class ToggleButton : UIButton
{
    private LocalizationKeyEnum _MainTextKey;
    private LocalizationKeyEnum _SecondaryTextKey;
    private FontKeyEnum _MainFontKey;
    private FontKeyEnum _SecondaryFontKey;

    public Label? _LabelMainText { get; set; }
    public Label? _LabelSecondaryText { get; set; }
    public Ease _StateSwitchEase { get; set; } = Eases.OutQuad;

    public bool IsOn { get; private set; } = true;

    private Animator Animator => Button.Node.GetOrAdd<Animator>();

    public void Initialize(
        LocalizationKeyEnum mainKey, LocalizationKeyEnum secondaryKey, bool state, float transitionTime,
        FontKeyEnum mainFont = FontKeyEnum.None, FontKeyEnum secondaryFont = FontKeyEnum.None)
    {
        (_MainTextKey, _SecondaryTextKey, _MainFontKey, _SecondaryFontKey) = (mainKey, secondaryKey, mainFont, secondaryFont);
        SetToggle(state, transitionTime, instant: true);
        OnLanguageChanged();
    }

    public void InitializeLiteral(string mainText, string secondaryText, bool state, float transitionTime)
    {
        _LabelMainText?.Text = mainText;
        _LabelSecondaryText?.Text = secondaryText;
        SetToggle(state, transitionTime, instant: true);
    }

    public void SetToggle(bool state, float transitionTime, bool instant = false)
    {
        IsOn = state;
        var goal = state ? 0f : 1f;
        App.Tweens.Stop(this);
        if (instant)
            Show(goal);
        else
            App.Tweens.To(() => Animator.GetFloat(Constants.FLOAT_STATE), goal, transitionTime, Show).Ease(_StateSwitchEase).On(this);
    }

    protected override bool MayFollow => true;

    protected override void OnLanguageChanged()
    {
        if (_MainTextKey != LocalizationKeyEnum.None)
            _LabelMainText.SetLocalizedText(_MainTextKey, _MainFontKey);
        if (_SecondaryTextKey != LocalizationKeyEnum.None)
            _LabelSecondaryText.SetLocalizedText(_SecondaryTextKey, _SecondaryFontKey);
    }

    private void Show(float state) => Animator.Set(Constants.FLOAT_STATE, state);
}
