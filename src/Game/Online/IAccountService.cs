namespace Tallowmere;

/// <summary>Knows who the player is, on whatever machine.</summary>
public interface IAccountService
{
    /// <summary>Who is signed in, maybe since an earlier run; empty for nobody.</summary>
    string CurrentUser { get; }

    /// <summary>Calls back when the player has signed in, or won't.</summary>
    void SignIn(Action callback);

    void SignOut();
}
