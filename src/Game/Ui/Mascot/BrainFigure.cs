using System.Numerics;

namespace Tallowmere;

/// <summary>The mascot's body and face. It breathes, and its face is put together from eyes and a mouth.</summary>
internal sealed class BrainFigure : Component
{
    private const float BreathSeconds = 1.6f;

    // In which its breath grows too faint to be seen, and strong again.
    private const float CalmingSeconds = 2;

    private const string Drawings = "art/brain-";

    /// <summary>Its colour out in the woods, where a face stays bright also by night.</summary>
    public static readonly ThemeColors InTheOpen = new(Color.White, Color.White, "#D3D3F0");

    private Node _breath = null!;
    private Node _body = null!;
    private Node _face = null!;
    private Picture _eyes = null!;
    private Picture _mouth = null!;
    private double _breathing;
    private float _strength = 1;

    /// <summary>How lively it breathes.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Where the face looks, each way from -1 to 1.</summary>
    public Vector2 Gaze { set => _face.Position = value * new Vector2(0.035f, 0.025f) * _face.Size; }

    public static BrainFigure Build(Node node, ThemeColors skin)
    {
        var breath = new Node("Breath", node) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        var body = new Node("Body", breath) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        body.Add(new Picture(Drawings + "body")).Node.Themed(skin);
        var face = new Node("Face", body).Stretch();
        return node.Add(new BrainFigure { _breath = breath, _body = body, _face = face, _eyes = Part("Eyes"), _mouth = Part("Mouth") });

        Picture Part(string name) => new Node(name, face).Stretch().Add(new Picture()).Node.Themed(skin).Get<Picture>()!;
    }

    /// <summary>Puts on another face.</summary>
    public void Wear(string eyes, string mouth) => (_eyes.Name, _mouth.Name) = (Drawings + eyes, Drawings + mouth);

    /// <summary>A small start, as when something comes to mind.</summary>
    public void Start()
    {
        _body.Scale = new Vector2(1.08f, 0.9f);
        _body.ScaleTo(1, 0.3f).Ease(Eases.OutBack);
    }

    protected override void OnUpdate()
    {
        if (Node.IsResting)
            return;
        // Two that are born together, such as the one on the splash and the one behind it, breathe as one.
        _breathing = Speed == 1 ? App.Clock.Time : _breathing + App.Clock.Delta * Speed;
        _strength = Math.Clamp(_strength + App.Clock.Delta / CalmingSeconds * (App.IsLeftAlone ? -1 : 1), 0, 1);
        var depth = _strength * (0.5f - 0.5f * MathF.Cos((float)(_breathing * Math.Tau / BreathSeconds)));
        _breath.Scale = new Vector2(1 + 0.012f * depth, 1 - 0.03f * depth);
    }
}
