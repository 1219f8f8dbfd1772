namespace Kestrelkit.Ads;

/// <summary>The game's advertisements. Nobody delivers any here, so it is ready at once and has none.</summary>
public sealed class AdsManager : IAdsManager
{
    /// <summary>The one of the running game, null before there is one.</summary>
    public static IAdsManager? Instance
    {
        get => App.Current.Own<Home>().Instance;
        set => App.Current.Own<Home>().Instance = value;
    }

    public bool IsInitialized => true;

    public void SetFormatEnabled(AdFormat format, bool enabled) { }

    public bool IsAdReady(AdFormat format) => false;

    public AdState GetAdState(AdFormat format) => AdState.None;

    private sealed class Home
    {
        public IAdsManager? Instance { get; set; }
    }
}
