/*
 * Writes small text scores into a temporary folder, lets SoundLibrary turn them into clips and
 * compares what a mixer plays from them. Samples is the path for most tests: it prepares the
 * library, starts the named clip and reads a fixed number of seconds. A library made with a cache
 * name keeps finished sounds in that folder, so a second library on the same folder shows what
 * comes back from the disk. Faults reach the tests through _log.
 */
using System.IO;
using System.Threading.Tasks;

namespace Fernhollow.Engine.Tests;

public sealed class SoundLibraryTests : IDisposable
{
    private const string Glass = "instrument glass\n  ring 1:1:2 2.7:0.2:0.5\n  noise level 0.1 decay 0.02\n  room 0.5\n";

    private readonly TemporaryFolder _folder = new();
    private readonly List<string> _log = [];

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task A_score_always_gives_the_same_sound_also_from_the_disk()
    {
        Write("run", Glass + "tempo 200\nloose 10\nglass mf | c5 e5 g5+c6 . |");
        var fresh = await Samples(Library(), "run");
        var again = await Samples(Library(), "run");
        // The first library with a cache makes the sound and leaves one file. The next one finds
        // that file, so all four results have to match sample for sample.
        var kept = await Samples(Library("kept"), "run");
        Assert.Single(Directory.GetFiles(_folder.PathOf("kept")));
        var loaded = await Samples(Library("kept"), "run");

        // Guards the comparisons below, which silence would pass as well.
        Assert.Contains(fresh, sample => Math.Abs(sample) > 0.05);
        Assert.Equal(fresh, again);
        Assert.Equal(fresh, kept);
        Assert.Equal(fresh, loaded);
        Assert.Empty(_log);
    }

    [Fact]
    public async Task A_long_piece_is_read_as_it_is_played_and_sounds_the_same()
    {
        Write("walk", Glass + "loop\ntempo 60\nglass mf | c5 e5 g5+c6 e5 | d5 . f5 a5 | e5 g5 . b5 |");
        // Twelve beats at tempo 60 last 12 s, so 13 s also covers the jump back to the beginning.
        var held = await Samples(Library(), "walk", loop: true, seconds: 13);
        // Only fills the cache, so that the next library has a file to read from.
        await Samples(Library("kept"), "walk");
        Assert.Equal(held, await Samples(Library("kept"), "walk", loop: true, seconds: 13));
    }

    [Fact]
    public async Task A_variation_is_not_thrown_away_as_an_old_version()
    {
        Write("walk.2", Glass + "tempo 240\nglass | c5 |");
        Write("walk", Glass + "tempo 60\nglass | c5 |");
        await Library("kept").Prepare();
        // One file per score. After "walk" is edited its old file must go, but "walk.2" begins
        // with the same name and has to stay, so the count remains two.
        Assert.Equal(2, Directory.GetFiles(_folder.PathOf("kept")).Length);
        Write("walk", Glass + "tempo 60\nglass | d5 |");
        await Library("kept").Prepare();
        Assert.Equal(2, Directory.GetFiles(_folder.PathOf("kept")).Length);
    }

    [Fact]
    public async Task What_rings_on_at_the_end_of_a_loop_is_heard_at_its_beginning()
    {
        Write("loop", Glass + "loop\ntempo 120\nglass | . . . a5 |");
        // Four beats at tempo 120 are 2 s. The note on the last beat rings beyond that, but must
        // not make the loop longer.
        Assert.Equal(2, Library().Get("loop").Length);

        var samples = await Samples(Library(), "loop", loop: true);
        // Takes 100 frames on either side of the two-second mark. The steps must be small, and the
        // sound loud enough to show that the ringing goes on.
        var seam = samples.AsSpan(2 * (2 * Mixer.Rate - 100), 400);
        var loudest = 0f;
        for (var i = 2; i < seam.Length; i++)
        {
            loudest = Math.Max(loudest, Math.Abs(seam[i]));
            Assert.InRange(Math.Abs(seam[i] - seam[i - 2]), 0, 0.005);
        }
        Assert.InRange(loudest, 0.015, 1);
    }

    [Fact]
    public async Task What_is_struck_a_little_before_a_loop_begins_rings_on_whole()
    {
        Write("ray", "instrument ray\n  tone 1:1 attack 0.4 release 1.6\nloop\ntempo 240\nloose 60\nseed 3\nray | a3 - - - |");
        var samples = await Samples(Library(), "ray", loop: true);
        Assert.Empty(_log);
        Assert.Contains(samples, sample => sample > 0.02);
        // This third difference vanishes for any curve that is locally a parabola, so a smooth
        // tone stays near zero and a cut stands out, even one too small for a plain step. The
        // first tenth of a second is left out.
        for (var i = 2 * Mixer.Rate / 10; i + 6 < samples.Length; i++)
            Assert.InRange(Math.Abs(samples[i] - 3 * samples[i + 2] + 3 * samples[i + 4] - samples[i + 6]), 0, 0.0005);
    }

    [Theory]
    [InlineData("tempo fast\nglass | c4 |", "line 5: 'fast' should be a number")]
    [InlineData("banjo | c4 |", "line 5: there is no instrument 'banjo'")]
    [InlineData("glass | c4 h4 |", "'h4' is no note")]
    [InlineData("glass | [c4 d4 |", "line 5: a '[' without a ']'")]
    [InlineData("chords | Cm13 |\nglass | 1 |", "'Cm13' is no chord")]
    [InlineData("play verse", "there is no section 'verse'")]
    [InlineData("", "there is no note in it")]
    public void A_broken_score_is_named_with_its_fault_and_is_silent(string text, string fault)
    {
        Write("broken", Glass + text);
        var library = Library();

        // A broken score gives a clip of length 0 instead of an exception. Asking for it again
        // must not log the fault twice.
        Assert.Equal(0, library.Get("broken").Length);
        library.Get("broken");
        var line = Assert.Single(_log);
        Assert.StartsWith("The sound 'broken' can't be played: ", line, StringComparison.Ordinal);
        Assert.Contains(fault, line, StringComparison.Ordinal);

        Assert.Equal(0, library.Get("sfx/nothing").Length);
        Assert.Contains("'sfx/nothing' is missing", _log[1], StringComparison.Ordinal);
    }

    [Fact]
    public void Every_sound_of_the_game_can_be_played()
    {
        using var app = new App();
        var library = new SoundLibrary(app.Content.PathOf("sounds"), null, _log.Add);
        var names = library.Names();

        Assert.NotEmpty(names);
        // A length of 0 would mean a broken or missing sound, so the lower bound catches those as
        // well as the log does.
        Assert.All(names, name => Assert.InRange(library.Get(name).Length, 0.01, 200));
        Assert.Empty(_log);
    }

    private void Write(string name, string text) => _folder.Write(name + ".score", text);

    private SoundLibrary Library(string? cache = null) => new(_folder.FullPath, cache is null ? null : _folder.PathOf(cache), _log.Add);

    private static async Task<float[]> Samples(SoundLibrary library, string name, bool loop = false, int seconds = 3)
    {
        await library.Prepare();
        var mixer = new Mixer();
        var voice = mixer.Add();
        (voice.Clip, voice.Loop) = (library.Get(name), loop);
        voice.Play();
        // The length must be a multiple of 128, or the last slice would reach past the end and
        // throw.
        var heard = new float[2 * seconds * Mixer.Rate];
        // Nobody listens as fast as a test: a long clip gets time to be read.
        for (var at = 0; at < heard.Length; at += 128)
        {
            // Reading waits until the clip has its data at the current position. A voice that has
            // ended is not waited for, as its position no longer moves.
            while (voice.IsPlaying && !voice.Clip.IsReadyAt(voice.Position))
                await Task.Yield();
            mixer.Read(heard.AsSpan(at, 128));
        }
        return heard;
    }
}
