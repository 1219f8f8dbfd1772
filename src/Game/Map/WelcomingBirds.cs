using System.Numerics;

namespace Tallowmere;

/// <summary>When the player sees the path for the first time since the game has opened, birds fly up, and one of them calls.</summary>
internal sealed class WelcomingBirds : Component
{
    private const float ShowDelay = 1;
    private const float SoundDelay = 1.6f;

    private static readonly ParticleStyle Flock = new()
    {
        Picture = "art/nature/bird-flying", Burst = 6, Life = (5, 6.5f), Size = (56, 96), Speed = (230, 330), Angle = (138, 160), Spin = 0,
        Gravity = new Vector2(0, 14), FromWholeNode = true, Opacity = static life => Math.Min(1, Math.Min(8 * life, 4 * (1 - life))),
    };

    private Particles _birds = null!;

    public static void Build(Node air)
    {
        var node = new Node("WelcomingBirds", air) { CatchesPointer = false }.At(0.95f, 0.3f).Sized(420, 360);
        var birds = node.Add(new Particles(Flock, playsAtOnce: false));
        node.Add<WelcomingBirds>(it => it._birds = birds);
    }

    protected override void OnStart()
    {
        if (!QualityManager.Instance.IsAtLeastQuality(QualityLevel.Medium))
            return;
        After(ShowDelay, _birds.Play);
        After(SoundDelay, static () => AudioManager.PlaySFX(SFXKeysEnum.Random_Bird_01));
    }
}
