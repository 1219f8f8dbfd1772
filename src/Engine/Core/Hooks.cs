using System.Collections.Concurrent;
using System.Reflection;

namespace Fernhollow.Engine;

/// <summary>Components with a lower order wake and update before the others. Without this attribute the order is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>The hooks that a component type overrides: only those are ever called, so a quiet node costs nothing.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Start = 1,
    Update = 2,
    LateUpdate = 4,
    Resized = 8,
    App = 16,
}

internal sealed record HookTable(Hooks Hooks, int Order)
{
    private static readonly ConcurrentDictionary<Type, HookTable> Known = new();

    public static HookTable Of(Type type) => Known.GetOrAdd(type, Read);

    private static HookTable Read(Type type)
    {
        var hooks = Hooks.None;
        Add("OnStart", Hooks.Start);
        Add("OnUpdate", Hooks.Update);
        Add("OnLateUpdate", Hooks.LateUpdate);
        Add("OnResized", Hooks.Resized);
        Add("OnPause", Hooks.App, typeof(bool));
        Add("OnFocus", Hooks.App, typeof(bool));
        Add("OnQuit", Hooks.App);
        return new HookTable(hooks, type.GetCustomAttribute<OrderAttribute>(true)?.Order ?? 0);

        void Add(string name, Hooks hook, params Type[] arguments)
        {
            var method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, arguments);
            if (method != null && method.DeclaringType != typeof(Component) && method.GetBaseDefinition().DeclaringType == typeof(Component))
                hooks |= hook;
        }
    }
}
