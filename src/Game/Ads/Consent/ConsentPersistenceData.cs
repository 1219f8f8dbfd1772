namespace Kestrelkit.Ads;

/// <summary>When the player was last asked about privacy.</summary>
public sealed class ConsentPersistenceData : PersistentDataHelper<ConsentPersistenceData>
{
    public const string FileName = "cmp_consent";

    private long _Date;
    private int _ShowCount;
    private bool _Initialized;

    /// <summary>UTC. Before the first question it is the day on which the game was first played.</summary>
    public DateTime LastUpdateDate => DateTime.SpecifyKind(DateTime.FromBinary(_Date), DateTimeKind.Utc);

    public void Init()
    {
        if (_Initialized)
            return;
        _Initialized = true;
        UpdateConsentDate(App.Current.Clock.UtcNow);
    }

    public void UpdateConsentDate(DateTime date)
    {
        _Date = date.ToUniversalTime().ToBinary();
        Save(false);
    }

    public void IncrementShowCount()
    {
        _ShowCount++;
        Save(false);
    }
}
