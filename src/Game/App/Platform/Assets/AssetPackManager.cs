using System.IO;
using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// Takes assets out of the packs in <c>content/AssetPacks</c>, each a folder or a zip file. A pack in the folder of the machine's
/// kind goes before the one for all. A pack is opened when it is first needed and stays open.
/// </summary>
[Order(-1000)]
public sealed class AssetPackManager : SelfCreatingSingleton<AssetPackManager>
{
    public const string AssetDirectory = "AssetPacks";

    private readonly Dictionary<string, AssetPack> _Bundles = new(StringComparer.Ordinal);
    private readonly Lock _gate = new();

    /// <summary>Packs can be asked for.</summary>
    public static bool Initialized => HasInstance;

    /// <summary>The contents of an asset ("cards/oak.json"); null when the pack has none of that name. A missing pack is an error.</summary>
    public byte[]? LoadAsset(string bundleName, string assetName)
    {
        lock (_gate)
        {
            if (!_Bundles.TryGetValue(bundleName, out var pack))
                _Bundles[bundleName] = pack = Open(bundleName);
            return pack.Read(assetName);
        }
    }

    /// <summary>The same, without holding up a frame.</summary>
    public Task<byte[]?> LoadAssetAsync(string bundleName, string assetName) => App.Background.Run(() => LoadAsset(bundleName, assetName));

    /// <summary>Closes a pack. The next asset asked of it opens it again.</summary>
    public void UnloadBundle(string bundleName)
    {
        lock (_gate)
        {
            if (_Bundles.Remove(bundleName, out var pack))
                pack.Dispose();
        }
    }

    public void LogAssetsInBundle(string bundleName)
    {
        lock (_gate)
        {
            if (!_Bundles.TryGetValue(bundleName, out var pack))
                App.Log.Error($"[AssetPackManager] The pack '{bundleName}' is not open.");
            foreach (var name in pack?.Names ?? [])
                App.Log.Message(name);
        }
    }

    protected override void OnDestroy()
    {
        lock (_gate)
        {
            foreach (var pack in _Bundles.Values)
                pack.Dispose();
            _Bundles.Clear();
        }
    }

    private AssetPack Open(string name)
    {
        var shared = App.Content.PathOf($"{AssetDirectory}/{name}");
        var own = App.Content.PathOf($"{AssetDirectory}/{PlatformUtility.GetPlatformName()}/{name}");
        try
        {
            if ((AssetPack.Open(own) ?? AssetPack.Open(shared)) is { } pack)
                return pack;
        }
        catch (InvalidDataException error)
        {
            throw new InvalidDataException($"[AssetPackManager] Unable to load asset pack at bundle path {shared}", error);
        }
        throw new FileNotFoundException($"[AssetPackManager] Unable to load asset pack at bundle path {shared}");
    }
}
