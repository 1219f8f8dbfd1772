/*
 * Places each format's price on a starting step chosen by country and modifiers, and later shifts
 * it after configured hours. Start runs one routine: it waits briefly for a country, lets SetUp
 * prepare config and saved data, calls onReady, then looks at the ladders once a minute until
 * Dispose stops it. Positions and dates live in the provider's saved items, which the methods that
 * answer failed requests and payments move too. CountryCode has to be set before SetUp, because
 * both the starting step and the blocked steps are found by comparing with it.
 */
using System.Globalization;

namespace Kestrelkit.Ads;

// Where a player begins on the ladders, and how time moves them.
public sealed partial class KvpFloorService
{
    private const float ShortestCountryWait = 3;
    private const float EvaluationPause = 60;

    /// <summary>
    /// A format added here needs its own case in GetFloorsForFormat and an item in
    /// AdKvpDataItemsDict, which SetStartFloors reads by index.
    /// </summary>
    private static readonly AdFormat[] Floored = [AdFormat.BANNER, AdFormat.INTERSTITIAL, AdFormat.REWARDED, AdFormat.MREC];

    private readonly RoutineSlot _Evaluation = new();

    private static long Now => App.Current.Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Finds out where the player is, and sets the first prices. Then they change with time, until this is disposed.</summary>
    public void Start(Action onReady) => App.Current.Routines.Start(_Evaluation, Run(onReady), StartMode.Replace);

    private IEnumerator<Wait> Run(Action onReady)
    {
        var lastCountry = _DataProvider.GetKvpData()?.CountryCode ?? "";
        var patience = Math.Max(_DataProvider.GetKvpConfig()?.CountryTimeoutSec ?? 0, ShortestCountryWait);
        var end = App.Current.Clock.RealTime + patience;
        // A country saved by an earlier session skips the wait. Otherwise it lasts until the
        // provider knows one or the time is up, which takes at least 3 seconds even when the
        // config is missing or names less.
        while (lastCountry.Length == 0 && _DataProvider.GetCountryCode().Length == 0 && App.Current.Clock.RealTime < end)
            yield return Wait.Frame;
        var country = _DataProvider.GetCountryCode();
        CountryCode = (country.Length > 0 ? country : _DataProvider.GetDeviceCountryCode()).ToLowerInvariant();
        SetUp(lastCountry.ToLowerInvariant());
        onReady();
        while (true)
        {
            MoveWithTime();
            yield return Wait.RealSeconds(EvaluationPause);
        }
    }

    private void SetUp(string lastCountry)
    {
        if (_DataProvider.GetKvpData() is not { } data || _DataProvider.GetKvpConfig() is not { Android: { } platform } config)
            return;
        foreach (var format in Floored)
        {
            foreach (var floor in GetFloorsForFormat(platform, format) ?? [])
            {
                // CountryCode is in lower case and Array.IndexOf compares exactly, so a code left
                // as "DE" would never match "de". The arrays in the config itself are replaced,
                // which makes a second pass harmless.
                floor.Countries = Array.ConvertAll(floor.Countries, static code => code.ToLowerInvariant());
                floor.CountryIgnore = Array.ConvertAll(floor.CountryIgnore, static code => code.ToLowerInvariant());
            }
        }
        data.Setup();
        // A new ResetVersion starts everybody afresh: the date of 0 makes the condition further
        // down call SetStartFloors even though the country is the same.
        if (data.LastResetVersion != config.ResetVersion)
        {
            (data.FirstSessionDate, data.LastResetVersion) = (0, config.ResetVersion);
            data.AdKvpDataItems.ForEach(static item => item.OnJsonVersionChanged(0));
            _StartingFloors.Clear();
        }
        foreach (var item in data.AdKvpDataItems)
        {
            if (item.LastJsonVersion != platform.JsonVersion)
                item.OnJsonVersionChanged(platform.JsonVersion);
        }
        if (data.FirstSessionDate == 0 || CountryCode != lastCountry)
            SetStartFloors(data, platform);
        _DataProvider.Save();
    }

    private void SetStartFloors(AdKvpData data, PlatformKvpConfig platform)
    {
        (data.FirstSessionDate, data.CountryCode) = (Now, CountryCode);
        var modifier = 0;
        foreach (var it in platform.Modifiers)
            modifier += Applies(it) ? it.Value : 0;
        foreach (var format in Floored)
        {
            var floors = GetFloorsForFormat(platform, format) ?? [];
            var item = data.AdKvpDataItemsDict[format];
            // Steps count from 1 and indexes from 0, hence the -1. With five steps, a start value
            // of 3 and modifiers adding up to 1, the index is 3; if that step is blocked for the
            // country, 4 is tried, and the last index is also taken when nothing is open. An empty
            // ladder gives 0.
            var start = Math.Clamp(modifier + StartValue(floors) - 1, 0, Math.Max(floors.Length - 1, 0));
            (item.CurFloorIndex, item.LastUpdateDate) = (NextOpen(floors, start) ?? Math.Max(floors.Length - 1, 0), data.FirstSessionDate);
        }
    }

    /// <summary>The step that names the player's country; else the one that is meant for all; else the first. Counted from 1.</summary>
    private int StartValue(AdKeyValue[] floors)
    {
        var common = -1;
        foreach (var floor in floors)
        {
            if (common < 0 && floor.Default == 1)
                common = floor.Value;
            // The first step that names the country wins. Its value of -1 means the common step
            // found so far, or 1 without one.
            if (Array.IndexOf(floor.Countries, CountryCode) >= 0)
                return floor.Value == -1 ? Math.Max(common, 1) : floor.Value;
        }
        return Math.Max(common, 1);
    }

    private bool Applies(KvpModifiers modifier) => modifier.Type switch
    {
        "minimum_os" => IsSystemAtLeast(modifier.CompareValue),
        "no_restriction" => isUnrestricted(),
        _ => false,
    };

    private static bool IsSystemAtLeast(string version)
    {
        var system = Environment.OSVersion.Version;
        var parts = version.Split('.');
        return parts.Length >= 2
            && short.TryParse(parts[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var major)
            && short.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var minor)
            && system.Major >= major && system.Minor >= minor;
    }

    /// <summary>After some hours at one price another is tried. Only the longest time that has passed counts.</summary>
    private void MoveWithTime()
    {
        if (_DataProvider.GetKvpConfig() is not { Android: not null, AdTimeouts.Count: > 0 } config)
            return;
        foreach (var format in Floored)
        {
            if (LadderOf(format) is not { } ladder)
                continue;
            var hours = (Now - ladder.Item.LastUpdateDate) / 3_600_000d;
            AdTimeout? passed = null;
            foreach (var timeout in config.AdTimeouts)
            {
                // With timeouts of 24 and 72 hours, 30 hours pick the first and 80 hours the
                // second, so steps are not added up.
                if (timeout.TimeoutHours <= hours && timeout.TimeoutHours > (passed?.TimeoutHours ?? int.MinValue))
                    passed = timeout;
            }
            if (passed == null)
                continue;
            // The hours start again even if the target is blocked and the index stays. MoveTo
            // doesn't touch this date but saves the data, so the date is set before it.
            ladder.Item.LastUpdateDate = Now;
            var target = Math.Clamp(ladder.Item.CurFloorIndex + passed.FloorStep, 0, ladder.Floors.Length - 1);
            MoveTo(ladder.Item, IsBlocked(ladder.Floors[target]) ? ladder.Item.CurFloorIndex : target);
        }
    }
}
