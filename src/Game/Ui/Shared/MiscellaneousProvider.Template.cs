using System.Numerics;

namespace Tallowmere;

public sealed partial class MiscellaneousProvider
{
    internal const string Pools = "Pools/";
    private const string Effects = "Effects/";
    private const string Adornments = "Adornments/";
    private const string Loading = "Overlays/Loading";

    /// <summary>
    /// What a word can be marked with, first the pale shade and then the deep one. No two can be taken for each other, also not
    /// by people who don't see red, green or blue as others do, and letters stay readable on all of them.
    /// </summary>
    private static readonly ColorProfile[] WordColors =
    [
        new("#ED8E6D", "#861503"), new("#FCB368", "#B95215"), new("#FFEA68", "#BE8800"), new("#C2EDAA", "#59A344"),
        new("#94D385", "#417700"), new("#5BC38D", "#015728"), new("#AAEAFE", "#00A0B6"), new("#22B5DA", "#006B9F"),
        new("#89ABFD", "#8F85EC"), new("#CBBBFF", "#5A2A88"), new("#FFB7DB", "#E26C8B"), new("#DE8BC6", "#A0448C"),
    ];

    private static readonly CategoryColorProfile[] ChapterColors =
    [
        new("#8FE39A", "#3FAE63"), new("#FFD86B", "#F6A623"), new("#8FD7FF", "#3F9BE0"), new("#FFB3A1", "#EE6A52"), new("#DCC8FF", "#9A76DD"),
        new("#8DE6D6", "#2FA596"), new("#FFBFD6", "#E2699B"), new("#C9E27A", "#82A82B"), new("#B3C3FF", "#6B7DE0"), new("#F2C79A", "#C98445"),
    ];

    // From a mind that needs a nap to one that glows.
    private static readonly Color[] BrainFill = ["#A9B4D6", "#C5A6DC", "#EFA0CB", "#F987B3", "#FF7FA6"];
    private static readonly Color[] BrainEnergy = ["#E5644E", "#F08A35", "#F3B52E", "#93C250", "#3FAE63"];

    private static readonly string[] BoardPlants = ["fern-1", "fern-3", "flower-daisy", "flower-bluebell", "flower-poppy", "mushroom-red", "mushroom-brown", "grass"];
    private static readonly string[] SidePlants = ["fern-1", "fern-3", "bush-flowers", "flower-tulip", "mushroom-red"];
    private static readonly string[] CenterPlants = ["bush-berry", "flower-daisy", "grass"];

    // Boards take as many letters as they need; these are there from the start.
    private static readonly (MiscellaneousPoolEnum Key, int Size)[] PoolSizes =
    [
        (MiscellaneousPoolEnum.SearchCell, 64), (MiscellaneousPoolEnum.BlocksCell, 0), (MiscellaneousPoolEnum.EmptyCell, 16),
        (MiscellaneousPoolEnum.FinishEffect, 4), (MiscellaneousPoolEnum.HintHeaderBase, 1), (MiscellaneousPoolEnum.HintHeaderSearch, 1),
        (MiscellaneousPoolEnum.Notification, 1), (MiscellaneousPoolEnum.UIAdLoading_v2, 1),
    ];

    public static void Register(Templates templates)
    {
        templates.Add(ManagerTemplates.Path + nameof(MiscellaneousProvider), Build);
        templates.Add(Loading, BuildLoading);
        foreach (var (name, style) in BoardEffects.All)
            templates.Add(Effects + name, node => node.Add(new Particles(style, playsAtOnce: false)));
        templates.Add(Pools + MiscellaneousPoolEnum.CorrectEffect, node => node.Add(new Particles(BoardEffects.Trail)));
        templates.Add(Pools + MiscellaneousPoolEnum.HintEffect, node => node.Add(new Particles(BoardEffects.Unlock)));
        templates.Add(Pools + MiscellaneousPoolEnum.FinishEffect, BuildRadiance);
        AddPlants(templates, BoardPlants, "Board/", 84);
        AddPlants(templates, SidePlants, "Side/", 130);
        AddPlants(templates, CenterPlants, "Center/", 90);
    }

    private static void Build(Node node) => node.Add<MiscellaneousProvider>(it =>
    {
        it._ColorProfiles.AddRange(WordColors);
        it._CategoryColors.AddRange(ChapterColors);
        for (var score = BrainData.MinBrainScore; score <= BrainData.MaxBrainScore; score++)
            (it._BrainFillColours[score], it._BrainEnergyColours[score]) = (BrainFill[score - 1], BrainEnergy[score - 1]);
        (it._MinTilling, it._MaxTilling) = (new Vector2(4), new Vector2(12));

        // Their drawings are read when the first board needs them, not while the game opens.
        it._AdornmentsPoolSize = 0;
        it._Adornments.AddRange(BoardPlants.Map(plant => Adornments + "Board/" + plant));
        it._UISideAdornments.AddRange(SidePlants.Map(plant => Adornments + "Side/" + plant));
        it._UICenterAdornments.AddRange(CenterPlants.Map(plant => Adornments + "Center/" + plant));

        foreach (var (name, _) in BoardEffects.All)
            it._ParticleSystems.Add(new ParticlePoolingEntry { Name = name, Object = Effects + name });
        foreach (var (key, size) in PoolSizes)
            it._PoolDictionary[key] = new PoolingEntry { Name = key.ToString(), Object = Pools + key, PoolSize = size };
        foreach (var key in new[] { MiscellaneousPoolEnum.CorrectEffect, MiscellaneousPoolEnum.HintEffect })
            it._PoolDictionary[key] = new ParticlePoolingEntry { Name = key.ToString(), Object = Pools + key, PoolSize = 4 };
        it._AdsLoadingOverlay = new LoadingOverlay(Loading);
        it._LoadingOverlay = new LoadingOverlay(Loading);
    });

    /// <summary>Reads the drawings of the plants at boards and windows. Callable from any thread.</summary>
    internal static void ReadPlants(Pictures pictures)
    {
        foreach (var plant in (string[])[.. BoardPlants, .. SidePlants, .. CenterPlants])
            pictures.Get($"art/nature/{plant}");
    }

    private static void AddPlants(Templates templates, string[] plants, string place, float height)
    {
        foreach (var plant in plants)
        {
            templates.Add(Adornments + place + plant, node =>
            {
                var picture = new Picture($"art/nature/{plant}");
                node.At(0.5f, 0).Sized(height * node.App.Pictures.Get(picture.Name).Aspect, height).Add(picture);
                node.Add<RandomizeTransform>(it => (it._MinRotateZ, it._MaxRotateZ) = (-6, 6));
            });
        }
    }

    /// <summary>A light that opens where a finished word stood, and takes the word's colour.</summary>
    private static void BuildRadiance(Node node)
    {
        node.Sized(260, 260);
        var glow = new Node("Glow", node).Stretch().Add<Glow>();
        var star = new Node("Star", node).Sized(110, 110).Add(new Picture("art/star"));
        node.Add(new AnimationHelper(
            new Clip("Intro", 0.45f, (it, t) => (it.Opacity, it.Scale, star.Node.Rotation) = (Math.Min(1, t * 3), new Vector2(Eases.OutBack(t)), 90 * (1 - t))),
            new Clip("Outro", 0.25f, (it, t) => (it.Opacity, it.Scale) = (1 - t, new Vector2(1 + 0.4f * t)))));
        node.Add<UIElement>(it => it._Images.Add(glow));
    }

    /// <summary>Three leaves that hop one after the other.</summary>
    private static void BuildLoading(Node node)
    {
        node.Stretch().Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 0);
        Kit.Dim(node);
        var tile = Kit.Slab(node, "Tile").Sized(420, 250);
        var leaves = new Node("Leaves", tile).Sized(300, 90).At(0.5f, 0.5f, 0, 36);
        for (var i = 0; i < 3; i++)
        {
            var leaf = new Node($"Leaf{i}", leaves).At(0, 0.5f, 60 + 90 * i, 0, new Vector2(0.5f)).Sized(76, 76).Add(new Picture("art/icons/painted/Leafgreen")).Node;
            var start = 0.16f * i;
            leaf.Add(new AnimationHelper(new Clip("Hop", 1.1f, (it, t) => it.Position = it.Position with { Y = 34 * Hop(t * 1.1f - start) }) { Loops = true }))
                .PlayClip(0);
        }
        Kit.Text(tile, "Label", "", 38).Node.At(0.5f, 0, 0, 34).Sized(360, 56).Get<Label>().SetLocalizedText(LocalizationKeyEnum.LOADING);
        node.Add(new AnimationHelper(
            new Clip("Intro", 0.2f, (it, t) => (it.Opacity, tile.Scale) = (t, new Vector2(0.8f + 0.2f * Eases.OutBack(t)))),
            new Clip("Outro", 0.15f, (it, t) => it.Opacity = 1 - t)));
        node.Add<UIElement>();

        static float Hop(float seconds) => seconds is > 0 and < 0.4f ? MathF.Sin(seconds / 0.4f * MathF.PI) : 0;
    }
}
