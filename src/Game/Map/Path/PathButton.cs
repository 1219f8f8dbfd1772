namespace Tallowmere;

public sealed partial class PathButton : Component
{
    public enum State
    {
        None = 0,

        /// <summary>Not reached yet.</summary>
        Unavailable = 1,

        /// <summary>The next one to play.</summary>
        Available = 2,

        Completed = 3,
    }
}
