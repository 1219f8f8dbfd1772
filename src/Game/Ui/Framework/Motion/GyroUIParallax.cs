using System.Numerics;

namespace Tallowmere;

/// <summary>Moves things a little when the device is tilted, as if they stood at different depths. Where no tilt can be felt, it rests.</summary>
public sealed class GyroUIParallax : Component
{
    public List<GyroUIParallaxItem> elements { get; } = [];

    protected override void OnStart()
    {
        if (App.Device.Gravity == null)
            Enabled = false;
        elements.ForEach(static item => item.StoreInitialPosition());
    }

    protected override void OnUpdate()
    {
        if (App.Device.Gravity is not { } gravity)
            return;
        foreach (var item in elements)
        {
            if (item.element.ActiveInTree)
                item.UpdatePosition(gravity);
        }
    }
}

/// <summary>How one element follows the tilt. A locked axis keeps what it had at the start.</summary>
public sealed class GyroUIParallaxItem(Node element)
{
    private const float resetDelay = 0.3f;

    private Vector2 _initScale = Vector2.One;

    public Node element { get; } = element;

    /// <summary>Units for each unit of gravity.</summary>
    public float deltaTranslation { get; init; }

    /// <summary>Degrees for each unit of gravity.</summary>
    public float deltaRotation { get; init; }

    public bool lockPositionX { get; init; }
    public bool lockPositionY { get; init; }
    public bool lockRotationX { get; init; }
    public bool lockRotationY { get; init; }

    public Vector2 initTransform { get; private set; }

    public void StoreInitialPosition() => (initTransform, _initScale) = (element.Position, element.Scale);

    /// <summary>Leads the element back to where it was at the start.</summary>
    public void ResetPosition()
    {
        element.MoveTo(initTransform, resetDelay).Ease(Eases.InOutSine);
        element.ScaleTo(_initScale, resetDelay).Ease(Eases.InOutSine);
    }

    /// <summary>What turns out of the screen's plane is seen from the front: a little narrower or lower.</summary>
    public void UpdatePosition(Vector3 gravity)
    {
        element.Position = initTransform + deltaTranslation * new Vector2(lockPositionX ? 0 : gravity.X, lockPositionY ? 0 : gravity.Y);
        var (aroundX, aroundY) = (lockRotationX ? 0 : gravity.Y * deltaRotation, lockRotationY ? 0 : gravity.X * deltaRotation);
        element.Scale = _initScale * new Vector2(MathF.Cos(aroundY * MathF.PI / 180), MathF.Cos(aroundX * MathF.PI / 180));
        element.Rotation = 0;
    }
}
