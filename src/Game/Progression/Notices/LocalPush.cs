namespace Tallowmere;

/// <summary>One kind of notice: whether there is a reason for it when the player leaves, when it comes, and what it says.</summary>
public abstract class LocalPush(LocalPushType type, LocalizationKeyEnum title, LocalizationKeyEnum subtitle)
{
    public LocalPushType Type => type;

    /// <summary>The settings want it.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>Seconds after the player has left, or before that of which it speaks is over.</summary>
    public int TimeDelta { get; set; }

    /// <summary>After the first one, only in every so many levels; or the days that it waits.</summary>
    public int Interval { get; set; }

    public bool GiveHints { get; set; }

    public int MinimumLevel { get; set; }

    /// <summary>The drawing beside the text.</summary>
    public virtual string Picture => "art/logo";

    protected static GameStore Store => GameStore.Instance;

    protected LocalizationKeyEnum SubtitleKey => subtitle;

    public virtual bool IsAvailable() => IsEnabled;

    /// <summary>In seconds from now. Without a whole one left it doesn't come.</summary>
    public virtual int GetTimeUntilPush() => TimeDelta;

    public virtual string GetTitle() => TextOf(title);

    public virtual string GetSubTitle() => TextOf(subtitle);

    public virtual string GetPayload() => type.ToString();

    /// <summary>It was just scheduled.</summary>
    public virtual void Remember(LocalPushData data) { }

    protected static string TextOf(LocalizationKeyEnum key, params ReadOnlySpan<object?> args) => LocalizationManager.Instance.GetTextValue(key, args);

    /// <summary>Hints are worth telling; otherwise it says how many coins there are.</summary>
    protected static string TextOfPrizes(LocalizationKeyEnum coins, LocalizationKeyEnum hints, WSReward[] prizes) =>
        Array.Exists(prizes, static prize => prize is { Type: not WSReward.REWARD_TYPE.COINS, ammount: > 0 }) ? TextOf(hints) : TextOf(coins, prizes[0].ammount);

    /// <summary>So many seconds before the day ends that the given moment lies in.</summary>
    protected int BeforeMidnight(DateTime now) => (int)Math.Round((now.Date.AddDays(1) - now).TotalSeconds) - TimeDelta;
}
