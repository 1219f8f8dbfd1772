using System.Diagnostics.CodeAnalysis;

namespace Fernhollow.Engine;

/// <summary>Anything whose life can end while others still hold it: nodes and components.</summary>
public interface ILiving
{
    /// <summary>False from the moment the object is destroyed.</summary>
    bool IsAlive { get; }

    /// <summary>The node that carries the object (a node carries itself).</summary>
    Node Node { get; }

    /// <summary>How often the object has fallen asleep: tasks bound to it end when that changes.</summary>
    internal int Sleeps { get; }
}

public static class LivingExtensions
{
    /// <summary>True for an object that is there and not destroyed. Works on null.</summary>
    public static bool IsAlive([NotNullWhen(true)] this ILiving? living) => living is { IsAlive: true };
}
