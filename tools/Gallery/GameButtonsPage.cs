using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Buttons that show more than words, in all their states.</summary>
internal static class GameButtonsPage
{
    public static void Build(Node parent)
    {
        var commands = Row(parent, "Commands", -20, 200, 16);
        var ad = Kit.CommandButton(commands, "Ad", CommandButtonType.Ad, "Ads", ButtonColor.Gold);
        ad.Initialize(LocalizationKeyEnum.WATCH_AD);
        ad.UpdateValues(20, 0, showStack: false, plusSign: true);
        var hint = Kit.CommandButton(commands, "Hint", CommandButtonType.Hint, "Magnifier", ButtonColor.Blue);
        hint.Initialize(LocalizationKeyEnum.HINT);
        hint.UpdateValues(10, 3, showStack: true);
        var fan = Kit.CommandButton(commands, "Fan", CommandButtonType.Fan, "Wind", ButtonColor.Leaf);
        fan.Initialize(LocalizationKeyEnum.FAN);
        fan.UpdateValues(25, 0, showStack: false);
        var bomb = Kit.CommandButton(commands, "Bomb", CommandButtonType.Bomb, "Fire", ButtonColor.Coral);
        bomb.Initialize(LocalizationKeyEnum.BOMB);
        bomb.LockButton(LocalizationKeyEnum.LEVEL_X_SHORT, "24");
        bomb.SetNotInteractableCallback(bomb.PlayShakeAnimation);
        bomb.AddOnClickListener(null);
        var rotate = Kit.CommandButton(commands, "Rotate", CommandButtonType.Rotate, "Rotation", ButtonColor.Violet);
        rotate.Initialize(LocalizationKeyEnum.ROTATE);
        rotate.HideAllValues();

        var doors = Row(parent, "Doors", -280, 130, 24);
        Kit.HomeButton(doors, "Gift", LocalizationKeyEnum.CLAIM, ButtonColor.Coral).SetupBadge(1);
        Kit.HomeButton(doors, "Daily", LocalizationKeyEnum.DAILY_CHALLENGE, ButtonColor.Gold).SetupTimer("07:05:09");
        Kit.HomeButton(doors, "Quests", LocalizationKeyEnum.MISSIONS_TITLE, ButtonColor.Blue);

        var panel = Kit.Slab(parent, "Panel").At(0.5f, 1, 0, -470).Sized(1000, 690);
        panel.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (36, new Padding(50, 50), true));
        var tabs = new Node("Tabs", panel).Sized(900, 100);
        tabs.Add<Row>(row => row.Spacing = 20);
        var dots = new Node("Dots", panel).Sized(900, 30);
        dots.Add<Row>(row => row.Spacing = 14);
        for (var i = 0; i < 3; i++)
        {
            var theme = new[] { LocalizationKeyEnum.NATURE_THEME, LocalizationKeyEnum.LIGHT_THEME, LocalizationKeyEnum.DARK_THEME }[i];
            var tab = Kit.Tab(tabs, $"Tab{i}");
            tab.Node.Width = 286;
            tab.Initialize(theme, theme, state: i != 0, 0.3f);
            Kit.Dot(dots, $"Dot{i}", static () => { }).UpdateToggle(i == 0);
        }
        var toggle = Kit.ToggleRow(panel, "Toggle", "Music", ButtonColor.Violet);
        toggle.Initialize(LocalizationKeyEnum.MUSIC, LocalizationKeyEnum.MUSIC_DESC, true, 0.3f);
        toggle.AddOnClickListener(() => toggle.SetToggle(!toggle.IsOn, 0.3f));
        var radios = new Node("Radios", panel).Sized(900, 90);
        radios.Add<Row>(row => row.Spacing = 20);
        for (var i = 0; i < 3; i++)
        {
            var radio = Kit.Radio(radios, $"Radio{i}");
            radio.InitializeLiteral($"Choice {i + 1}", i == 1);
            radio.AddOnClickListener(() => radio.SetToggle(!radio.IsOn));
        }
        var colored = Kit.TextButton(panel, "Colored", "", ButtonColor.White, 50);
        colored.Initialize(LocalizationKeyEnum.PLAY_LEVEL_X, FontKeyEnum.None, -1, "#EE6A52", false, "24");
    }

    private static Node Row(Node parent, string name, float y, float height, float spacing)
    {
        var node = new Node(name, parent).At(0.5f, 1, 0, y).Sized(1000, height);
        node.Add<Row>(row => row.Spacing = spacing);
        return node;
    }
}
