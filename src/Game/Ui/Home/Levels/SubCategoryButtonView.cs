using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A part of a chapter, which opens to show its levels.</summary>
public sealed class SubCategoryButtonView : PlaceTile
{
    public void SetCategoryData(WSSubChapter part, LevelBackground? thumbnail, bool isLocked, bool isCompleted, bool isOpen, Action onClick)
    {
        Show(part, thumbnail, isLocked);
        (HasBadge, IsFramed) = (isCompleted, isOpen);
        Button.AddOnClickListener(onClick, clearFirst: true);
    }
}
