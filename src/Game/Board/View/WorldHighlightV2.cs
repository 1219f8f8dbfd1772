using System.Numerics;

namespace Tallowmere;

/// <summary>The coloured bar behind a run of letters: one follows the finger, and one stays behind every word that was found.</summary>
public sealed class WorldHighlightV2 : Component
{
    /// <summary>The page is seen through the bar of a found word.</summary>
    private const float _Alpha = 0.85f;

    private const float _DefaultThickness = 0.84f;
    private const float _StandbyThickness = 0.76f;
    private const float _MinimumThickness = 0.001f;
    private const float BrightRim = 0.9f;

    private readonly Material _material = new(WordBarEffect.Instance);
    private Vector2 _start;
    private Vector2 _end;
    private Tween? _Tweener;
    private bool _IsStandby;
    private bool _isCrossing;

    /// <summary>Seconds in which the bar grows or vanishes.</summary>
    public float _Speed { get; set; } = 0.2f;

    /// <summary>The word that the bar marks.</summary>
    public string Word { get; set; } = "";

    /// <summary>Its colour in all themes.</summary>
    public ColorProfile Profile { get; private set; } = new(Color.White, Color.White);

    /// <summary>Its place among the bars: a higher one lies over the others.</summary>
    public int SortingOrder { get; private set; }

    private float TargetThickness => _IsStandby ? _StandbyThickness : _DefaultThickness;

    public static void Build(Node node)
    {
        node.At(0, 1, 0, 0, new Vector2(0.5f)).CatchesPointer = false;
        node.Add<WorldHighlightV2>();
    }

    public Color GetActiveColor() => _material.Color(WordBarEffect.Tone);

    public void UpdateColors(ColorProfile profile)
    {
        Profile = profile;
        UpdateTheme();
    }

    /// <summary>Takes the shade that lies under the letters of the player's theme.</summary>
    public void UpdateTheme()
    {
        var theme = Vor.ConfigData.CurrentTheme;
        _material.Set(WordBarEffect.Tone, Profile.Under(theme).WithAlpha(_IsStandby ? _Alpha : 1));
        // Deep colours need the rim to stand out from a dark page.
        _material.Set(WordBarEffect.Rim, theme == Theme.Dark ? 0.4f : _IsStandby && !_isCrossing ? 0 : BrightRim);
    }

    /// <summary>The look of a bar that follows the finger.</summary>
    public void ChangeToPatternMaterial() => ChangeLook(isStandby: false, isCrossing: false);

    /// <summary>The look of a word that was found.</summary>
    /// <param name="isCrossing">It lies over another one: a pale rim keeps them apart.</param>
    public void ChangeToStaticMaterial(bool isCrossing) => ChangeLook(isStandby: true, isCrossing);

    /// <summary>Whether two bars lie over each other, be it with their rims.</summary>
    public bool Touches(WorldHighlightV2 other)
    {
        var nearest = Math.Min(Math.Min(WayTo(other._start), WayTo(other._end)), Math.Min(other.WayTo(_start), other.WayTo(_end)));
        return nearest < Node.Height * _StandbyThickness || Cross(_start, _end, other._start, other._end);
    }

    /// <summary>Lays the bar from the middle of one letter to the middle of another, as seen from the bars' common node.</summary>
    public void UpdatePlacement(Vector2 start, Vector2 end, float cellSize)
    {
        var way = end - start;
        (_start, _end) = (start, end);
        Node.Position = start + way / 2;
        Node.Size = new Vector2(way.Length() + cellSize, cellSize);
        Node.Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    /// <summary>Grows from a hair, or from what is there of it.</summary>
    public void Show(int sortingOrder)
    {
        _Tweener?.Stop();
        SortingOrder = sortingOrder;
        SortIn();
        Node.Opacity = 1;
        _Tweener = MoveThickness(TargetThickness, _Speed, Eases.OutBack);
    }

    /// <summary>All words are found: the bar swells, and gets a bright rim.</summary>
    public void LightUp(float delay)
    {
        _Tweener?.Stop();
        var (thickness, rim) = (_material.Number(WordBarEffect.Thickness), _material.Number(WordBarEffect.Rim));
        _Tweener = App.Tweens.Value(0, 1, _Speed, share =>
        {
            _material.Set(WordBarEffect.Thickness, float.Lerp(thickness, _DefaultThickness, share));
            _material.Set(WordBarEffect.Rim, float.Lerp(rim, BrightRim, Math.Min(1, share)));
        }).Ease(Eases.OutBack).Delay(delay).With(this);
    }

    /// <summary>Vanishes. What an earlier call wanted to do then is forgotten.</summary>
    /// <param name="speed">Seconds; 0 for the usual ones.</param>
    public void Hide(Action? onComplete = null, float speed = 0, float delay = 0)
    {
        _Tweener?.Stop();
        _Tweener = MoveThickness(_MinimumThickness, speed > 0 ? speed : _Speed, Eases.OutQuint).Delay(delay).Then(() =>
        {
            Node.Opacity = 0;
            onComplete?.Invoke();
        });
    }

    protected override void OnCreate() => Node.Add(new Surface(_material));

    protected override void OnEnable() => _material.Set(WordBarEffect.Thickness, _MinimumThickness);

    protected override void OnDisable() => _Tweener?.Stop();

    /// <summary>How far a place is from the middle line of the bar.</summary>
    private float WayTo(Vector2 place)
    {
        var way = _end - _start;
        var share = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - _start, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(place, _start + way * share);
    }

    private static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        return Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

        static float Side(Vector2 from, Vector2 to, Vector2 point) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
    }

    private Tween MoveThickness(float to, float seconds, Ease ease) => App.Tweens
        .To(() => _material.Number(WordBarEffect.Thickness), to, seconds, value => _material.Set(WordBarEffect.Thickness, value)).Ease(ease).With(this);

    private void ChangeLook(bool isStandby, bool isCrossing)
    {
        (_IsStandby, _isCrossing) = (isStandby, isCrossing);
        UpdateTheme();
    }

    /// <summary>Above all bars of a lower or the same order.</summary>
    private void SortIn()
    {
        var (place, others) = (0, 0);
        foreach (var other in Node.Parent!.Children)
        {
            if (other == Node)
                continue;
            others++;
            if (other.Get<WorldHighlightV2>()!.SortingOrder <= SortingOrder)
                place = others;
        }
        if (Node.SiblingIndex != place)
            Node.SiblingIndex = place;
    }
}
