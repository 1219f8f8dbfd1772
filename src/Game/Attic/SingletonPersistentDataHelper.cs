namespace Kestrelkit.Essentials;

/// <summary>Marks a component that is there once and looks after a data file of its own.</summary>
public abstract class SingletonPersistentDataHelper<T> : Component where T : SingletonPersistentDataHelper<T>;
