namespace Kestrelkit.Essentials;

/// <summary>Takes back objects of many templates and hands them out again. What is too much is destroyed from time to time.</summary>
public sealed class Recycler : Component
{
    private const int MostDestroyedAtOnce = 10;

    private readonly Dictionary<string, Bin> _Bins = [];

    /// <summary>Where returned objects wait; this object itself when not given.</summary>
    public Node? RecycleBin { get; set; }

    /// <summary>Seconds between two clean-ups; 0 for none.</summary>
    public float CleanupDelay { get; set; } = 10;

    /// <summary>How many objects of a template are kept, unless its queue says otherwise. Below 1 there is no limit.</summary>
    public int DefaultMaxObjects { get; set; } = 10;

    public PoolingObject Create(string template)
    {
        var item = _Bins.TryGetValue(template, out var bin) && bin.Items.TryDequeue(out var waiting) ? waiting : Make(template);
        item.Instantiated = true;
        item.OnCreation();
        return item;
    }

    /// <summary>Takes an object back. One that isn't handed out stays where it is.</summary>
    public void Recycle(PoolingObject item)
    {
        if (!item.Instantiated)
            return;
        item.Instantiated = false;
        BinOf(item.TemplateID, DefaultMaxObjects).Items.Enqueue(item);
        item.Node.SetParent(RecycleBin ?? Node);
        item.OnRecycled();
    }

    /// <summary>Sets how many objects of a template are kept, and makes some ahead, one in each frame.</summary>
    public Routine InitializeQueue(string template, int maxObjects, int preWarmAmount)
    {
        BinOf(template, maxObjects);
        return Run(Warm(template, Math.Min(preWarmAmount, maxObjects)));
    }

    protected override void OnStart()
    {
        if (CleanupDelay > 0)
            Every(CleanupDelay, CleanUp);
    }

    private IEnumerator<Wait> Warm(string template, int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            yield return Wait.Frame;
            var item = Make(template);
            item.Instantiated = true;
            item.OnCreation();
            Recycle(item);
        }
    }

    private PoolingObject Make(string template)
    {
        var item = App.Templates.Make<PoolingObject>(template);
        item.TemplateID = template;
        return item;
    }

    private Bin BinOf(string template, int maxObjects)
    {
        if (!_Bins.TryGetValue(template, out var bin))
            _Bins[template] = bin = new Bin(maxObjects);
        return bin;
    }

    private void CleanUp()
    {
        foreach (var bin in _Bins.Values)
        {
            var surplus = bin.MaxObjects < 1 ? 0 : Math.Min(bin.Items.Count - bin.MaxObjects, MostDestroyedAtOnce);
            for (; surplus > 0; surplus--)
                bin.Items.Dequeue().Node.Destroy();
        }
    }

    private sealed record Bin(int MaxObjects)
    {
        public Queue<PoolingObject> Items { get; } = new();
    }
}
