/*
 * Describes how a board letter moves, as a table of clips and the numbers that pick from it. A
 * clip turns its progress t, from 0 to 1, into a whole Pose, which Show writes to the letter's
 * node. Some clips also carry events, which find the BoardLetter through Item and set off one of
 * its effects.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>The movements of one letter, by their number. All letters share them.</summary>
internal static class LetterClips
{
    /// <summary>
    /// In all three intros the opacity is 3 * t, so the letter is fully visible after a third of
    /// the clip, while OutBack still carries it past its full size and back.
    /// </summary>
    public const int FasterIntro = 0;
    public const int LongerIntro = 1;
    public const int Intro = 2;
    /// <summary>
    /// Width follows a cosine from 1 to 0, so the letter seems to turn edge-on. Opacity 4 - 4 * t
    /// stays at 1 or above until t = 0.75; it fades only in the last quarter.
    /// </summary>
    public const int Exit = 3;
    /// <summary>
    /// The finished board waits for this clip's Length before its words light up, so a longer clip
    /// delays that as well.
    /// </summary>
    public const int Correct = 4;
    public const int Bomb = 5;
    public const int Highlight = 6;
    public const int Press = 7;
    public const int Shake = 8;

    /// <summary>The first of five ways to be blown away.</summary>
    public const int Fan = 9;
    /// <summary>
    /// Has to match the number of BlowAway entries: 9 to 13 are the fans, and FastExit follows at
    /// 14.
    /// </summary>
    public const int FanCount = 5;
    public const int FastExit = 14;
    public const int InstantExit = 15;
    public const int InstantFan = 16;

    // How blocks land: the lowest of a stack, those above it, and in one of three ways the last.
    public const int FirstFall = 17;
    public const int Fall = 18;
    public const int LastFall = 19;
    /// <summary>
    /// Covers 19 to 21: two landings that rock to opposite sides and a shorter one that stays
    /// level.
    /// </summary>
    public const int LastFallCount = 3;
    public const int Burst = 22;

    /// <summary>
    /// Made with new() and not default, as only the constructor sets Scale, Width and Opacity to 1;
    /// with default they would be 0 and the letter invisible.
    /// </summary>
    private static readonly Pose Rest = new();

    /// <summary>
    /// The place in this array is the clip's number. Whoever adds, removes or moves an entry has to
    /// change the constants above with it, or letters play the wrong clip.
    /// </summary>
    public static readonly Clip[] All =
    [
        new(nameof(FasterIntro), 0.2f, (it, t) => Show(it, Rest with { Scale = 0.55f + 0.45f * Eases.OutBack(t), Opacity = 3 * t }))
        {
            Events = [(0, static it => Item(it).Event_CloudPuff01())],
        },
        new(nameof(LongerIntro), 0.34f, (it, t) => Show(it, Rest with { Y = 46 * (1 - Eases.OutBack(t)), Scale = 0.5f + 0.5f * Eases.OutBack(t), Opacity = 3 * t }))
        {
            Events = [(0.16f, static it => Item(it).Event_LeafSpin01()), (0.2f, static it => Item(it).Event_LeafSpin02())],
        },
        new(nameof(Intro), 0.28f, (it, t) => Show(it, Rest with { Y = 26 * (1 - Eases.OutBack(t)), Scale = 0.6f + 0.4f * Eases.OutBack(t), Opacity = 3 * t }))
        {
            Events = [(0.1f, static it => Item(it).Event_CloudPuff02())],
        },
        new(nameof(Exit), 0.3f, (it, t) => Show(it, Rest with { Y = 30 * Hop(t), Width = MathF.Cos(t * MathF.PI / 2), Scale = 1 + 0.2f * t, Opacity = 4 - 4 * t })),
        new(nameof(Correct), 0.36f, (it, t) => Show(it, Rest with { Y = 24 * Hop(t), Scale = 1 + 0.16f * Hop(t) }))
        {
            Events = [(0.12f, static it => Item(it).Event_PositiveSpin())],
        },
        new(nameof(Bomb), 0.4f, (it, t) => Show(it, Rest with { Y = 14 * Hop(t), Scale = 1 + 0.4f * Hop(t), Turn = 14 * MathF.Sin(t * MathF.Tau) * (1 - t) }))
        {
            Events = [(0, static it => Item(it).Event_BombSpin())],
        },
        new(nameof(Highlight), 0.45f, (it, t) => Show(it, Rest with { Scale = 1 + 0.45f * Hop(t) }))
        {
            Events = [(0.2f, static it => Item(it).Event_HighlightSparkles())],
        },
        new(nameof(Press), 0.16f, (it, t) => Show(it, Rest with { Scale = 1 + 0.2f * Hop(t) })),
        new(nameof(Shake), 0.34f, (it, t) => Show(it, Rest with { X = 9 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t) })),
        BlowAway(260, 150, -200),
        BlowAway(340, 60, 260),
        BlowAway(300, -40, -320),
        BlowAway(230, 240, 180),
        BlowAway(380, 110, 420),
        new(nameof(FastExit), 0.18f, (it, t) => Show(it, Rest with { Scale = 1 - 0.5f * t, Opacity = 1 - t })),
        new(nameof(InstantExit), 0, (it, _) => Show(it, Rest with { Opacity = 0 })),
        new(nameof(InstantFan), 0, (it, _) => Show(it, Rest with { Opacity = 0 })),
        Land(0.2f, 0.16f, 0, (0, static it => Item(it).Event_CloudPuff05())),
        Land(0.16f, 0.1f, 0),
        Land(0.24f, 0.12f, -3),
        Land(0.24f, 0.12f, 3),
        Land(0.2f, 0.14f, 0),
        new(nameof(Burst), 0.2f, (it, t) => Show(it, Rest with { Scale = 1 + 0.25f * Eases.OutQuad(t), Opacity = 1.6f - 1.6f * t }))
        {
            Events = [(0, static it => Item(it).Event_Burst())],
        },
    ];

    /// <summary>
    /// Squaring t makes the flight start slowly and speed up. With x = 260 the letter is 65 units
    /// away at half time and 260 at the end; opacity 2 - 2 * t begins to fade only at that half.
    /// </summary>
    private static Clip BlowAway(float x, float y, float turn) => new(nameof(Fan), 0.55f, (it, t) => Show(it, Rest with
    {
        X = x * t * t,
        Y = y * t * t + 20 * Hop(t),
        Turn = turn * t * t,
        Scale = 1 - 0.4f * t,
        Opacity = 2 - 2 * t,
    }));

    /// <summary>A block is squeezed for a moment, and a loose one rocks.</summary>
    private static Clip Land(float seconds, float squeeze, float turn, params (float, Action<Node>)[] events) => new(nameof(Land), seconds, (it, t) =>
    {
        // Three quarters of a wave, fading out: squeezed until t = 2/3, then slightly stretched,
        // and at rest at t = 1. With squeeze 0.16 the depth at t = 1/3 is 0.16 * 2/3, about 0.107.
        var depth = squeeze * MathF.Sin(t * MathF.Tau * 0.75f) * (1 - t);
        // Show multiplies Width by Scale, so dividing by 1 - depth leaves 1 + depth / 2 across. At
        // depth 0.107 the block is 0.893 high and 1.053 wide.
        Show(it, Rest with { Y = -50 * depth, Scale = 1 - depth, Width = (1 + depth / 2) / (1 - depth), Turn = turn * Hop(t) });
    })
    {
        Events = events,
    };

    /// <summary>
    /// A node that plays a clip with events needs a BoardLetter for GetAbove to find; the result is
    /// not checked for null.
    /// </summary>
    private static BoardLetter Item(Node letter) => letter.GetAbove<BoardLetter>()!;

    /// <summary>Up and down again.</summary>
    private static float Hop(float t) => MathF.Sin(t * MathF.PI);

    private static void Show(Node letter, in Pose pose)
    {
        letter.Sway = new Vector2(pose.X, pose.Y);
        letter.Scale = new Vector2(pose.Scale * pose.Width, pose.Scale);
        letter.Rotation = pose.Turn;
        letter.Opacity = pose.Opacity;
    }

    /// <summary>Every clip says all of it: it may follow any other one.</summary>
    private readonly record struct Pose()
    {
        public float X { get; init; }
        public float Y { get; init; }
        public float Scale { get; init; } = 1;
        public float Width { get; init; } = 1;
        public float Turn { get; init; }
        public float Opacity { get; init; } = 1;
    }
}
