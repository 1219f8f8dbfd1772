using Tallowmere.Core;

namespace Tallowmere.ZozeVezari;

/// <summary>The heart of the game: starts and ends levels, keeps the wallet, and tells everyone what happened.</summary>
public sealed partial class GameStore : FluxStore<GameStore>
{
    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterThemeEvents();
    }
}
