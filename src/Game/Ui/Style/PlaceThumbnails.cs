namespace Tallowmere;

/// <summary>The small pictures of places in a list. What was painted once stays as long as the list is open.</summary>
public sealed class PlaceThumbnails
{
    private readonly HashSet<LevelBackground> _kept = [];

    public LevelBackground? Get(string name)
    {
        var background = ImagesProvider.Instance.GetThumbnail(name);
        if (background != null && _kept.Add(background))
            background.Hold();
        return background;
    }

    /// <summary>The list has left: its pictures take no more memory.</summary>
    public void Clear()
    {
        foreach (var background in _kept)
            background.LetGo();
        _kept.Clear();
    }
}
