namespace Tallowmere;

/// <summary>Places its node by the shape of the screen, and anew when the player changes the window. A shape without a rule leaves the node as it is.</summary>
public sealed class UIRatioFitter : Component
{
    public Action<Node>? _4x3 { get; set; }
    public Action<Node>? _16x9 { get; set; }

    /// <summary>Without a rule of its own, such a screen gets that of <see cref="_Default16x10ToRatio"/>.</summary>
    public Action<Node>? _16x10 { get; set; }

    public Action<Node>? _18x9 { get; set; }

    public Utilities.Ratio _Default16x10ToRatio { get; set; } = Utilities.Ratio._16x9;

    public void ForceUpdate()
    {
        var ratio = Utilities.CalculateScreenRatio();
        if (ratio == Utilities.Ratio._16x10 && _16x10 == null)
            ratio = _Default16x10ToRatio;
        var place = ratio switch
        {
            Utilities.Ratio._4x3 => _4x3,
            Utilities.Ratio._16x9 => _16x9,
            Utilities.Ratio._16x10 => _16x10,
            _ => _18x9,
        };
        place?.Invoke(Node);
    }

    protected override void OnCreate()
    {
        App.Screen.Changed += ForceUpdate;
        ForceUpdate();
    }

    protected override void OnDestroy() => App.Screen.Changed -= ForceUpdate;
}
