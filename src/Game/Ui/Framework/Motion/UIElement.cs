namespace Tallowmere;

/// <summary>An effect or overlay that comes and goes by clips and can be coloured as a whole.</summary>
public sealed class UIElement : Component
{
    /// <summary>The clip that shows it; −1 for none.</summary>
    public int _IntroClipIndex { get; set; }

    /// <summary>The clip that hides it; −1 for none.</summary>
    public int _OutroClipIndex { get; set; } = 1;

    /// <summary>What <see cref="ApplyColor"/> colours.</summary>
    public List<Visual> _Images { get; } = [];

    private AnimationHelper? Animation => Get<AnimationHelper>();

    public void PlayIntro() => Play(_IntroClipIndex);

    public void PlayOutro() => Play(_OutroClipIndex);

    public float GetAnimationLength() => Animation?.GetCurrentClipLength() ?? 0;

    public float GetRemainingAnimationLength() => Animation?.GetRemainingClipLength() ?? 0;

    /// <summary>Each image keeps its own opacity.</summary>
    public void ApplyColor(Color color)
    {
        foreach (var image in _Images)
            image.Color = color.WithAlpha(image.Color.A);
    }

    private void Play(int clip)
    {
        if (clip >= 0)
            Animation?.PlayClip(clip);
    }
}
