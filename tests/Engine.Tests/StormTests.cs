/*
 * Throws random changes at a tree of nodes, mostly from inside hooks, and checks that the life
 * cycle holds. Each seed gets its own App and one Storm, which the app owns, so that every Leaf
 * can find it. Storm.Blow makes a change, the change runs hooks of Leaf, and those call Blow
 * again. Leaf checks the order of its own hooks, Check inspects the tree after the last frame, and
 * both report into Storm.Faults.
 */
namespace Fernhollow.Engine.Tests;

/// <summary>Hooks that destroy, move and switch whatever they like: whatever happens, the order of a component's life stays the same.</summary>
public sealed class StormTests
{
    [Fact]
    public void No_mischief_in_hooks_upsets_the_life_cycle()
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            using var app = new App();
            var storm = app.Own<Storm>();
            storm.Random = new Random(seed);
            // Nothing here is expected to write to the log, so any entry counts as a fault,
            // including an exception caught from a hook.
            app.Log.Written += entry => storm.Faults.Add(entry.Text + entry.Stack);
            for (var frame = 0; frame < 40; frame++)
            {
                // Dead nodes are dropped only here, so during a frame Blow may also pick destroyed
                // ones. Adding a node right after keeps the list from being empty, which Blow
                // needs for its random index.
                storm.Nodes.RemoveAll(static node => !node.IsAlive);
                storm.Nodes.Add(new Node("Node"));
                storm.Nodes[^1].Add<Leaf>();
                for (var i = 0; i < 5; i++)
                    storm.Blow();
                app.Step();
            }
            Check(app.Scenes.Current.Root, storm.Faults);
            // The seed in the message is enough to run the same storm again.
            Assert.True(storm.Faults.Count == 0, $"Storm {seed}: {string.Join('\n', storm.Faults)}");
        }
    }

    /// <summary>
    /// Walks down from the given node: a component must be awake exactly when its node is active in
    /// the tree and it is enabled itself, and a child is active in the tree only if its parent is.
    /// </summary>
    private static void Check(Node node, List<string> faults)
    {
        if (!node.IsAlive)
            faults.Add("A destroyed node is still in the tree.");
        foreach (var component in node.Components)
        {
            if (component.IsAwake != (node.ActiveInTree && component.Enabled))
                faults.Add($"A component is {(component.IsAwake ? "awake" : "asleep")}, but should not be.");
        }
        foreach (var child in node.Children)
        {
            if (child.ActiveInTree != (node.ActiveInTree && child.Active))
                faults.Add("A node doesn't follow its parent.");
            Check(child, faults);
        }
    }

    private sealed class Storm
    {
        private int _depth;

        public Random Random { get; set; } = new(0);
        public List<Node> Nodes { get; } = [];
        public List<string> Faults { get; } = [];

        public void Blow()
        {
            // Hooks run within the change that causes them, so Blow calls itself through them. The
            // depth limit and the chance of one in three keep such a chain finite.
            if (_depth > 4 || Random.Next(3) != 0)
                return;
            _depth++;
            var (node, other) = (Nodes[Random.Next(Nodes.Count)], Nodes[Random.Next(Nodes.Count)]);
            switch (Random.Next(10))
            {
                case 0: node.Active = !node.Active; break;
                case 1: node.Destroy(); break;
                case 2: node.DestroyNow(); break;
                // A node can't go below itself or its own descendants. If the guard fails, this
                // turn changes nothing.
                case 3 when other != node && !other.IsBelow(node): node.SetParent(other); break;
                case 4: Nodes.Add(new Node("Node", node, active: Random.Next(4) > 0)); break;
                case 5: node.Add<Leaf>(); break;
                case 6 when node.Get<Leaf>() is { } leaf: leaf.Enabled = !leaf.Enabled; break;
                case 7: node.Get<Leaf>()?.Destroy(); break;
                case 8: node.DestroyChildren(); break;
                case 9: node.SiblingIndex = Random.Next(3); break;
            }
            _depth--;
        }
    }

    private sealed class Leaf : Component
    {
        /// <summary>
        /// The hook that ran last, empty before creation. Creation is thus allowed once, and
        /// destruction only after "create" or "disable", so an enabled component must be disabled
        /// first.
        /// </summary>
        private string _last = "";

        protected override void OnCreate() => Pass("create", "");

        protected override void OnEnable() => Pass("enable", "create", "disable");

        protected override void OnUpdate()
        {
            // Updates are not part of the order, but they must reach only components that are
            // awake, alive and active in the tree.
            if (!IsAwake || !IsAlive || !Node.ActiveInTree)
                App.Own<Storm>().Faults.Add("A sleeping component was updated.");
            App.Own<Storm>().Blow();
        }

        protected override void OnDisable() => Pass("disable", "enable");

        protected override void OnDestroy() => Pass("destroy", "create", "disable");

        private void Pass(string hook, params string[] allowed)
        {
            if (Array.IndexOf(allowed, _last) < 0)
                App.Own<Storm>().Faults.Add($"{hook} came after '{_last}'.");
            // Must be set before Blow, which may run this component's next hook at once, and that
            // hook checks against this value.
            _last = hook;
            App.Own<Storm>().Blow();
        }
    }
}
