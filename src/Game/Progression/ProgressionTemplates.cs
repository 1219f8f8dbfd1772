/*
 * Adds the daily missions store and the notice manager to the templates.
 */
namespace Tallowmere;

internal static class ProgressionTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<DailyMissionsStore>();
        templates.AddManager<LocalPushManager>();
    }
}
