namespace Tallowmere;

/// <summary>The social network that players may sign in with. Nobody can yet.</summary>
public sealed class FacebookManager : SelfCreatingSingleton<FacebookManager>;
