namespace Tallowmere;

/// <summary>How a step of the tutorial speaks.</summary>
public enum OnBoardingMessage
{
    None = 0,

    /// <summary>A few words over the darkened screen.</summary>
    Notice = 1,

    /// <summary>A balloon at the thing that is new. The game goes on under it.</summary>
    Balloon = 2,

    /// <summary>A window with a title.</summary>
    Window = 3,

    /// <summary>The page that shows how to play.</summary>
    HowToPlay = 4,

    /// <summary>A screen that belongs to this one step.</summary>
    Special = 5,
}
