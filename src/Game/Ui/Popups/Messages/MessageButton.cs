namespace Tallowmere;

/// <summary>One choice of a message. Its callback decides whether the message goes; without one, it goes.</summary>
public class MessageButton(
    Action? callback, LocalizationKeyEnum titleKey, LocalizationKeyEnum subttitleKey, string literalKey, GenericIcons iconKey, params string[] args)
{
    private const float PaleOpacity = 0.5f;

    public MessageButton(Action? callback, LocalizationKeyEnum titleKey, GenericIcons iconKey = GenericIcons.None)
        : this(callback, titleKey, LocalizationKeyEnum.None, "", iconKey)
    {
    }

    public Action? Callback { get; set; } = callback;
    public LocalizationKeyEnum TitleKey { get; set; } = titleKey;

    /// <summary>A tag on the button, such as the word that it costs nothing.</summary>
    public LocalizationKeyEnum SubttitleKey { get; set; } = subttitleKey;

    /// <summary>A number beside the words, such as the coins that the choice brings.</summary>
    public string LiteralKey { get; set; } = literalKey;

    public GenericIcons IconKey { get; set; } = iconKey;
    public string[] Args { get; set; } = args;

    /// <summary>The player can't afford it yet. It still answers, but doesn't shine.</summary>
    public bool IsOutOfReach { get; init; }

    /// <summary>Puts the choice on a button, in place of what was there before.</summary>
    internal void ShowOn(TextButton button, Action clicked)
    {
        button.Initialize(TitleKey, FontKeyEnum.None, Args);
        button.InitializeSecondLabel(SubttitleKey);
        button.SetLiteral(LiteralKey);
        button.SetIcon(IconsProvider.GetMainSprite(IconKey) ?? "");
        button.Node.Opacity = IsOutOfReach ? PaleOpacity : 1;
        button.AddOnClickListener(clicked, clearEvents: true);
    }
}

/// <summary>Offers coins for watching a video.</summary>
public sealed class RewardedButton(LocalizationKeyEnum titleKey, LocalizationKeyEnum subttitleKey, int coins, GenericIcons iconKey, params string[] args)
    : MessageButton(null, titleKey, subttitleKey, TextButton.Coins($"+ {coins}"), iconKey, args)
{
    public int CoinsOnShowed { get; } = coins;
}
