using System.IO;
using System.Runtime.InteropServices;
using System.Text;
using System.Threading.Tasks;
using Fernhollow.Engine.Synth;

namespace Fernhollow.Engine;

/// <summary>
/// The sounds of a folder of scores, by name ("sfx/Coins"). A score is read when it is first asked for, and played into memory in the
/// background when it is first wanted.
/// </summary>
public sealed class SoundLibrary
{
    private const string Extension = ".score";
    private const string Instruments = "instruments.txt";

    /// <summary>A synthesiser that was built anew never answers with the sounds of the old one.</summary>
    private static readonly string Version = typeof(Synthesiser).Module.ModuleVersionId.ToString();

    private readonly string _folder;
    private readonly Action<string> _log;
    private readonly KeptFiles? _kept;
    private readonly Dictionary<string, SoundClip> _clips = [];
    private readonly Lazy<string> _instruments;

    /// <param name="folder">Where the scores are.</param>
    /// <param name="cache">Where finished sounds are kept for the next start; nowhere when null.</param>
    /// <param name="log">Takes one line for each score that is missing or broken. Called on any thread.</param>
    public SoundLibrary(string folder, string? cache, Action<string> log)
    {
        _folder = folder;
        _log = log;
        _kept = cache is null ? null : new KeptFiles(cache, Version, log);
        _instruments = new Lazy<string>(() => File.Exists(Path.Combine(folder, Instruments)) ? File.ReadAllText(Path.Combine(folder, Instruments)) : "");
    }

    /// <summary>The clip of a name; silence when there is none.</summary>
    public SoundClip Get(string name)
    {
        lock (_clips)
        {
            ref var clip = ref CollectionsMarshal.GetValueRefOrAddDefault(_clips, name, out _);
            return clip ??= Read(name);
        }
    }

    /// <summary>Names of all sounds in a folder ("sfx"), or of all there are, in order.</summary>
    public List<string> Names(string folder = "")
    {
        var names = new List<string>();
        var path = Path.Combine(_folder, folder);
        if (Directory.Exists(path))
        {
            foreach (var file in Directory.EnumerateFiles(path, "*" + Extension, SearchOption.AllDirectories))
                names.Add(Path.ChangeExtension(Path.GetRelativePath(_folder, file), null).Replace('\\', '/'));
        }
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    /// <summary>Gets all sounds ready in the background, the short ones first, so that none is late when it is needed.</summary>
    public Task Prepare() => SideWork.Run(() =>
    {
        var clips = Names().ConvertAll(Get);
        clips.Sort((one, other) => one.Frames.CompareTo(other.Frames));
        foreach (var clip in clips)
            clip.WantNow();
    });

    private SoundClip Read(string name)
    {
        try
        {
            var text = File.ReadAllText(Path.Combine(_folder, name + Extension));
            var score = ScoreReader.Read(text, _instruments.Value);
            return SoundClip.Later(name, score.Rate, score.Frames, score.Loops, clip => Render(clip, score, text));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log($"The sound '{name}' is missing: {error.Message}");
        }
        catch (ScoreException error)
        {
            _log($"The sound '{name}' can't be played: {error.Message}");
        }
        return SoundClip.Silence(name);
    }

    private void Render(SoundClip clip, Score score, string text)
    {
        var source = Encoding.UTF8.GetBytes($"{_instruments.Value}\n{text}");
        if (_kept?.TryRead(clip.Name, source, clip.TryRead) == true)
            return;
        try
        {
            Synthesiser.Render(score, clip);
        }
        catch (Exception error)
        {
            // Voices wait for the samples: whatever went wrong, they get some.
            _log($"The sound '{clip.Name}' can't be played: {error}");
            clip.Fill(new short[2 * clip.Frames], 0);
            return;
        }
        _kept?.Write(clip.Name, source, clip.Write);
        if (clip.IsLong)
            _kept?.TryRead(clip.Name, source, clip.TryRead);
    }
}
