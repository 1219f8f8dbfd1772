namespace Tallowmere;

/// <summary>Knows who the player is, on whatever machine.</summary>
public interface IAccountService
{
    /// <summary>Who is signed in, maybe since an earlier run; empty for nobody.</summary>
    string CurrentUser { get; }

    /// <summary>Calls back when the player has signed in, or can't.</summary>
    /// <param name="accessToken">What the social network says of them; empty when it says nothing.</param>
    void SignIn(string accessToken, Action callback);

    void SignOut();
}
