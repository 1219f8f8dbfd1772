using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>One step of the start: what it does, and which steps must be done before it.</summary>
public sealed class BootInitStep
{
    public required string Name { get; init; }

    public string[]? DependsOn { get; init; } = [];

    /// <summary>May tell how far it is, from 0 to 1.</summary>
    public required Func<CancellationToken, IProgress<float>, Task> RunAsync { get; init; }
}
