namespace Tallowmere.ZozeVezari;

/// <summary>Explains words. It has no dictionary yet.</summary>
public sealed class DefinitionsManager : ManagerObserver<DefinitionsManager>
{
    /// <summary>What can be wrong with an explanation.</summary>
    public enum REASON
    {
        orthography = 0,
        definition = 1,
        no_definition = 2,
        other = 3,
    }

    /// <summary>The language whose words can be looked up; empty as long as there is no dictionary.</summary>
    public static string CurrentLanguage => "";

    /// <summary>Nobody is there to read it, so the log keeps what the player said.</summary>
    public static void ReportDefinitionError(string word, REASON reason) => App.Current.Log.Message($"[Definitions] '{word}' was reported: {reason}");
}
