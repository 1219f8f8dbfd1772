/*
 * A place tile that asks for its background when clicked. The frame doubles as the mark of the
 * current choice, so a click on the chosen one sends nothing.
 */
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>A background to be chosen.</summary>
public sealed class BackgroundSubCell : PlaceTile
{
    private string _ID = "";

    public void SetData(WSSubChapter place, LevelBackground? thumbnail, bool isLocked, bool isSelected)
    {
        _ID = place.BackgroundFilename;
        Show(place, thumbnail, isLocked);
        (IsFramed, HasBadge) = (isSelected, isSelected);
    }

    protected override void OnCreate() => Button.AddOnClickListener(OnButtonClick);

    private void OnButtonClick()
    {
        if (!IsFramed)
            Dispatcher.Dispatch(new QueueCustomBackgroundSwitchedEvent(_ID));
    }
}
