using Kestrelkit.Essentials;
using System.Numerics;
using Utilities = Tallowmere.Essentials.Utilities;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class UtilitiesTests : GameTest
{
    [Fact]
    public void Words_are_marked_and_a_missing_one_leaves_the_text_whole()
    {
        const string text = "one two three";
        string[] marked =
        [
            Utilities.FormatWordAtIndexWithColor(text, 1, "#F00"),
            Utilities.FormatWordAtIndexWithColor(text, 3, "#F00"),
            Utilities.FormatWordAtIndexsWithColor(text, [5, 0], "#F00", invertIndex: true),
            Utilities.FormatWordsStartingFromIndexWithColor(text, 1, "c"),
            Utilities.FormatWordsUntilIndexWithTag(text, 1, "<b>", "</b>"),
            Utilities.FormatLastWordWithColor(text, "c"),
            Utilities.FormatLastWordWithColor("one ", "c"),
            Utilities.FormatLastWordWithColorAndSize(text, "c"),
        ];
        Assert.Equal(
            [
                "one <color=#F00>two</color> three",
                text,
                "one two <color=#F00>three</color>",
                "one <color=c>two</color> <color=c>three</color>",
                "<b>one</b> <b>two</b> three",
                "one two <color=c>three</color>",
                "<color=c>one </color>",
                "<b><allcaps>one two</allcaps></b> <size=85%><color=c>three</color><size=100%>",
            ],
            marked);
    }

    [Fact]
    public void Texts_are_tidied()
    {
        (string Expected, string Actual)[] cases =
        [
            ("$ 5", Utilities.SeparateMoneySignFromNumber("$5")),
            ("4,99 €", Utilities.SeparateMoneySignFromNumber(" 4,99€")),
            ("free", Utilities.SeparateMoneySignFromNumber("free")),
            ("a,\nb. c", Utilities.AddNewlineAfterChar("a, b. c", ['.', ','])),
            ("one\ntwo three", Utilities.InsertLineBreak("one two three", 5)),
            ("HTML Parser", Utilities.AddSpacesToSentence("HTMLParser", preserveAcronyms: true)),
            ("some_Word", Utilities.AddUnderscoresToSentence("someWord", preserveAcronyms: false)),
            ("Its_a_test", Utilities.NormalizeStringNoSpaces("It's a - (test)!")),
            ("The of Bees", Utilities.CapitalizeWordsInString("the of bees")),
            ("a b", Utilities.RemoveExtraSpaces("  a \n b ")),
            ("café \\u12", "caf\\u00e9 \\u12".UnescapeUnicode()),
            ("https://a.b/c?q=x%20y&r=%C3%BC", Utilities.SmartEscapeURL("https://a.b/c?q=x y&r=ü")),
            ("/spreadsheets/d/a%2F..%2Fb/export?format=csv&gid=1%26x", Utilities.SheetAddress("a/../b", "1&x")),
        ];
        foreach (var (expected, actual) in cases)
            Assert.Equal(expected, actual);
    }

    [Fact]
    public void Times_are_written_short()
    {
        Assert.Equal("02:03:04", Utilities.FormatTimeSpan(new TimeSpan(1, 2, 3, 4), showSeconds: true));
        Assert.Equal("00:00", Utilities.FormatTimeSpan(TimeSpan.FromSeconds(-5)));
        Assert.Equal("59s", Utilities.FormatTimeSpanLimited(TimeSpan.FromSeconds(59)));
        Assert.Equal("00:01", Utilities.FormatTimeSpanLimited(TimeSpan.FromSeconds(60)));
        var cycle = TimeSpan.FromHours(3).TotalSeconds;
        Assert.Contains("#00CC44", Utilities.FormatTimeSpanWithCountdownTierColor(TimeSpan.FromSeconds(7201), cycle));
        Assert.Contains("#FF791A", Utilities.FormatTimeSpanWithCountdownTierColor(TimeSpan.FromHours(2), cycle));
        Assert.Contains("#E53131", Utilities.FormatTimeSpanWithCountdownTierColor(TimeSpan.FromHours(1), cycle));
    }

    [Fact]
    public void Words_spread_evenly_over_lines()
    {
        List<string> words = ["aa", "b", "cccc"];
        Assert.Equal(["b", "cccc", "aa"], Utilities.EvenlyDistributeWords(words, 0, 10));
        Assert.Equal(["aa", "b", "cccc"], Utilities.EvenlyDistributeWords(words, 2, 4));
        Assert.Equal(["cccc", "aa", "b"], Utilities.EvenlyDistributeWords(["cccc", "aa", "b"], 2, 4));
        Assert.Equal(words, Utilities.EvenlyDistributeWords(words, 3, 0));
    }

    [Fact]
    public void Weights_decide_how_often_a_place_is_drawn()
    {
        Assert.Equal(1, Utilities.GetRandomWeightedIndex([1, float.PositiveInfinity, 2]));
        Assert.Equal(-1, Utilities.GetRandomWeightedIndex([0, -1, float.NaN]));
        var drawn = new int[4];
        // Thirds of these sum to less than one, and a place must be drawn all the same.
        for (var i = 0; i < 30000; i++)
            drawn[Utilities.GetRandomWeightedIndex([0.1f, 0, 0.7f, 0.1f])]++;
        Assert.Equal(0, drawn[1]);
        Assert.InRange(drawn[2] / (float)drawn[0], 6, 8);
        Assert.InRange(drawn[3] / (float)drawn[0], 0.85f, 1.15f);
    }

    [Fact]
    public void Three_ways_to_shuffle()
    {
        var numbers = new List<int>(System.Linq.Enumerable.Range(0, 400));
        var moved = new List<int>(numbers);
        ExtensionMethod.Shuffle(moved);
        Assert.True(numbers.TrueForAll(i => moved[i] != i));

        // Each player wins the avatars in an order of their own, which stays for ever.
        var seeded = new List<int> { 1, 2, 3, 4, 5 };
        ExtensionMethod.Shuffle(seeded, 7);
        Assert.Equal([3, 1, 5, 4, 2], seeded);
        Assert.Equal([2, 3, 1], Kestrelkit.Utilities.Randomize([1, 2, 3], 7));

        var secret = new List<int>(numbers);
        MiscExtensions.Shuffle(secret);
        Assert.NotEqual(numbers, secret);
        secret.Sort();
        Assert.Equal(numbers, secret);
    }

    [Theory]
    [InlineData(1080, 2340, Utilities.Ratio._18x9, false)]
    [InlineData(1200, 1920, Utilities.Ratio._16x10, true)]
    [InlineData(768, 1024, Utilities.Ratio._4x3, true)]
    public void Tablets_are_known_by_their_shape(int width, int height, Utilities.Ratio ratio, bool isTablet)
    {
        App.Screen.Resize(width, height);
        Assert.Equal((ratio, isTablet), (Utilities.CalculateScreenRatio(), Utilities.IsTabletDevice()));
    }

    /// <summary>A coin flies from the board to the purse, each with a parent that is placed and scaled in its own way.</summary>
    [Fact]
    public void A_node_finds_its_way_between_places_of_other_trees()
    {
        var board = new Node("Board") { Position = new Vector2(100, -300), Scale = new Vector2(0.5f) };
        var word = new Node("Word", board) { Position = new Vector2(40, 60) };
        var purse = new Node("Purse") { Position = new Vector2(-200, 500) };
        var effects = new Node("Effects") { Position = new Vector2(0, 50), Scale = new Vector2(2), Rotation = 90 };
        var coin = new Node("Coin", effects) { Scale = new Vector2(3), Rotation = 45 };

        var (_, way) = Utilities.ConvertWorldToLocalPosition(coin, word, purse);
        Assert.True(Vector2.Distance(word.WorldPosition, coin.WorldPosition) < 0.01f);
        Assert.False(Utilities.WorldSpaceOverlaps(coin, purse));
        coin.Position += way;
        Assert.True(Vector2.Distance(purse.WorldPosition, coin.WorldPosition) < 0.01f);
        Assert.True(Utilities.WorldSpaceOverlaps(coin, purse));
    }

    [Fact]
    public void Objects_are_found_by_their_path_and_counted()
    {
        var board = new Node("Board");
        var letter = new Node("Letter", new Node("Row", board));
        new Node("Hidden", board).Active = false;

        Assert.Equal(letter, Utilities.GetSceneObjectFromPath(board, "Row/Letter"));
        Assert.Equal(letter, Utilities.GetSceneObjectFromPath(null, "/Board/Row/Letter", absolutePath: true));
        Assert.Null(Utilities.GetSceneObjectFromPath(null, "Row/Letter", absolutePath: true));
        Assert.Equal((1, 1), (Utilities.CountChildrenVisibility(board, true), Utilities.CountChildrenVisibility(board, false)));
    }

    [Fact]
    public void Colours_blend_between_the_numbers_of_a_table()
    {
        var table = new UDictionary<int, Color> { [0] = Color.Black, [10] = Color.White };
        Assert.Equal(0.5f, Utilities.InterpolateColor(table, 5).R);
        Assert.Equal((Color.Black, Color.White), (Utilities.InterpolateColor(table, -1), Utilities.InterpolateColor(table, 11)));
        Assert.Equal(new Color(1, 0, 0), Utilities.HexToColor("#F00"));
        Assert.Equal(Color.White, Utilities.HexToColor("nonsense"));
    }

    [Fact]
    public void Tables_are_read_the_same_in_every_country()
    {
        var rows = CSVReader.Read("name,score\n\"Smith, J\",12\r\nInfinity,1.5,surplus");
        Assert.Equal(["Smith, J", 12, "Infinity", 1.5f], [rows[0]["name"], rows[0]["score"], rows[1]["name"], rows[1]["score"]]);
        Assert.Empty(CSVReader.Read("name,score"));
    }

    [Fact]
    public void Clocks_leave_out_the_pauses()
    {
        var watch = new StopWatch();
        var countdown = new Countdown { timeout = 15 };
        watch.Pause();
        Advance(10, () => { watch.Run(); countdown.Run(); });
        Advance(5, () => { watch.Pause(); countdown.Pause(); });
        Advance(6, () => { watch.Run(); countdown.Run(); });
        Assert.Equal((16, -1), (MathF.Round(watch.CheckTime()), MathF.Round(countdown.CheckTime())));
        watch.Stop();
        countdown.Restart();
        Assert.Equal((0, 15), (watch.CheckTime(), countdown.CheckTime()));

        void Advance(int seconds, Action before)
        {
            before();
            App.Step(seconds);
        }
    }
}
