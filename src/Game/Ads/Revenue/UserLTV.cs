namespace Kestrelkit.Ads;

/// <summary>What advertisements have earned with this player, and how far that was reported.</summary>
public sealed class UserLTV : PersistentDataHelper<UserLTV>
{
    public const string FileName = "user_lvt";

    private long _lvt;
    private int _LastThresholdReported;

    /// <summary>Millionths, whatever the currency.</summary>
    public long LTV => _lvt;

    public void UpdateLTV(long amount) => _lvt += amount;

    /// <summary>The sums in cents that have been reached since the last report. From now on they count as reported.</summary>
    public List<int> GetUnlockedThresholds(LTVReportConfig? config)
    {
        var unlocked = new List<int>();
        var cents = _lvt / 10_000;
        foreach (var item in config?.ReportItems ?? [])
        {
            var step = item.StepSizeInCents;
            if (step <= 0)
                continue;
            for (var sum = (_LastThresholdReported / step + 1) * step; sum <= Math.Min(cents, item.CentsThreshold); sum += step)
            {
                if (!unlocked.Contains(sum))
                    unlocked.Add(sum);
            }
        }
        foreach (var sum in unlocked)
            _LastThresholdReported = Math.Max(_LastThresholdReported, sum);
        return unlocked;
    }
}
