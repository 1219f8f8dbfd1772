using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Makes its node as high or as wide as some others together, such as a window as high as the texts in it. Whoever changed a
/// text asks for it; a change of language does too.
/// </summary>
public sealed class DynamicSize : LanguageFollower
{
    private const float Delay = 0.1f;
    private const float SmoothSeconds = 0.5f;

    private bool _IgnoreHiddenObjects;
    private bool _SmoothAdjust;

    public enum Adjust_Mode
    {
        None = 0,
        Height = 1,
        Width = 2,
        Both = 3,
    }

    public Adjust_Mode AdjustMode { get; set; }

    /// <summary>The nodes whose sizes are added up.</summary>
    public List<Node> AdjustBasedOnObjects { get; set; } = [];

    public float ExtraHeight { get; set; }
    public float ExtraWidth { get; set; }

    /// <summary>Bounds of the height. The greatest one wins over the least one.</summary>
    public float _MinimumHeight { get; set; }
    public float _MaximumHeight { get; set; } = float.PositiveInfinity;

    public float _MinimumWidth { get; set; }
    public float _MaximumWidth { get; set; } = float.PositiveInfinity;

    /// <summary>Adjusts whenever the node wakes.</summary>
    public bool _AdjustWhenEnabled { get; set; } = true;

    public bool _SmoothAdjustAlways { get; set; }

    /// <summary>The size found last.</summary>
    public float Height { get; private set; }

    public float Width { get; private set; }

    /// <summary>The next adjustment leaves out what is not shown.</summary>
    public void IgnoreHiddenObjectsOnNextAdjust() => _IgnoreHiddenObjects = true;

    /// <summary>The next adjustment is a movement.</summary>
    public void SmoothUpdateOnNextAdjust() => _SmoothAdjust = true;

    public void AdjustRect()
    {
        if (AdjustBasedOnObjects.Count == 0 || AdjustMode == Adjust_Mode.None)
            return;
        var size = Node.Size;
        if ((AdjustMode & Adjust_Mode.Width) != 0)
            size.X = Width = Math.Min(Math.Max(Sum(Axis.Horizontal) + ExtraWidth, _MinimumWidth), _MaximumWidth);
        if ((AdjustMode & Adjust_Mode.Height) != 0)
            size.Y = Height = Math.Min(Math.Max(Sum(Axis.Vertical) + ExtraHeight, _MinimumHeight), _MaximumHeight);
        if (_SmoothAdjust || _SmoothAdjustAlways)
            Node.SizeTo(size, SmoothSeconds);
        else
            Node.Size = size;
        (_IgnoreHiddenObjects, _SmoothAdjust) = (false, false);
    }

    /// <summary>Adjusts when the new texts have settled.</summary>
    public void AdjustRectDelayed() => After(Delay, () =>
    {
        if (IsAwake)
            AdjustRect();
    });

    protected override void OnLanguageChanged() => AdjustRect();

    protected override void OnEnable()
    {
        if (_AdjustWhenEnabled)
            AdjustRectDelayed();
    }

    private float Sum(Axis axis)
    {
        var sum = 0f;
        foreach (var node in AdjustBasedOnObjects)
        {
            if (!node.IsAlive || (_IgnoreHiddenObjects && !node.ActiveInTree))
                continue;
            Vector2 size;
            if (node.Get<DynamicSize>() is { } nested)
            {
                nested.AdjustRect();
                size = new Vector2(nested.Width, nested.Height);
            }
            else
            {
                Layout.Rebuild(node);
                size = node.Size;
            }
            sum += axis == Axis.Horizontal ? size.X : size.Y;
        }
        return sum;
    }
}
