using System.Globalization;
using Tallowmere.Backgrounds;

namespace Tallowmere;

/// <summary>
/// The door to the groups of backgrounds. Every asset carries labels, and is found by all of them together. The groups of the
/// later chapters are called remote: they may be missing on a machine, while the others always come with the game.
/// </summary>
public sealed partial class LabeledAssetManager : SelfCreatingSingleton<LabeledAssetManager>
{
    private const string BASIC_NAME = "Basic";
    private const string FALLBACK_NAME = "Fallback";
    private const string CATEGORY_PREFIX = "GROUP_";

    private readonly Dictionary<string, LevelBackground> _thumbnails = new(StringComparer.Ordinal);

    private AssetGroups Groups => App.Own<Studio>().Groups;

    /// <summary>Finds a background that comes with the game and paints it. One of the two callbacks runs, once.</summary>
    public IEnumerator<Wait> LoadLocalBackground(string backgroundName, Action<LevelBackground>? onBackgroundFound, Action? onBackgroundNotFound = null)
    {
        var labels = new List<AssetGroupLabel> { AssetGroupLabel.BACKGROUNDS_LOCAL };
        var isKnown = true;
        if (backgroundName.Contains(BASIC_NAME, StringComparison.Ordinal))
            labels.Add(AssetGroupLabel.BASIC);
        else if (backgroundName.Contains(FALLBACK_NAME, StringComparison.Ordinal))
            labels.Add(AssetGroupLabel.FALLBACK);
        else
            isKnown = TryAddChapter(labels, backgroundName);
        return Load(isKnown ? labels : null, found => found.Name == backgroundName, onBackgroundFound, onBackgroundNotFound);
    }

    /// <summary>The same for a background of the remote groups.</summary>
    public IEnumerator<Wait> LoadRemoteBackground(string backgroundName, Action<LevelBackground>? onBackgroundFound, Action? onBackgroundNotFound = null)
    {
        var labels = RemoteLabels(backgroundName);
        return Load(labels, found => found.Name == backgroundName,
            found =>
            {
                AnalyticsManager.LogBackgroundRemoteLoad(TextOf(labels), true);
                onBackgroundFound?.Invoke(found);
            },
            () =>
            {
                AnalyticsManager.LogBackgroundRemoteLoad(TextOf(labels), false);
                onBackgroundNotFound?.Invoke();
            });
    }

    /// <summary>Reads the group of a remote background, so that it is there when the player arrives.</summary>
    public IEnumerator<Wait> PreLoadBackground(string backgroundName)
    {
        var labels = RemoteLabels(backgroundName);
        AnalyticsManager.LogBackgroundPreLoad(TextOf(labels));
        return PreLoadFolder(labels);
    }

    /// <summary>Whether a remote background can be had without asking anybody.</summary>
    public bool IsOnDevice(string backgroundName) => RemoteLabels(backgroundName) is { } labels && Groups.Has(labels);

    /// <summary>Hands out everything that carries all of the labels.</summary>
    public IEnumerator<Wait> LoadFolder(
        IReadOnlyCollection<AssetGroupLabel>? labels, Action<List<LevelBackground>>? onObjectLoadSuccess, Action? onObjectLoadFail = null)
    {
        if (labels == null)
            yield break;
        var reading = App.Background.Run(() => Groups.Load(labels));
        yield return Wait.Until(() => reading.IsCompleted);
        if (!reading.IsCompletedSuccessfully || reading.Result.Count == 0)
            onObjectLoadFail?.Invoke();
        else
            onObjectLoadSuccess?.Invoke(reading.Result.ConvertAll(recipe => new LevelBackground(App, recipe)));
    }

    /// <summary>Reads everything that carries all of the labels and keeps it at hand.</summary>
    public IEnumerator<Wait> PreLoadFolder(IReadOnlyCollection<AssetGroupLabel>? labels) => LoadFolder(labels, null);

    /// <summary>A background to be shown small, painted when it is first seen. The same one for the same name; null when there is none.</summary>
    internal LevelBackground? FindThumbnail(string backgroundName)
    {
        if (_thumbnails.TryGetValue(backgroundName, out var known))
            return known;
        foreach (var place in (AssetGroupLabel[])[AssetGroupLabel.BACKGROUNDS_LOCAL, AssetGroupLabel.BACKGROUNDS_REMOTE])
        {
            var labels = new List<AssetGroupLabel> { place };
            if (TryAddChapter(labels, backgroundName) && Groups.Load(labels).Find(recipe => recipe.Name == backgroundName) is { } recipe)
                return _thumbnails[backgroundName] = new LevelBackground(App, recipe);
        }
        return null;
    }

    /// <summary>Paints a background as large as the window, unless it has been.</summary>
    internal IEnumerator<Wait> Paint(LevelBackground background, Action? onPainted = null)
    {
        var size = App.Screen.WindowSize * App.Screen.PixelsPerUnit;
        var painting = background.Prepare(size.X, size.Y);
        yield return Wait.Until(() => painting.IsCompleted);
        if (painting.IsCompletedSuccessfully)
            onPainted?.Invoke();
        else
            App.Log.Error($"The background '{background.Name}' can't be painted: {painting.Exception?.GetBaseException().Message}");
    }

    /// <summary>The chapter in a background's name ("5_1" belongs to chapter 5). Null for names of another kind.</summary>
    internal static int? ChapterOf(string backgroundName)
    {
        var parts = backgroundName.Split('_');
        return parts.Length == 2 && int.TryParse(parts[0], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var chapter) ? chapter : null;
    }

    /// <summary>Finds the first background that is meant, and paints it.</summary>
    private IEnumerator<Wait> Load(List<AssetGroupLabel>? labels, Predicate<LevelBackground> isMeant, Action<LevelBackground>? onFound, Action? onNotFound)
    {
        LevelBackground? background = null;
        yield return Wait.For(LoadFolder(labels, found => background = found.Find(isMeant)));
        var isPainted = false;
        if (background != null)
            yield return Wait.For(Paint(background, () => isPainted = true));
        if (isPainted)
            onFound?.Invoke(background!);
        else
            onNotFound?.Invoke();
    }

    /// <summary>Null when there can't be any: the map has no such chapter.</summary>
    private static List<AssetGroupLabel>? RemoteLabels(string backgroundName)
    {
        var labels = new List<AssetGroupLabel> { AssetGroupLabel.BACKGROUNDS_REMOTE };
        return TryAddChapter(labels, backgroundName) ? labels : null;
    }

    /// <summary>Adds the label of the name's chapter, if it has one. False when the map has no such chapter.</summary>
    private static bool TryAddChapter(List<AssetGroupLabel> labels, string backgroundName)
    {
        if (ChapterOf(backgroundName) is not { } chapter)
            return true;
        if (!Enum.TryParse<AssetGroupLabel>(CATEGORY_PREFIX + chapter.ToString("00", CultureInfo.InvariantCulture), out var label))
            return false;
        labels.Add(label);
        return true;
    }

    private static string TextOf(List<AssetGroupLabel>? labels) => string.Join('_', labels ?? []);
}
