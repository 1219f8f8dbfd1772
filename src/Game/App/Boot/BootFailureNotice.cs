/*
 * Builds the panel that is shown when the start has failed: a sad mascot, a title, a reason in
 * plain words, the raw message, and buttons to retry or quit. Build puts it together, Choice makes
 * each button, and Reason picks the words from the type of the exception. Texts come from the
 * localization manager only if it exists and was created without an error; otherwise the English
 * given in the code is used. BootFailure keeps the returned node and builds no second notice while
 * that one is alive.
 */
using System.IO;
using System.Numerics;

namespace Tallowmere;

/// <summary>Tells the player that the game can't start, and why, as well as one can. It needs no service that may be the broken one.</summary>
internal static class BootFailureNotice
{
    /// <summary>In front of the splash.</summary>
    private const int Order = 300;

    public static Node Build(Node parent, Exception error, Action retry)
    {
        var notice = new Node("BootFailure", parent) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, Order) }.Stretch();
        Kit.Woodland(notice);
        var panel = Kit.Slab(notice, "Panel").At(0.5f, 0.5f).Sized(960, 1080);
        var mascot = new Node("Mascot", panel).At(0.5f, 1, 0, 150).Sized(380, 380);
        foreach (var part in (string[])["brain-body", "brain-eyes-sad", "brain-mouth-sad"])
            new Node(part, mascot).Stretch().Add(new Picture($"art/{part}"));

        // Title, reason and details hang from the panel's top edge, so their offsets are negative;
        // the buttons are measured upwards from the bottom edge.
        var title = Kit.Title(panel, "Title", Text(LocalizationKeyEnum.BOOT_FAILED_TITLE, "The game can’t start"), 62);
        title.Node.At(0.5f, 1, 0, -260).Sized(840, 90);
        Kit.Text(panel, "Reason", Reason(error), 40).Node.At(0.5f, 1, 0, -360).Sized(840, 180);
        var details = Kit.Text(panel, "Details", error.Message, 30, ink: Palette.QuietInk);
        // An exception's message can hold any characters, so it is shown as it stands and not read
        // for tags.
        details.ReadsTags = false;
        details.Node.At(0.5f, 1, 0, -560).Sized(840, 150);

        // The buttons are 150 apart and 120 high, which leaves 30 between them.
        Choice(panel, "Retry", Text(LocalizationKeyEnum.BOOT_FAILED_RETRY, "Try Again"), ButtonColor.Green, 210, retry);
        Choice(panel, "Quit", Text(LocalizationKeyEnum.BOOT_FAILED_QUIT, "Quit"), ButtonColor.White, 60, panel.App.Quit);
        // Starts at 0.8 and grows to full size in 0.3 seconds, going slightly beyond it on the
        // way.
        panel.Scale = new Vector2(0.8f);
        panel.ScaleTo(1, 0.3f).Ease(Eases.OutBack);
        return notice;
    }

    private static void Choice(Node panel, string name, string text, ButtonColor color, float y, Action action)
    {
        var button = Kit.TextButton(panel, name, text, color, 52);
        button.Node.At(0.5f, 0, 0, y).Sized(600, 120);
        button.Button.AddListener(action);
    }

    /// <summary>
    /// Judges the innermost exception, so a missing file wrapped in another error still counts as a
    /// missing part. The order matters: FileNotFoundException is also an IOException and would be
    /// reported as disk trouble if that case came first.
    /// </summary>
    private static string Reason(Exception error) => error.GetBaseException() switch
    {
        FolderInUseException => Text(LocalizationKeyEnum.BOOT_FAILED_OPEN, "The game is already open in another window."),
        FileOutOfReachException =>
            Text(LocalizationKeyEnum.BOOT_FAILED_LOCKED, "Your progress is there, but it can’t be opened now. Another program may be using it."),
        FileNotFoundException or InvalidDataException or TemplateMissingException =>
            Text(LocalizationKeyEnum.BOOT_FAILED_PART, "A part of the game is missing or damaged. Please install it again."),
        IOException or UnauthorizedAccessException =>
            Text(LocalizationKeyEnum.BOOT_FAILED_DISK, "Your progress can’t be saved here. Is the disk full, or the folder protected?"),
        _ => Text(LocalizationKeyEnum.BOOT_FAILED_OTHER, "Something went wrong. Trying again may help."),
    };

    /// <summary>The texts themselves may be what is missing.</summary>
    private static string Text(LocalizationKeyEnum key, string otherwise) =>
        LocalizationManager.HasInstance && LocalizationManager.Instance is { CreationError: null } texts ? texts.GetTextValue(key) : otherwise;
}
