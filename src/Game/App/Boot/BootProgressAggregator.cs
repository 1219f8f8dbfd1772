namespace Tallowmere;

/// <summary>Makes one figure of the progress of all steps.</summary>
public sealed class BootProgressAggregator
{
    private readonly Dictionary<string, float> _Partials = new(StringComparer.Ordinal);
    private readonly HashSet<string> _Completed = new(StringComparer.Ordinal);

    public BootProgressAggregator(IEnumerable<BootInitStep> steps)
    {
        foreach (var step in steps)
            _Partials[step.Name] = 0;
    }

    /// <summary>The whole is at this figure now, because of this step.</summary>
    public event Action<float, string>? OnProgress;

    /// <summary>From 0 to 1.</summary>
    public float Current
    {
        get
        {
            var sum = 0f;
            foreach (var (step, partial) in _Partials)
                sum += _Completed.Contains(step) ? 1 : partial;
            return sum / Math.Max(1, _Partials.Count);
        }
    }

    /// <summary>For a step that tells how far it is. What it tells arrives in a later frame, perhaps after the step is done.</summary>
    public IProgress<float> CreateReporter(string stepName) => new Progress<float>(value =>
    {
        _Partials[stepName] = Math.Clamp(value, 0, 1);
        OnProgress?.Invoke(Current, stepName);
    });

    public void MarkCompleted(string stepName)
    {
        _Completed.Add(stepName);
        OnProgress?.Invoke(Current, stepName);
    }
}
