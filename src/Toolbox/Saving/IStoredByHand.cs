using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>
/// A record of which hundreds are saved with every coin. Asking for its fields one by one takes far longer than writing them, so it
/// writes them itself: all of them, in their order and under their names.
/// </summary>
public interface IStoredByHand
{
    void WriteFields(Utf8JsonWriter json);
}
