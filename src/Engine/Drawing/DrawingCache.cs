using System.IO;
using System.Security.Cryptography;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps drawings on disk in the form in which they are drawn. Reading them from there is many times quicker than from their SVG
/// files. A file's name holds a hash of the drawing, so an old one is never taken for a new one.
/// </summary>
internal sealed class DrawingCache(string folder, Action<string> log)
{
    private static readonly string Version = typeof(SKPicture).Assembly.GetName().Version?.ToString() ?? "";

    public SKPicture? Find(string name, byte[] source)
    {
        try
        {
            var path = PathOf(name, source);
            return File.Exists(path) ? SKPicture.Deserialize(File.ReadAllBytes(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"The kept drawing '{name}' can't be read: {error.Message}");
            return null;
        }
    }

    public void Keep(string name, byte[] source, SKPicture drawing)
    {
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var old in Directory.EnumerateFiles(folder, Prefix(name) + "*"))
                File.Delete(old);
            var path = PathOf(name, source);
            using (var data = drawing.Serialize())
            using (var file = File.Create(path + ".new"))
                data.SaveTo(file);
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"The drawing '{name}' can't be kept for the next time: {error.Message}");
        }
    }

    private static string Prefix(string name) => name.Replace('/', '-') + ".";

    private string PathOf(string name, byte[] source) =>
        Path.Combine(folder, Prefix(name) + Convert.ToHexStringLower(SHA256.HashData(source))[..16] + "." + Version);
}
