/*
 * Plays the letter wheel with a simulated finger, from single drags to finished levels. A test
 * opens a level, waits 0.6 seconds, asks PlacesOf where the letters of a word lie, and drags
 * through those points. Wheel and Screen are looked up anew at each use, so they follow when
 * another level opens. Places do not follow: they are plain points, which have to be asked for
 * again once the window or the letters have moved.
 */
using System.Linq;
using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Words that a finger draws from letter to letter.</summary>
public sealed class WheelScreenTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private static LetterWheel Wheel => Store.ConnectQuotesGameManager.Wheel!;

    private static Node Screen => UIManager.Instance.FocusOwner!.Node;

    [Fact]
    public void The_line_follows_the_finger_until_the_answer_wins_the_level()
    {
        Open(new StartConnectQuotesGameEvent(2, StartGameMode.Default));
        Host.Advance(0.6f);
        var word = PlacesOf(Wheel.Answer);
        // A little off the centre of the second letter, so that the end of the line can be told
        // from the centre of the tile.
        var astray = word[1] + new Vector2(0, 3);
        Host.DragAndHold(word[0], astray);
        var line = Screen.GetBelow<Line>()!;
        // One point for each of the two letters and one for the finger.
        Assert.Equal(3, line.Points.Count);
        Assert.True(Vector2.Distance(astray, line.Node.ToWorld(line.Points[^1])) < 0.1f);
        // The window is pulled while the finger is down, and the level goes on.
        Host.Resize(1280, 800);
        Host.Release();
        // Two letters are not the answer, so letting go leaves the level open.
        Assert.False(Wheel.IsCompleted);
        Host.Advance(0.5f);
        // The places are asked for again, because the resize has moved the tiles.
        Host.Drag(PlacesOf(Wheel.Answer));
        Assert.True(Wheel.IsCompleted);
        WaitForWin(2);
    }

    [Fact]
    public void Hints_shuffle_the_letters_and_spell_the_answer()
    {
        Store.ConfigData.ShowAllHints = true;
        Store.SetWalletElement(WALLET_TYPE.CONNECT_LETTER, 50);
        Open(new StartConnectQuotesGameEvent(3, StartGameMode.Default));
        Host.Advance(0.6f);
        var before = Wheel.Letters;
        Assert.True(Host.Tap(Screen.FindDeep("ShuffleButton")!));
        Host.Advance(1);
        Assert.NotEqual(before, Wheel.Letters);
        // The tiles on the screen have to show the new order too, not just the wheel's own string.
        Assert.Equal(Wheel.Letters, string.Concat(Tiles().Select(static tile => tile.Node.GetBelow<Label>()!.Characters)));
        for (var hints = 0; hints < Wheel.Answer.Length; hints++)
        {
            // Checked before each hint, so the level must not be won until the last letter of the
            // answer is given.
            Assert.False(Wheel.IsCompleted);
            Assert.True(Host.Tap(Screen.FindDeep("LetterButton")!));
            Host.Advance(0.7f);
        }
        WaitForWin(3);
    }

    [Fact]
    public void Missions_hear_of_every_bonus_word_but_only_the_first_ones_bring_coins()
    {
        var heard = new System.Collections.Generic.List<string>();
        Dispatcher.RegisterObserver<GameStore, ExtraWordFoundEvent>(this, found => heard.Add(found.FoundWord));
        Open(new StartConnectQuotesGameEvent(1, StartGameMode.Default));
        Host.Advance(0.6f);
        var before = Store.GetWalletAmount(WALLET_TYPE.COINS);
        string[] words = ["BET", "TERM", "TREE", "MEET", "BERET", "METER"];
        // Eight drags: six different bonus words, one of them again, and something that is no
        // word. Only the six are reported.
        foreach (var word in (string[])[.. words, "BET", "TT"])
        {
            Host.Drag(PlacesOf(word));
            Host.Advance(0.3f);
        }
        Host.Advance(4);
        Assert.Equal(words, heard);
        // Five of the six words pay, and the sixth is heard without a coin. The wait above gives
        // the coins time to arrive.
        Assert.Equal(before + 5 * Vor.extra_words.prize_coins, Store.GetWalletAmount(WALLET_TYPE.COINS));
    }

    [Fact]
    public void Another_level_can_begin_while_the_last_word_is_celebrated()
    {
        Open(new StartConnectQuotesGameEvent(1, StartGameMode.Default));
        Host.Advance(0.6f);
        Host.Drag(PlacesOf(Wheel.Answer));
        Host.Advance(0.1f);
        Open(new StartConnectQuotesGameEvent(2, StartGameMode.Default));
        Host.Advance(3);
        // Whatever the first level still had running must not complete the second one.
        Assert.False(Wheel.IsCompleted);
        Host.Drag(PlacesOf(Wheel.Answer));
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 8));
        // The last end is taken rather than a single one, since the first level was won as well.
        Assert.Equal(2, Ends[^1].Level);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(600, 800)]
    [InlineData(1280, 800)]
    public void The_longest_saying_fits(int width, int height)
    {
        const string quote = "whoever counts acorns before breakfast shall share them gladly with every hungry neighbour";
        var level = Store.GetQuotesLevel(5)!;
        level.SetQuote(quote, "On saying far more than anybody has asked for", "The Squirrel");
        // The words are made again from the new quote, so that level and saying agree, and all of
        // it before the level opens.
        level.Words.Clear();
        Tallowmere.GameModes.Utilities.GetQuoteWords(quote).ForEach(level.AddWord);
        Host.Resize(width, height);
        Open(new StartConnectQuotesGameEvent(5, StartGameMode.Default));
        Host.Advance(0.6f);
        var text = Screen.FindDeep("Quote")!.Get<Label>()!;
        Assert.True(text.FittedSize >= 34 && text.TextSize.Y <= text.Node.Height + 1, $"{text.FittedSize} {text.TextSize}");
        var (saying, wheel) = (Screen.FindDeep("Saying")!.WorldRect, Screen.FindDeep("Wheel")!.WorldRect);
        // Y grows upwards, so the saying has to begin at or above the top edge of the wheel.
        Assert.True(saying.Y >= wheel.Y + wheel.Height && wheel.Width >= 450, $"{saying} above {wheel}");
        Assert.False(wheel.Contains(Screen.FindDeep("LetterButton")!.WorldRect.Center));
    }

    private static System.Collections.Generic.List<LetterTile> Tiles() => Screen.GetAllBelow<LetterTile>();

    private static Vector2[] PlacesOf(string word)
    {
        var tiles = Tiles();
        return [.. word.ToUpperInvariant().Select(letter =>
        {
            var tile = tiles.Find(tile => tile.Node.GetBelow<Label>()!.Characters == $"{letter}")!;
            // A tile that is used leaves the list, so the second E of MEET finds the other E. A
            // letter without a tile left makes the test fail here.
            tiles.Remove(tile);
            return tile.Node.WorldRect.Center;
        })];
    }

    private void WaitForWin(int level)
    {
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 8));
        // Wants exactly one end, so it suits only tests that finish a single level.
        Assert.Equal(level, Assert.Single(Ends).Level);
    }
}
