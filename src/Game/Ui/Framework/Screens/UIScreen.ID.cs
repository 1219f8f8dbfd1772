namespace Tallowmere;

public abstract partial class UIScreen
{
    /// <summary>The name of a screen. Two of them are the same when their names are.</summary>
    public sealed class ID : IEquatable<ID>
    {
        public readonly string name;

        /// <summary>The template that the screen is made from.</summary>
        public readonly string defaultTemplateName;

        public ID(string name) : this(name, name)
        {
        }

        public ID(string name, string defaultTemplateName)
        {
            this.name = name;
            this.defaultTemplateName = defaultTemplateName;
        }

        public static bool operator ==(ID? left, ID? right) => left?.name == right?.name;

        public static bool operator !=(ID? left, ID? right) => !(left == right);

        public bool Equals(ID? other) => this == other;

        public override bool Equals(object? obj) => obj is ID other && this == other;

        public override int GetHashCode() => name.GetHashCode(StringComparison.Ordinal);

        public override string ToString() => name;
    }
}
