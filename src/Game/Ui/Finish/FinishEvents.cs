namespace Tallowmere;

/// <summary>The screen after a won level is there. The lights of the board fly to it.</summary>
/// <param name="TargetRect">Where they fly to.</param>
/// <param name="Callback">They have arrived.</param>
public readonly record struct FinishScreenShowing(Node TargetRect, Action? Callback) : IFluxEvent;
