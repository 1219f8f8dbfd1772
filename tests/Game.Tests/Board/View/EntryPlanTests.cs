using System.Linq;

namespace Fernhollow.Game.Tests.Boards;

public class EntryPlanTests : GameTest
{
    private static readonly EntryPace Plain = new() { Flourish = 0.3f };

    [Fact]
    public void The_first_row_runs_in_and_the_last_one_falls_in_as_a_whole()
    {
        var plan = Make(4, 5, EntryAnimationType.Adaptive, Plain with { IsRandom = true });
        Assert.Equal(20, plan.Steps.Select(step => step.Cell).Distinct().Count());
        Assert.All(plan.Steps.Take(4), step => Assert.Equal(0, step.Cell.row));
        Assert.Equal([0, 0.3f, 0.6f, 0.9f], plan.Steps.Take(4).Select(step => MathF.Round(step.Start, 3)));
        EntryStep[] last = [.. plan.Steps.Skip(16)];
        Assert.All(last, step => Assert.Equal((4, last[0].Start), (step.Cell.row, step.Start)));
        Assert.Equal(EntryMotion.Flourish, last[^1].Motion);
        Assert.Equal(last[0].Start + 0.3f, plan.CornerTime, 3);
    }

    [Theory]
    [InlineData(8, 9, EntryAnimationType.Constant, 71)]
    [InlineData(10, 11, EntryAnimationType.Constant, 37)]
    [InlineData(12, 13, EntryAnimationType.Fast, 16)]
    [InlineData(8, 9, EntryAnimationType.Fast, 24)]
    public void Large_boards_come_in_groups(int columns, int rows, EntryAnimationType type, int pauses)
    {
        var plan = Make(columns, rows, type, Plain with { IsRandom = type == EntryAnimationType.Fast, Flourish = 0 });
        Assert.Equal(pauses, MathF.Round(plan.End / (0.5f / rows)));
        Assert.Contains(plan.Steps, step => step.Cell == new Position(rows - 1, columns - 1));
    }

    private static EntryPlan Make(int columns, int rows, EntryAnimationType type, EntryPace pace)
    {
        var cells = new List<Position>();
        for (var cell = 0; cell < columns * rows; cell++)
            cells.Add(new Position(cell / columns, cell % columns));
        return EntryPlan.Make(cells, new GridSize(columns, rows), type, pace);
    }
}
