/*
 * Checks what a Label makes of its text: which characters are left after the tags, how large they
 * get, where lines break and where each character stands. Nearly everything is read from the
 * label's own measures, such as FittedSize, TextSize and RectOf; only the test of hidden letters
 * looks at a rendered picture. NewLabel gives each label a node of 2000 by 200, and tests of
 * wrapping and fitting make it smaller. The labels aren't handed the app, yet they follow
 * _app.Typography.
 */
using System.Globalization;
using System.Numerics;
using Fernhollow.Engine.Tests.Drawing;

namespace Fernhollow.Engine.Tests.Text;

public sealed class LabelTests : IDisposable
{
    private readonly App _app = new();

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// Something that isn't a known tag, or a colour that can't be read, stays in the text as
    /// typed. A style with an unknown name is different: its tags vanish and change nothing.
    /// </summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<b>a</b> <Color=#FF0000>b</COLOR>", "a b")]
    [InlineData("<allcaps><b>crossed</allcaps></b>!", "CROSSED!")]
    [InlineData("closed only</b></color>", "closed only")]
    [InlineData("<size=80%>a<size=100%>b<size=-12>c", "abc")]
    [InlineData("1 < 2 > 0 <3 <unknown> <color=nothing>", "1 < 2 > 0 <3 <unknown> <color=nothing>")]
    [InlineData("<style=Loud>hey</style> you <style=None>too</style>", "HEY! you too")]
    [InlineData("<style=Loop>x</style>", "x")]
    [InlineData("a<br>b\u200Bc", "a\nb\u200Bc")]
    public void Tags_are_read_whatever_their_order_and_the_rest_stays_text(string text, string characters)
    {
        // The exclamation mark belongs to the closing part of the style, so "hey" becomes "HEY!".
        _app.Typography.SetStyle("Loud", "<uppercase>", "!</uppercase>");
        // The style opens itself, so reading it must stop at some point and still give the "x".
        _app.Typography.SetStyle("Loop", "<style=Loop>");
        Assert.Equal(characters, NewLabel(text).Characters);
    }

    [Fact]
    public void What_a_player_typed_is_shown_as_it_is()
    {
        var label = NewLabel("<b>me</b>");
        label.ReadsTags = false;
        Assert.Equal("<b>me</b>", label.Characters);
    }

    [Fact]
    public void Upper_case_follows_the_language()
    {
        var label = NewLabel("<uppercase>izmir</uppercase>");
        Assert.Equal("IZMIR", label.Characters);
        // The characters have been read once already, so a change of culture has to renew them.
        // Turkish puts a dot on the capital of i.
        _app.Typography.Culture = CultureInfo.GetCultureInfo("tr");
        Assert.Equal("İZMİR", label.Characters);
    }

    [Fact]
    public void Long_texts_wrap_between_words_and_get_smaller_only_when_they_must()
    {
        var label = NewLabel("one two three four five six seven", 40);
        label.Node.Sized(300, 500);
        Assert.Equal(40, label.FittedSize);
        Assert.True(label.TextSize.X <= 301);
        // Y grows upwards, so a smaller value means a lower line. Index 14 is the start of "four".
        Assert.True(label.RectOf("one two three ".Length).Y < label.RectOf(0).Y);
        // These are the first letters of the seven words. The first and third letter of each must
        // share a line, so no word is broken there.
        foreach (var start in new[] { 0, 4, 8, 14, 19, 24, 28 })
            Assert.Equal(label.RectOf(start).Y, label.RectOf(start + 2).Y);

        label.Node.Sized(300, 60);
        Assert.InRange(label.FittedSize, 20, 39);
        Assert.True(label.TextSize.Y <= 75);

        // With the least size equal to the full size the text may not shrink, even though it no
        // longer fits.
        label.LeastSize = 40;
        Assert.Equal(40, label.FittedSize);
    }

    [Fact]
    public void The_preferred_size_holds_the_text_in_its_full_size()
    {
        var label = NewLabel("Garden birds and other singers", 40);
        var line = label.PreferredSize();
        var block = label.PreferredSize(250);
        Assert.True(block.X <= 251 && block.Y > 1.9f * line.Y);

        // A node of exactly the preferred size must neither shrink the text nor wrap it, so
        // rounding in the measure can't be allowed to cost a line.
        label.Node.Sized(line.X, line.Y);
        Assert.Equal(40, label.FittedSize);
        Assert.Equal(label.RectOf(0).Y, label.RectOf(label.Characters.Length - 1).Y);
    }

    [Fact]
    public void Balanced_lines_leave_no_word_alone()
    {
        var label = NewLabel("Please connect to the internet and try again");
        // Twenty less than the full line forces a break near the end. Balancing then has to narrow
        // the text by over 30 percent without adding a line.
        label.Node.Sized(label.PreferredSize().X - 20, 200);
        var (wide, height) = (label.TextSize.X, label.TextSize.Y);
        label.Balanced = true;
        Assert.True(label.TextSize.X < wide * 0.7f);
        Assert.Equal(height, label.TextSize.Y);
    }

    [Theory]
    [InlineData("שלום 12 ab", true, "ab 12 םולש")]
    [InlineData("12:30 םו", true, "ום 12:30")]
    [InlineData("שלום Fern (hollow)!", true, "!Fern (hollow) םולש")]
    [InlineData("Fern שלום 1,240.", false, "Fern 1,240 םולש.")]
    public void Scripts_from_the_right_and_from_the_left_stand_in_one_line(string text, bool rightToLeft, string seen)
    {
        var label = NewLabel(text);
        label.RightToLeft = rightToLeft;
        // Sorted by their left edges, the characters read as the eye sees them. Add throws on an
        // equal key, so two characters at the same place fail the test as well.
        var places = new SortedList<float, char>();
        for (var i = 0; i < text.Length; i++)
            places.Add(label.RectOf(i).X, text[i]);
        Assert.Equal(seen, string.Concat(places.Values));
    }

    [Fact]
    public void A_caret_finds_its_place_by_index_and_by_touch()
    {
        var label = NewLabel("two\nlines ");
        label.Node.Sized(600, 300);
        // The index one past the last character counts too: that is where a caret stands at the
        // end of the text.
        for (var i = 0; i <= label.Characters.Length; i++)
        {
            var rect = label.RectOf(i);
            Assert.Equal(i, label.CharacterAt(new Vector2(rect.X + 1, rect.Center.Y)));
        }
        // Index 9 is the space at the end, which must have a width although nothing follows it.
        Assert.True(label.RectOf(10).X > label.RectOf(9).X);
    }

    [Fact]
    public void Hidden_letters_keep_their_room_and_a_change_is_seen()
    {
        var label = NewLabel("HH", 100);
        label.Node.Sized(400, 200);
        var (left, right) = (label.RectOf(0).Center, label.RectOf(1).Center);
        Assert.Equal((true, true), (IsInked(left), IsInked(right)));

        label.VisibleCharacters = 1;
        Assert.Equal((true, false), (IsInked(left), IsInked(right)));
        // Hiding the second letter must not move the first, as it would if the line were centred
        // anew.
        Assert.Equal(left, label.RectOf(0).Center);

        label.Text = " H";
        label.VisibleCharacters = int.MaxValue;
        Assert.Equal((false, true), (IsInked(label.RectOf(0).Center), IsInked(label.RectOf(1).Center)));
    }

    /// <summary>
    /// The wide node keeps short texts on one line at full size unless a test resizes it.
    /// </summary>
    private static Label NewLabel(string text, float size = 40) => new Node("Label").Sized(2000, 200).Add(new Label(text, size));

    /// <summary>Whether the crossbar of an H is at a place around the middle of the screen.</summary>
    private bool IsInked(Vector2 place)
    {
        _app.Renderer.Background = "#000000";
        // The background is black, so a bright first digit means a letter was drawn there. The
        // letters of hexadecimal digits sort after '8' and count as bright too.
        return Photo.At(_app, place.X, place.Y)[0] >= '8';
    }
}
