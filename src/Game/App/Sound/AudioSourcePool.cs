namespace Tallowmere;

/// <summary>The sources of all effects. There is always a free one: the pool grows when it must.</summary>
internal sealed class AudioSourcePool
{
    private readonly Component _owner;
    private readonly Mixer _mixer;
    private readonly List<AudioSource> _sources = [];

    public AudioSourcePool(Component owner, Mixer mixer, int initialSize)
    {
        _owner = owner;
        _mixer = mixer;
        while (_sources.Count < initialSize)
            _sources.Add(new AudioSource(owner, mixer));
    }

    public IReadOnlyList<AudioSource> Sources => _sources;

    public AudioSource GetFree()
    {
        foreach (var source in _sources)
        {
            if (!source.IsPlaying)
                return source;
        }
        _sources.Add(new AudioSource(_owner, _mixer));
        return _sources[^1];
    }
}
