using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// Finds fonts as every desktop under Linux does. The library that draws starts on each of them because it asks for none of its parts, and so it
/// knows none of its fonts.
/// </summary>
internal static partial class LinuxFonts
{
    private const string Library = "libfontconfig.so.1";

    /// <summary>What the player's system shows a character in; null where it has no way to tell.</summary>
    public static SKTypeface? Match(int character)
    {
        try
        {
            var wish = FcNameParse($":bold:charset={character:x}");
            _ = FcConfigSubstitute(0, wish, 0);
            FcDefaultSubstitute(wish);
            var font = FcFontMatch(0, wish, out _);
            // There may be no font at all.
            var typeface = font != 0 && FcPatternGetString(font, "file", 0, out var file) == 0 && FcPatternGetInteger(font, "index", 0, out var index) == 0
                ? SKTypeface.FromFile(Marshal.PtrToStringUTF8(file), index)
                : null;
            FcPatternDestroy(font);
            FcPatternDestroy(wish);
            return typeface;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FcNameParse(string name);

    [LibraryImport(Library)]
    private static partial int FcConfigSubstitute(nint config, nint pattern, int kind);

    [LibraryImport(Library)]
    private static partial void FcDefaultSubstitute(nint pattern);

    [LibraryImport(Library)]
    private static partial nint FcFontMatch(nint config, nint pattern, out int result);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetString(nint pattern, string name, int n, out nint text);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetInteger(nint pattern, string name, int n, out int number);

    [LibraryImport(Library)]
    private static partial void FcPatternDestroy(nint pattern);
}
