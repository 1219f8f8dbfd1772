/*
 * Registers four managers, GameStore among them, with the Templates object that the caller passes
 * in.
 */
namespace Tallowmere.ZozeVezari;

internal static class StoreTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<GameStore>();
        templates.AddManager<CoinBoosterStore>();
        templates.AddManager<ExtraModesStore>();
        templates.AddManager<ExperimentalGamesManager>();
    }
}
