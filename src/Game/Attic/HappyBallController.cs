namespace Tallowmere;

/// <summary>What the sparks of a ball's three effects look like when they are young and when they are old. An effect without colours keeps its own.</summary>
public sealed record ColorGradient((Color Young, Color Old)? Gradient01, (Color Young, Color Old)? Gradient02 = null, (Color Young, Color Old)? Gradient03 = null);

/// <summary>A ball that is glad with the player. Each movement answers how many seconds it takes.</summary>
public sealed partial class HappyBallController : Component
{
    // Clips of the ball.
    public int _LoopIndex { get; set; }
    public int _IntroIndex { get; set; } = 1;
    public int _JiggleIndex { get; set; } = 2;
    public int _JumpEffectIndex { get; set; } = 3;
    public int _JumpNoEffectIndex { get; set; } = 4;
    public int _CelebrationIndex { get; set; } = 5;

    public ColorGradient? _Bronze { get; set; }
    public ColorGradient? _Silver { get; set; }
    public ColorGradient? _Gold { get; set; }

    public List<Particles> _Particles { get; } = [];

    public float PlayLoop() => Play(_LoopIndex);

    public float PlayIntro() => Play(_IntroIndex);

    public float PlayJiggle() => Play(_JiggleIndex);

    public float PlayJump(bool effect) => Play(effect ? _JumpEffectIndex : _JumpNoEffectIndex);

    public float PlayCelebration() => Play(_CelebrationIndex);

    public void SetBronze() => Tint(_Bronze);

    public void SetSilver() => Tint(_Silver);

    public void SetGold() => Tint(_Gold);

    private float Play(int clip)
    {
        var motion = Get<AnimationHelper>()!;
        motion.PlayClip(clip);
        return motion.GetCurrentClipLength();
    }

    private void Tint(ColorGradient? colors)
    {
        (Color Young, Color Old)?[] gradients = [colors?.Gradient01, colors?.Gradient02, colors?.Gradient03];
        for (var i = 0; i < _Particles.Count && i < gradients.Length; i++)
        {
            if (gradients[i] is { } gradient)
                _Particles[i].Style = _Particles[i].Style with { Colors = [gradient.Young], LastColor = gradient.Old };
        }
    }
}
