using Fernhollow.Engine;

namespace Kestrelkit.Essentials;

/// <summary>Base for a component that stands for one data file. Nothing derives from it yet.</summary>
public abstract class SingletonPersistentDataHelper<T> : Component where T : SingletonPersistentDataHelper<T>;
