namespace Tallowmere;

/// <summary>Lets drawings fade in, slowly, when the object comes to life.</summary>
public sealed class AutoFade : Component
{
    private const float Seconds = 2.5f;

    public bool _FadeWhenCreated { get; set; } = true;

    /// <summary>Each drawing with the opacity that it ends with.</summary>
    public Dictionary<Visual, float> _ImagesToFade { get; init; } = [];

    protected override void OnCreate()
    {
        if (!_FadeWhenCreated)
            return;
        foreach (var (image, opacity) in _ImagesToFade)
        {
            image.Color = image.Color.WithAlpha(0);
            App.Tweens.To(() => image.Color, image.Color.WithAlpha(opacity), Seconds, color => image.Color = color).With(this);
        }
    }
}
