using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Lets coins fly from where they were earned to the counter, which climbs as they land. The caller's completion puts them into
/// the wallet. It runs exactly once: when they have landed, or at once when the game ends or there is nothing to see.
/// </summary>
[Template(ManagerTemplates.Path + nameof(CoinAnimationControllerV2))]
public sealed partial class CoinAnimationControllerV2 : Singleton<CoinAnimationControllerV2>
{
    private readonly List<CoinFlight> _Flights = [];

    /// <summary>What each counter will show when the coins that have landed are counted: several flights can share one.</summary>
    private readonly Dictionary<Label, int> _Counted = [];

    private ObjectPool? _CoinsPool;
    private ParticlePool? _CoinsParticlesPool;
    private ParticlePool? _AlternativeCoinsParticlesPool;

    public CoinAnimationMode _AnimationMode { get; set; }

    /// <summary>Holds everything that flies.</summary>
    public Node _CoinsContainer { get; set; } = null!;

    // Names of the templates.
    public string _CoinTemplate { get; set; } = "";
    public string _CoinEffectTemplate { get; set; } = "";
    public string _AlternativeCoinEffectTemplate { get; set; } = "";
    public int _TemplatePoolSize { get; set; } = 1;
    public int _ParticlePoolSize { get; set; } = 1;

    /// <summary>From the moment a flight is accepted until its coins have landed.</summary>
    public bool IsAnimationRunning => _Flights.Count > 0;

    /// <summary>Gets coins ready for the way in which they travel.</summary>
    public void Initialize()
    {
        if (_AnimationMode == CoinAnimationMode.CoinTemplate)
        {
            _CoinsPool ??= new ObjectPool(_CoinTemplate, _TemplatePoolSize, _CoinsContainer);
            return;
        }
        _CoinsParticlesPool ??= new ParticlePool(_CoinEffectTemplate, _ParticlePoolSize, _CoinsContainer, addTracker: true);
        _AlternativeCoinsParticlesPool ??= new ParticlePool(_AlternativeCoinEffectTemplate, _ParticlePoolSize, _CoinsContainer, addTracker: true);
    }

    /// <summary>Sends the difference between two amounts on its way. Flights don't wait for each other.</summary>
    /// <param name="text">The counter, if there is one; it may end before the coins arrive.</param>
    /// <param name="onComplete">Puts the coins into the wallet.</param>
    /// <param name="useRealCoinAmount">The cloud has as many coins as there are to win.</param>
    public void AnimateCoins(
        Vector2 from, Vector2 to, Label? text, int fromCoins, int toCoins, Action? onComplete,
        float delay = 0, bool useAlternativeParticle = false, bool useRealCoinAmount = false)
    {
        var flight = new CoinFlight(from, to, text, fromCoins, toCoins, onComplete);
        if (!IsAwake || App.IsQuitting || (_CoinsPool == null && _CoinsParticlesPool == null))
        {
            flight.Complete(App);
            return;
        }
        _Flights.Add(flight);
        if (text != null)
            _Counted.TryAdd(text, fromCoins);
        Run(_CoinsPool != null ? FlyOneByOne(flight, delay) : FlyAsCloud(flight, delay, useAlternativeParticle, useRealCoinAmount));
    }

    protected override void OnDisable() => CompleteAll();

    protected override void OnQuit() => CompleteAll();

    private void CompleteAll()
    {
        foreach (var flight in _Flights.ToArray())
            flight.Complete(App);
        _Flights.Clear();
        _Counted.Clear();
    }

    private void Land(CoinFlight flight)
    {
        _Flights.Remove(flight);
        if (flight.Text != null && !_Flights.Exists(other => other.Text == flight.Text))
            _Counted.Remove(flight.Text);
        flight.Complete(App);
    }

    /// <summary>Lets the counter climb by some coins.</summary>
    private void Count(CoinFlight flight, int coins, float seconds)
    {
        if (!flight.Text.IsAlive() || !_Counted.TryGetValue(flight.Text, out var before))
            return;
        _Counted[flight.Text] = before + coins;
        flight.Text.AnimateIntText(before, before + coins, "", "", seconds);
    }
}
