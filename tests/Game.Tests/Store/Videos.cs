namespace Fernhollow.Game.Tests.Store;

/// <summary>There is always a video to watch.</summary>
internal sealed class Videos : IAdsManager
{
    public bool IsInitialized => true;

    public void SetFormatEnabled(AdFormat format, bool enabled) { }

    public bool IsAdReady(AdFormat format) => true;

    public AdState GetAdState(AdFormat format) => default;
}
