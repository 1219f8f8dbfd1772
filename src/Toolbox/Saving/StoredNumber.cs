/*
 * Stores booleans, characters, numbers and enumerations as single JSON values, choosing by type
 * code. An enumeration has the code of its underlying type, so it goes through the same cases and
 * gets its own type back at the end of reading. What doesn't fit throws, and the caller decides
 * what that costs.
 */
using System.Globalization;
using System.Text.Json;

namespace Kestrelkit.Essentials;

/// <summary>Numbers, switches and letters. A member of an enumeration is stored as its number.</summary>
internal sealed class StoredNumber(Type type) : StoredForm
{
    private readonly TypeCode _code = Type.GetTypeCode(type);

    public override void Write(Utf8JsonWriter json, object? value)
    {
        switch (_code)
        {
            case TypeCode.Boolean:
                json.WriteBooleanValue((bool)value!);
                break;
            case TypeCode.Char:
                json.WriteStringValue([(char)value!]);
                break;
            case TypeCode.Int32:
                json.WriteNumberValue((int)value!);
                break;
            case TypeCode.Single when float.IsFinite((float)value!):
                json.WriteNumberValue((float)value);
                break;
            case TypeCode.Double when double.IsFinite((double)value!):
                json.WriteNumberValue((double)value);
                break;
            // JSON has no NaN or infinity and the writer refuses them as numbers, so they go out
            // as text, which the Parse calls in Read take back.
            case TypeCode.Single or TypeCode.Double:
                json.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
            // The integers left for this case fit into a long; ulong, which might not, is turned
            // away by StoredForm.Make.
            default:
                json.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
                break;
        }
    }

    /// <summary>Numbers in quotation marks are welcome: people write them into settings.</summary>
    public override object? Read(ref Utf8JsonReader json, bool takesParts)
    {
        if (json.TokenType == JsonTokenType.Null)
            return null;
        var text = json.TokenType == JsonTokenType.String ? json.GetString()! : null;
        // ChangeType checks the range: 300 for a byte throws instead of wrapping to 44.
        object value = _code switch
        {
            TypeCode.Boolean => json.GetBoolean(),
            TypeCode.Char => text is [var letter] ? letter : throw new JsonException("It is no single letter."),
            TypeCode.Single => text == null ? json.GetSingle() : float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
            TypeCode.Double => text == null ? json.GetDouble() : double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
            _ => Convert.ChangeType(text == null ? json.GetInt64() : long.Parse(text, CultureInfo.InvariantCulture), _code, CultureInfo.InvariantCulture),
        };
        // A number that no member of the enumeration has is kept as it is.
        return type.IsEnum ? Enum.ToObject(type, value) : value;
    }
}
