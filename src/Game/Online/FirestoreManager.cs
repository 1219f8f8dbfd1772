namespace Tallowmere;

/// <summary>Keeps the backup of a player who has an account. Nobody has one yet.</summary>
[Template(ManagerTemplates.Path + nameof(FirestoreManager))]
public sealed class FirestoreManager : Singleton<FirestoreManager>
{
    /// <summary>Asking for it brings the manager to life; it needs nothing else.</summary>
    public void Initialize() { }
}
