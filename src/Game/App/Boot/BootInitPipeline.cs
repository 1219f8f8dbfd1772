using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// Runs the steps of the start in waves: all whose prerequisites are done begin together, and the next wave follows when the
/// whole wave is done. The first failure ends the run.
/// </summary>
public static class BootInitPipeline
{
    public static async Task RunAsync(IEnumerable<BootInitStep> allSteps, BootProgressAggregator aggregator, CancellationToken cancel)
    {
        var remaining = new List<BootInitStep>(allSteps);
        for (var i = 0; i < remaining.Count; i++)
        {
            if (remaining.FindIndex(step => step.Name == remaining[i].Name) < i)
                throw new ArgumentException($"Two steps have the name '{remaining[i].Name}'.", nameof(allSteps));
        }
        var completed = new HashSet<string>(StringComparer.Ordinal);
        while (remaining.Count > 0)
        {
            cancel.ThrowIfCancellationRequested();
            var ready = remaining.FindAll(step => Array.TrueForAll(step.DependsOn ?? [], completed.Contains));
            if (ready.Count == 0)
                throw new InvalidOperationException("Cyclic or unsatisfied dependencies in init graph.");
            remaining.RemoveAll(ready.Contains);
            var wave = ready.ConvertAll(RunStep);
            while (wave.Count > 0)
            {
                var done = await Task.WhenAny(wave);
                wave.Remove(done);
                await done;
            }
        }

        async Task RunStep(BootInitStep step)
        {
            await step.RunAsync(cancel, aggregator.CreateReporter(step.Name));
            completed.Add(step.Name);
            aggregator.MarkCompleted(step.Name);
        }
    }
}
