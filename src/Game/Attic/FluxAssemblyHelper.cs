namespace Kestrelkit.Flux;

/// <summary>Lists all that the game can send.</summary>
public static class FluxAssemblyHelper
{
    private static readonly Type[] Events = GetTypes(typeof(IFluxEvent));

    private static readonly Type[] Channels = Array.ConvertAll(
        Array.FindAll(Events, static type => !type.ContainsGenericParameters), static type => typeof(Dispatcher<>).MakeGenericType(type));

    extension(FluxManager)
    {
        /// <summary>Every event type of the game, in the order of declaration.</summary>
        public static IReadOnlyList<Type> EventTypes => Events;

        /// <summary>The channel type of each event. One that is still open for any type has none.</summary>
        public static IReadOnlyList<Type> Dispatchers => Channels;
    }

    /// <summary>Every type of the game that implements an interface, in the order of declaration.</summary>
    public static Type[] GetTypes(Type interfaceType) =>
        Array.FindAll(typeof(FluxAssemblyHelper).Assembly.GetTypes(), type => type != interfaceType && interfaceType.IsAssignableFrom(type));
}
