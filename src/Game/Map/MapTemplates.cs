/*
 * Adds two managers to the given templates, then lets PathPools add its own entries.
 */
namespace Tallowmere;

internal static class MapTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<EventsManager>();
        templates.AddManager<ImagesProvider>();
        PathPools.Register(templates);
    }
}
