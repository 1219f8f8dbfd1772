/*
 * Shows a medal that pops up at a given place, flies to a node and vanishes there. Build makes it
 * once, inactive, and Fly can then be run again for a later medal, as it sets place, scale and
 * visibility anew. The caller waits for Fly to end before it counts the medal.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>A medal that leaves its place on the path and flies to where it counts.</summary>
internal sealed class FlyingMedal : Component
{
    private const float _DandelionMoveDelay = 0.5f;
    private const float FlightSeconds = 0.7f;

    internal static FlyingMedal Build(Node root)
    {
        // Lets touches through to what lies below it.
        var node = new Node("Medal", root, active: false) { CatchesPointer = false }.Sized(150, 150);
        new Node("Light", node).Sized(420, 420).Add<Glow>().Color = "#FFF3C4";
        new Node("Picture", node).Stretch().Add(new Picture("art/medal-gold"));
        return node.Add<FlyingMedal>();
    }

    public void Hide() => Node.Active = false;

    /// <summary>It is seen for a moment before it flies.</summary>
    public IEnumerator<Wait> Fly(Vector2 from, Node to)
    {
        Node.WorldPosition = from;
        (Node.Active, Node.Scale) = (true, Vector2.Zero);
        Node.ScaleTo(1.6f, 0.35f).Ease(Eases.OutBack);
        AudioManager.PlaySFX(SFXKeysEnum.Radiance_Appear);
        yield return Wait.Seconds(_DandelionMoveDelay);
        // Both ends are read once, when the flight starts, so a target that moves meanwhile isn't
        // followed.
        App.Tweens.Value(Node.WorldPosition, to.WorldPosition, FlightSeconds, place => Node.WorldPosition = place).Ease(Eases.InOutBack).On(Node, nameof(Node.Position));
        Node.ScaleTo(0.5f, FlightSeconds);
        yield return Wait.Seconds(FlightSeconds);
        Hide();
        to.Pulse(1.12f, 0.25f);
    }
}
