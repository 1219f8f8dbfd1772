/*
 * Plays an AudioManager in a small game made of pure tones and measures what comes out of the
 * mixer. The constructor writes the scores and profiles, opens the app on them and waits until the
 * clips are prepared, so a test can play at once. Pass moves the game on and reads the same
 * stretch of sound; Heard, Pitch and the one-argument Loudness each take 0.1 seconds through it.
 * Measuring therefore moves time on too, and two measurements in a row hear different moments.
 */
using System.IO;
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests.Sounds;

/// <summary>Every sound is a pure tone here, so a test can hear which ones play.</summary>
public sealed class AudioManagerTests : IDisposable
{
    private const string Pure = "rate 48000\nloudness -20\ntempo 60\ninstrument pure\n  tone 1:1 attack 0.01 release 0.01\n";
    /// <summary>
    /// The notes a4, a5, c6, a6 and c4 of the scores in hertz. Some are shared: Night is also the
    /// alternative of Music_Home, and Coins uses the tones of Home and Game, so a test must not
    /// play both at once.
    /// </summary>
    private const double Home = 440, Game = 880, GameLater = 1046.50, Night = 1760, Letter = 261.63;

    private readonly TemporaryFolder _folder = new();
    private readonly App _app;
    private readonly Sound _sound;

    public AudioManagerTests()
    {
        Write("music/Music_Home", "loop\npure | a4 |");
        Write("music/Music_Game", "loop\npure | a5 | c6 |");
        Write("music/Music_Home.alternative", "loop\npure | a6 |");
        Write("ambient/Ambient_Night", "loop\npure | a6 |");
        Write("ambient/Ambient_Soundscape", "loop\npure | a3 |");
        Write("sfx/Letter_Correct", "beats 0.2\npure | c4 |");
        Write("sfx/Coins", "beats 0.1\npure | a4 |");
        Write("sfx/Coins.2", "beats 0.1\npure | a5 |");
        Write("sfx/Word_Shake", "beats 0.2\npure | c4 |");
        Write("sfx/Board_Click", "beats 0.2\npure | c4 |");
        // The tests lean on these numbers: Music_Home fades for a second while Music_Game stops at
        // once, the last letter of a word has twice the pitch, and an ambient offset of -0.5
        // halves the level.
        _folder.Write("sounds/profiles.txt", """
            Music_Home      in 0  out 1
            Music_Game      in 0  out 0
            Ambient_Night   in 0  out 0
            Letter_Correct  last-pitch 2..2
            Board_Click     steps 6
            Word_Shake      low-pass 60
            ambient         offset -0.5
            """);
        _app = new App(new AppOptions { ContentFolder = _folder.FullPath, DataFolder = _folder.PathOf("data"), Seed = 1 });
        _sound = _app.Own<Sound>();
        _sound.Mixer.IsDeaf = false;
        Vor.Initialize(autoRemoteFetch: false);
        new Node("Store").Add<GameStore>();
        new Node("Audio").Add<AudioManager>().Initialize();
        // Awaited, it could go on with another thread, and events are only taken from the one that made the game.
        _sound.Clips.Prepare().Wait();
    }

    /// <summary>
    /// The app goes first, because its content and its data lie in the folder.
    /// </summary>
    public void Dispose()
    {
        _app.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Music_follows_the_screens_and_goes_on_where_it_was()
    {
        AudioManager.PlayMusic(MusicKeysEnum.Music_Game);
        Pass(5);
        Assert.Equal([GameLater], Heard());

        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        // Music_Game has no fade, so it is gone in the very next samples.
        Assert.Equal([Home], Heard());
        AudioManager.PlayMusic(MusicKeysEnum.Music_Game);
        // Home is still in its fade of one second, and the game's music goes on at c6 instead of
        // starting again at a5.
        Assert.Equal([Home, GameLater], Heard());
        Pass(1);
        Assert.Equal([GameLater], Heard());

        // Home is asked for again while it fades out. Two seconds outlast that fade, so the old
        // stop must not silence the new start.
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        AudioManager.StopCurrentMusic();
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        Pass(2);
        Assert.Equal([Home], Heard());
    }

    [Fact]
    public void Music_that_was_asked_for_in_silence_begins_when_it_is_switched_on()
    {
        Vor.ConfigData.MusicOn = false;
        // Nothing sounds, but the key must be remembered, since PlayLastMusic is given none.
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        Assert.Empty(Heard());
        Vor.ConfigData.MusicOn = true;
        AudioManager.PlayLastMusic();
        Assert.Equal([Home], Heard());

        // Levels are compared with this first one, so the test needs no absolute loudness.
        var full = Loudness(Home);
        AudioManager.LowerMusic(true);
        Pass(1);
        Assert.Equal(0.5, Loudness(Home) / full, 0.01);
        AudioManager.LowerMusic(false);
        Pass(1);
        Assert.Equal(1, Loudness(Home) / full, 0.01);
    }

    [Fact]
    public void The_ambience_switch_holds_for_the_next_screen_too()
    {
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Night);
        Assert.Equal([Night], Heard());
        AudioManager.StopAmbient(AmbientKeysEnum.Ambient_Night);
        Vor.ConfigData.AmbientSoundEffectsOn = false;
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Night);
        Pass(0.1);
        Assert.Empty(Heard());
    }

    [Fact]
    public void The_wood_is_heard_without_the_other_sounds()
    {
        Vor.ConfigData.SoundEffectsOn = false;
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Soundscape);
        // The tone of this score, a3, is not one that Heard looks for, so the names are asked for
        // instead.
        Assert.Equal([nameof(AmbientKeysEnum.Ambient_Soundscape)], AudioManager.Instance.ListPlaying());
    }

    [Fact]
    public void A_word_climbs_on_the_scale_always_in_the_same_way()
    {
        // Ratios to the root c4. The last one, 2, comes from last-pitch 2..2 in the profile, and
        // the fixed seed keeps the climb the same in each run.
        double[] scale = [1, 9 / 8.0, 5 / 4.0, 3 / 2.0, 5 / 3.0, 2];
        for (var letter = 0; letter < 6; letter++)
        {
            AudioManager.PlaySequentialSFX(SFXKeysEnum.Letter_Correct, letter, 6, seed: 12345);
            Assert.Equal(scale[letter], Pitch(), 0.03);
            // A letter lasts 0.2 beats, which is 0.2 seconds at tempo 60, so it has ended before
            // the next is measured.
            Pass(0.5);
        }
    }

    [Fact]
    public void The_selection_clicks_higher_as_it_grows()
    {
        var click = ContinuousSFXKeysEnum.Board_Click;
        // With autoAdvance the step moves after the sound: this click is heard at 1 and the next
        // at 9/8. A plain click leaves the step where it is.
        Assert.Equal(1, Click(autoAdvance: true), 0.03);
        Assert.Equal(9 / 8.0, Click(), 0.03);
        AudioManager.AdvanceContinuousSFX(click);
        Assert.Equal(5 / 4.0, Click(), 0.03);
        // Three steps down from 5/4 are expected to end at 9/8, not at the root; the reset further
        // down brings back 1.
        for (var i = 0; i < 3; i++)
            AudioManager.DecreaseContinuousSFX(click);
        Assert.Equal(9 / 8.0, Click(), 0.03);
        // Nine steps up are more than the profile's six steps hold, so the pitch stays at the
        // highest, 2.
        for (var i = 0; i < 9; i++)
            AudioManager.AdvanceContinuousSFX(click);
        Assert.Equal(2, Click(), 0.03);
        AudioManager.ResetContinuousSFX(click);
        Assert.Equal(1, Click(), 0.03);

        Vor.ConfigData.SoundEffectsOn = false;
        AudioManager.PlayContinuousSFX(click, false);
        Assert.Equal(0, Loudness(Letter), 0.001);

        double Click(bool autoAdvance = false)
        {
            AudioManager.PlayContinuousSFX(click, autoAdvance);
            var pitch = Pitch();
            Pass(0.5);
            return pitch;
        }
    }

    [Fact]
    public void The_game_has_a_score_for_every_sound_that_it_names()
    {
        // No content folder is given, so this app reads its default content instead of the tones
        // above.
        using var game = new App(new AppOptions { DataFolder = _folder.PathOf("game") });
        var logged = new List<string>();
        // Listening starts before Initialize, so that whatever is logged while the manager loads
        // is counted.
        game.Log.Written += entry => logged.Add(entry.Text);
        var manager = new Node("Audio").Add<AudioManager>();
        manager.Initialize();

        Assert.Empty(logged);
        // The first value of the enum is left out; each of the others needs a profile with a clip
        // that is not empty.
        Assert.All(Enum.GetValues<SFXKeysEnum>()[1..], key => Assert.True(manager.GetAudioProfile(key)!.Clip!.Length > 0));
        Assert.NotEmpty(game.Own<Sound>().Clips.Names("soundscape/Group01"));
        Assert.NotEmpty(game.Own<Sound>().Clips.Names("soundscape/Group02"));
    }

    [Fact]
    public void Music_has_another_face_where_there_is_a_score_for_it()
    {
        AudioManager.Instance.SetAlternativeClips(true);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Game);
        // Music_Game has no alternative score and keeps its usual one, while Music_Home changes
        // from a4 to a6.
        Assert.Equal([Game], Heard());
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        Assert.Equal([Night], Heard());
        AudioManager.StopAllMusic();
        Pass(1);
        AudioManager.Instance.SetAlternativeClips(false);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        Assert.Equal([Home], Heard());
    }

    [Fact]
    public void A_sound_is_played_as_its_profile_says()
    {
        AudioManager.PlaySFX(SFXKeysEnum.Letter_Correct);
        var plain = Loudness(Letter);
        Pass(1);
        AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
        // Both effects have the same score, so the ratio shows the low-pass alone: much softer at
        // c4, but not silent.
        Assert.InRange(Loudness(Letter) / plain, 0.01, 0.1);

        AudioManager.Instance.SetAlternativeClips(true);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Home);
        // The alternative music and the night are both a6, so their ratio is the ambient offset: 1
        // - 0.5 = 0.5.
        var music = Loudness(Night);
        AudioManager.StopAllMusic();
        Pass(1);
        AudioManager.PlayAmbient(AmbientKeysEnum.Ambient_Night);
        Assert.Equal(0.5, Loudness(Night) / music, 0.02);
    }

    [Fact]
    public void A_sound_with_variations_is_another_one_now_and_then()
    {
        var heard = new HashSet<double>();
        for (var i = 0; i < 20; i++)
        {
            AudioManager.PlaySFX(SFXKeysEnum.Coins);
            // Single also makes sure that one variation plays at a time, never both together.
            heard.Add(Assert.Single(Heard()));
            Pass(0.5);
        }
        Assert.True(heard.SetEquals([Home, Game]));
    }

    private void Write(string name, string text) => _folder.Write($"sounds/{name}.score", Pure + text);

    /// <summary>
    /// Steps the game first, so that what it starts is in the samples read next. The array holds
    /// two floats for each moment, left and right.
    /// </summary>
    private float[] Pass(double seconds)
    {
        _app.Step(seconds);
        var heard = new float[2 * (int)(seconds * Mixer.Rate)];
        _sound.Mixer.Read(heard);
        return heard;
    }

    private double[] Heard()
    {
        // The tones are all sought in the same samples, and the result keeps the order of this
        // list, whatever began first. The c4 of the effects is not in it.
        var sound = Pass(0.1);
        return Array.FindAll([Home, Game, GameLater, Night], tone => Loudness(sound, tone) > 0.01);
    }

    private double Loudness(double tone) => Loudness(Pass(0.1), tone);

    /// <summary>The pitch of the effect that sounds now, from its root on.</summary>
    private double Pitch()
    {
        // Tries ratios from 0.9 to 2.2 in steps of 0.005, well within the 0.03 that the tests
        // allow, and keeps the loudest. Complete silence gives 0.
        var sound = Pass(0.1);
        var (best, loudest) = (0.0, 0.0);
        for (var pitch = 0.9; pitch < 2.2; pitch += 0.005)
        {
            var loudness = Loudness(sound, Letter * pitch);
            (best, loudest) = loudness > loudest ? (pitch, loudness) : (best, loudest);
        }
        return best;
    }

    /// <summary>
    /// Measures one frequency in the left channel, as a single term of a Fourier transform. The
    /// window fades both ends so that other tones leak less into the result. Its mean is 1, so a
    /// sine of amplitude 0.2 sums to about 0.2 * Length / 4, and the factor 4 / Length gives 0.2
    /// again.
    /// </summary>
    private static double Loudness(float[] stereo, double frequency)
    {
        double re = 0, im = 0;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var window = 1 - Math.Cos(Math.Tau * i / stereo.Length);
            var (sin, cos) = Math.SinCos(Math.Tau * frequency * (i / 2) / Mixer.Rate);
            re += window * stereo[i] * cos;
            im += window * stereo[i] * sin;
        }
        return 4 * Math.Sqrt(re * re + im * im) / stereo.Length;
    }
}
