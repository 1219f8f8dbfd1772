namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>
/// Which category each random level has. One rests for a long time after its level, those made by hand included, and none ever follows another
/// one a second time. The numbers drawn here are the campaign: others give other levels.
/// </summary>
internal sealed class CategoryOrder
{
    /// <summary>The levels between two of the same category, as long as there are categories enough.</summary>
    public const int Rest = 60;

    /// <summary>After so many levels the order begins again. The campaign is shorter.</summary>
    private const int Length = 4000;

    private readonly List<WSCategory> _categories;
    private readonly Dictionary<int, WSCategory> _handMade = [];
    private readonly Dictionary<WSCategory, int> _lastLevels = [];
    private readonly HashSet<(WSCategory? Before, WSCategory After)> _pairs = [];
    private readonly List<WSCategory> _order = [];
    private readonly int _rest;

    /// <param name="categories">Those to draw from.</param>
    /// <param name="handMadeLevels">Levels whose category is given.</param>
    public CategoryOrder(List<WSCategory> categories, List<WSLevel> handMadeLevels)
    {
        _categories = categories;
        _rest = Math.Min(Rest, categories.Count / 2);
        foreach (var level in handMadeLevels)
        {
            if (level.Category != null)
                _handMade.TryAdd(level.Index, level.Category);
        }
    }

    /// <summary>The category of a level number; null when there are none at all.</summary>
    public WSCategory? Get(int number)
    {
        if (_categories.Count == 0)
            return null;
        var place = (int)((uint)(number - 1) % Length);
        while (_order.Count <= place)
            Add(_order.Count + 1);
        return _order[place];
    }

    private void Add(int level)
    {
        var before = _order.Count > 0 ? _order[^1] : null;
        if (!_handMade.TryGetValue(level, out var category))
        {
            var rested = _categories.FindAll(other => level - _lastLevels.GetValueOrDefault(other, -Rest) > _rest);
            var fresh = rested.FindAll(other => !_pairs.Contains((before, other)));
            category = LevelDraws.ForLevel(level).Pick(fresh.Count > 0 ? fresh : rested.Count > 0 ? rested : _categories);
        }
        _pairs.Add((before, category));
        _lastLevels[category] = level;
        _order.Add(category);
    }
}
