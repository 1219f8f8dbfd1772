/*
 * Registers the templates that the map's path is built from, and the provider that pools them.
 * Each kind of element gets a builder under a shared prefix and its enum name, and the provider's
 * entries find it again by the same string, so the two must agree. Three particle templates have
 * no enum key and hang on the provider's own properties instead.
 */
namespace Tallowmere;

internal static class PathPools
{
    private const string Path = "Map/";

    /// <summary>
    /// Leaves and seeds are copies of this style, so a change here reaches whatever they don't set
    /// themselves: leaves keep the burst of 14, seeds the size, drag, spin and growth. Growth runs
    /// backwards: 0.25 gives 0.75, and 1 gives 0.
    /// </summary>
    private static readonly ParticleStyle Sparks = new()
    {
        Shape = ParticleShape.Star, Burst = 14, Life = (0.5f, 0.9f), Size = (20, 46), Speed = (160, 420), Drag = 3, Spin = (-160, 160),
        Colors = ["#FFE79A", "#FFD24A", "#FFF6D8"], Growth = static life => 1 - life,
    };

    public static void Register(Templates templates)
    {
        Add(PathPoolEnum.Button_Active, PathButton.BuildActive);
        Add(PathPoolEnum.Button_Inactive, PathButton.BuildInactive);
        // PathSegment takes this one for completed levels, Button_Active for the open one and
        // Button_Inactive for the rest.
        Add(PathPoolEnum.Button_Standby, PathButton.BuildStandby);
        Add(PathPoolEnum.Button_Extra, PathButton.BuildExtra);
        Add(PathPoolEnum.Gift_Badge, node => PathBadge.Build(node, "art/gift", 96));
        Add(PathPoolEnum.Generic_Badge, node => PathBadge.Build(node, "art/medal-gold", 112));
        Add(PathPoolEnum.Coins_Badge, node => PathBadge.Build(node, "art/coin", 68));
        Add(PathPoolEnum.Subcategory_Completed, node => PathBackground.Build(node, isCurrent: false));
        Add(PathPoolEnum.Subcategory_Current, node => PathBackground.Build(node, isCurrent: true));
        Add(PathPoolEnum.Subcategory_Locked, PathBackground.BuildLocked);
        Add(PathPoolEnum.Dandelion_Checkpoint, PathCheckpoint.Build);
        Add(PathPoolEnum.Marker_Yellow, FinishMessage.Build);
        // Waits to be started, because PlayEffect sets the position first and then plays it.
        templates.Add(Path + "Sparks", node => node.Add(new Particles(Sparks, playsAtOnce: false)));
        templates.Add(Path + "Leaves", node => node.Add(new Particles(Sparks with { Shape = ParticleShape.Leaf, Colors = ["#B9F0B2", "#57B66A", "#FFD86B"] },
            playsAtOnce: false)));
        templates.Add(Path + "Seeds", node => node.Add(new Particles(Sparks with
        {
            Shape = ParticleShape.Glow, Burst = 26, Life = (1, 2), Speed = (60, 340), Angle = (40, 140), Colors = ["#FFFFFF", "#FFF6D8"],
        }, playsAtOnce: false)));
        templates.Add(ManagerTemplates.Path + nameof(PathPoolProvider), node => node.Add<PathPoolProvider>(it =>
        {
            foreach (var key in Enum.GetValues<PathPoolEnum>())
            {
                // None has no builder above. Any other new member needs one, or its entry names a
                // template that isn't registered here.
                if (key != PathPoolEnum.None)
                    it._PoolDictionary[key] = new PoolingEntry { Name = key.ToString(), Object = Path + key, PoolSize = 0 };
            }
            it._UnlockCompletedEffect = new ParticlePoolingEntry { Object = Path + "Sparks", PoolSize = 0 };
            it._UnlockAvailableEffect = new ParticlePoolingEntry { Object = Path + "Leaves", PoolSize = 0 };
            it._UnlockDandellionEffect = new ParticlePoolingEntry { Object = Path + "Seeds", PoolSize = 0 };
        }));

        void Add(PathPoolEnum key, Action<Node> build) => templates.Add(Path + key, build);
    }
}
