namespace Kestrelkit.Essentials;

/// <summary>
/// Base of components of which the game has one. <see cref="Instance"/> finds it in the loaded scenes or makes it; it outlives
/// its scene. A second one that wakes up destroys itself.
/// </summary>
public abstract class Singleton<T> : Component where T : Component, new()
{
    /// <summary>The object, made when there is none. Ask <see cref="Instantiated"/> first where the game can do without it.</summary>
    public static T Instance
    {
        get
        {
            var home = Home;
            if (!home.HasInstance)
                CreateInstance(home);
            return home.Instance!;
        }
    }

    public static bool Instantiated => Home.HasInstance;

    /// <summary>True from the end of the object until there is another one.</summary>
    public static bool Destroyed => Home.Destroyed;

    private static SingletonHome<T> Home => App.Current.Own<SingletonHome<T>>();

    /// <summary>Does nothing, but whoever calls it on <see cref="Instance"/> brings the object to life.</summary>
    public void Touch() { }

    protected override void OnCreate()
    {
        if (!Home.HasInstance)
            Register(Home, this);
        else if (!ReferenceEquals(Home.Instance, this))
            Node.DestroyNow();
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Home.Instance, this))
            Home.Destroyed = true;
    }

    private static void CreateInstance(SingletonHome<T> home)
    {
        var app = App.Current;
        app.Log.Warning("Singleton: Not Instantiated");
        var found = app.Scenes.FindAll<T>();
        if (found.Count > 1)
        {
            app.Log.Warning(
                $"There is more than one instance of Singleton of type \"{typeof(T).FullName}\". Keeping the first one. Destroying the others.");
            for (var i = 1; i < found.Count; i++)
                found[i].Node.Destroy();
        }
        Register(home, found.Count > 0 ? found[0] : home.Make());
    }

    private static void Register(SingletonHome<T> home, Component instance)
    {
        home.Instance = (T)instance;
        home.Destroyed = false;
        App.Current.Scenes.Keep(instance.Node);
    }
}
