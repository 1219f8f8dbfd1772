using System.Numerics;

namespace Tallowmere;

// What the hand shows. It follows the things that it points at, wherever they go.
public sealed partial class OnBoardingHand
{
    private const float _HandShowInitialDelay = 0.25f;
    private const float _HandDragDuration = 1.5f;
    private const float PressSeconds = 0.35f;
    private const float RestSeconds = 0.35f;

    private readonly RoutineSlot _motion = new();
    private Sequence? _sequence;
    private Node[] _path = [];
    private Vector2 _offset;
    private float _rotation;

    /// <summary>It shows something, or is about to.</summary>
    public bool IsPointing => _motion.IsRunning || _sequence is { IsRunning: true };

    private bool _isDrawing;

    /// <summary>The place of its finger while that draws a line along a path.</summary>
    public Vector2? DrawingFinger => _isDrawing && IsPointing ? _UIHandPivot.WorldPosition : null;

    /// <summary>How far along its path the hand is: 1 is the second place.</summary>
    private float _way;

    /// <summary>Points at something.</summary>
    public void UIHandMotionPoint(Node target, Vector2 offset, float rotation) => Begin([target], offset, rotation, Point());

    /// <summary>Points at something and presses it.</summary>
    public void UIHandMotionPointWithPointer(Node target, Vector2 offset, float interval, float pressSpeed, float rotation, bool loop) =>
        Begin([target], offset, rotation, PointAndPress(interval, pressSpeed, loop));

    /// <summary>Draws a line from one place to the next, again and again.</summary>
    public void UIHandMotionDragWithPath(Node[] path, Vector2 offset, float interval, float speed, float rotation) =>
        Begin(path, offset, rotation, DragAlong(interval, speed));

    /// <summary>Draws a line from one place to another, again and again.</summary>
    public void UIHandMotionPointAndDrag(Node first, Node last, float rotation) => Begin([first, last], default, rotation, PressAndDrag());

    /// <summary>Follows a finger that somebody else moves.</summary>
    public void Follow(Vector2 place)
    {
        _path = [];
        _UIHandPivot.WorldPosition = place;
    }

    protected override void OnLateUpdate()
    {
        if (_path.Length == 0 || Array.Exists(_path, static place => !place.IsAlive))
            return;
        var next = Math.Min((int)_way + 1, _path.Length - 1);
        var place = Vector2.Lerp(Middle(_path[(int)_way]), Middle(_path[next]), _way - (int)_way) - _offset;
        // Below something at the lower edge of the window a hand couldn't be seen.
        var isFromLeft = _path.Length == 1 && _rotation == 0 && place.Y - Reach < App.Screen.WindowRect.Min.Y;
        if (isFromLeft)
            place.X = Math.Min(place.X, _path[0].WorldRect.Min.X + FromMiddle);
        _UIHandPivot.Rotation = isFromLeft ? FromLeft : _rotation;
        if (Vector2.DistanceSquared(_UIHandPivot.WorldPosition, place) > 0.01f)
            _UIHandPivot.WorldPosition = place;

        static Vector2 Middle(Node node) => node.WorldRect.Center;
    }

    private void Begin(Node[] path, Vector2 offset, float rotation, IEnumerator<Wait> steps)
    {
        ShowButHideAnimator();
        (_path, _offset, _way, _rotation) = (path, offset, 0, rotation);
        _isDrawing = false;
        Press(0);
        Run(_motion, steps, StartMode.Replace);
    }

    private IEnumerator<Wait> Point()
    {
        yield return Wait.Seconds(_HandShowInitialDelay);
        ShowHand();
        // A finger that stands still is soon overlooked.
        _sequence = App.Tweens.Sequence(this).Then(Pressing(0, 0.7f, 0.45f)).Then(Pressing(0.7f, 0, 0.45f)).Wait(RestSeconds).Endless();
    }

    private IEnumerator<Wait> PointAndPress(float interval, float pressSpeed, bool loop)
    {
        yield return Wait.Seconds(_HandShowInitialDelay);
        ShowHand();
        _sequence = App.Tweens.Sequence(this).Then(Pressing(0, 1, pressSpeed)).Call(ShowPoint);
        if (loop)
            _sequence.Wait(interval).Call(HidePoint).Then(Pressing(1, 0, pressSpeed)).Wait(interval).Endless();
    }

    private IEnumerator<Wait> DragAlong(float interval, float speed)
    {
        yield return Wait.Seconds(_HandShowInitialDelay);
        _sequence = App.Tweens.Sequence(this).Call(() => _way = 0).Call(ShowHand).Wait(interval).Then(Pressing(0, 1, PressSeconds))
            .Call(ShowPoint).Call(() => _isDrawing = true);
        for (var i = 1; i < _path.Length; i++)
            _sequence.Then(App.Tweens.Value(i - 1, i, speed, way => _way = way).Ease(Eases.Linear).With(this));
        _sequence.Wait(interval).Call(() => _isDrawing = false).Call(HidePoint).Then(Pressing(1, 0, PressSeconds)).Call(HideHand).Wait(interval + FadeSeconds).Endless();
    }

    private IEnumerator<Wait> PressAndDrag()
    {
        yield return Wait.Seconds(_HandShowInitialDelay);
        _sequence = App.Tweens.Sequence(this)
            .Call(Appear).Wait(FadeSeconds)
            .Then(Pressing(0, 1, PressSeconds)).Call(Touch).Wait(RestSeconds)
            .Then(App.Tweens.Value(0, 1, _HandDragDuration, way => _way = way).Ease(Eases.InOutSine).With(this)).Wait(RestSeconds)
            .Call(LetGo).Wait(FadeSeconds + RestSeconds)
            .Endless();

        void Appear()
        {
            _way = 0;
            Press(0);
            SetNormalColor();
            ShowHand();
        }

        void Touch()
        {
            FadeToAlternativeColor();
            ShowPoint();
        }

        void LetGo()
        {
            HidePoint();
            HideHand();
        }
    }

    private Tween Pressing(float from, float to, float seconds) => App.Tweens.Value(from, to, seconds, Press).With(this);
}
