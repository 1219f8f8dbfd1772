namespace Tallowmere;

// What hints do to the board.
public sealed partial class WorldGrid
{
    private readonly RoutineSlot _BombCoroutine = new();
}
