/*
 * Stores strings; reading never gives null, so a saved null sets a record's field to "" instead of
 * leaving the constructor's value.
 */
using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>A missing text is "".</summary>
internal sealed class StoredText : StoredForm
{
    public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue((string?)value ?? "");

    public override object Read(ref Utf8JsonReader json, bool takesParts) => json.GetString() ?? "";
}
