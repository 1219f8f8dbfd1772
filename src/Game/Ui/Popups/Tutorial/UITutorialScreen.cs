namespace Tallowmere;

/// <summary>Explains on one page how to play.</summary>
public sealed partial class UITutorialScreen : UIScreen
{
    /// <summary>The way of the first tutorial that shows all directions at once, …</summary>
    public const int Option01Mode = 3;

    /// <summary>… and the one that shows them one after the other.</summary>
    public const int Option02Mode = 4;

    private const double TutorialEnoughTimeThresholdSeconds = 2;

    private TutorialPanel _Option01 = null!;
    private TutorialPanel _Option02 = null!;
    private Action? _OnCloseCallback;
    private double _TutorialCloseReadyTime;
    private int _VisibleTutorialMode;

    internal override bool StopsLevel => true;

    public override void OnPush(Data? data)
    {
        // Nobody has read anything yet.
        _TutorialCloseReadyTime = double.PositiveInfinity;
        _VisibleTutorialMode = Vor.on_boarding.first_on_boarding_mode;
        _Option01.Node.Active = _VisibleTutorialMode == Option01Mode;
        _Option02.Node.Active = _VisibleTutorialMode == Option02Mode;
        if (_VisibleTutorialMode == Option01Mode)
            AnalyticsManager.LogTutorialStaticOpen();
        else if (_VisibleTutorialMode == Option02Mode)
            AnalyticsManager.LogTutorialAnimatedOpen();
        if (LevelContent.Current.SearchData.TryGetTutorialWords(ConfigData.LanguageOfPlay, out var words))
        {
            _Option01.SetupWords(words);
            _Option02.SetupWords(words);
        }
        _OnCloseCallback = data?.TryGet(Constants.DataCallback, out Action? closed) == true ? closed : null;
        PushFinished();
    }

    public override void OnPop()
    {
        var seconds = App.Clock.RealTime - _TutorialCloseReadyTime;
        if (_VisibleTutorialMode is Option01Mode or Option02Mode && seconds >= TutorialEnoughTimeThresholdSeconds)
            AnalyticsManager.LogTutorialEnoughTime(_VisibleTutorialMode, seconds);
        var closed = _OnCloseCallback;
        _OnCloseCallback = null;
        closed?.Invoke();
        PopFinished();
    }

    /// <summary>Whoever presses a key by chance shall not miss the page.</summary>
    public override void OnBackButton() { }

    protected override void OnSetup()
    {
        _Option01.SetupCloseButton(OnCloseButton);
        _Option02.SetupCloseButton(OnCloseButton);
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        _TutorialCloseReadyTime = App.Clock.RealTime;
        // Without a page there is nothing to read.
        if (_VisibleTutorialMode is not (Option01Mode or Option02Mode))
            OnCloseButton();
    }
}
