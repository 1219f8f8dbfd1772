using System.Numerics;
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

/// <summary>Praise while the board celebrates. The first words stand alone for a moment, then the rest joins them.</summary>
public sealed partial class UIEndGameMessageScreen : UIPassingScreen
{
    private const float _ShortOnScreenDelay = 1;
    private const float _OnScreenDelay = 2;
    private const float JoinSeconds = 0.5f;

    private const float OverlaySeconds = 0.2f;

    // What the message looks like: the first words alone, or with room for the rest, which the number between them lets in.
    private const float ShortAlone = 1;
    private const float ShortFirst = 2;
    private const float All = 3;

    private EndGameMessageData? _MessageData;

    /// <summary>There is more to read than the first words.</summary>
    public bool HasMore => _MessageData is { HasMore: true };

    /// <summary>From the top of the page to the end of what is written there.</summary>
    public float TextHeight
    {
        get
        {
            var last = (_ExtraText.Text != "" ? _ExtraText : _MainText).Node;
            return last.Height - last.Position.Y - Top;
        }
    }

    public override void OnPush(Data? data)
    {
        ExcludeFromPopTo = true;
        _MessageData = data != null && data.TryGet(Constants.DataEndGameMessage, out EndGameMessageData? message) ? message : null;
        IgnoreFocusMethods = _MessageData is not { ShowButton: true };
        (_Overlay.Active, _Overlay.Opacity) = (false, 0);
        PushFinished();
        if (_MessageData is { } shown)
            Show(shown);
        else
            Leave();
    }

    public override void OnPop()
    {
        if (_Overlay.Active)
            _Overlay.FadeTo(0, OverlaySeconds);
        base.OnPop();
    }

    /// <summary>The window may get another shape at any time.</summary>
    protected override void OnLateUpdate()
    {
        if (_MessageData is not { ShowButton: true, SpeaksOf: { IsAlive: true } panel })
            return;
        var top = panel.WorldRect.Max.Y + AbovePanel + ButtonBottom + _window.Height - Node.Height / 2;
        if (MathF.Abs(_window.Position.Y - top) > 0.5f)
            _window.Position = new Vector2(0, top);
    }

    protected override void OnSetup() => _ConfirmButton.AddOnClickListener(Confirm);

    protected override void RegisterScreenEvents()
    {
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ => SetupTexts(_MessageData));
        // Praise ends where the player goes on, or hears of something new.
        if (_MessageData is { ShowButton: true })
            return;
        Dispatcher.RegisterObserver<GameStore, HideFinishTransitionEvent>(this, _ => Leave());
        Dispatcher.RegisterObserver<GameStore, OnBoardingStepStartedEvent>(this, _ => Leave());
    }

    private void Confirm()
    {
        if (_MessageData is not { ShowButton: true } message)
            return;
        message.ButtonCallback?.Invoke();
        Leave();
    }

    private void Show(EndGameMessageData message)
    {
        SetupTexts(message);
        Report(message);
        Pose(!message.HasShort ? All : message.HasMore ? ShortFirst : ShortAlone);
        if (message is { HasShort: true, HasMore: true })
            After(_ShortOnScreenDelay, () => App.Tweens.Value(ShortFirst, All, JoinSeconds, Pose).Ease(Eases.OutCubic).With(this));
        _ConfirmButton.Node.Active = message.ShowButton;
        _window.Position = new Vector2(0, Top);
        _MainText.Node.Position = new Vector2(0, message.ShowButton ? LessonTop : PraiseTop);
        // In a flat window the board's letters begin higher, but lines can be longer.
        var isFlat = App.Screen.WindowSize.X >= FlatWidth && !message.ShowButton;
        _MainText.Node.Size = isFlat ? new Vector2(FlatWidth, 70) : new Vector2(Width, 150);
        _ExtraText.Node.Position = new Vector2(0, isFlat ? FlatExtraTop : ExtraTop);
        if (message.ShowOverlay)
        {
            _Overlay.Active = true;
            _Overlay.FadeTo(1, OverlaySeconds);
        }
        if (message.ShowButton)
        {
            _ConfirmButton.Initialize(message.ButtonText);
            return;
        }
        var reading = (_MainText.Characters.Length + _ExtraText.Characters.Length) / LettersASecond;
        LeaveAfter(message.HasMore ? Math.Max(_OnScreenDelay, _ShortOnScreenDelay + reading) : _ShortOnScreenDelay);
    }

    private void SetupTexts(EndGameMessageData? message)
    {
        if (message == null)
            return;
        var texts = LocalizationManager.Instance;
        _ShortText.Text = texts.GetTextValue(message.Short);
        _ExtraText.Text = texts.GetTextValue(message.Extra);
        // Places are coloured, not what fills them: words that follow a number look at it.
        var main = texts.GetWording(message.Main, message.MainTurn);
        for (var i = 0; i < message.Args.Length; i++)
            main = main.Replace($"{{{i}}}", $"<color=#F2E449FF><b>{{{i}}}</b></color>");
        _MainText.Text = message.MainLiteral != "" ? message.MainLiteral : texts.Fill(main, message.Args);
    }

    private static void Report(EndGameMessageData message)
    {
        if (message.HasShort)
            LogMotivationalShortStringShowed(message.Short.ToString(), nameof(MotivationalStringProvider.ShortStringOrigin.EndGame));
        if (message.Extra != LocalizationKeyEnum.None)
            LogMotivationalExtraStringShowed(message.Extra.ToString());
        if (message.Main != LocalizationKeyEnum.None && message.MainType != MotivationalStringMainType.None)
            LogMotivationalStringShowed(message.Main.ToString(), message.MainType.ToString(), message.SubType.ToString());
    }
}
