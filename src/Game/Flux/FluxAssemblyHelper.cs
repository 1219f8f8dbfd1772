namespace Kestrelkit.Flux;

public static class FluxAssemblyHelper
{
    /// <summary>Every type of the game that implements an interface, in the order of declaration.</summary>
    public static Type[] GetTypes(Type interfaceType) =>
        Array.FindAll(typeof(FluxAssemblyHelper).Assembly.GetTypes(), type => type != interfaceType && interfaceType.IsAssignableFrom(type));
}
