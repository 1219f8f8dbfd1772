/*
 * Runs BootInitPipeline with small made-up steps and checks their order, the progress they give
 * and how a run fails. Step makes a step that lasts a number of frames and writes its name into
 * _happened when it starts, and the name with an exclamation mark when it ends. HeadlessHost
 * supplies the frames that these steps wait for.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests;

public sealed class BootPipelineTests : GameTest
{
    private readonly List<string> _happened = [];

    [Fact]
    public void Steps_run_in_waves_and_fill_the_bar()
    {
        // "late" stands first in the list but needs two others, so the order must come from the
        // dependencies. "free" has null for them, which counts as none.
        BootInitStep[] steps =
        [
            Step("late", 1, "first", "second"), Step("first", 3), Step("second", 1), Step("last", 1, "late"),
            new() { Name = "free", DependsOn = null, RunAsync = (_, _) => Task.CompletedTask },
        ];
        var progress = new BootProgressAggregator(steps);
        var seen = new List<float>();
        progress.OnProgress += (value, _) => seen.Add(value);
        new HeadlessHost(App).Run(() => BootInitPipeline.RunAsync(steps, progress, default));
        Assert.Equal("first, second, second!, first!, late, late!, last, last!", string.Join(", ", _happened));
        // Five steps, so each one that ends adds a fifth.
        Assert.Equal([0.2f, 0.4f, 0.6f, 0.8f, 1], seen);
    }

    [Fact]
    public void Progress_counts_what_steps_tell_until_they_are_done()
    {
        var progress = new BootProgressAggregator([Step("a", 0), Step("b", 0), Step("c", 0), Step("d", 0)]);
        new HeadlessHost(App).Run(async () =>
        {
            progress.MarkCompleted("a");
            progress.CreateReporter("b").Report(0.5f);
            progress.CreateReporter("a").Report(0.1f);
            progress.CreateReporter("c").Report(-3);
            await Frames.Next();
            await Frames.Next();
        });
        // a counts 1 although it reports 0.1 afterwards, b counts 0.5, c is held at 0 instead of
        // -3, and d is silent: 1.5 / 4 = 0.375.
        Assert.Equal(0.375f, progress.Current);
    }

    [Fact]
    public void A_run_that_can_not_end_well_fails_at_once()
    {
        Assert.Equal("Cyclic or unsatisfied dependencies in init graph.", Failure([Step("a", 1, "b"), Step("b", 1, "a")]));
        Assert.Equal("Cyclic or unsatisfied dependencies in init graph.", Failure([Step("a", 1, "missing")]));
        Assert.StartsWith("Two steps have the name 'a'.", Failure([Step("a", 1), Step("a", 1)]));
        // All three graphs are refused before any step starts.
        Assert.Empty(_happened);
        var broken = new BootInitStep { Name = "b", RunAsync = (_, _) => throw new InvalidOperationException("broken") };
        Assert.Equal("broken", Failure([Step("a", 5), Step("next", 1, "a"), broken]));
        // The run fails while "a" still waits for its frames, so neither its end nor "next" is
        // written.
        Assert.Equal(["a"], _happened);
    }

    private string Failure(BootInitStep[] steps) => Assert.ThrowsAny<Exception>(() =>
        new HeadlessHost(App).Run(() => BootInitPipeline.RunAsync(steps, new BootProgressAggregator(steps), default))).Message;

    private BootInitStep Step(string name, int frames, params string[] dependsOn) => new()
    {
        Name = name,
        DependsOn = dependsOn,
        RunAsync = async (cancel, _) =>
        {
            _happened.Add(name);
            for (var i = 0; i < frames; i++)
                await Frames.Next(cancel);
            _happened.Add($"{name}!");
        },
    };
}
