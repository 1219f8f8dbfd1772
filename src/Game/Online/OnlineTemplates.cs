/*
 * Registers the online managers with the templates it is given, and keeps no state itself.
 */
namespace Tallowmere;

internal static class OnlineTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<FirebaseManager>();
        templates.AddManager<FirestoreManager>();
        templates.AddManager<AuthManager>();
        templates.AddManager<DefinitionsManager>();
    }
}
