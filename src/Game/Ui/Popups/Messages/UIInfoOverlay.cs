using System.Linq;

namespace Tallowmere;

/// <summary>A balloon that points at something on the screen below and tells what it is. The next touch closes it.</summary>
public sealed partial class UIInfoOverlay : UIScreen
{
    private const float PlacingDelay = 0.1f;
    private const float AutoCloseDelay = 5;
    private const float Widest = 720;

    // So far the tip reaches over the edge of a button beside it.
    private const float TipDepth = 8;

    private const string PaintedColor = "#FFFFFF";
    private const string SignColor = "#A8B27D";

    private HitArea _Ground = null!;
    private Balloon _Balloon = null!;
    private UIHeader _Header = null!;
    private Label _MessageText = null!;
    private BalloonData? _BallonData;

    internal override bool IsSaidBeside => true;

    public override void OnPush(Data? data)
    {
        if (data?.TryGet(Constants.DataValue, out BalloonData? balloon) == true)
            _BallonData = balloon;
        _Ground.Enabled = _Balloon.Node.CatchesPointer = _BallonData is not { LetsTouchThrough: true };
        SetupTexts();
        Place();
        After(PlacingDelay, PushFinished);
    }

    public override void OnPop()
    {
        _BallonData?.OnPopCallback?.Invoke();
        PopFinished();
    }

    public override void OnBackButton() { }

    public override void OnCloseButton()
    {
        if (HasFocus)
            base.OnCloseButton();
    }

    protected override void OnSetup() { }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        App.Input.PointerPressed += OnTouch;
        App.Screen.Changed += Follow;
        if (_BallonData is { AllowAutoClose: true })
            After(AutoCloseDelay, OnCloseButton);
    }

    protected override void PopFinished()
    {
        App.Input.PointerPressed -= OnTouch;
        App.Screen.Changed -= Follow;
        base.PopFinished();
    }

    protected override void OnResized() => Follow();

    /// <summary>What it points at has another place in another window, also when the play area stays as it is.</summary>
    private void Follow() => After(PlacingDelay, Place);

    private void OnTouch(Pointer _) => OnCloseButton();

    private void Place()
    {
        // Where the pointer sits: from left to right, and from below to above.
        var (leftRight, topBottom) = _BallonData?.AnchorPosition switch
        {
            Constants.UIPosition.TopRight => (1, 1),
            Constants.UIPosition.TopCenter => (0.5f, 1),
            Constants.UIPosition.TopLeft => (0, 1),
            Constants.UIPosition.BottomRight => (1, 0),
            Constants.UIPosition.BottomLeft => (0, 0),
            Constants.UIPosition.Center => (0.5f, 0.5f),
            _ => (0.5f, 0f),
        };
        if (_BallonData?.AnchorPoint is not { IsAlive: true } target)
        {
            _Balloon.Node.Position = default;
            _Balloon.Point(leftRight, topBottom);
            return;
        }
        var rect = RectOf(target);
        _Balloon.Node.Size = _Balloon.Node.Size with { X = Widest };
        StandAt(topBottom);
        // There may be room on the other side only.
        if (MathF.Abs(_Balloon.Node.WorldPosition.Y) + _Balloon.Node.Height / 2 > App.Screen.WindowSize.Y / 2)
            StandAt(1 - topBottom);
        // The game goes on under it.
        if (CellClickForwarder.AreaIn(App) is var letters && letters.Overlaps(_Balloon.Node.WorldRect)
            && !_Balloon.StandBeside(rect.Grow(-TipDepth), [letters, .. _BallonData.ShowsToo.Where(static it => it.IsAlive).Select(RectOf)]))
            _Balloon.LeaveFree(letters, rect);

        void StandAt(float side) => _Balloon.PointAt(new(rect.Center.X, rect.Max.Y - rect.Height * side), leftRight, side);
    }

    /// <summary>With the badges that hang out of it.</summary>
    private static Rect RectOf(Node node)
    {
        var rect = node.WorldRect;
        foreach (var part in node.Children)
            rect = part.Active ? rect.Union(RectOf(part)) : rect;
        return rect;
    }

    private void SetupTexts()
    {
        if (_BallonData is not { } data)
            return;
        _Header.SetupTitle(data.TitleKey);
        _Header.SetupSubtitle(data.SubtitleKey);
        var isPainted = data.Icon != PaintedIcons.None;
        _Header.SetupLeftIcons((isPainted ? IconsProvider.GetSprite(data.Icon) : IconsProvider.GetSprite(data.GenericIcon)).Main);
        _Header.SetupLeftIconColor(isPainted ? PaintedColor : SignColor);
        _MessageText.Node.Active = data.MessageKey != LocalizationKeyEnum.None;
        if (_MessageText.Node.Active)
            _MessageText.SetLocalizedText(data.MessageKey, FontKeyEnum.None, false, Array.ConvertAll(data.MessageArgs, Utilities.AsPlainText));
    }
}
