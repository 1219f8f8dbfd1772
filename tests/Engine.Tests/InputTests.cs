using System.Numerics;

namespace Fernhollow.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly App _app = new();
    private readonly HeadlessHost _host;
    private readonly List<string> _heard = [];

    public InputTests() => _host = new HeadlessHost(_app);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Clicks_reach_the_nearest_and_its_listeners_in_order()
    {
        var below = Button("below", 0);
        var above = Button("above", 0);
        above.AddListener(() => _heard.Add("second"));
        _host.Tap(Vector2.Zero);
        Assert.Equal(["above", "second"], _heard);

        below.Node.Sorting = new Sorting("UI", 1);
        above.AddListener(() => _heard.Add("alone"), clearFirst: true);
        _host.Tap(Vector2.Zero);
        Assert.Equal("below", _heard[^1]);
        Assert.Equal([below.Node, above.Node], _app.Input.AllUnder(Vector2.Zero));

        below.Node.CatchesPointer = false;
        _host.Tap(Vector2.Zero);
        Assert.Equal("alone", _heard[^1]);
    }

    [Fact]
    public void A_drag_goes_to_the_one_above_that_wants_its_direction_and_is_no_click()
    {
        var view = new Node("View").Sized(400, 400);
        var content = new Node("Content", view).At(0, 1).Sized(400, 2000);
        var scroll = view.Add<ScrollView>(it => it.Content = content);
        var button = new Node("Button", content).At(0, 1).Sized(400, 400).Add<Button>();
        button.Node.Add<HitArea>();
        button.AddListener(() => _heard.Add("click"));

        _host.Drag(new Vector2(0, -100), new Vector2(0, 100));
        Assert.Empty(_heard);
        Assert.True(scroll.Offset.Y > 150);
        _host.Advance(5);
        Assert.InRange(scroll.Offset.Y, 150, scroll.Range.Y);

        _host.Tap(new Vector2(0, 190));
        scroll.Share = Vector2.Zero;
        _host.Tap(Vector2.Zero);
        Assert.Equal("click", _heard[^1]);
    }

    [Theory]
    [InlineData(1.2f, 500, 1)]
    [InlineData(1.3f, 500, 2)]
    [InlineData(1.9f, -500, 1)]
    [InlineData(1.6f, 0, 2)]
    [InlineData(9, 500, 3)]
    public void A_pager_rests_on_the_page_that_was_meant(float position, float speed, int page) =>
        Assert.Equal(page, Pager.PageFor(position, speed, 4));

    [Fact]
    public void The_keyboard_walks_over_what_can_be_reached()
    {
        var first = Button("first", 300);
        var second = Button("second", 0);
        Button("covered", -300);
        new Node("Cover").At(0.5f, 0.5f, 0, -300).Sized(300, 200).Add<HitArea>();

        _host.PressKey(new KeyPress(Key.Tab));
        Assert.True(first.IsFocused);
        _host.PressKey(new KeyPress(Key.Down));
        Assert.True(second.IsFocused);
        _host.PressKey(new KeyPress(Key.Enter));
        _host.PressKey(new KeyPress(Key.Tab));
        Assert.True(first.IsFocused);
        Assert.Equal(["second"], _heard);
    }

    private Button Button(string name, float y)
    {
        var node = new Node(name).At(0.5f, 0.5f, 0, y).Sized(200, 100);
        node.Add<HitArea>();
        var button = node.Add<Button>();
        button.AddListener(() => _heard.Add(name));
        return button;
    }
}
