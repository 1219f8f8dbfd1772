namespace Tallowmere;

/// <summary>The tutorial explains something.</summary>
public readonly record struct OnBoardingStepStartedEvent(OnBoardingManager.STEP_V2 Step) : IFluxEvent;

/// <summary>The player has understood it.</summary>
public readonly record struct OnBoardingStepClosedEvent(OnBoardingManager.STEP_V2 Step) : IFluxEvent;

/// <summary>The player has pressed what the tutorial points at.</summary>
public readonly record struct OnBoardingStepClosedOnElementEvent(OnBoardingManager.STEP_V2 Step) : IFluxEvent;

/// <summary>The list of words shall look as if none was found.</summary>
public readonly record struct ResetTopFoundWordsEvent(bool Rotate) : IFluxEvent;
