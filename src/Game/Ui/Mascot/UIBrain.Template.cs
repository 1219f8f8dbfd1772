/*
 * Builds the mascot and turns the values of its animator into what is seen. Setters and poses
 * write parameters; the animator's Changed event calls OnChanged, which passes them on to the
 * figure, the shine and the sparkles. Blinking and hopping need time rather than a change, so
 * OnUpdate drives them. The states of the animator only fade and scale the mascot as it comes and
 * goes.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIBrain
{
    private const float LongestLook = 4;
    private const float BlinkSeconds = 0.12f;

    /// <summary>
    /// From sleepiest to brightest. Progress from 0 to 1 is spread over the indices, so with five
    /// entries the scores 1 to 5 get one each; another entry would shift them. The first gives way
    /// to Drowsy where the mascot stays awake, and the last brings sparkles.
    /// </summary>
    private static readonly (string Eyes, string Mouth)[] Moods =
        [("eyes-closed", "mouth-sleepy"), ("eyes-dreamy", "mouth-smile"), ("eyes", "mouth-smile"), ("eyes", "mouth-happy"), ("eyes-sparkling", "mouth-grin")];

    private static readonly (string Eyes, string Mouth) Drowsy = ("eyes-dreamy", "mouth-sleepy");

    private static readonly ParticleStyle Sparkles = new()
    {
        Shape = ParticleShape.Star, Rate = 5, Life = (0.7f, 1.3f), Size = (26, 58), Speed = (10, 50), FromWholeNode = true, Most = 12,
        Colors = ["#FFF6D8", "#FFE79A", "#FFFFFF"], Growth = static life => MathF.Sin(life * MathF.PI),
    };

    private bool _staysAwake;
    private BrainFigure _figure = null!;
    private Node _place = null!;
    private Node _shine = null!;
    private Particles _sparkles = null!;
    private (string Eyes, string Mouth) _face;
    /// <summary>
    /// The mood when a face was last put on. It lags behind while a pose such as cheering hides a
    /// change of mood.
    /// </summary>
    private int _mood;
    private float _untilBlink = LongestLook;
    /// <summary>
    /// Hops so far, with the fraction as the way through the present one; 0 is standing still.
    /// </summary>
    private float _hopping;

    /// <summary>The mascot, out of sight until it is shown.</summary>
    /// <param name="staysAwake">Nobody sleeps through a victory: in the lowest mood the eyes are open here.</param>
    public static UIBrain Build(Node parent, string name, bool staysAwake = false)
    {
        var node = new Node(name, parent);
        var shine = new Node("Shine", node) { Opacity = 0 }.Stretch(-150, -150, -150, -150);
        shine.Add(new Glow { Color = "#FFF3C4" });
        var place = new Node("Place", node) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        var figure = BrainFigure.Build(new Node("Figure", place) { Pivot = new Vector2(0.5f, 0) }.Stretch(), new ThemeColors(Color.White, Color.White, Color.White));
        var sparkles = new Node("Sparkles", node).Stretch(-30, -30, -30, -30).Add(new Particles(Sparkles, playsAtOnce: false));
        var motion = node.Add<Animator>()
            .AddState("Away", 0, (_, _) => Grow(0, 0))
            .AddState("Comes", 0.45f, (_, t) => Grow(Math.Min(1, t * 3), Eases.OutBack(t)), "There")
            .AddState("There", 0, (_, _) => Grow(1, 1))
            .AddState("Goes", 0.16f, (_, t) => Grow(1 - t, 1 - 0.3f * t), "Away")
            .When(HiddenParam, false, "Comes")
            .When(HiddenParam, true, "Goes");
        // Who isn't there has no need to go.
        motion.Set(HiddenParam, true);
        motion.Play("Away");
        var brain = node.Add(new UIBrain { _figure = figure, _place = place, _shine = shine, _sparkles = sparkles, _staysAwake = staysAwake });
        // Before Setup, so that values it changes are heard.
        motion.Changed += brain.OnChanged;
        brain.Setup(BrainData.MinBrainScore);
        return brain;

        // A scale of 0 still leaves 0.4 of the size, and 1 gives the full size. Going ends at 0.7,
        // thus 0.82 of the size, by when the opacity is 0.
        void Grow(float opacity, float scale) => (place.Opacity, place.Scale) = (opacity, new Vector2(0.4f + 0.6f * scale));
    }

    protected override void OnUpdate()
    {
        if (Node.IsResting)
            return;
        Blink();
        Hop();
    }

    private void OnChanged(string _)
    {
        // A change may be heard before OnCreate has set the field.
        var animator = _Animator ?? Get<Animator>()!;
        // Kept above 0, since breathing time is multiplied by it and would stand still.
        _figure.Speed = Math.Max(0.1f, animator.GetFloat(SpeedParam));
        _figure.Gaze = new Vector2(animator.GetFloat(AnimatorBrainPreSet.EyesH), animator.GetFloat(AnimatorBrainPreSet.EyesV));
        _shine.Opacity = animator.GetFloat(GlowParam);
        // Score 3 gives progress 0.5, times 4 is index 2. Halves round to the even index, so 2.5
        // and 3.5 both give 2 as well; scores out of range end at the first or last mood.
        var mood = Math.Clamp((int)MathF.Round(animator.GetFloat(ProgressParam) * (Moods.Length - 1)), 0, Moods.Length - 1);
        var isSparkling = mood == Moods.Length - 1 && !animator.GetBool(HiddenParam);
        // Any parameter's change leads here, even each step of a glow, so sparkles that already
        // run aren't started again.
        if (isSparkling && !_sparkles.IsEmitting)
            _sparkles.Play();
        else if (!isSparkling)
            _sparkles.Stop();
        var face = FaceOf(animator, mood == 0 && _staysAwake ? Drowsy : Moods[mood]);
        // An unchanged face is left alone, which also keeps a blink under way from being opened
        // early.
        if (face == _face)
            return;
        (_face, var before, _mood) = (face, _mood, mood);
        _figure.Wear(face.Eyes, face.Mouth);
        if (before != mood)
            _figure.Start();
    }

    /// <summary>
    /// The first that holds wins: cheering, consoling, then talking, which keeps the mood's eyes
    /// and changes only the mouth.
    /// </summary>
    private static (string Eyes, string Mouth) FaceOf(Animator animator, (string Eyes, string Mouth) mood) =>
        animator.GetBool(BrainPoses.Cheering) ? ("eyes-glad", "mouth-grin")
        : animator.GetBool(BrainPoses.Consoling) ? ("eyes-sad", "mouth-smile")
        : animator.GetBool(TalkParam) ? (mood.Eyes, "mouth-talking")
        : mood;

    private void Blink()
    {
        _untilBlink -= App.Clock.Delta;
        if (_untilBlink > 0)
            return;
        // The wait runs on below 0: the eyes are shut from 0 to -0.12 seconds, then open, and a
        // new wait of 2 to 4 seconds is drawn.
        var isOpen = _untilBlink < -BlinkSeconds;
        _figure.Wear(isOpen ? _face.Eyes : "eyes-closed", _face.Mouth);
        if (isOpen)
            _untilBlink = App.Random.Range(LongestLook / 2, LongestLook);
    }

    /// <summary>Who cheers can't stand still.</summary>
    private void Hop()
    {
        var isCheering = _Animator!.GetBool(BrainPoses.Cheering);
        if (!isCheering && _hopping == 0)
            return;
        // A hop that has begun comes down again.
        var next = _hopping + App.Clock.Delta * 2.2f;
        // If cheering ends at 3.4, the count runs on until it passes 4 and then becomes 0, where
        // height and tilt are 0 too.
        _hopping = !isCheering && MathF.Floor(next) > MathF.Floor(_hopping) ? 0 : next;
        var height = MathF.Abs(MathF.Sin(_hopping * MathF.PI));
        _place.Sway = new Vector2(0, height * 0.12f * _place.Height);
        // Without the absolute value that height takes, so the tilt changes sides from hop to hop.
        _place.Rotation = MathF.Sin(_hopping * MathF.PI) * 6;
    }
}
