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

/// <summary>How one element follows the tilt.</summary>
public sealed class GyroUIParallaxItem(Node element)
{
    private const float resetDelay = 0.3f;

    private Vector2 _initPosition;
    private Vector2 _initScale = Vector2.One;

    public Node element { get; } = element;

    /// <summary>Units for each unit of gravity.</summary>
    public float deltaTranslation { get; init; }

    /// <summary>Degrees for each unit of gravity.</summary>
    public float deltaRotation { get; init; }

    public void StoreInitialPosition() => (_initPosition, _initScale) = (element.Position, element.Scale);

    /// <summary>Leads the element back to where it was at the start.</summary>
    public void ResetPosition()
    {
        element.MoveTo(_initPosition, resetDelay).Ease(Eases.InOutSine);
        element.ScaleTo(_initScale, resetDelay).Ease(Eases.InOutSine);
    }

    /// <summary>What turns out of the screen's plane is seen from the front: a little narrower or lower.</summary>
    public void UpdatePosition(Vector3 gravity)
    {
        element.Position = _initPosition + deltaTranslation * new Vector2(gravity.X, gravity.Y);
        var (aroundX, aroundY) = (gravity.Y * deltaRotation, gravity.X * deltaRotation);
        element.Scale = _initScale * new Vector2(MathF.Cos(aroundY * MathF.PI / 180), MathF.Cos(aroundX * MathF.PI / 180));
        element.Rotation = 0;
    }
}
