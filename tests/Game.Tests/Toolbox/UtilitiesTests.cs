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
            ("a,\nb. c", Utilities.AddNewlineAfterChar("a, b. c", ['.', ','])),
            ("one\ntwo three", Utilities.InsertLineBreak("one two three", 5)),
            ("The of Bees", Utilities.CapitalizeWordsInString("the of bees")),
            ("a b", Utilities.RemoveExtraSpaces("  a \n b ")),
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
    public void Short_and_long_words_take_turns() =>
        Assert.Equal(["b", "dddd", "aa", "ccc", "ee"], Utilities.EvenlyDistributeWords(["aa", "b", "ccc", "dddd", "ee"]));

    [Fact]
    public void Three_ways_to_shuffle()
    {
        var numbers = new List<int>(System.Linq.Enumerable.Range(0, 400));
        var moved = new List<int>(numbers);
        ExtensionMethod.Shuffle(moved);
        Assert.True(numbers.TrueForAll(i => moved[i] != i));

        var seeded = new List<int> { 1, 2, 3, 4, 5 };
        ExtensionMethod.Shuffle(seeded, 7);
        Assert.Equal(new List<int> { 1, 2, 3 }.Randomize(7), new List<int> { 1, 2, 3 }.Randomize(7));

        var free = new List<int>(numbers);
        Utilities.Shuffle(free);
        Assert.NotEqual(numbers, free);
        free.Sort();
        Assert.Equal(numbers, free);
    }

    /// <summary>A light flies from the board to the purse, each with a parent that is placed and scaled in its own way.</summary>
    [Fact]
    public void A_node_finds_its_way_to_a_place_in_another_tree()
    {
        var purse = new Node("Purse") { Position = new Vector2(-200, 500) };
        var effects = new Node("Effects") { Position = new Vector2(0, 50), Scale = new Vector2(2), Rotation = 90 };
        var light = new Node("Light", effects) { Position = new Vector2(40, 60), Scale = new Vector2(3), Rotation = 45 };

        light.Position += Utilities.ConvertWorldToLocalPosition(light, purse.WorldPosition);
        Assert.True(Vector2.Distance(purse.WorldPosition, light.WorldPosition) < 0.01f);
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
        countdown.Stop();
        Assert.Equal((0, 15), (watch.CheckTime(), countdown.CheckTime()));

        void Advance(int seconds, Action before)
        {
            before();
            App.Step(seconds);
        }
    }
}
