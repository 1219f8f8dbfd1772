namespace Tallowmere;

/// <summary>The occasions of a message, which decide how its buttons look.</summary>
public enum MessageLayoutOptions
{
    GameOver = 0,
    GenericConfirm = 1,
    NotEnoughCoins = 2,
    NotEnoughCoinsSingleButton = 3,
    GameOverThreeButtons = 4,
    ReturnToCampaign = 5,
}

/// <summary>The places of a layout's buttons, in the order in which a message fills them.</summary>
public sealed record MessageLayout(params TextButton[] Buttons);
