using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Where on the path the player looks. A finger drags the way, and it glides on when the finger has left; the wheel moves it too; and
/// after a level it travels to the next button by itself.
/// </summary>
public sealed class MapCameraRig : Component, IDraggable, IWheelable
{
    /// <summary>What is said for a frame is meant for so many in a second.</summary>
    private const float FramesPerSecond = 60;

    private const float Friction = 0.9f;
    private const float LeastMove = 0.1f;
    private const float LeastVelocity = 0.01f;
    private const float WheelStep = 260;

    /// <summary>What stands at the upper edge while coins count twice covers so much, in logical units, and a button needs some room below it.</summary>
    private const float CoveredAbove = 490;

    /// <summary>What stands at the upper edge when the path is completed, and the words above the star at its end.</summary>
    private const float CoveredAboveEnd = 190 + FinishMessage.Above;

    private const float _BounceStrength = 0.5f;
    private const float _BounceSpeed = 2;

    private PathLayout? _layout;

    /// <summary>Pixels in a frame, upwards.</summary>
    private float _ScrollVelocity;
    private float _BounceTime;
    private bool _IsBouncing;
    private bool _CanInteract = true;
    private bool _IsAnimationPlaying;

    /// <summary>What a finger has moved since the last frame, in pixels.</summary>
    private float _dragged;
    private float _wheelGoal;

    /// <summary>The button that the view was led to; 0 when the player has looked elsewhere since.</summary>
    private int _lookedAt;

    /// <summary>The view moved to a height.</summary>
    public event Action<float>? OnDragging;

    /// <summary>The height of what the player looks at, in units of the map.</summary>
    public float CurrentY { get; private set; }

    // Nothing leads the view beyond these heights.
    public float StartPoint { get; set; }
    public float EndPoint { get; set; }

    private bool CanMove => _CanInteract && !_IsAnimationPlaying;

    private float PixelsPerMapUnit => App.Screen.PixelsPerUnit * PathTemplate.Unit;

    public void SetupController(PathLayout layout)
    {
        _layout = layout;
        SetInteractable(false);
    }

    public void SetInteractable(bool interactable)
    {
        _CanInteract = interactable;
        if (!interactable)
            Halt();
    }

    /// <summary>As long as the map moves by itself, fingers don't. A journey that has begun goes on to its end, or until a finger stops it.</summary>
    public void SetAnimationPlaying(bool isPlaying)
    {
        _IsAnimationPlaying = isPlaying;
        if (isPlaying)
            Halt();
    }

    public void RunInstantAnimation(int floor)
    {
        _CanInteract = true;
        MoveToButton(floor);
    }

    /// <summary>Looks at the button before one, from where the way lies ahead; in a flat window as far ahead as the button is seen.</summary>
    public void MoveToButton(int index)
    {
        Halt();
        _lookedAt = index;
        MoveTo(HeightBefore(index));
    }

    public void SmoothMoveToButton(int index, float duration)
    {
        Halt();
        _lookedAt = index;
        var from = CurrentY;
        App.Tweens.Value(0, 1, duration, share => MoveTo(float.Lerp(from, HeightBefore(index), share))).Ease(Eases.InOutSine).On(this, nameof(CurrentY));
    }

    /// <summary>The window has another shape. A button that was in sight stays there.</summary>
    public void LookAgain() => MoveTo(_lookedAt == 0 || App.Tweens.IsMoving(this) ? CurrentY : HeightBefore(_lookedAt));

    /// <summary>Stands still at once.</summary>
    public void Halt()
    {
        App.Tweens.Stop(this);
        (_ScrollVelocity, _IsBouncing, _dragged) = (0, false, 0);
    }

    public void OnDragStart(Pointer pointer) => Halt();

    public void OnDrag(Pointer pointer) => _dragged += pointer.Moved.Y * App.Screen.PixelsPerUnit;

    public void OnDragEnd(Pointer pointer) { }

    public bool OnWheel(Pointer pointer, Vector2 amount)
    {
        if (!CanMove)
            return false;
        var from = App.Tweens.IsMoving(this) ? _wheelGoal : CurrentY;
        Halt();
        _lookedAt = 0;
        _wheelGoal = Clamp(from + amount.Y * WheelStep / PathTemplate.Unit);
        App.Tweens.Value(CurrentY, _wheelGoal, 0.2f, MoveTo).InRealTime().On(this, nameof(CurrentY));
        return true;
    }

    protected override void OnEnable() => App.Input.PointerPressed += HaltUnder;

    protected override void OnDisable()
    {
        App.Input.PointerPressed -= HaltUnder;
        Halt();
    }

    protected override void OnUpdate()
    {
        var (dragged, frames) = (_dragged, App.Clock.RealDelta * FramesPerSecond);
        _dragged = 0;
        if (!CanMove || frames <= 0)
            return;
        CheckBounds();
        if (MathF.Abs(dragged) > LeastMove)
        {
            // The way stays under the finger. What is left of its speed counts when it has gone.
            _ScrollVelocity = -dragged / frames;
            _lookedAt = 0;
            MoveTo(CurrentY - dragged / PixelsPerMapUnit);
        }
        else if (MathF.Abs(_ScrollVelocity) > LeastVelocity)
        {
            Glide(frames);
        }
    }

    /// <summary>A finger stops what glides, also on a button.</summary>
    private void HaltUnder(Pointer pointer)
    {
        if (CanMove && pointer.PressedOn is { } pressed && (pressed == Node || pressed.IsBelow(Node)))
            Halt();
    }

    /// <summary>As far as that many frames would have carried it, each a little less than the one before.</summary>
    private void Glide(float frames)
    {
        var left = MathF.Pow(Friction, frames);
        var way = _ScrollVelocity * (1 - left) / (1 - Friction);
        _ScrollVelocity *= left;
        MoveTo(CurrentY + way / PixelsPerMapUnit);
    }

    /// <summary>Comes back from beyond the ends, with a small nudge.</summary>
    private void CheckBounds()
    {
        var inside = Clamp(CurrentY);
        if (inside == CurrentY)
        {
            _IsBouncing = false;
            return;
        }
        if (!_IsBouncing)
            (_IsBouncing, _BounceTime) = (true, 0);
        _BounceTime += App.Clock.RealDelta * _BounceSpeed;
        var nudge = _BounceStrength * MathF.Sin(_BounceTime);
        _ScrollVelocity = 0;
        MoveTo(CurrentY < StartPoint ? StartPoint + nudge : EndPoint - nudge);
    }

    private float Clamp(float height) => Math.Clamp(height, StartPoint, Math.Max(StartPoint, EndPoint));

    /// <summary>Where the view stands when the player is at a button.</summary>
    internal float HeightBefore(int index)
    {
        if (_layout == null)
            return 0;
        var (next, covered) = index > _layout.Buttons ? (_layout.HeightOfEnd, CoveredAboveEnd) : (_layout.HeightOfSignBehind(index), CoveredAbove);
        var ahead = (App.Screen.WindowSize.Y - MapController.LookFromBelow - covered) / PathTemplate.Unit;
        return Clamp(Math.Max(_layout.HeightOf(Math.Max(1, index - 1)), next - ahead));
    }

    private void MoveTo(float height)
    {
        CurrentY = height;
        OnDragging?.Invoke(height);
    }
}
