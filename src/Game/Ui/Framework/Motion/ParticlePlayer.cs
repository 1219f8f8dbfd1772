namespace Tallowmere;

/// <summary>Lets the particles on its node burst now and then. Screens start it when they come to the front and stop it when they are covered.</summary>
public sealed class ParticlePlayer : Component
{
    // Seconds: the shortest and the longest wait before a burst, and what comes on top after each.
    private const float ShortestWait = 1.75f;
    private const float LongestWait = 3.5f;
    private const float Rest = 1.5f;

    private readonly RoutineSlot _loop = new();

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
            yield return Wait.Seconds(App.Random.Range(ShortestWait, LongestWait));
            Get<Particles>()?.Play();
            yield return Wait.Seconds(Rest);
        }
    }
}
