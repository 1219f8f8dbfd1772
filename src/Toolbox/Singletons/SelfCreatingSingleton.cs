namespace Kestrelkit.Essentials;

/// <summary>
/// Base of the toolbox's own services, of which the game has one each. <see cref="Instance"/> finds or makes it,
/// <see cref="HasInstance"/> only asks.
/// </summary>
public abstract class SelfCreatingSingleton<T> : Component where T : Component, new()
{
    public static T Instance => Home.HasInstance ? Home.Instance! : Create();

    public static bool HasInstance => Home.HasInstance;

    /// <summary>Whether the object outlives its scene, if it has no parent there.</summary>
    protected virtual bool _PersistOnLoad => true;

    private static SingletonHome<T> Home => App.Current.Own<SingletonHome<T>>();

    public static T Create()
    {
        var home = Home;
        if (home.HasInstance)
            return home.Instance!;
        var found = App.Current.Scenes.FindAll<T>();
        for (var i = 1; i < found.Count; i++)
            found[i].Node.DestroyNow();
        return home.Instance = found.Count > 0 ? found[0] : home.Make();
    }

    protected virtual void Initialize() { }

    protected override void OnCreate()
    {
        if (Home.HasInstance && !ReferenceEquals(Home.Instance, this))
        {
            Node.Destroy();
            return;
        }
        Home.Instance = (T)(Component)this;
        if (_PersistOnLoad)
            App.Scenes.Keep(Node);
        Initialize();
    }
}
