namespace Kestrelkit.AppsFlyerPlugin;

/// <summary>Would tell where a player has heard of the game. Nobody asks here.</summary>
public sealed class AppsFlyerManager
{
    /// <param name="conversionListener">Gets the answer, if there ever is one.</param>
    public void Initialize(Action<string>? conversionListener = null) { }
}
