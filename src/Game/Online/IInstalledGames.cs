namespace Tallowmere;

/// <summary>Knows which other games are on this machine.</summary>
public interface IInstalledGames
{
    /// <summary>It may take a while, and is asked outside the frame loop.</summary>
    /// <param name="app">What the game's entry among the machine's programs is called.</param>
    bool IsInstalled(string app);
}
