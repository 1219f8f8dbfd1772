/*
 * Pins down when component hooks run and when a change to a node takes effect. A new App makes
 * itself App.Current, so nodes built here without naming an app belong to _app. Probe and
 * EarlyProbe write their hook calls into a list that the tests hand them, mostly _calls, and the
 * tests compare it with the expected order. Step runs one frame, so asserting before and after it
 * tells immediate effects from those that wait for the loop. xUnit builds a new instance of the
 * class for each test, so app and list start fresh.
 */
using System.Numerics;
using System.Threading;

namespace Fernhollow.Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    private readonly App _app = new();
    private readonly List<string> _calls = [];

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Hooks_run_in_order_and_creation_happens_inside_the_making_call()
    {
        _app.Templates.Add("Thing", node => node.Add<Probe>(probe => probe.Calls = _calls));

        var thing = _app.Templates.Make("Thing");
        // Nothing has stepped yet, so both hooks ran inside Make. The setup callback had already
        // handed over _calls, otherwise "create" would be missing here.
        Assert.Equal(["create", "enable"], _calls);

        // The three steps differ: the first gives "start" and "update", the second nothing as the
        // node is inactive, the third only "update", because waking again doesn't repeat "start".
        _app.Step();
        thing.Active = false;
        _app.Step();
        thing.Active = true;
        _app.Step();
        thing.Destroy();
        // Destroy only marks the node. It still gets its "update" in the next step, and then
        // "disable" and "destroy", in that order.
        Assert.True(thing.IsAlive);
        _app.Step();

        Assert.Equal(["create", "enable", "start", "update", "disable", "enable", "update", "update", "disable", "destroy"], _calls);
        Assert.False(thing.IsAlive);
    }

    [Fact]
    public void Inactive_objects_are_created_when_they_first_wake()
    {
        var parent = new Node("Parent", active: false);
        // Under an inactive parent even OnCreate is held back. It runs inside the assignment that
        // first activates the parent, with no step needed.
        new Node("Child", parent).Add<Probe>(probe => probe.Calls = _calls);
        Assert.Empty(_calls);
        parent.Active = true;
        Assert.Equal(["create", "enable"], _calls);
    }

    [Fact]
    public void An_object_may_destroy_itself_in_its_own_creation()
    {
        var node = new Node("Short");
        var probe = node.Add<Probe>(p =>
        {
            p.Calls = _calls;
            p.Created = () => node.DestroyNow();
        });
        // There is neither "enable" nor "disable": a component that dies while being created was
        // never enabled, so there is nothing to undo. The step below proves that no late hook
        // follows.
        Assert.Equal(["create", "destroy"], _calls);
        Assert.False(probe.IsAlive);
        _app.Step();
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void A_failing_hook_is_logged_with_its_owner_and_stops_nobody()
    {
        var log = new List<LogEntry>();
        _app.Log.Written += log.Add;
        // This probe gets no list, so "update" in _calls can only come from the good one. The log
        // entry must carry the failing component itself as its context.
        var bad = new Node("Bad").Add<Probe>(p => p.Updated = () => throw new InvalidOperationException("oops"));
        new Node("Good").Add<Probe>(p => p.Calls = _calls);
        _app.Step();
        Assert.Contains("update", _calls);
        Assert.Same(bad, Assert.Single(log).Context);
    }

    [Fact]
    public void Scenes_wake_as_a_whole_by_order_number_and_only_when_allowed()
    {
        _app.Scenes.Add("Main", root =>
        {
            // Late is added first but must be created last: EarlyProbe has order -900, and the
            // whole scene wakes sorted by that number rather than by the order of building.
            new Node("Late", root).Add<Probe>(p => p.Created = () => _calls.Add("normal"));
            new Node("Early", root).Add<EarlyProbe>(p => p.Calls = _calls);
        });
        var load = _app.Scenes.Load("Main", allowActivation: false);
        // With activation forbidden, a step may build the scene but must not run a hook or report
        // it done.
        _app.Step();
        Assert.Empty(_calls);
        Assert.False(load.IsDone);

        load.AllowActivation = true;
        _app.Step();
        Assert.True(load.IsDone);
        Assert.Equal(["early", "normal"], _calls);

        var kept = new Node("Kept");
        // Keep takes the node out of reach of Unload, while the probes of "Main" can no longer be
        // found afterwards.
        _app.Scenes.Keep(kept);
        _app.Scenes.Unload("Main");
        Assert.True(kept.IsAlive);
        Assert.Null(_app.Scenes.FindFirst<EarlyProbe>());
    }

    [Fact]
    public void A_scene_that_can_not_be_built_says_so_and_leaves_nothing_behind()
    {
        var log = new List<LogEntry>();
        _app.Log.Written += log.Add;
        _app.Scenes.Add("Broken", Build);
        var load = _app.Scenes.Load("Broken");
        // The builder throws only after its first wait, so Load returns a load that hasn't failed
        // yet. The step brings the failure, which is logged once, and the half-built scene doesn't
        // stay in the list.
        Assert.False(load.HasFailed);
        _app.Step();
        Assert.Equal((true, false), (load.HasFailed, load.IsDone));
        Assert.Single(log);
        Assert.Single(_app.Scenes.All);

        static IEnumerator<Wait> Build(Node root)
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("oops");
        }
    }

    [Fact]
    public void Nodes_are_changed_within_the_frame_loop_also_by_what_a_drawing_awaits()
    {
        var node = new Node("Painting") { Sorting = new Sorting("UI", 1) };
        var painting = node.Add<Awaiting>();
        _app.Renderer.Capture(10, 10).Dispose();
        // Waits until the job is finished. Only then does the unchanged opacity prove that the
        // rest of Draw is held for the next step, and not merely that the job was slow.
        while (_app.Background.IsBusy)
            Thread.Yield();
        Assert.Equal(1, node.Opacity);
        _app.Step();
        Assert.Equal(0.5f, node.Opacity);

        Action<Node>[] changes = [it => it.Opacity = 1, it => it.Position += Vector2.One, it => it.Active = false,
            it => new Node("Child", it), it => it.Destroy(), it => painting.Color = Color.Black];
        var refused = 0;
        // Each change must throw InvalidOperationException on a foreign thread. The counter needs
        // no lock, since Join lets the other thread finish before it is read.
        var other = new Thread(() => Array.ForEach(changes, change => refused += Record.Exception(() => change(node)) is InvalidOperationException ? 1 : 0));
        other.Start();
        other.Join();
        Assert.Equal(changes.Length, refused);
        Assert.Equal((0.5f, Vector2.Zero, true, 0), (node.Opacity, node.Position, node.Active, node.Children.Count));
    }

    private sealed class Awaiting : Visual
    {
        protected override async void Draw(SkiaSharp.SKCanvas canvas, Vector2 size)
        {
            await App.Background.Run(() => { });
            Node.Opacity = 0.5f;
        }
    }

    [Fact]
    public void Two_apps_never_see_each_other()
    {
        var first = _app.Own<List<int>>();
        using (var other = new App())
        {
            Assert.Same(other, App.Current);
            Assert.NotSame(first, other.Own<List<int>>());
        }
        // Own keeps one object per type and app. Entering _app again must therefore give back the
        // very list made before the other app existed.
        using (_app.Enter())
            Assert.Same(first, App.Current.Own<List<int>>());
    }

    [Order(-900)]
    private sealed class EarlyProbe : Component
    {
        public List<string> Calls { get; set; } = [];

        protected override void OnCreate() => Calls.Add("early");
    }

    private sealed class Probe : Component
    {
        public List<string> Calls { get; set; } = [];
        public Action? Created { get; set; }
        public Action? Updated { get; set; }

        protected override void OnCreate()
        {
            // Recorded before the callback runs, so that "create" stands ahead of whatever the
            // callback causes, such as the "destroy" of a node that ends itself.
            Calls.Add("create");
            Created?.Invoke();
        }

        protected override void OnEnable() => Calls.Add("enable");

        protected override void OnStart() => Calls.Add("start");

        protected override void OnUpdate()
        {
            Calls.Add("update");
            Updated?.Invoke();
        }

        protected override void OnDisable() => Calls.Add("disable");

        protected override void OnDestroy() => Calls.Add("destroy");
    }
}
