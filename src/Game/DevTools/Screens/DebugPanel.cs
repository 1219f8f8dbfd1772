using System.Numerics;

namespace Tallowmere;

/// <summary>A tab at the left edge of every screen, once a developer has asked for it. It opens and closes the list of options.</summary>
internal sealed class DebugPanel : Component
{
    private const float Width = 940;

    public Node Options { get; init; } = null!;

    /// <summary>There is one at most, for the rest of the run.</summary>
    public static void Show()
    {
        if (App.Current.Scenes.FindFirst<DebugPanel>() != null)
            return;
        var root = DevParts.Overlay(nameof(DebugPanel), 900);
        var options = new Node("Options", root, active: false).Stretch();
        DevParts.Darken(options);
        var list = Kit.ScrollingColumn(options, "List", 24);
        list.Node.Stretch(110, 90, 30, 60);
        foreach (var (category, actions) in DebugPanelOptions.All)
        {
            Kit.Caption(list.Content, category, category, 44, Color.White).Align = TextAlign.Left;
            DevParts.Buttons(list.Content, Width, actions);
        }
        var panel = root.Add(new DebugPanel { Options = options });
        var (tab, face) = Kit.Body(root, "Tab", ButtonColor.Violet, 26);
        tab.At(0, 0.62f, -22, 0, new Vector2(0, 0.5f)).Sized(104, 120);
        Kit.Icon(face, "Icon", "Settings", 60, Color.White).Node.Position = new Vector2(8, 0);
        tab.Get<Button>().AddOnClickListener(panel.Toggle);
    }

    public void Toggle() => Options.Active = !Options.Active;
}
