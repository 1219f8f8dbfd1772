namespace Tallowmere.ZozeVezari;

/// <summary>
/// Hands out level backgrounds by name: those of the first chapters from the groups that come with the game, those of the later
/// ones from the remote groups, and a fallback where neither has any.
/// </summary>
public sealed partial class ImagesProvider : Manager<ImagesProvider>
{
    private const int _MaxQueueSize = 5;
    private const string _LastLocalCategoryBackground = "12_5";

    private readonly Queue<LevelBackground> _LastLoadedBackgrounds = new();
    private readonly HashSet<string> _loading = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The picture of the daily challenge and of the other modes.</summary>
    public string BackgroundDailyName { get; init; } = "Generic_Nature";

    /// <summary>Shown in place of every background that can't be had.</summary>
    public string BackgroundFallbackName { get; init; } = "Fallback";

    /// <summary>
    /// Asks for several at once, painted for the window. The answer has one entry for each name; it is null only when even the fallback is missing.
    /// </summary>
    public void GetBackgrounds(IReadOnlyList<string> names, Action<List<LevelBackground?>> onFinish) => Run(_GetBackgrounds(names, onFinish));

    public void GetBackground(string name, Action<LevelBackground?> onFinish) => GetBackgrounds([name], found => onFinish(found[0]));

    public void GetDailyBackground(Action<LevelBackground?> onFinish) => GetBackground(BackgroundDailyName, onFinish);

    public void GetFallbackBackground(Action<LevelBackground?> onFinish) => GetBackground(BackgroundFallbackName, onFinish);

    /// <summary>A background to be shown small; the fallback when there is none of that name.</summary>
    public LevelBackground? GetThumbnail(string name) =>
        (IsName(name) ? LabeledAssetManager.Instance.FindThumbnail(name) : null) ?? LabeledAssetManager.Instance.FindThumbnail(BackgroundFallbackName);

    /// <summary>Whether a background belongs to a later chapter, so that it's worth getting it before the player arrives there.</summary>
    public bool CheckIfLevelIsRemote(string name) => CompareStrings(name, _LastLocalCategoryBackground) > 0;

    protected override void OnDestroy()
    {
        foreach (var background in _LastLoadedBackgrounds)
            background.LetGo();
        _LastLoadedBackgrounds.Clear();
        base.OnDestroy();
    }

    private IEnumerator<Wait> _GetBackgrounds(IReadOnlyList<string> names, Action<List<LevelBackground?>> onFinish)
    {
        var result = new List<LevelBackground?>();
        foreach (var name in names)
        {
            // Someone else may have asked for it a moment ago.
            yield return Wait.While(() => _loading.Contains(name));
            var background = FindLoaded(name);
            if (background != null)
                yield return Wait.For(LabeledAssetManager.Instance.Paint(background));
            else if (IsName(name))
                yield return Wait.For(Load(name, found => background = found));
            // A fallback is not kept, so that the next request tries the real one again.
            if (background == null)
                yield return Wait.For(LabeledAssetManager.Instance.LoadLocalBackground(BackgroundFallbackName, found => background = found));
            else
                Keep(background);
            result.Add(background);
        }
        onFinish(result);
    }

    private IEnumerator<Wait> Load(string name, Action<LevelBackground> onFound)
    {
        var assets = LabeledAssetManager.Instance;
        var isFound = false;
        _loading.Add(name);
        try
        {
            if (!CheckIfLevelIsRemote(name))
                yield return Wait.For(assets.LoadLocalBackground(name, Found));
            if (isFound)
                yield break;
            if (!Vor.ConfigData.Backgrounds_UseRemoteServer)
                ShowOfflineBackgroundWarning();
            else if (!assets.IsOnDevice(name) && Host?.HasInternet() != true)
                ShowNoInternetWarning();
            else
                yield return Wait.For(assets.LoadRemoteBackground(name, Found, ShowOfflineBackgroundWarning));
        }
        finally
        {
            _loading.Remove(name);
        }

        void Found(LevelBackground background)
        {
            isFound = true;
            onFound(background);
        }
    }

    private LevelBackground? FindLoaded(string name)
    {
        foreach (var background in _LastLoadedBackgrounds)
        {
            if (string.Equals(background.Name, name, StringComparison.OrdinalIgnoreCase))
                return background;
        }
        return null;
    }

    /// <summary>The one that came first goes first, however recently it was asked for.</summary>
    private void Keep(LevelBackground background)
    {
        if (_LastLoadedBackgrounds.Contains(background))
            return;
        background.Hold();
        _LastLoadedBackgrounds.Enqueue(background);
        if (_LastLoadedBackgrounds.Count > _MaxQueueSize)
            _LastLoadedBackgrounds.Dequeue().LetGo();
    }

    /// <summary>Names are made of letters, digits, "_", "-" and blanks. Anything else is none, wherever it came from.</summary>
    private static bool IsName(string name)
    {
        foreach (var letter in name)
        {
            if (!char.IsLetterOrDigit(letter) && letter is not ('_' or '-' or ' '))
                return false;
        }
        return name.Length > 0;
    }

    /// <summary>Compares the chapters of two names. Names without a chapter are equal to all.</summary>
    private static int CompareStrings(string first, string second) =>
        LabeledAssetManager.ChapterOf(first) is { } one && LabeledAssetManager.ChapterOf(second) is { } other ? one.CompareTo(other) : 0;
}
