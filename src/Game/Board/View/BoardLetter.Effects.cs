namespace Tallowmere;

// What glows, sparkles and raises dust on a letter.
public abstract partial class BoardLetter
{
    private readonly RoutineSlot _glow = new();
    private readonly List<Node> _HighlightParticles = [];

    /// <summary>Seconds of one pulse, and of the pause after it.</summary>
    public float _GlowSpeed { get; set; } = 1;

    public float _GlowMax { get; set; } = 1;

    /// <summary>So much light stays between two pulses: the letter is found at a glance.</summary>
    public float _GlowMin { get; set; } = 0.5f;

    /// <summary>Warm light behind the letter.</summary>
    public Glow _Light { get; set; } = null!;

    /// <summary>Marks the letter until its word is found.</summary>
    public void HighlighCharacter()
    {
        var length = PlayAnimation(LetterClips.Highlight);
        Run(_glow, GlowOn(length), StartMode.Replace);
    }

    /// <summary>One pulse of light.</summary>
    public void TriggerGlow()
    {
        SetLight(_GlowMin);
        App.Tweens.Value(_GlowMin, _GlowMax, _GlowSpeed / 2, SetLight).Ease(Eases.InOutSine).Loop(2, yoyo: true).On(_Light);
    }

    public void ResetHighlightParticles()
    {
        _HighlightParticles.ForEach(MiscellaneousProvider.Instance.ReturnParticleSystemToPool);
        _HighlightParticles.Clear();
    }

    public void Event_BombSpin() => RunParticleEvent(BoardEffects.BombSpin);

    public void Event_CloudPuff01() => RunIntroEvent(BoardEffects.CloudPuff01);

    public void Event_CloudPuff02() => RunIntroEvent(BoardEffects.CloudPuff02);

    public void Event_LeafSpin01() => RunIntroEvent(BoardEffects.LeafSpin01);

    public void Event_LeafSpin02() => RunIntroEvent(BoardEffects.LeafSpin02);

    public void Event_PositiveSpin() => RunParticleEvent(BoardEffects.PositiveSpin);

    public void Event_Burst() => RunParticleEvent(BoardEffects.Burst);

    /// <summary>Dust from behind a block that lands.</summary>
    public void Event_CloudPuff05() => RunParticleEvent(BoardEffects.CloudPuff05)?.SiblingIndex = 0;

    /// <summary>The player has paid to see this letter, so it sparkles on every machine.</summary>
    public void Event_HighlightSparkles()
    {
        var isQuiet = !QualityManager.Instance.IsMinimumParticlesQuality();
        if (RunParticleEvent(isQuiet ? BoardEffects.QuietSparkles : BoardEffects.HighlightSparkles, forceRun: true) is { } sparkles)
            _HighlightParticles.Add(sparkles);
    }

    private void RunIntroEvent(int index)
    {
        // Dust settles behind the letter.
        if (PlayIntroParticles)
            RunParticleEvent(index)?.SiblingIndex = 0;
    }

    private Node? RunParticleEvent(int index, bool forceRun = false) =>
        forceRun || QualityManager.Instance.IsMinimumParticlesQuality() ? MiscellaneousProvider.Instance.PlayParticleSystem(index, play: true, Node) : null;

    private IEnumerator<Wait> GlowOn(float delay)
    {
        yield return Wait.Seconds(delay);
        while (true)
        {
            TriggerGlow();
            yield return Wait.Seconds(_GlowSpeed);
            yield return Wait.Frame;
        }
    }

    private void StopGlow()
    {
        _glow.Stop();
        App.Tweens.Stop(_Light);
        SetLight(0);
    }

    private void SetLight(float brightness)
    {
        _Light.Color = _Light.Color.WithAlpha(brightness);
        // What is dark needs no drawing.
        _Light.Node.Active = brightness > 0 && _AnimationHelper.Node.Active;
    }
}
