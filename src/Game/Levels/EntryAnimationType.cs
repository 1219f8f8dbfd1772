namespace Tallowmere;

/// <summary>How the letters of a new board come in.</summary>
public enum EntryAnimationType
{
    Adaptive = 0,
    Constant = 1,
    Fast = 2,
}
