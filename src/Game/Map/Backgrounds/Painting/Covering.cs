namespace Tallowmere.Backgrounds;

/// <summary>What lies on more than one stretch of land: each that is painted later covers it, and gets its own share.</summary>
internal abstract class Covering : ScenePart
{
    public override void Paint(Easel easel)
    {
        // Trails come last, since nothing grows on them.
        var place = this is Trail ? -1 : easel.Coverings.FindIndex(other => other is Trail);
        if (place < 0)
            place = easel.Coverings.Count;
        easel.Coverings.Insert(place, this);
        for (; place < easel.Coverings.Count; place++)
            easel.Coverings[place].Lay(easel, easel.Silhouettes.Count > 0 ? easel.Silhouettes[^1] : null);
    }

    /// <summary>Paints what lies on the land that was painted last.</summary>
    public abstract void Lay(Easel easel, Silhouette? land);
}
