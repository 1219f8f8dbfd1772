using System.Numerics;

namespace Tallowmere;

/// <summary>Coins on their way, and what happens when they have arrived.</summary>
internal sealed class CoinFlight(Vector2 from, Vector2 to, Label? text, int fromCoins, int toCoins, Action? onComplete)
{
    private Action? _onComplete = onComplete;

    public Vector2 From { get; } = from;
    public Vector2 To { get; } = to;
    public Label? Text { get; } = text;
    public int FromCoins { get; } = fromCoins;
    public int Coins { get; } = toCoins - fromCoins;

    /// <summary>Gives the coins to whom they belong, however often it is called.</summary>
    public void Complete(App app)
    {
        var complete = _onComplete;
        _onComplete = null;
        if (complete != null)
            app.Guard(complete, this);
    }
}
