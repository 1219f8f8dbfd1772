namespace Tallowmere;

/// <summary>Lets the particles on its node burst now and then. Screens start it when they come to the front and stop it when they are covered.</summary>
public sealed class ParticlePlayer : Component
{
    private readonly RoutineSlot _loop = new();

    /// <summary>Shortest and longest wait before a burst, in seconds.</summary>
    public float _MinRangeRandom { get; set; } = 1.75f;
    public float _MaxRangeRandom { get; set; } = 3.5f;

    /// <summary>Comes on top after each burst.</summary>
    public float _MinimumDelayBetweenPlay { get; set; } = 1.5f;

    /// <summary>Does nothing while it already plays.</summary>
    public void PlayParticle()
    {
        if (IsAwake)
            Run(_loop, Play());
    }

    public void StopParticle()
    {
        _loop.Stop();
        Get<Particles>()?.Stop();
    }

    private IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(App.Random.Range(_MinRangeRandom, _MaxRangeRandom));
            Get<Particles>()?.Play();
            yield return Wait.Seconds(_MinimumDelayBetweenPlay);
        }
    }
}
