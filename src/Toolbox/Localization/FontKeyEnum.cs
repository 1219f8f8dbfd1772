namespace Kestrelkit.Localization;

/// <summary>The looks that letters can have. The names tell weight and effect; which font it is, is the language's affair.</summary>
public enum FontKeyEnum
{
    /// <summary>The label keeps its look.</summary>
    None = 0,
    ROBOTO_MEDIUM_BOLD = 1,
    ROBOTO_MEDIUM_BOLD_DROPSHADOW_03 = 2,
    ROBOTO_MEDIUM_DROPSHADOW_01 = 3,
    ROBOTO_MEDIUM_BOLD_DROPSHADOW_01 = 4,
    ROBOTO_MEDIUM_LIGHT_DROPSHADOW_02 = 5,
    ROBOTO_MEDIUM_MATERIAL = 6,
    ROBOTO_MEDIUM_DROPSHADOW_02 = 7,
    ROBOTO_SLAB_MEDIUM_MATERIAL = 8,
    ROBOTO_SLAB_MEDIUM = 9,
    ROBOTO_MEDIUM_OUTLINE = 10,
    ROBOTO_MEDIUM_BOLD_OUTLINE_03 = 11,
    ROBOTO_MEDIUM_BOLD_OUTLINE_02 = 12,
}
