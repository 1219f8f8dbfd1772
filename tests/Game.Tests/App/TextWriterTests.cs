namespace Fernhollow.Game.Tests;

public sealed class TextWriterTests : GameTest
{
    private readonly Label _label;
    private int _halfways;

    public TextWriterTests() => _label = new Node("Saying").Add(new Label());

    private int Shown => Math.Min(_label.VisibleCharacters, _label.Characters.Length);

    [Fact]
    public void A_text_appears_letter_by_letter_after_its_delay()
    {
        TextWriter.SetupText(_label, "0123<b>456</b>789");
        Assert.Equal("0123456789", _label.Characters);
        Write("0123<b>456</b>789", delay: 0.18f);
        Pass(0.15);
        Assert.NotEqual("0123<b>456</b>789", _label.Text);
        Pass(0.1);
        Assert.Equal(("0123<b>456</b>789", 1), (_label.Text, Shown));
        Pass(0.25);
        Assert.Equal((4, 0), (Shown, _halfways));
        Pass(0.1);
        Assert.Equal((5, 1), (Shown, _halfways));
        Pass(1);
        Assert.Equal((int.MaxValue, 1), (_label.VisibleCharacters, _halfways));
    }

    [Theory]
    [InlineData("")]
    [InlineData("!")]
    public void Who_waits_for_a_short_text_goes_on_at_once(string text)
    {
        Write(text);
        Pass(0.05);
        Assert.Equal((text, int.MaxValue, 1), (_label.Text, _label.VisibleCharacters, _halfways));
    }

    [Fact]
    public void A_new_text_takes_the_place_of_one_that_is_being_written()
    {
        Write("a long text that nobody reads to its end");
        Pass(0.5);
        Write("new");
        Pass(0.05);
        Assert.Equal(("new", 1), (_label.Text, Shown));
        Pass(1);
        Assert.Equal((int.MaxValue, 1), (_label.VisibleCharacters, _halfways));
    }

    [Fact]
    public void A_text_ends_with_its_label()
    {
        Write("a text");
        Pass(0.1);
        _label.Node.DestroyNow();
        Pass(1);
        Assert.Equal(0, _halfways);
        Assert.Empty(Logged);
    }

    private void Write(string text, float delay = 0) => TextWriter.AddWriter(_label, text, 0.098f, true, delay, () => _halfways++);

    private void Pass(double seconds)
    {
        for (var time = 0.05; time < seconds + 0.001; time += 0.05)
            App.Step(0.05);
    }
}
