namespace Tallowmere;

/// <summary>Lets some surprises loose as soon as it wakes. Effects clean up after themselves.</summary>
public sealed class EasterEgg : Component
{
    /// <summary>Where the surprises appear.</summary>
    public Node _Container { get; set; } = null!;

    /// <summary>Names of their templates.</summary>
    public List<string> _ObjectsToSpawn { get; } = [];

    protected override void OnStart()
    {
        foreach (var template in _ObjectsToSpawn)
        {
            var surprise = App.Templates.Make(template, _Container);
            if (surprise.Get<Particles>() is not { } effect)
                continue;
            surprise.GetOrAdd<ParticleCallback>().AddCallbackOnParticleStopped(surprise.Destroy);
            effect.Play();
        }
    }
}
