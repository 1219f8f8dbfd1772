namespace Tallowmere;

// For developers who wonder what is going on.
public sealed partial class UIManager
{
    /// <summary>The shown screens, the one in front first.</summary>
    public string DebugPrintStack(string message = "") =>
        List(message == "" ? "[UIManager UIScreen Stack]" : $"{message}\n[UIManager UIScreen Stack]", _Stack.ConvertAll(screen => screen.id));

    /// <summary>The requests that wait, the next one first.</summary>
    public string DebugPrintQueue() => List("[UIManager UIScreen Queue]", _Queue);

    /// <summary>The templates of the screens that sleep until they are asked for again.</summary>
    public string DebugPrintCache() => List("[UIManager UIScreen Cache]", _Cache.Keys);

    private static string List<T>(string title, IEnumerable<T> lines) => $"{title}\n{string.Join('\n', lines)}".TrimEnd();
}
