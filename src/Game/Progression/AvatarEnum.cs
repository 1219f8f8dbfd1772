namespace Tallowmere;

/// <summary>
/// The costumes of the mascot. A value is the CRC-32 of its name: saved games hold the numbers, so that a costume keeps its
/// owner when others are added or leave.
/// </summary>
public enum AvatarEnum
{
    None = 0,
    ArtistBrain = 352374998,
    AstronautBrain = -1174706786,
    BakerBrain = -1810036751,
    BardBrain = 1453018588,

    /// <summary>The mascot as it is. Everybody owns it.</summary>
    BaseBrain = 1001428429,

    BeeBrain = 990427594,
    BoxerBrain = -1360270677,
    CactusBrain = -801153732,
    CaptainBrain = 1925211255,
    CatBrain = -882422663,
    ChefBrain = -1323417089,
    CowboyBrain = -415521096,
    DetectiveBrain = -1490920501,
    DinoBrain = 1021127066,
    DiverBrain = -983174828,
    DoctorBrain = -281057239,
    DragonBrain = -1782989089,
    ExplorerBrain = -24679243,
    FairyBrain = 393081461,
    FarmerBrain = -710557145,
    FirefighterBrain = -2031563784,
    FoxBrain = -1535444677,
    FrogBrain = 2044634552,
    GardenerBrain = -85239460,
    GhostBrain = -2004205827,
    GnomeBrain = 83587546,
    HedgehogBrain = 1122879356,
    JesterBrain = -1562652967,
    KnightBrain = -404646380,
    LibrarianBrain = -713515418,
    LionBrain = -366062701,
    MagicianBrain = 326060579,
    MermaidBrain = -1910127718,
    MushroomBrain = 1189287569,
    NinjaBrain = 236145631,
    OwlBrain = 2000908340,
    PandaBrain = -594336831,
    PilotBrain = 1953644918,
    PirateBrain = 149175373,
    PumpkinBrain = 152415150,
    QueenBrain = -935919947,
    RabbitBrain = -1349276454,
    RobotBrain = 370670323,
    SailorBrain = 1279994322,
    ScientistBrain = -113013887,
    SnowmanBrain = 1716043973,
    SurferBrain = 2032899946,
    UnicornBrain = 1632929585,
    VikingBrain = -1112442086,
    WizardBrain = 847998281,
}
