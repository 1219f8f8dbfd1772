namespace Fernhollow.Gallery;

/// <summary>Texts that follow the language. The trial language shows how long translations will fit.</summary>
internal static class LanguagesPage
{
    private static readonly LocalizationKeyEnum[] Samples =
    [
        LocalizationKeyEnum.SETTINGS, LocalizationKeyEnum.NOTIFICATIONS_DESC, LocalizationKeyEnum.DAILY_CHALLENGE, LocalizationKeyEnum.GOT_IT,
        LocalizationKeyEnum.BATTERY_SAVING_TEXT, LocalizationKeyEnum.CLAIM_ALL,
    ];

    public static void Build(Node parent)
    {
        TrialLanguage.Add(parent.App);
        var languages = new Node("Choices", parent).At(0.5f, 1).Sized(1000, 120);
        languages.Add<Row>(row => row.Spacing = 20);
        foreach (var (code, name) in LocalizationManager.Instance.GetSupportedLanguages())
            Kit.TextButton(languages, code, name, ButtonColor.Green, 40).AddOnClickListener(() => LocalizationManager.Instance.ChangeLanguage(code));

        var panel = Kit.Slab(parent, "Panel").At(0.5f, 1, 0, -160).Sized(1000, 900);
        panel.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (44, new Padding(60, 50), true));
        foreach (var key in Samples)
            Kit.Text(panel, key.ToString(), "", 44).Node.Add<LocalizationAutoUpdater>(updater => updater.Key = key);
    }
}
