namespace Kestrelkit.Ads;

/// <summary>Watches over what advertisements show. There is nothing to watch yet.</summary>
public sealed class AppHarbrManager : SelfCreatingSingleton<AppHarbrManager>;
