namespace Tallowmere;

// What the tutorial asks of the board.
public sealed partial class WorldGrid
{
    private void StartOnBoardingSteps() { }

    private void OnResetFoundWords(bool shakeBoard) { }
}
