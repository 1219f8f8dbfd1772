namespace Tallowmere;

/// <summary>
/// Covers everything while the game gets something ready: its name, and a bar that fills quickly at first, then slowly, and to
/// its end before the screen leaves.
/// </summary>
public sealed partial class UILoadingScreen : UIScreen
{
    // Shares of the bar in a second.
    private const float _BaseFill = 0.12f;
    private const float _FastFill = 2.1f;
    private const float _FastFillThreshold = 0.75f;

    private readonly RoutineSlot _fill = new();
    private ProgressBar _LoadingBar = null!;
    private GameNameLocalizedController _GameName = null!;
    private Label _LoadingText = null!;

    public override void OnPush(Data? data)
    {
        base.OnFocus(null);
        if (AudioManager.Instantiated)
        {
            AudioManager.StopCurrentMusic();
            AudioManager.ResetAllMusicLoops();
            AudioManager.StopAllSoundscapes();
        }
        _GameName.Initialize(changeLanguage: false);
        _GameName.OnLanguageChanged();
        _LoadingBar.Value = 0;
        _LoadingText.SetLocalizedText(LocalizationKeyEnum.LOADING);
        PushFinished();
    }

    public override void OnPop()
    {
        base.OnFocusLost(null);
        Run(_fill, FillToTheEnd(), StartMode.Replace);
    }

    public override void OnBackButton() { }

    protected override void OnSetup() => base.OnFocusLost(null);

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        _GameName.OnEntry();
        _GameName.AnimateText();
        Run(_fill, Fill(), StartMode.Replace);
    }

    protected override void OnPopFinished()
    {
        base.OnPopFinished();
        UIManager.Instance.ReturnFocus(this);
    }

    private IEnumerator<Wait> Fill()
    {
        while (_LoadingBar.Value < 1)
        {
            _LoadingBar.Value += App.Clock.Delta * (_LoadingBar.Value < _FastFillThreshold ? _FastFill : _BaseFill);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> FillToTheEnd()
    {
        while (_LoadingBar.Value < 1)
        {
            _LoadingBar.Value += App.Clock.Delta * _FastFill;
            yield return Wait.Frame;
        }
        PopFinished();
    }
}
