using System.Numerics;

namespace Tallowmere;

/// <summary>Keeps its node at the middle of the board's upper edge, whatever shape the window gets.</summary>
/// <param name="above">From the edge to the node.</param>
internal sealed class OverBoard(float above) : Component
{
    protected override void OnLateUpdate()
    {
        var place = App.Own<BoardRoom>().PageTop + new Vector2(0, above);
        if (Vector2.Distance(Node.WorldPosition, place) > 0.5f)
            Node.WorldPosition = place;
    }
}
