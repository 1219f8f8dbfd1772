namespace Kestrelkit.Essentials;

/// <summary>Base of components that a <see cref="Recycler"/> hands out and takes back.</summary>
public abstract class PoolingObject : Component
{
    /// <summary>The template that the object was made from.</summary>
    public string TemplateID { get; internal set; } = "";

    /// <summary>True while it is handed out.</summary>
    public bool Instantiated { get; internal set; }

    public virtual void OnCreation() { }

    public virtual void OnRecycled() { }
}
