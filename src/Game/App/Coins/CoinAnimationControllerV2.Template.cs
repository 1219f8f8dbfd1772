/*
 * Ties the names of the coin templates to the code that builds them. Register must run before
 * anything is made by these names. Build then hands three of them to the controller, whose
 * Initialize passes them to its pools.
 */
namespace Tallowmere;

public sealed partial class CoinAnimationControllerV2
{
    private const string Coin = "Coins/Coin";
    private const string Cloud = "Coins/Cloud";
    private const string SwingingCloud = "Coins/SwingingCloud";

    private static readonly ParticleStyle Coins = new()
    {
        Picture = "art/coin", Life = (0.75f, 0.9f), Size = (56, 84), Speed = (40, 320), Drag = 5, Spin = (-200, 200),
    };

    private static readonly ParticleStyle Sparks = new()
    {
        Shape = ParticleShape.Star, Life = (0.25f, 0.5f), Size = (18, 40), Speed = (120, 320), Drag = 4, Colors = ["#FFE79A", "#FFD24A", "#FFF6D8"],
        Growth = static life => 1 - life,
    };

    public static void Register(Templates templates)
    {
        templates.Add(ManagerTemplates.Path + nameof(CoinAnimationControllerV2), Build);
        templates.Add(Coin, node => node.Add(new Picture("art/coin")));
        templates.Add(Cloud, node => node.Add(new Particles(Coins, playsAtOnce: false)));
        // The particles sit one node lower here, because FlyAsCloud swings the first child while
        // the cloud itself flies straight.
        templates.Add(SwingingCloud, node => new Node("Coins", node).Add(new Particles(Coins, playsAtOnce: false)));
    }

    private static void Build(Node node)
    {
        // Over everything, also over windows.
        node.Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 10);
        node.CatchesPointer = false;
        node.Add<CoinAnimationControllerV2>(it =>
        {
            it._CoinsContainer = node;
            (it._CoinTemplate, it._CoinEffectTemplate, it._AlternativeCoinEffectTemplate) = (Coin, Cloud, SwingingCloud);
            // With the values set here and the default limit of 25 coins, the last coin leaves
            // after about 24 × 0.06 = 1.44 seconds and lands 0.7 seconds later, at about 2.14.
            it._TemplatePoolSize = 10;
            (it._InitialSize, it._FinalSize) = (96, 62);
            (it._Speed, it._CoinInterval) = (0.7f, 0.06f);
            // Stays silent until OnLanded moves it to the counter and emits.
            it._Sparks = new Node("Sparks", node).Add(new Particles(Sparks, playsAtOnce: false));
        });
    }
}
