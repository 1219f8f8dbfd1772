namespace Kestrelkit.Ads;

/// <summary>Looks after an advertisement that fills the screen and is then over. The next one is loaded as soon as it is.</summary>
public abstract class BaseFullscreenHandler(AdFormat format, string adUnit, string mediatorId, AdFormatTiming timing)
    : BaseFormatHandler(format, adUnit, mediatorId, timing)
{
    protected bool _LoadImmediatelyAfterShow { get; set; }

    public override void DestroyLoadedAd()
    {
        DropAd();
        base.DestroyLoadedAd();
    }

    public override void Dispose()
    {
        DropAd();
        base.Dispose();
    }

    /// <summary>Throws away what the library holds, and forgets what was asked of it.</summary>
    protected virtual void DropAd() => AdInstanceId = null;

    /// <summary>It was shown and closed.</summary>
    protected void EndShow(AdShowResult result) => End(AdInstanceId, result, AdState.None);

    /// <summary>It could not be shown. Who has earned a reward gets it all the same.</summary>
    protected void FailShow(string? adInstanceId, AdShowResult result = AdShowResult.Failed) => End(adInstanceId, result, AdState.ShowFailed);

    /// <summary>Whoever hears of the end may ask for the next one at once, so everything is tidy by then.</summary>
    private void End(string? adInstanceId, AdShowResult result, AdState state)
    {
        DropAd();
        _LoadImmediatelyAfterShow = true;
        SetState(state);
        RaiseShowResult(adInstanceId ?? "", result);
    }
}
