namespace Tallowmere.ZozeVezari;

// What the blocks mode shares with the rest of the game.
public sealed partial class GameStore
{
    /// <summary>The lights of a finished level that has no search board.</summary>
    private readonly List<UIElement> _FinishParticleEffects = [];

    /// <summary>A word that was found in the blocks is still bursting.</summary>
    public bool IsWordAnimating => GetCurrentBlocksManager()?.IsWordAnimating == true;

    /// <summary>Starts the next floor of a map.</summary>
    public void PlayBlocksLevel(MapModes map, StartGameMode gameMode)
    {
        SetMapMode(map);
        OnStartMapGame(new StartMapGameEvent(GetActiveMapFloor(), gameMode));
    }

    /// <summary>The words to find of the blocks level in play.</summary>
    public List<string> GetBlocksCurrentLevelWords() => GetCurrentBlocksManager()?.ActiveLevelData?.Words ?? [];

    /// <summary>Every word of a saying that is played as blocks, in its order and spelling.</summary>
    public List<string> GetCurrentBlocksLevelAllWords() => GetCurrentBlocksManager()?.ActiveLevelData?.AllWords ?? [];

    /// <summary>How the blocks level in play stands; null in other modes.</summary>
    public LevelSaveData? GetBlocksActiveLevelSaveData() => GetCurrentBlocksManager()?.ActiveLevelSaveData;

    public BlocksFind OnBlocksWordSelected(List<BlocksTile> traced) => GetCurrentBlocksManager()?.OnWordSelected(traced) ?? BlocksFind.Nothing;

    /// <summary>A developer's way back to the first floor.</summary>
    public void ResetBlocksCampaign()
    {
        BlocksCampaignGameManager.ResetProgress();
        if (EventsManager.Instantiated)
            EventsManager.Instance.ResetProgress();
    }

    /// <summary>Keeps a light until the screen after the level lets it fly.</summary>
    public void AddElementToFinishParticle(UIElement light) => _FinishParticleEffects.Add(light);

    /// <summary>Whoever lets the lights fly empties the list.</summary>
    public List<UIElement> GetFinishParticles() => _FinishParticleEffects;
}
