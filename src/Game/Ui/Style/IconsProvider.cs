namespace Tallowmere;

/// <summary>The drawings of the icons and of their shadows, by the names that a <see cref="Picture"/> takes.</summary>
public static class IconsProvider
{
    public static (string? Main, string? Shadow) GetSprite(GenericIcons icon) => SpriteOf("generic", icon);

    public static (string? Main, string? Shadow) GetSprite(PaintedIcons icon) => SpriteOf("painted", icon);

    public static string? GetMainSprite(GenericIcons icon) => GetSprite(icon).Main;

    private static (string?, string?) SpriteOf<TIcon>(string folder, TIcon icon) where TIcon : struct, Enum
    {
        if (icon.Equals(default(TIcon)) || !Enum.IsDefined(icon))
            return (null, null);
        var drawing = $"art/icons/{folder}/{icon}";
        return (drawing, drawing + Pictures.ShadowEnding);
    }
}
