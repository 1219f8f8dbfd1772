/*
 * Builds the gift screen's nodes and draws the motion of the gift. Build makes everything empty;
 * the other part of the class fills in texts and rewards before they are seen. BuildGift sets up
 * an animator whose three states are all drawn by Pose, and BOOL_OPEN drives it from closed
 * through "Opening" to "Leaving". ShowClosedGift puts the gift back to its start and has to run at
 * every push, because the same nodes may be shown again.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIRewardScreen
{
    private const string BrightYellow = "#FFE07A";
    private const string GiftClosed = "GiftClosed";
    private const int MostLines = 5;
    private const float RoomAboveGift = 980;

    // The open gift is drawn smaller, to leave room for its lid.
    private const float OpenScale = 1.24f;

    private static readonly ParticleStyle Stars = new()
    {
        Shape = ParticleShape.Star, Burst = 36, Duration = 0, Life = (0.8f, 1.6f), Size = (26, 70), Speed = (300, 900), Angle = (35, 145), Drag = 2,
        Gravity = new Vector2(0, -500), Colors = ["#FFE79A", "#FFD24A", "#FFFFFF", "#8FE39A", "#FFB3A1"], Growth = static life => 1 - life,
    };

    private Label _Title = null!;
    private Label _Subtitle = null!;
    private Animator _GiftAnimator = null!;
    private Button _GiftButton = null!;
    private TextButton _CollectButton = null!;
    private TextButton _CollectBonusButton = null!;
    private readonly List<(RewardSign Sign, Label Text)> _lines = [];

    internal static void Build(Node root)
    {
        var screen = root.Add<UIRewardScreen>(it => it.KeepCached = true);
        Kit.Dim(root, 0.76f, 0.86f);
        screen._Title = Kit.OnScenery(root, "Title", "", 76);
        screen._Title.Node.At(0.5f, 1, 0, -150).Sized(960, 130);
        screen._Subtitle = Kit.OnScenery(root, "Subtitle", "", 44);
        screen._Subtitle.Node.At(0.5f, 1, 0, -280).Sized(960, 70);
        screen.BuildGift(new Node("Gift", root).At(0.5f, 0.42f, 0, 0, new Vector2(0.5f)).Sized(440, 440));
        screen._CollectBonusButton = Kit.TextButton(root, "BonusButton", "", ButtonColor.Gold, 52);
        screen._CollectBonusButton.Node.At(0.5f, 0, 0, 250).Sized(700, 140);
        screen._CollectButton = Kit.TextButton(root, "CollectButton", LocalizationKeyEnum.COLLECT, ButtonColor.Green, 62);
        screen._CollectButton.Node.At(0.5f, 0, 0, 80).Sized(560, 150);
    }

    private void BuildGift(Node gift)
    {
        gift.Add<HitArea>();
        Kit.Rays(gift, 1800);
        _GiftButton = Kit.AddButton(gift);
        var words = Kit.Panel(gift, "Words", 50).At(0.5f, 0.8f, 0, 0, new Vector2(0.5f, 0)).Sized(600, 0);
        words.Add<Column>(column => (column.Spacing, column.Padding, column.Align) = (10, new Padding(40, 30), new Vector2(0.5f)));
        words.Add<SizeFitter>(fitter => (fitter.Width, fitter.Height) = (true, true));
        // The lines are made once, and SetupRewards fills them from the top and hides the rest. It
        // shows no more rewards than there are lines, so MostLines is also the limit of what is
        // seen.
        for (var i = 0; i < MostLines; i++)
        {
            var line = new Node($"Line{i}", words);
            line.Add<Row>(row => row.Spacing = 22);
            var sign = RewardSign.Build(line, 74);
            var text = Kit.Text(line, "Text", "", 52, FontWeight.ExtraBold);
            text.Wraps = false;
            _lines.Add((sign, text));
        }
        var box = new Node("Box", gift) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        var picture = box.Add(new Picture("art/gift"));
        var stars = new Node("Stars", gift).At(0.5f, 0.7f).Add(new Particles(Stars, playsAtOnce: false));
        // In "Opening" the box shakes first and the words wait: up to t = 0.5 share is 0, then it
        // grows to 1. The shake fades out, so at t = 0.1 it is 0.9, a turn of 8.1 degrees, and at
        // t = 1 it is 0.
        _GiftAnimator = gift.Add<Animator>()
            .AddState(GiftClosed, 0, (_, _) => Pose(0, 0, isOpen: false))
            .AddState("Opening", 0.6f, (_, t) => Pose(Math.Clamp(t * 2 - 1, 0, 1), MathF.Sin(t * MathF.PI * 5) * (1 - t), isOpen: t > 0.5f))
            .AddState("Leaving", 0.3f, (_, t) => Pose(1 - t, 0, isOpen: true, presence: 1 - t))
            .When(Constants.BOOL_OPEN, true, "Opening")
            .When(Constants.BOOL_OPEN, false, "Leaving");

        // Share says how far the words are out: at 0 they are invisible, at a third fully opaque,
        // at 1 in full size and shifted by 150. Presence fades and shrinks the box itself.
        void Pose(float share, float shake, bool isOpen, float presence = 1)
        {
            var name = isOpen ? "art/gift-open" : "art/gift";
            // Must be asked before the name is changed below, as that change marks the one frame
            // in which the lid opens. "Leaving" begins with share 1 and so sets off no stars.
            if (isOpen && picture.Name != name && share < 0.5f)
                stars.Play();
            picture.Name = name;
            (words.Scale, words.Opacity, words.Sway) = (new Vector2(0.5f + 0.5f * Eases.OutBack(share)), Math.Min(1, share * 3), new Vector2(0, 150 * share));
            box.Rotation = 9 * shake;
            box.Scale = new Vector2(1 + 0.06f * share, 1 - 0.05f * MathF.Abs(shake)) * (0.7f + 0.3f * presence) * (isOpen ? OpenScale : 1);
            box.Opacity = presence;
        }
    }

    /// <summary>In a flat window it stands lower, so that there is room for its words below the title.</summary>
    private void ShowClosedGift()
    {
        // A height of 1920 gives min(806.4, 940) = 806.4; a height of 1400 gives min(588, 420) =
        // 420.
        _GiftButton.Node.At(0.5f, 0, 0, Math.Min(0.42f * Node.Height, Node.Height - RoomAboveGift), new Vector2(0.5f));
        // Cleared before the state is played, or a flag left over from an opening that was cut
        // short could open the gift by itself.
        _GiftAnimator.Set(Constants.BOOL_OPEN, false);
        _GiftAnimator.Play(GiftClosed);
    }
}
