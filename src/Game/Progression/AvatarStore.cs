namespace Tallowmere;

/// <summary>
/// The costumes of the mascot that a player can win and wear. They are won one after the other, in an order of each player's own, by
/// finding the words that some levels mark for it.
/// </summary>
public sealed partial class AvatarStore : BaseScriptableStore<AvatarStore>, IFluxObserver
{
    private const string Folder = "art/avatars/";

    private List<AvatarEnum> _OrderedUnlockList = [];

    /// <summary>The name of each avatar's drawing, in the order of the catalogue. Those without one can't be won.</summary>
    public UDictionary<AvatarEnum, string> _BrainAvatarsByEnum { get; init; } = [];

    private static AvatarData Data => Vor.AvatarData;

    public override void Initialize()
    {
        base.Initialize();
        RegisterEvent<UpdateMainAvatarEvent>();
        Dispatcher.RegisterObserver<GameStore, WordFoundEvent>(this, OnWordFound);
        if (_BrainAvatarsByEnum.Count == 0)
            FindDrawings();
        _OrderedUnlockList = GetAllAvatars();
        _OrderedUnlockList.Remove(AvatarEnum.BaseBrain);
        ExtensionMethod.Shuffle(_OrderedUnlockList, Vor.UserData.Seed);
        Data.NextAvatarReward = GetInProgressAvatar();
    }

    /// <summary>Every avatar that has a drawing.</summary>
    public static List<AvatarEnum> GetAllAvatars() => HasInstance ? [.. ((Dictionary<AvatarEnum, string>)Instance._BrainAvatarsByEnum).Keys] : [];

    public static AvatarEnum GetDefaultAvatar() => AvatarEnum.BaseBrain;

    /// <summary>The name of an avatar's drawing; null when it has none.</summary>
    public static string? GetSprite(AvatarEnum avatar) => HasInstance ? Instance._BrainAvatarsByEnum.GetValueOrDefault(avatar) : null;

    /// <summary>The one that the player is about to win; none after the last.</summary>
    public AvatarEnum GetInProgressAvatar() => _OrderedUnlockList.Find(static avatar => !Data.UnlockedAvatars.Contains(avatar));

    /// <summary>The order in which this player wins them.</summary>
    public List<AvatarEnum> GetOrderedUnlockList() => [.. _OrderedUnlockList];

    /// <summary>What was won on another machine is won here, too. Names that nobody knows are passed over.</summary>
    public static void Win(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            if (Enum.TryParse<AvatarEnum>(name, out var avatar) && avatar != AvatarEnum.BaseBrain && GetSprite(avatar) != null
                && !Data.UnlockedAvatars.Contains(avatar))
                Data.UnlockedAvatars.Add(avatar);
        }
        Data.ProgressionIndex = Math.Max(Data.ProgressionIndex, Data.UnlockedAvatars.Count);
        if (HasInstance)
            Data.NextAvatarReward = Instance.GetInProgressAvatar();
    }

    /// <summary>Those that come after the one in progress.</summary>
    public List<AvatarEnum> GetAllWinnableAvatares() => GetAllAvatars().FindAll(avatar =>
        avatar != AvatarEnum.BaseBrain && avatar != Data.NextAvatarReward && !Data.UnlockedAvatars.Contains(avatar));

    public bool HasAnyWinnableAvatar() => GetAllWinnableAvatares().Count > 0;

    public int GetCurrentRequiredWords() => Data.GetCurrentRequiredWords(Rules.progression, Rules.first_level_exception);

    private void FindDrawings()
    {
        _BrainAvatarsByEnum[AvatarEnum.BaseBrain] = "art/brain";
        foreach (var file in App.Current.Content.List(Folder, "*.svg"))
        {
            var name = System.IO.Path.GetFileNameWithoutExtension(file);
            if (Enum.TryParse<AvatarEnum>(name, out var avatar) && avatar != AvatarEnum.None)
                _BrainAvatarsByEnum[avatar] = Folder + name;
        }
    }
}
