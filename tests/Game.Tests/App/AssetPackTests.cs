/*
 * Checks that AssetPackManager finds the files of a pack by name, whether the pack is a folder or
 * a zip file under AssetPacks. Each test builds its packs in a temporary folder, which the app
 * uses for both content and data.
 */
using System.IO;
using System.IO.Compression;
using System.Text;

namespace Fernhollow.Game.Tests;

public sealed class AssetPackTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly App _app;

    public AssetPackTests() => _app = new App(new AppOptions { ContentFolder = _folder.FullPath, DataFolder = _folder.FullPath });

    public void Dispose()
    {
        // The app is closed before its folder is deleted.
        _app.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_folder_and_a_zip_file_serve_the_same(bool zipped)
    {
        var pack = _folder.PathOf("AssetPacks/cards");
        Directory.CreateDirectory(Path.Combine(pack, "trees"));
        File.WriteAllText(Path.Combine(pack, "trees", "oak.txt"), "An oak");
        if (zipped)
        {
            ZipFile.CreateFromDirectory(pack, pack + ".zip");
            // Only the zip file is left, so the folder cannot answer in its place.
            Directory.Delete(pack, recursive: true);
        }
        var packs = AssetPackManager.Instance;
        Assert.Equal("An oak", Encoding.UTF8.GetString(packs.LoadAsset("cards", "trees/oak.txt")!));
        Assert.Null(packs.LoadAsset("cards", "trees/elm.txt"));
        // Makes the asynchronous call open the pack anew.
        packs.UnloadBundle("cards");
        byte[]? asset = null;
        new HeadlessHost(_app).Run(async () => asset = await packs.LoadAssetAsync("cards", "trees/oak.txt"));
        // "An oak" is six bytes long.
        Assert.Equal(6, asset!.Length);
    }

    [Fact]
    public void A_missing_pack_is_an_error_and_can_come_later()
    {
        var packs = AssetPackManager.Instance;
        Assert.Contains("Unable to load asset pack", Assert.Throws<FileNotFoundException>(() => packs.LoadAsset("late", "a")).Message);
        // A name that leads out of the packs' folder is refused as an argument, not reported as a
        // missing file.
        Assert.Throws<ArgumentException>(() => packs.LoadAsset("../../elsewhere", "a"));
        Directory.CreateDirectory(_folder.PathOf("AssetPacks/late"));
        // The earlier failure is not remembered. The pack now exists, so a missing file in it
        // gives null where a missing pack throws.
        Assert.Null(packs.LoadAsset("late", "a"));
    }
}
