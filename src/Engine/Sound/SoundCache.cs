/*
 * Stores a clip's peak and 16-bit samples in one file per sound, and reads them back when the same
 * source text is asked for again. Load and Save build the same path from the clip's name and a
 * hash of the source, so a changed source simply finds no file. Disk errors are logged and
 * swallowed: Load then answers false, and Save leaves nothing new under the final name.
 */
using System.IO;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Fernhollow.Engine;

/// <summary>Keeps finished sounds on disk. A file's name holds a hash of all that went into the sound, so an old one is never taken for a new one.</summary>
internal sealed class SoundCache(string folder, Action<string> log)
{
    /// <summary>Fills a clip with what was kept of it. False when there is nothing that fits.</summary>
    public bool Load(SoundClip clip, string source)
    {
        var path = PathOf(clip, source);
        try
        {
            if (!File.Exists(path))
                return false;
            using var file = File.OpenRead(path);
            var samples = new short[2 * clip.Frames];
            // Four bytes of peak, then two samples of two bytes a frame: 100 frames make 404
            // bytes. Any other length is refused before the clip is touched.
            if (file.Length != sizeof(float) + sizeof(short) * (long)samples.Length)
                return false;
            var peak = 0f;
            file.ReadExactly(MemoryMarshal.AsBytes(new Span<float>(ref peak)));
            file.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            clip.Fill(samples, peak);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"The kept sound '{clip.Name}' can't be read: {error.Message}");
            return false;
        }
    }

    public void Save(SoundClip clip, string source)
    {
        var path = PathOf(clip, source);
        try
        {
            Directory.CreateDirectory(folder);
            // The hash changes with the source, so earlier files of this sound would otherwise
            // pile up.
            foreach (var old in Directory.EnumerateFiles(folder, Prefix(clip) + "*"))
                File.Delete(old);
            // Written under another name and then moved, so that a write broken off halfway never
            // lies where Load looks.
            var fresh = path + ".new";
            using (var file = File.Create(fresh))
            {
                var peak = clip.Peak;
                file.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<float>(in peak)));
                file.Write(MemoryMarshal.AsBytes(clip.Samples.AsSpan()));
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"The sound '{clip.Name}' can't be kept for the next time: {error.Message}");
        }
    }

    /// <summary>
    /// The dot ends the name: without it, clearing "sfx-Coin" would delete "sfx-Coins" too.
    /// </summary>
    private static string Prefix(SoundClip clip) => clip.Name.Replace('/', '-') + ".";

    private string PathOf(SoundClip clip, string source) =>
        Path.Combine(folder, Prefix(clip) + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(source)))[..16]);
}
