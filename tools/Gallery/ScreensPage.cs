namespace Fernhollow.Gallery;

/// <summary>Opens the game's screens over the gallery. Escape closes them.</summary>
internal static class ScreensPage
{
    private static readonly UIScreen.ID[] Screens =
    [
        ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN, ScreenIDs.MESSAGE_SCREEN, ScreenIDs.LANGUAGE_SCREEN, ScreenIDs.RATE_US_SCREEN, ScreenIDs.LOGIN_SCREEN,
        ScreenIDs.BACKUP_SCREEN,
    ];

    public static void Build(Node parent)
    {
        Prepare(parent.App);
        var column = new Node("Column", parent).Stretch();
        column.Add<Column>(it => (it.Spacing, it.Align) = (40, new System.Numerics.Vector2(0.5f, 1)));
        foreach (var screen in Screens)
        {
            var button = Kit.TextButton(column, $"Open{screen}", screen.name, ButtonColor.Green, 40);
            button.Node.Sized(700, 110);
            button.AddOnClickListener(() => UIManager.Instance.QueuePush(screen));
        }
    }

    /// <summary>Screens need their stack, which the first page that shows some brings along.</summary>
    internal static void Prepare(App app)
    {
        if (UIManager.Instantiated)
            return;
        UiTemplates.Register(app.Templates);
        app.Templates.Make("Managers/UIManager");
        UIManager.Instance.UseLoadingScreen = true;
        UIManager.Instance.OnSceneChanged();
    }
}
