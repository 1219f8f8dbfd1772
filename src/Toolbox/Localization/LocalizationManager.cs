using System.Globalization;

namespace Kestrelkit.Localization;

/// <summary>Answers every text of the game by its key, in the language that the player has chosen.</summary>
[Order(-900)]
public sealed class LocalizationManager : SelfCreatingSingleton<LocalizationManager>
{
    /// <summary>What the names of pictures begin with that are another one in each language.</summary>
    public const string IconPrefix = "LocalizedIcon_";

    private LocalizationData _current = null!;
    private NumberForms _forms = null!;
    private NumberForms _englishForms = null!;
    private FontData? _fonts;
    private Action? _onLanguageChange;

    public LocalizationDatabase Database { get; private set; } = null!;

    public string CurrentLanguageCode { get; private set; } = "";

    public string CurrentLanguageName => _current.LanguageName;

    /// <summary>English begins every word on a button with a capital. Other languages write it like a sentence.</summary>
    public bool CapitalizesButtons => CurrentLanguageCode == LocalizationDatabase.English;

    /// <summary>Every noun begins with a capital, wherever it stands.</summary>
    public bool CapitalizesNouns => CurrentLanguageCode == "de";

    /// <summary>The looks that letters have in the current language.</summary>
    public static FontData CurrentFontData => Instance.Fonts;

    private FontData Fonts => _fonts ??= FontData.Load(App, _current.FontAssetName);

    /// <summary>Changes the language and then tells every listener. One that the game doesn't have (or doesn't offer yet) becomes English.</summary>
    public void ChangeLanguage(string? languageCode)
    {
        var code = languageCode != null && IsLanguageSupported(languageCode) ? languageCode.ToLowerInvariant() : LocalizationDatabase.English;
        if (code == CurrentLanguageCode)
            return;
        CurrentLanguageCode = code;
        _current = Database.GetLocalization(code);
        _fonts = null;
        App.Typography.Culture = CultureInfo.CreateSpecificCulture(code);
        // Most labels ask for no look. Looks of a language's own bring a font for them, too.
        App.Typography.Family = _current.FontAssetName == LocalizationDatabase.DefaultFontData ? null : Fonts.Family(App);
        (_forms, _englishForms) = (new NumberForms(code, GetCulture()), new NumberForms(LocalizationDatabase.English, GetCulture()));
        _onLanguageChange?.Invoke();
    }

    /// <summary>The text of a key, in English where it isn't translated; empty when there is none. Arguments fill its places.</summary>
    public string GetTextValue(LocalizationKeyEnum key, params ReadOnlySpan<object?> args) =>
        _current.Data.TryGetValue(key, out var text) ? Fill(text, _forms, args)
        : Database.GetLocalization(LocalizationDatabase.English).Data.TryGetValue(key, out text) ? Fill(text, _englishForms, args)
        : "";

    /// <summary>A text that can be worded in several ways, in the way whose turn it is, before its places are filled. The turns go round.</summary>
    public string GetWording(LocalizationKeyEnum key, int turn)
    {
        var wordings = _current.GetWordings(key);
        if (wordings.Count == 0)
            wordings = Database.GetLocalization(LocalizationDatabase.English).GetWordings(key);
        return wordings.Count > 0 ? wordings[turn % wordings.Count] : "";
    }

    /// <summary>Puts arguments in their places. A text that has more places, or broken ones, is shown as it stands.</summary>
    public string Fill(string text, params ReadOnlySpan<object?> args) => Fill(text, _forms, args);

    /// <summary>The text of a key given by its name.</summary>
    public string GetTextValue(string key, params ReadOnlySpan<object?> args) => GetTextValue(TextKey.Of(key), args);

    public bool IsLanguageRTL() => _current.IsRTL;

    /// <summary>The culture of the current language. It decides how letters are upper-cased.</summary>
    public CultureInfo GetCulture() => App.Typography.Culture;

    /// <summary>Code and own name of each language that can be chosen.</summary>
    public List<(string Code, string Name)> GetSupportedLanguages()
    {
        var languages = new List<(string, string)>();
        foreach (var (code, language) in Database.Localizations)
        {
            if (!language.IsDisabled)
                languages.Add((code, language.LanguageName));
        }
        return languages;
    }

    /// <summary>What a language that can be chosen calls itself, else an empty text.</summary>
    public string GetSupportedLanguageName(string code) =>
        Database.Localizations.TryGetValue(code, out var language) && !language.IsDisabled ? language.LanguageName : "";

    public bool IsLanguageSupported(string code) => GetSupportedLanguageName(code.ToLowerInvariant()) != "";

    /// <summary>The two parts of the game's name in a language.</summary>
    public (string Name01, string Name02) GetInGameLocalizedAppName(string langCode) =>
        Database.Localizations.TryGetValue(langCode.ToLowerInvariant(), out var language) ? language.GameName : ("", "");

    /// <summary>The name of a language's own picture.</summary>
    public string GetLocalizedIconName(string langCode) => IconPrefix + langCode.ToLowerInvariant();

    public void RegisterCallback(Action? listener) => _onLanguageChange += listener;

    public void UnregisterCallback(Action? listener) => _onLanguageChange -= listener;

    protected override void Initialize()
    {
        Database = new LocalizationDatabase(App);
        ChangeLanguage(null);
    }

    private string Fill(string text, NumberForms forms, ReadOnlySpan<object?> args)
    {
        try
        {
            return args.IsEmpty ? text : string.Format(forms, text, args);
        }
        catch (FormatException)
        {
            App.Log.Warning($"The text '{text}' has no place for {args.Length} arguments.");
            return text;
        }
    }
}
