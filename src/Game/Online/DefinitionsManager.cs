namespace Tallowmere.ZozeVezari;

/// <summary>Explains words. It has no dictionary yet.</summary>
public sealed class DefinitionsManager : ManagerObserver<DefinitionsManager>
{
    /// <summary>The language whose words can be looked up; empty as long as there is no dictionary.</summary>
    public static string CurrentLanguage => "";
}
