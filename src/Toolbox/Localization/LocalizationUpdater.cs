namespace Kestrelkit.Localization;

/// <summary>Keeps the label beside it in the language of the game.</summary>
public abstract class LocalizationUpdater : LanguageFollower
{
    /// <summary>The look of the letters.</summary>
    public FontKeyEnum FontKey { get; set; }

    protected abstract void SetText(Label label);

    protected override void OnStart() => OnLanguageChanged();

    protected override void OnLanguageChanged()
    {
        if (Get<Label>() is { } label)
            SetText(label);
    }
}
