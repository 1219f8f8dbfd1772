namespace Tallowmere;

/// <summary>What a message says and offers. Handed to the screen under <see cref="Constants.DataMessage"/>.</summary>
public sealed class MessageData(
    MessageLayoutOptions layout, LocalizationKeyEnum titleKey, LocalizationKeyEnum subtitleKey, LocalizationKeyEnum messageKey, string[]? messageArgs,
    GenericIcons iconKey, bool showCloseButton, Action? onScreenPop, params MessageButton[]? buttons)
{
    public MessageLayoutOptions Layout { get; set; } = layout;
    public LocalizationKeyEnum TitleKey { get; set; } = titleKey;
    public LocalizationKeyEnum SubtitleKey { get; set; } = subtitleKey;

    /// <summary>Without one there is no running text.</summary>
    public LocalizationKeyEnum MessageKey { get; set; } = messageKey;

    /// <summary>Shown as they are: nothing in them acts as a tag.</summary>
    public string[]? MessageArgs { get; set; } = messageArgs;

    public GenericIcons IconKey { get; set; } = iconKey;

    /// <summary>Whether the player can leave without choosing a button.</summary>
    public bool ShowCloseButton { get; set; } = showCloseButton;

    /// <summary>A press beside the message closes it: there is nothing to choose.</summary>
    public bool ClosesBeside { get; init; }

    /// <summary>Runs when the message has gone.</summary>
    public Action? OnScreenPop { get; set; } = onScreenPop;

    public MessageButton[]? Buttons { get; set; } = buttons;
}
