/*
 * Keeps despawned nodes in one stack per template and hands them out again. Spawn takes a waiting
 * node or makes one, and marks a new one with a PoolMember that holds its template; Despawn reads
 * that mark to find the stack to return it to. The stacks are held by the current App, not by a
 * static field.
 */
using System.Numerics;

namespace Kestrelkit.Essentials;

/// <summary>The shortest way to used-again objects: spawn by template, despawn by object.</summary>
public static class SimplePool
{
    private static Dictionary<string, Stack<Node>> Free => App.Current.Own<Dictionary<string, Stack<Node>>>();

    public static Node Spawn(string template, Vector2 position, float rotation = 0)
    {
        Node? spawned = null;
        // A waiting node may have been destroyed meanwhile. Dead ones are dropped until a live one
        // turns up or the empty stack leads to a new one.
        while (!spawned.IsAlive())
        {
            if (!StackOf(template).TryPop(out spawned))
            {
                spawned = App.Current.Templates.Make(template);
                spawned.Add<PoolMember>(member => member.Template = template);
            }
        }
        spawned.WorldPosition = position;
        spawned.Rotation = rotation;
        spawned.Active = true;
        return spawned;
    }

    public static void Despawn(Node spawned)
    {
        // A node without the mark has no stack to go back to, so it is logged and destroyed.
        if (spawned.Get<PoolMember>() is { } member)
        {
            spawned.Active = false;
            StackOf(member.Template).Push(spawned);
            return;
        }
        App.Current.Log.Message($"Object '{spawned.Name}' wasn't spawned from a pool. Destroying it instead.");
        spawned.Destroy();
    }

    public static void Preload(string template, int qty)
    {
        var made = new List<Node>();
        // All are spawned before any goes back. Despawning inside the loop would let the next
        // Spawn take the same node again, and a qty of 5 could end with a single node.
        for (var i = 0; i < qty; i++)
            made.Add(Spawn(template, Vector2.Zero));
        made.ForEach(Despawn);
    }

    private static Stack<Node> StackOf(string template)
    {
        if (!Free.TryGetValue(template, out var stack))
            Free[template] = stack = new Stack<Node>();
        return stack;
    }

    private sealed class PoolMember : Component
    {
        public string Template { get; set; } = "";
    }
}
