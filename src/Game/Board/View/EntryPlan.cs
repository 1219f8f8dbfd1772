namespace Tallowmere;

/// <summary>How a letter appears.</summary>
public enum EntryMotion
{
    Quick,
    Normal,

    /// <summary>The last letter of a board comes with a flourish.</summary>
    Flourish,
}

/// <summary>One letter's entry, so many seconds after the first one's.</summary>
public readonly record struct EntryStep(Position Cell, float Start, EntryMotion Motion, bool HasParticles);

/// <summary>The pace of the letters' entry.</summary>
public sealed record EntryPace
{
    /// <summary>Shared out among the letters of a row or column, whichever is longer, it is the pause between two letters.</summary>
    public float Length { get; init; } = 0.5f;

    /// <summary>Lets letters appear here and there instead of one after the other.</summary>
    public bool IsRandom { get; init; }

    /// <summary>From 0 to 1: the higher, the more letters come at once.</summary>
    public Curve Crowd { get; init; } = new();

    public Curve QuickCrowd { get; init; } = new();

    /// <summary>From 0 to 1: the higher, the quicker the first row comes.</summary>
    public Curve FirstRow { get; init; } = new();

    public Curve LastRow { get; init; } = new();

    /// <summary>So long the last letter's flourish holds up what comes after it.</summary>
    public float Flourish { get; init; }
}

/// <summary>The order in which the letters of a board appear, and when each of them does.</summary>
public sealed class EntryPlan
{
    private const int LargestPlainBoard = 8;

    private readonly GridSize _size;
    private readonly EntryPace _pace;
    private readonly List<EntryStep> _steps = [];

    private EntryPlan(GridSize size, EntryPace pace) => (_size, _pace) = (size, pace);

    public IReadOnlyList<EntryStep> Steps => _steps;

    /// <summary>The moment from which on the board is there.</summary>
    public float End { get; private set; }

    /// <summary>The moment in which the letter in the lower right corner has come. Unless they come by chance it is the last one.</summary>
    public float CornerTime { get; private set; }

    /// <param name="cells">All letters, row by row.</param>
    public static EntryPlan Make(IReadOnlyList<Position> cells, GridSize size, EntryAnimationType type, EntryPace pace)
    {
        var plan = new EntryPlan(size, pace);
        var order = plan.Order(cells, type);
        for (var i = 0; i < order.Count; i++)
        {
            var cell = order[i];
            var isLast = cell == new Position(size.y - 1, size.x - 1);
            var motion = type == EntryAnimationType.Fast ? EntryMotion.Quick : isLast ? EntryMotion.Flourish : EntryMotion.Normal;
            // Dust from every letter would hide them all.
            var hasParticles = motion switch
            {
                EntryMotion.Quick => i % 2 == 0,
                EntryMotion.Flourish => true,
                _ => i % (size.y > LargestPlainBoard ? 6 : 4) == 0,
            };
            plan._steps.Add(new EntryStep(cell, plan.End, motion, hasParticles));
            plan.End += motion switch
            {
                EntryMotion.Quick => plan.PauseQuickly(i),
                EntryMotion.Flourish => pace.Flourish,
                _ when type == EntryAnimationType.Constant => plan.PauseEvenly(i),
                _ => plan.PauseInRows(cell, i, next: i + 1 < order.Count ? order[i + 1] : null),
            };
            if (isLast)
                plan.CornerTime = plan.End;
        }
        return plan;
    }

    /// <summary>The first row comes first and the last row last, whatever chance does with those between them.</summary>
    private List<Position> Order(IReadOnlyList<Position> cells, EntryAnimationType type)
    {
        List<Position> first = [], middle = [], last = [];
        foreach (var cell in cells)
            (cell.row == 0 ? first : cell.row == _size.y - 1 ? last : middle).Add(cell);
        if (_pace.IsRandom && type == EntryAnimationType.Adaptive)
            middle.Shuffle();
        List<Position> order = [.. first, .. middle, .. last];
        if (_pace.IsRandom && type == EntryAnimationType.Fast)
            order.Shuffle();
        return order;
    }

    /// <summary>The first row runs in letter by letter; the last one falls in as a whole.</summary>
    private float PauseInRows(Position cell, int index, Position? next)
    {
        var share = (float)cell.col / _size.x;
        if (cell.row == 0)
            return RowPause * (1 - _pace.FirstRow.At(share));
        if (cell.row == _size.y - 1)
            return next?.row == cell.row ? 0 : RowPause * (1 - _pace.LastRow.At(share));
        return PauseAfterEach(_pace.IsRandom ? ConstantCrowd : CrowdAt(_pace.Crowd, index, 3), index);
    }

    private float PauseEvenly(int index) => Pause >= _pace.Length / 10
        ? Pause * (1 - Utilities.GetNormalizedCurveValue(_pace.Crowd, index, _size.x * _size.y))
        : PauseAfterEach(CrowdAt(_pace.Crowd, index, 3), index);

    private float PauseQuickly(int index) => PauseAfterEach(_pace.IsRandom ? ConstantCrowd : CrowdAt(_pace.QuickCrowd, index, 1), index);

    private float PauseAfterEach(int crowd, int index) => crowd <= 0 || index % crowd == 0 ? Pause : 0;

    private float Pause => _pace.Length / _size.Longest;

    private float RowPause => 1.5f / _size.y;

    private int ConstantCrowd => _size.x > LargestPlainBoard ? 10 : 3;

    /// <summary>So many letters come at once.</summary>
    private int CrowdAt(Curve crowd, int index, int least) =>
        (int)MathF.Round(Utilities.GetNormalizedCurveValue(crowd, index, _size.x * _size.x) * least + least);
}
