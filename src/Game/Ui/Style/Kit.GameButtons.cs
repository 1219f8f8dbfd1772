using System.Numerics;

namespace Tallowmere;

// Buttons that show more than words: those below a board, those of the home screen, tabs and dots.
public static partial class Kit
{
    /// <summary>A button below a board. A white pill on its lower edge has the price or the number of uses.</summary>
    public static CommandButton CommandButton(Node parent, string name, CommandButtonType type, GenericIcon icon, ButtonColor color)
    {
        var (node, face) = Body(parent, name, color, 58);
        node.Sized(180, 180);
        var sign = Icon(face, "Icon", icon, 104, Palette.OnButton(color));
        sign.Node.At(0.5f, 0.5f, 0, 22, new Vector2(0.5f));
        var label = Words(face, "Label", "", 30, color);
        label.Node.At(0.5f, 0, 0, 26).Sized(164, 38);
        var costLabel = Tag(face, "Cost", 56, "art/coin");
        var stackLabel = Tag(face, "Stack", 56);
        var (cost, stack) = (costLabel.Node.Parent!, stackLabel.Node.Parent!);
        cost.At(0.5f, 0, 0, -14, new Vector2(0.5f));
        stack.At(0.5f, 0, 0, -14, new Vector2(0.5f));
        Caption(stack, "Times", "×", 34, Palette.DarkInk).Node.SiblingIndex = 0;
        var padlock = new Node("Padlock", face, active: false).Stretch();
        padlock.Add(new Shape(Palette.OffButton.Nature, 58));
        padlock.Themed(Palette.OffButton);
        Icon(padlock, "Lock", "Lock", 84, Palette.DarkInk).Node.At(0.5f, 0.5f, 0, 20, new Vector2(0.5f));
        var padlockLabel = Caption(padlock, "Level", "", 32, Palette.DarkInk);
        padlockLabel.Node.At(0.5f, 0, 0, 16).Sized(160, 44);
        return node.Add<CommandButton>(button =>
        {
            button.Type = type;
            button.Icon._IconMain = sign;
            button._Label = label;
            (button._CostContainer, button._CostLabel) = (cost, costLabel);
            (button._StackContainer, button._StackLabel) = (stack, stackLabel);
            (button._PadlockContainer, button._PadlockLabel) = (padlock, padlockLabel);
        });
    }

    /// <summary>A door of the home screen, with a badge and a clock that stay hidden until something is set.</summary>
    public static HomeButton HomeButton(Node parent, string name, Kestrelkit.Localization.LocalizationKeyEnum key, ButtonColor color)
    {
        var words = TextButton(parent, name, key, color, 38);
        words._Label.Wraps = true;
        words._Label.Node.Parent!.Get<Row>()!.Padding = new Padding(18, 10);
        var node = words.Node.Sized(290, 110);
        var glow = new Node("Outline", node, active: false).Stretch(-10, -10, -10, -10);
        glow.Add(new Shape(new ShapeStyle(Color.Clear) { Border = Palette.CoinText, BorderWidth = 8 }));
        var badge = Badge(node, "Badge", "");
        var timer = new Node("Timer", node, active: false).At(0.5f, 0, 0, -22, new Vector2(0.5f)).Sized(164, 50);
        timer.Add(new Shape(new ShapeStyle(Palette.DeepGreen.WithAlpha(0.9f))));
        var time = Caption(timer, "Label", "", 30, Palette.CoinText);
        time.Node.Stretch(44, 4, 12, 4);
        // Without it the time that is left reads like the time of day.
        Icon(timer, "Hourglass", "Hourglass", 30, Palette.CoinText).Node.At(0, 0.5f, 28, 0, new Vector2(0.5f));
        return node.Add<HomeButton>(button =>
        {
            button._Outline = glow;
            (button._BadgeContainer, button._BadgeText) = (badge.Node.Parent, badge);
            (button._TimerContainer, button._TimerText) = (timer, time);
            button.Initialize();
        });
    }

    /// <summary>One of several tabs: white, or green while its panel is shown.</summary>
    public static ToggleButton Tab(Node parent, string name)
    {
        var (node, face) = Body(parent, name, ButtonColor.White, Shape.Round);
        node.Sized(300, 100);
        var main = Caption(face, "Main", "", 40, Palette.DarkInk);
        main.Node.Stretch(24, 10, 24, 10);
        var chosen = new Node("Chosen", face).Stretch();
        chosen.Add(new Shape(Palette.Button(ButtonColor.Green)));
        var second = Words(chosen, "Second", "", 40, ButtonColor.Green);
        second.Node.Stretch(24, 10, 24, 10);
        node.Add<Animator>().Changed += _ => chosen.Opacity = node.Get<Animator>()!.GetFloat(Constants.FLOAT_STATE);
        return node.Add<ToggleButton>(it => (it._LabelMainText, it._LabelSecondaryText) = (main, second));
    }

    /// <summary>The dot of a page, which turns to it. The keyboard goes to what is on the page.</summary>
    public static ScrollPaginationToggle Dot(Node parent, string name, Action turn)
    {
        var node = new Node(name, parent).Sized(28, 28);
        node.Add<HitArea>(area => area.Margin = 7);
        var button = AddButton(node);
        button.TakesFocus = false;
        button.AddOnClickListener(turn);
        var off = new Node("Off", node).Stretch(4, 4, 4, 4);
        off.Add(new Shape(Palette.QuietDot.Nature));
        off.Themed(Palette.QuietDot);
        var on = new Node("On", node).Stretch();
        on.Add(new Shape(GreenFill));
        return node.Add<ScrollPaginationToggle>(it => (it._On, it._Off) = (on, off));
    }
}
