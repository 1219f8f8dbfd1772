namespace Kestrelkit.Localization;

/// <summary>What languages call themselves, also those that the game doesn't speak.</summary>
public static class LanguageNames
{
    /// <summary>By language code in lower case.</summary>
    public static IReadOnlyDictionary<string, string> Names { get; } = new Dictionary<string, string>
    {
        ["ar"] = "العربية",
        ["cs"] = "Česky",
        ["de"] = "Deutsch",
        ["el"] = "Ελληνικά",
        ["en"] = "English",
        ["en-us"] = "English (US)",
        ["es"] = "Español",
        ["fr"] = "Français",
        ["hi"] = "हिन्दी",
        ["hu"] = "Magyar",
        ["id"] = "Indonesia",
        ["it"] = "Italiano",
        ["ja"] = "日本語",
        ["jp"] = "日本語",
        ["ko"] = "한국어",
        ["ms"] = "Melayu",
        ["nl"] = "Nederlands",
        ["pl"] = "Polski",
        ["pt"] = "Português",
        ["pt-br"] = "Português (BR)",
        ["ro"] = "Română",
        ["ru"] = "Русский",
        ["sv"] = "Svenska",
        ["th"] = "ไทย",
        ["tr"] = "Türkçe",
        ["uk"] = "Українська",
        ["zh-hans"] = "中文",
    };
}
