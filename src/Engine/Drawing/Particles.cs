using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Many small things that come, fly and go: confetti, sparks, fireflies. All of them are one drawing.</summary>
public sealed class Particles : Visual
{
    private ParticleStyle _style = new();
    private RandomSource? _random;
    private Particle[] _particles = [];
    private SKRect[] _sprites = [];
    private SKRotationScaleMatrix[] _transforms = [];
    private SKColor[] _colors = [];
    private int _count;
    private float _time;
    private float _due;

    public Particles() { }

    public Particles(ParticleStyle style, bool playsAtOnce = true) => (_style, PlaysAtOnce) = (style, playsAtOnce);

    /// <summary>The effect has stopped and the last particle is gone.</summary>
    public event Action? Finished;

    public ParticleStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    /// <summary>Plays whenever its node wakes.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Makes the effect the same each time.</summary>
    public int? Seed { get; set; }

    /// <summary>New particles are coming.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>New ones are coming, or some are still there.</summary>
    public bool IsPlaying { get; private set; }

    public int Count => _count;

    /// <summary>It goes on until somebody stops it.</summary>
    public bool IsEndless => _style.Rate > 0 && float.IsPositiveInfinity(_style.Duration);

    /// <summary>Fingers reach through.</summary>
    public override bool IsHit(Vector2 local) => false;

    protected internal override float Reach => float.PositiveInfinity;

    protected internal override bool FadesItself => true;

    protected internal override void MarkPlaces(List<Rect> places)
    {
        var toNode = Matrix3x2.Identity;
        if (_style.StaysBehind)
            Matrix3x2.Invert(Node.World, out toNode);
        for (var i = 0; i < _count; i++)
        {
            ref readonly var particle = ref _particles[i];
            // As wide as its diagonal, however it is turned.
            var reach = particle.Size * _style.Growth(particle.Age / particle.Life) * 0.75f;
            places.Add(new Rect(Vector2.Transform(particle.Place, toNode), Vector2.Zero).Grow(reach));
        }
    }

    /// <summary>Starts the effect from its beginning. Particles that are there stay.</summary>
    public void Play()
    {
        if (Seed is { } seed)
            _random = new RandomSource(seed);
        (_time, _due) = (0, 0);
        (IsPlaying, IsEmitting) = (true, _style.Rate > 0);
        Emit((int)MathF.Ceiling(_style.Burst * App.Renderer.ParticleShare));
    }

    /// <summary>Lets no new ones come. Those that are there live on.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Takes away all at once.</summary>
    public void Clear()
    {
        IsEmitting = false;
        _count = 0;
        Changed();
    }

    /// <summary>Adds some now, as many as there is room for.</summary>
    public void Emit(int count)
    {
        if (_particles.Length != _style.Most)
            MakeRoom(_style.Most);
        _random ??= new RandomSource(Node.Id);
        IsPlaying = true;
        for (var i = 0; i < count && _count < _particles.Length; i++)
            _particles[_count++] = NewParticle(_random);
        Changed();
    }

    protected override void OnEnable()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisable() => (_count, IsEmitting, IsPlaying) = (0, false, false);

    protected override void OnUpdate()
    {
        // One that comes to an end does so behind a window, too: somebody may wait for it.
        if (!IsPlaying || (IsEndless && IsEmitting && Node.IsResting))
            return;
        var seconds = App.Clock.Delta;
        if (IsEmitting)
        {
            _time += seconds;
            _due += seconds * _style.Rate * App.Renderer.ParticleShare;
            var coming = (int)_due;
            _due -= coming;
            Emit(coming);
            IsEmitting = _time < _style.Duration;
        }
        Move(seconds);
        Changed();
        if (IsEmitting || _count > 0)
            return;
        IsPlaying = false;
        Finished?.Invoke();
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_count == 0)
            return;
        var shapes = ParticleAtlas.For(_style.Size.Most * canvas.PixelScale());
        var (atlas, sprite) = (shapes.Image, default(SKRect));
        if (_style.Picture is { } picture)
        {
            atlas = App.Pictures.Get(picture).ImageFor(App.Renderer.PixelsFor(canvas, _style.Size.Most));
            sprite = SKRect.Create(atlas.Width, atlas.Height);
        }
        var toNode = Matrix3x2.Identity;
        if (_style.StaysBehind)
            Matrix3x2.Invert(Node.World, out toNode);
        // Turned, these would look the same and cost three times as much.
        var isRound = _style is { Picture: null, Shape: ParticleShape.Dot or ParticleShape.Glow or ParticleShape.Ring };
        for (var i = 0; i < _particles.Length; i++)
        {
            if (i >= _count)
            {
                _transforms[i] = default;
                continue;
            }
            ref readonly var particle = ref _particles[i];
            _sprites[i] = _style.Picture != null ? sprite : shapes.RectOf(_style.Shape, ViewOf(particle));
            var place = Vector2.Transform(particle.Place, toNode);
            var life = particle.Age / particle.Life;
            var scale = particle.Size * _style.Growth(life) / _sprites[i].Width;
            _transforms[i] = SKRotationScaleMatrix.CreateDegrees(
                scale, isRound ? 0 : -particle.Rotation, place.X, -place.Y, _sprites[i].Width / 2, _sprites[i].Height / 2);
            var color = _style.LastColor is { } last ? Color.Lerp(particle.Color, last, life) : particle.Color;
            _colors[i] = color.Tint(Color).WithAlpha(color.A * Color.A * Math.Clamp(_style.Opacity(life), 0, 1) * Fade).ToBytes();
        }
        canvas.Translate(size.X * Node.Pivot.X, size.Y * (1 - Node.Pivot.Y));
        canvas.DrawAtlas(atlas, _sprites, _transforms, _colors, SKBlendMode.Modulate, Sampling.Quick, null);
    }

    private void MakeRoom(int most)
    {
        Array.Resize(ref _particles, most);
        Array.Resize(ref _sprites, most);
        Array.Resize(ref _transforms, most);
        Array.Resize(ref _colors, most);
        _count = Math.Min(_count, most);
    }

    private Particle NewParticle(RandomSource random)
    {
        var (sin, cos) = MathF.SinCos(_style.Angle.At(random.Value) * MathF.PI / 180);
        var place = Vector2.Zero;
        if (_style.FromWholeNode)
            place = Node.LocalRect.Min + Node.Size * new Vector2(random.Value, random.Value);
        return new Particle
        {
            Place = _style.StaysBehind ? Node.ToWorld(place) : place,
            Speed = new Vector2(cos, sin) * _style.Speed.At(random.Value),
            Rotation = _style.Spin == default ? 0 : random.Range(0f, 360f),
            Spin = _style.Spin.At(random.Value),
            Size = _style.Size.At(random.Value),
            Life = Math.Max(0.01f, _style.Life.At(random.Value)),
            Color = _style.Colors[random.Range(0, _style.Colors.Length)],
        };
    }

    private void Move(float seconds)
    {
        var slowing = MathF.Exp(-_style.Drag * seconds);
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last one takes the free place.
                particle = _particles[--_count];
                i--;
                continue;
            }
            particle.Speed = particle.Speed * slowing + _style.Gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Rotation += particle.Spin * seconds;
        }
    }

    /// <summary>Which side a tumbling slip shows: it turns over as it spins.</summary>
    private static int ViewOf(in Particle particle)
    {
        var turn = MathF.Abs(MathF.Cos((particle.Rotation * 2 + particle.Age * 400) * MathF.PI / 180));
        return (int)((1 - turn) * (ParticleAtlas.ConfettiViews - 1) + 0.5f);
    }

    private struct Particle
    {
        public Vector2 Place, Speed;
        public float Rotation, Spin, Size, Age, Life;
        public Color Color;
    }
}
