using System.Numerics;

namespace Tallowmere;

/// <summary>Lets copies of one thing look a little different: mirrored, or leaning as chance will have it.</summary>
public sealed class RandomizeTransform : Component
{
    public bool _FlipScaleX { get; set; }
    public bool _FlipScaleY { get; set; }

    /// <summary>Degrees between which it leans; both 0 for upright.</summary>
    public float _MinRotateZ { get; set; }

    public float _MaxRotateZ { get; set; }

    public void Change()
    {
        Node.Scale *= new Vector2(_FlipScaleX ? -1 : 1, _FlipScaleY ? -1 : 1);
        Node.Rotation = App.Random.Range(_MinRotateZ, _MaxRotateZ);
    }

    protected override void OnStart() => Change();
}
