namespace Tallowmere;

/// <summary>The player shall be asked whether to sign in.</summary>
public readonly record struct ShowLoginFacebookEvent : IFluxEvent;
