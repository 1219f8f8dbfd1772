namespace Tallowmere;

/// <summary>What developers do to a running game, wherever the button for it is.</summary>
public static partial class Cheats
{
    private static GameStore Game => GameStore.Instance;

    /// <summary>Something to do for each quote mode, named after it.</summary>
    public static (string Name, Action Run)[] ForQuoteModes(Func<ExperimentalGamesManager.ExperimentalGamesModes, (string, Action)> make) => Array.ConvertAll(
    [
        ExperimentalGamesManager.ExperimentalGamesModes.WordConnect,
        ExperimentalGamesManager.ExperimentalGamesModes.ShuffleGame,
        ExperimentalGamesManager.ExperimentalGamesModes.NewSearch,
        ExperimentalGamesManager.ExperimentalGamesModes.NewBlocks,
    ], mode => make(mode));

    /// <summary>The buttons that change the quote mode for an hour.</summary>
    public static (string Name, Action Run)[] QuoteModes() =>
        ForQuoteModes(static mode => ($"{mode} Sayings", () => ExperimentalGamesManager.Instance.OverrideActiveMode(mode)));

    /// <summary>A hundred of everything but coins. A hundred minutes of double coins begin at once.</summary>
    public static void GiveAllHints()
    {
        for (var element = WALLET_TYPE.HINT; element <= WALLET_TYPE.DOUBLE_COINS; element++)
            Game.AddWalletElement(element, 100);
    }

    /// <summary>Advertisements that the player asks for stay.</summary>
    public static void SwitchAds(bool isOn)
    {
        if (!isOn)
        {
            Game.RemoveAds();
            return;
        }
        Vor.ConfigData.Ads_Disabled = false;
        Vor.Save();
        var ads = AdsManager.Instance;
        ads.StartAds();
        foreach (var format in (ReadOnlySpan<AdFormat>)[AdFormat.BANNER, AdFormat.INTERSTITIAL, AdFormat.APPOPEN])
            ads.SetFormatEnabled(format, true);
    }

    /// <summary>Makes the campaign of this language harder or easier, within its range.</summary>
    public static void ChangeDifficulty(int step)
    {
        var before = DynamicDifficultyObserver.GetCurrentDelta();
        DynamicDifficultyObserver.SetDelta(before + step);
        if (DynamicDifficultyObserver.GetCurrentDelta() != before)
            Announce();
    }

    public static void ResetDifficulty()
    {
        DynamicDifficultyObserver.ResetDifficulty();
        Announce();
    }

    /// <summary>Wakes the mascot up or makes it drowsy.</summary>
    public static void ChangeBrainScore(int step)
    {
        var score = Math.Clamp(Vor.BrainData.BrainScore + step, BrainData.MinBrainScore, BrainData.MaxBrainScore);
        if (score == Vor.BrainData.BrainScore)
            return;
        Vor.BrainData.BrainScore = score;
        Vor.Save();
        Announce();
    }

    /// <summary>Lets everybody look again who follows what has been changed.</summary>
    public static void Announce() => Dispatcher.Dispatch(new CheatsSettingsChanged());
}
