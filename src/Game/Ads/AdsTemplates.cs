/*
 * Adds three managers, with AdsStore first, to the templates handed in.
 */
namespace Tallowmere;

internal static class AdsTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<AdsStore>();
        templates.AddManager<AppHarbrManager>();
        templates.AddManager<FacebookManager>();
    }
}
