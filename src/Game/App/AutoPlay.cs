using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>Base of components that play something when the button on their node is clicked.</summary>
public abstract class AutoPlay : Component
{
    /// <summary>Adds the play action to the button's clicks. Runs whenever the button was wired anew.</summary>
    public virtual void AddPlayEvents() { }
}
