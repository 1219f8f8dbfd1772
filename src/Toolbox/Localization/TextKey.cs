using System.Text;

namespace Kestrelkit.Localization;

/// <summary>The rule behind the values of <see cref="LocalizationKeyEnum"/>: the CRC-32 of the key's name.</summary>
internal static class TextKey
{
    public static LocalizationKeyEnum Of(string name)
    {
        var crc = uint.MaxValue;
        foreach (var letter in Encoding.UTF8.GetBytes(name))
        {
            crc ^= letter;
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 1) != 0 ? crc >> 1 ^ 0xEDB88320 : crc >> 1;
        }
        return (LocalizationKeyEnum)~crc;
    }
}
