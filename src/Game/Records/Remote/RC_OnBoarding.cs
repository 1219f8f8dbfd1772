namespace Tallowmere.ZozeVezari;

/// <summary>The tutorial.</summary>
public sealed class RC_OnBoarding
{
    /// <summary>How the first level teaches: word by word (1), in one quick step (2), with a still (3) or a moving panel (4).</summary>
    public int first_on_boarding_mode;
    public string comment = "";
    public List<RC_OnBoarding_Steps> steps = [];
}

public sealed class RC_OnBoarding_Steps
{
    public string id = "";
    public int level;
}
