using Fernhollow.Engine;
using Kestrelkit.Essentials;
using Kestrelkit.Localization;

namespace Tallowmere;

internal static class AppTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<AssetPackManager>();
        templates.AddManager<LocalizationManager>();
        templates.AddManager<QualityManager>();
    }
}
