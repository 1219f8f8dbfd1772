using System.Numerics;

namespace Fernhollow.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly App _app = new();
    private readonly HeadlessHost _host;
    private readonly List<string> _heard = [];

    public InputTests() => _host = new HeadlessHost(_app);

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(60, 60, 60, 60)]
    [InlineData(75, 60, 75, 75)]
    [InlineData(144, 60, 144, 72)]
    [InlineData(120, 30, 30, 30)]
    [InlineData(75, 30, 25, 25)]
    [InlineData(24, 60, 24, 24)]
    public void Each_frame_is_seen_as_long_as_the_others(double display, double wanted, double expected, double withoutGraphicsProcessor)
    {
        Assert.Equal(expected, DesktopHost.EvenRate(display, wanted, isDrawnByProcessor: false));
        Assert.Equal(withoutGraphicsProcessor, DesktopHost.EvenRate(display, wanted, isDrawnByProcessor: true));
    }

    [Fact]
    public void Of_many_moves_in_a_frame_only_the_last_counts()
    {
        var moves = new List<float>();
        var field = new Node("Field").Sized(1000, 1000);
        field.Add<HitArea>();
        field.Add(new Trail(moves));
        _app.Input.Press(Pointer.Mouse, Vector2.Zero);
        for (var x = 1; x <= 5; x++)
            _app.Input.Move(Pointer.Mouse, new Vector2(20 * x, 0));
        _app.Input.Press(3, Vector2.Zero);
        _app.Input.Move(Pointer.Mouse, new Vector2(200, 0));
        _app.Step();
        Assert.Equal([100, 200], moves);
    }

    private sealed class Trail(List<float> moves) : Component, IDraggable
    {
        public void OnDragStart(Pointer pointer) => OnDrag(pointer);

        public void OnDrag(Pointer pointer) => moves.Add(pointer.Position.X);

        public void OnDragEnd(Pointer pointer) { }
    }

    [Fact]
    public void Clicks_reach_the_nearest_and_its_listeners_in_order()
    {
        var below = Button("below", 0);
        var above = Button("above", 0);
        above.AddListener(() => _heard.Add("second"));
        above.Node.Add<Button>().AddListener(() => _heard.Add("third"));
        _host.Tap(Vector2.Zero);
        Assert.Equal(["above", "second", "third"], _heard);

        below.Node.Sorting = new Sorting("UI", 1);
        above.AddListener(() => _heard.Add("alone"), clearFirst: true);
        _host.Tap(Vector2.Zero);
        Assert.Equal("below", _heard[^1]);
        Assert.Equal([below.Node, above.Node], _app.Input.AllUnder(Vector2.Zero));

        below.Enabled = false;
        below.Node.CatchesPointer = false;
        above.Node.Get<Button>()!.AddListener(() => throw new InvalidOperationException("oops"), clearFirst: true);
        _host.Tap(Vector2.Zero);
        Assert.Equal("third", _heard[^1]);
    }

    [Fact]
    public void A_drag_goes_to_the_one_above_that_wants_its_direction_and_is_no_click()
    {
        var scroll = View(400, 2000);
        var button = new Node("Button", scroll.Content).At(0, 1).Sized(400, 400).Add<Button>();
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

    [Fact]
    public void Input_that_is_switched_off_or_taken_away_lets_go_without_a_click()
    {
        var button = Button("clicked", 0);
        _app.Input.Press(Pointer.Mouse, Vector2.Zero);
        _app.Step();
        Assert.True(button.IsPressed);
        _app.Input.IsEnabled = false;
        Assert.False(button.IsPressed);
        _app.Input.IsEnabled = true;
        _app.Input.Release(Pointer.Mouse, Vector2.Zero);
        _app.Input.Press(7, Vector2.Zero);
        _app.Input.Press(7, Vector2.Zero);
        _app.Input.Cancel(7);
        _app.Step();
        Assert.Empty(_heard);
        Assert.False(button.IsPressed);
    }

    [Fact]
    public void A_drag_ends_with_what_is_dragged()
    {
        var scroll = View(400, 2000);
        _app.Input.Press(Pointer.Mouse, Vector2.Zero);
        _app.Input.Move(Pointer.Mouse, new Vector2(0, 50));
        _app.Step();
        Assert.True(scroll.IsDragged);
        var before = scroll.Offset;
        scroll.Node.DestroyNow();
        _app.Input.Move(Pointer.Mouse, new Vector2(0, 90));
        _app.Input.Release(Pointer.Mouse, new Vector2(0, 90));
        _app.Step();
        Assert.Equal(before, scroll.Offset);
    }

    [Fact]
    public void At_its_end_a_view_leaves_the_wheel_to_the_one_around_it()
    {
        var page = View(400, 2000);
        var inner = View(300, 400, page.Content);
        inner.Node.At(0, 1);
        var strip = View(300, 300, page.Content);
        strip.Node.At(0, 1, 0, -300);
        (strip.Horizontal, strip.Vertical, strip.Content.Width) = (true, false, 2000);

        Turn(new Vector2(-100, 150));
        Assert.Equal((100, 0), (inner.Offset.Y, page.Offset.Y));
        Turn(new Vector2(-100, 150));
        Assert.Equal((100, 180), (inner.Offset.Y, page.Offset.Y));
        Turn(new Vector2(-100, 0));
        Assert.Equal((0, 360), (strip.Offset.X, page.Offset.Y));

        void Turn(Vector2 place)
        {
            _app.Input.Wheel(place, new Vector2(0, -1));
            _host.Advance(0.4);
        }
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
    public void A_pager_turns_with_the_wheel_and_never_stops_between_pages()
    {
        var view = View(400, 400);
        (view.Horizontal, view.Vertical, view.Content.Width) = (true, false, 1200);
        var pager = view.Node.Add<Pager>(it => it.View = view);
        _app.Step();
        _app.Input.Wheel(Vector2.Zero, new Vector2(0, -1));
        _host.Advance(0.1);
        _host.Tap(Vector2.Zero);
        _host.Advance(0.5);
        Assert.Equal((1, 400), (pager.Page, view.Offset.X));

        _host.Drag(Vector2.Zero, new Vector2(-180, 0));
        _host.Advance(0.05);
        view.Node.Width = 300;
        _host.Advance(0.5);
        Assert.Equal((2, 600), (pager.Page, view.Offset.X));
    }

    [Fact]
    public void One_choice_of_a_group_is_on_and_a_switched_off_node_silences_its_widgets()
    {
        var group = new ToggleGroup();
        var (one, other) = (new Node("One").Add<Toggle>(), new Node("Other").Add<Toggle>());
        other.Changed += _ => _heard.Add("changed");
        (one.Group, other.Group) = (group, group);
        (one.Panel, other.Panel) = (new Node("FirstPanel"), new Node("OtherPanel"));
        one.IsOn = true;
        Assert.Equal((true, false), (one.Panel.Active, other.Panel.Active));
        other.SetQuietly(true);
        Assert.Equal((false, true), (one.Panel.Active, other.Panel.Active));
        Assert.Equal((false, other), (one.IsOn, group.Chosen));
        one.SetQuietly(true);
        Assert.Empty(_heard);

        other.StateChanged += () => _heard.Add($"interactable {other.Interactable}");
        other.Node.Parent!.Interactable = false;
        other.Click();
        Assert.Equal(["interactable False"], _heard);
    }

    [Fact]
    public void The_keyboard_walks_over_what_can_be_reached()
    {
        var first = Button("first", 300);
        Button("asleep", 150).Enabled = false;
        var second = Button("second", 0);
        Button("covered", -300);
        Button("outside", -3000);
        new Node("Cover").At(0.5f, 0.5f, 0, -300).Sized(300, 200).Add<HitArea>();

        _host.PressKey(new KeyPress(Key.Tab));
        Assert.True(first.IsFocused);
        _host.PressKey(new KeyPress(Key.Down));
        Assert.True(second.IsFocused);
        _host.PressKey(new KeyPress(Key.Enter));
        _host.PressKey(new KeyPress(Key.Tab));
        Assert.True(first.IsFocused);
        Assert.Equal(["second"], _heard);

        new Node("Popup").Sized(1000, 1000).Add<HitArea>();
        _host.PressKey(new KeyPress(Key.Enter));
        Assert.Equal(["second"], _heard);
    }

    [Fact]
    public void The_keyboard_scrolls_to_what_is_out_of_sight()
    {
        var view = View(400, 2000);
        var last = Button("last", 0);
        last.Node.SetParent(view.Content);
        last.Node.At(0.5f, 0);
        _host.PressKey(new KeyPress(Key.Tab));
        _host.Advance(0.5);
        Assert.True(last.IsFocused);
        Assert.Equal(view.Range.Y, view.Offset.Y, 1);
    }

    [Fact]
    public void The_keyboard_turns_whole_pages()
    {
        var view = View(400, 400);
        (view.Horizontal, view.Vertical, view.Content.Width) = (true, false, 1200);
        var pager = view.Node.Add<Pager>(it => it.View = view);
        var next = Button("next", 0);
        next.Node.SetParent(view.Content);
        next.Node.At(0, 0.5f, 430, 0);
        _app.Step();
        _host.PressKey(new KeyPress(Key.Tab));
        _host.Advance(0.5);
        Assert.True(next.IsFocused);
        Assert.Equal((1, 400), (pager.Page, view.Offset.X));
    }

    [Fact]
    public void A_text_field_is_typed_in_like_any_other()
    {
        var room = new Node("Room").Sized(200, 60);
        var label = new Node("Text", room).At(0, 0.5f).Sized(200, 60).Add(new Label());
        var caret = new Node("Caret", room).At(0, 0.5f);
        room.Add<HitArea>();
        var field = room.Add<TextField>(it => (it.Room, it.Label, it.Caret, it.Limit) = (room, label, caret, 40));
        _host.Tap(Vector2.Zero);

        Type("<b>Fern 👩‍🌾");
        Press(Key.Backspace);
        Press(Key.Left, shift: true);
        Type("hollow\n");
        Assert.Equal("<b>Fernhollow", field.Text);
        Press(Key.Home);
        Press(Key.Right, shift: true);
        Press(Key.X, control: true);
        Press(Key.End);
        Press(Key.V, control: true);
        Assert.Equal("b>Fernhollow<", field.Text);

        Type(new string('w', 60));
        Assert.Equal(40, field.Text.Length);
        Assert.InRange(caret.Position.X, 150, 200);
        Press(Key.Left, shift: true);
        Press(Key.Left, shift: true);
        Assert.InRange(caret.Position.X, 100, 150);
        Press(Key.A, control: true);
        Press(Key.Delete);
        Assert.Equal("", field.Text);

        Type("moss");
        _host.Drag(new Vector2(-98, 0), new Vector2(95, 0));
        Assert.Equal("moss", field.SelectedText);

        void Type(string text)
        {
            _app.Input.TypeText(text);
            _app.Step();
        }

        void Press(Key key, bool shift = false, bool control = false) => _host.PressKey(new KeyPress(key, shift, control));
    }

    [Fact]
    public void In_a_tall_text_field_the_caret_stays_in_sight_and_goes_from_line_to_line()
    {
        var room = new Node("Room").Sized(200, 100);
        var label = new Node("Text", room).At(0, 1).Sized(200, 100).Add(new Label("", 30) { Place = TextPlace.Top });
        var caret = new Node("Caret", room).At(0, 1).Sized(4, 30);
        room.Add<HitArea>();
        var field = room.Add<TextField>(it => (it.Room, it.Label, it.Caret, it.IsTall) = (room, label, caret, true));
        _host.Tap(Vector2.Zero);
        _app.Input.TypeText("moss and fern and owl and fox and oak and elm and ivy");
        _app.Step();
        Assert.True(label.Node.Height > 150 && label.Node.Position.Y > 50);
        for (var line = 0; line < 12; line++)
        {
            Assert.InRange(caret.Position.Y - caret.Height / 2, -100, 0);
            _host.PressKey(new KeyPress(Key.Up));
        }
        Assert.Equal(0, label.Node.Position.Y);
        field.OnText("!");
        Assert.True(field.Text.IndexOf('!') < 14);
    }

    private Button Button(string name, float y)
    {
        var node = new Node(name).At(0.5f, 0.5f, 0, y).Sized(200, 100);
        node.Add<HitArea>();
        var button = node.Add<Button>();
        button.AddListener(() => _heard.Add(name));
        return button;
    }

    private static ScrollView View(float size, float contentHeight, Node? parent = null)
    {
        var view = new Node("View", parent).Sized(size, size);
        view.Add<HitArea>();
        view.ClipRadius = 0;
        var content = new Node("Content", view).At(0, 1).Sized(size, contentHeight);
        return view.Add<ScrollView>(it => it.Content = content);
    }
}
