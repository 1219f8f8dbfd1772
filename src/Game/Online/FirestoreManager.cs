namespace Tallowmere;

/// <summary>Keeps the backup of a player who has an account. Nobody has one yet.</summary>
[Template(ManagerTemplates.Path + nameof(FirestoreManager))]
public sealed class FirestoreManager : Singleton<FirestoreManager>
{
    /// <summary>Asking for it brings the manager to life; it needs nothing else.</summary>
    public void Initialize() { }

    /// <summary>What a backup tells of the player before it is restored.</summary>
    public sealed record UserData(int coins, int hint_hint, int hint_fan, int hint_bomb, int last_level_completed);
}
