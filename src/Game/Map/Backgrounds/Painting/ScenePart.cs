namespace Tallowmere.Backgrounds;

/// <summary>One thing in a picture, as a line of its recipe asks for it.</summary>
internal abstract class ScenePart
{
    /// <summary>Things of the sky, of the land, of the picture's edge and of the air before it all.</summary>
    protected const float Sky = -100, Edge = 200, Air = 300;

    /// <summary>What is farther away has a lower number and is painted first. On land that's how far down it stands.</summary>
    public abstract float Order { get; }

    /// <summary>The part's own chance.</summary>
    public Chance Chance { get; set; }

    /// <summary>From how far down on nothing behind it can be seen any more; at infinity, when something can.</summary>
    public virtual float Covers(Easel easel) => float.PositiveInfinity;

    public abstract void Paint(Easel easel);
}
