namespace Tallowmere;

public abstract partial class UIScreen
{
    /// <summary>The name of a screen, which is that of its template too.</summary>
    public sealed record ID(string name)
    {
        public override string ToString() => name;
    }
}
