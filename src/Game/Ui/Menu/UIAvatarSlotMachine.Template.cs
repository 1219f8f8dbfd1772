using System.Numerics;

namespace Tallowmere;

public sealed partial class UIAvatarSlotMachine
{
    private const int UnlockClip = 0;
    private const int SlotsClip = 1;
    private const int LongestReel = 4;
    private const float HopSeconds = 0.7f;
    private const float SpinSeconds = 0.6f;

    /// <summary>So long the avatar that was won stands there to be looked at.</summary>
    private const float ShowSeconds = 1.25f;

    private static readonly Color Shade = "#5F8479";

    private static readonly ParticleStyle Stars = new()
    {
        Shape = ParticleShape.Star, Burst = 34, Duration = 0, Life = (0.6f, 1.2f), Size = (26, 64), Speed = (260, 720), Drag = 2.5f,
        Colors = ["#FFE79A", "#FFD24A", "#FFFFFF", "#FF9FB4"],
        Growth = static life => 1 - life,
    };

    private string[] _reel = [];
    private string _main = "";
    private AnimationHelper _AnimationHelper = null!;
    private Picture _locked = null!;
    private Picture _UnlockFill = null!;
    private Picture _passing = null!;
    private Particles _UnlockEffect = null!;

    public static UIAvatarSlotMachine Build(Node parent)
    {
        var root = new Node("SlotMachine", parent);
        return root.Add<UIAvatarSlotMachine>(machine =>
        {
            var frame = new Node("Frame", root).Stretch();
            frame.Add(new Shape(Palette.Button(ButtonColor.Gold), 80));
            var window = new Node("Window", frame) { ClipRadius = 66 }.Stretch(14, 14, 14, 14);
            window.Add(new Shape(new ShapeStyle("#FFFDF4", "#E9F3E2"), 66));
            machine._locked = Place("Locked");
            machine._locked.Color = Shade.WithAlpha(0.6f);
            machine._UnlockFill = Place("Avatar");
            machine._UnlockFill.FillFrom = FillFrom.Bottom;
            machine._passing = Place("Passing");
            machine._UnlockEffect = new Node("Stars", root).Add(new Particles(Stars, playsAtOnce: false));
            machine._AnimationHelper = frame.Add(new AnimationHelper(
                new Clip("Unlock", ShowSeconds, static (it, t) => Hop(it, Math.Min(1, t * ShowSeconds / HopSeconds))),
                // What is said speaks of the next avatar as soon as the reel turns.
                new Clip("Slots", SpinSeconds, (_, t) => machine.ShowReel(Eases.InOutSine(t)))
                {
                    Events = [(0.05f, static _ => Dispatcher.Dispatch(new UpdateMainAvatarEvent()))],
                }));

            Picture Place(string name) => new Node(name, window).Stretch(14, 12, 14, 16).Add(new Picture());
        });
    }

    private static void Hop(Node frame, float t) =>
        (frame.Scale, frame.Rotation) = (new Vector2(1 + 0.16f * MathF.Sin(t * MathF.PI)), 7 * MathF.Sin(t * MathF.Tau * 2) * (1 - t));

    /// <summary>The reel rolls from the avatar that was won past some others to the one in the middle.</summary>
    /// <param name="way">From 0 to 1. At both ends one avatar stands in the window.</param>
    private void ShowReel(float way)
    {
        var place = way * _reel.Length;
        var first = (int)place;
        var isAtRest = way is <= 0 or >= 1;
        Show(_passing, isAtRest ? "" : first < _reel.Length ? _reel[first] : "", first - place);
        // The last one rolls in as it will stay: without colour.
        var isLast = isAtRest || first + 1 >= _reel.Length;
        Show(_locked, isLast ? _main : _reel[first + 1], isAtRest ? 0 : first + 1 - place);
        _locked.Color = isLast ? Shade.WithAlpha(0.6f) : Color.White;
        Show(_UnlockFill, isAtRest ? _main : "", 0);

        void Show(Picture picture, string name, float offset)
        {
            picture.Name = name;
            picture.Node.Sway = new Vector2(0, offset * Node.Height);
        }
    }
}
