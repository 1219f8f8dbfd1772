namespace Kestrelkit.Essentials;

/// <summary>Names the template from which a singleton is made when the scenes have none.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
