namespace Tallowmere;

/// <summary>An effect or overlay that comes and goes by clips and can be coloured as a whole.</summary>
public sealed class UIElement : Component
{
    // Numbers of its clips.
    private const int Intro = 0;
    private const int Outro = 1;

    /// <summary>What <see cref="ApplyColor"/> colours.</summary>
    public List<Visual> _Images { get; } = [];

    private AnimationHelper? Animation => Get<AnimationHelper>();

    public void PlayIntro() => Animation?.PlayClip(Intro);

    public void PlayOutro() => Animation?.PlayClip(Outro);

    public float GetAnimationLength() => Animation?.GetCurrentClipLength() ?? 0;

    /// <summary>Each image keeps its own opacity.</summary>
    public void ApplyColor(Color color)
    {
        foreach (var image in _Images)
            image.Color = color.WithAlpha(image.Color.A);
    }
}
