using System.Collections.Concurrent;

namespace Kestrelkit.Essentials;

/// <summary>
/// Writes data files beside the frame loop, so that no frame waits for a disk. A new text is in the hands of the operating
/// system within moments, where nothing that happens to the game can harm it. Reaching the disk itself, which only a power cut
/// asks for, takes as long as the disk likes, and newer texts don't wait for that.
/// </summary>
public sealed class SaveQueue : IDisposable
{
    private readonly LatestWork _writes = new("Saving");
    private readonly LatestWork _flushes = new("Flushing");

    /// <summary>Files whose present version may not become the backup, because it isn't on the disk yet or is damaged.</summary>
    private readonly ConcurrentDictionary<string, int> _unproven = new();

    private int _count;
    private volatile bool _isFlushFailing;

    /// <summary>Called, on another thread, with the reason when a file could not be written.</summary>
    public event Action<string>? Failed;

    public static SaveQueue Here => App.Current.Own<SaveQueue>();

    /// <summary>Saves something soon, on the thread where <see cref="Write"/> may be called.</summary>
    public void Do(string subject, Action save) => _writes.Do(subject, save);

    /// <summary>Writes a file now and has it flushed later. One that is secret can be read by its owner alone.</summary>
    public bool Write(string path, ReadOnlySpan<byte> text, bool isSecret = false)
    {
        if (!PersistentFileIO.TryReplaceText(path, text, _unproven.ContainsKey(path), out var error, isSecret))
        {
            // Whoever looks into the file at this moment, if only to flush it, may be in the way.
            _flushes.Finish();
            if (!PersistentFileIO.TryReplaceText(path, text, _unproven.ContainsKey(path), out error, isSecret))
            {
                Report(error);
                return false;
            }
        }
        var number = ++_count;
        _unproven[path] = number;
        _flushes.Do(path, () => Flush(path, number));
        return true;
    }

    /// <summary>The file's present version is damaged: the backup stays until a newer one is on the disk.</summary>
    public void KeepBackupOf(string path) => _unproven[path] = 0;

    /// <summary>Waits a moment until whoever reads a file finds in it what was saved last.</summary>
    public void Settle() => _writes.Finish();

    /// <summary>Waits until everything that was saved is on the disk. False when something is not.</summary>
    public bool Finish()
    {
        _writes.Finish();
        _flushes.Finish();
        return !_isFlushFailing;
    }

    void IDisposable.Dispose()
    {
        _writes.Dispose();
        _flushes.Dispose();
    }

    private void Flush(string path, int number)
    {
        if (PersistentFileIO.TryFlush(path, out var error) || !PersistentFileIO.Exists(path))
        {
            _unproven.TryRemove(new KeyValuePair<string, int>(path, number));
            _isFlushFailing = false;
            return;
        }
        _isFlushFailing = true;
        Report(error);
    }

    internal void Report(string error)
    {
        App.Current.Log.Error($"The data could not be saved: {error}");
        Failed?.Invoke(error);
    }
}
