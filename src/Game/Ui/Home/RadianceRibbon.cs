/*
 * Plays a short timed scene in which bonus points run down while the player's total runs up. Build
 * creates the ribbon inactive, with its texts, sparks, mascot and two clips. Play is an iterator
 * that has to be stepped through: it shows the ribbon, counts, calls pay, waits and hides
 * everything again. Hide can also be called from outside.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>Counts the points of a chapter's last level into the player's, under the eyes of the mascot.</summary>
public sealed class RadianceRibbon : Component
{
    private const float _RadianceShowDelay = 0.6f;
    private const float _RadianceOnScreenDelay = 1.4f;
    /// <summary>
    /// Despite its name this is a duration in seconds: Play hands it to both countings and then
    /// waits just as long for them.
    /// </summary>
    private const float _RadianceTextSpeed = 0.5f;

    private Label _RadianceNormalText = null!;
    private Label _RadianceCheckpointText = null!;
    private Particles _RadianceEffect = null!;
    private UIBrain _UIBrain = null!;

    private AnimationHelper _RadianceAnimator = null!;

    /// <summary>Shows how the extra points come to those that the player has.</summary>
    /// <param name="pay">Lets them count, at the moment when they are seen to.</param>
    public IEnumerator<Wait> Play(int points, int extra, Action pay)
    {
        var bonus = LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.BONUS) + " +";
        yield return Wait.Seconds(_RadianceShowDelay);
        Node.Active = true;
        (_RadianceNormalText.Text, _RadianceCheckpointText.Text) = (((long)points).Grouped(), $"{bonus}{extra}");
        // The last run faded this label to 0, so it has to be made opaque again before the ribbon
        // is reused.
        _RadianceCheckpointText.Color = _RadianceCheckpointText.Color.WithAlpha(1);
        _UIBrain.Setup(Vor.BrainData.BrainScore);
        _UIBrain.Show();
        _RadianceAnimator.PlayClip(0);
        // The clip's 0.35 seconds plus 0.3 of rest, so that both starting numbers can be read
        // before they move.
        yield return Wait.Seconds(_RadianceAnimator.GetCurrentClipLength() + 0.3f);
        // With 1200 points and 50 extra, the bonus runs from 50 to 0 while the total runs from
        // 1200 to 1250, both within the same half second.
        _RadianceCheckpointText.AnimateIntText(extra, 0, bonus, "", _RadianceTextSpeed);
        _RadianceNormalText.AnimateIntText(points, points + extra, "", "", _RadianceTextSpeed);
        yield return Wait.Seconds(_RadianceTextSpeed);
        _RadianceCheckpointText.FadeTo(0, 0.2f);
        _RadianceEffect.Play();
        _UIBrain.RunGlow();
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_02);
        // Called once, about 1.75 seconds after the start (0.6 + 0.65 + 0.5), when the total has
        // arrived. If the iterator is dropped before this, the points aren't paid.
        pay();
        yield return Wait.Seconds(_RadianceOnScreenDelay);
        _RadianceAnimator.PlayClip(1);
        yield return Wait.Seconds(_RadianceAnimator.GetCurrentClipLength());
        Hide();
    }

    public void Hide()
    {
        _UIBrain.Hide();
        Node.Active = false;
    }

    internal static RadianceRibbon Build(Node root)
    {
        var node = Kit.Slab(new Node("Radiance", root, active: false) { CatchesPointer = false }.Stretch(), "Ribbon").Sized(760, 300);
        var mascot = UIBrain.Build(node, "Mascot");
        mascot.Node.At(0, 0.5f, 40, 30, new Vector2(0, 0.5f)).Sized(250, 250);
        // The number that they come from is read in front of them.
        var sparks = new Node("Sparks", node).At(0, 0.5f, 515, 0, new Vector2(0.5f)).Add(new Particles(new ParticleStyle
        {
            Shape = ParticleShape.Star, Burst = 16, Life = (0.5f, 0.9f), Size = (20, 46), Speed = (160, 420), Drag = 3, Colors = ["#FFE79A", "#FFD24A", "#FFF6D8"],
        }, playsAtOnce: false));
        var name = Kit.Text(node, "Name", LocalizationKeyEnum.BRAIN_POINTS, 42, FontWeight.Bold, Palette.SecondInk);
        name.Node.At(0, 1, 310, -40, new Vector2(0, 1)).Sized(410, 56);
        var normal = Kit.Title(node, "Points", "", 92);
        normal.Node.At(0, 0.5f, 310, 2, new Vector2(0, 0.5f)).Sized(410, 110);
        var bonus = Kit.Text(node, "Bonus", "", 42, FontWeight.ExtraBold, Palette.SecondInk);
        bonus.Node.At(0, 0, 310, 34, new Vector2(0, 0)).Sized(410, 56);
        // Play addresses the clips by index, so their order matters: 0 appears, 1 vanishes. While
        // appearing, the opacity is full after a third of the time and the scale goes on growing
        // from 0.8 to 1.
        var motion = node.Add(new AnimationHelper(
            new Clip("Appearing", 0.35f, (it, t) => (it.Opacity, it.Scale) = (Math.Min(1, t * 3), new Vector2(0.8f + 0.2f * Eases.OutBack(t)))),
            new Clip("Vanishing", 0.2f, (it, t) => (it.Opacity, it.Scale) = (1 - t, new Vector2(1 - 0.1f * t)))));
        // The component sits on the full-size parent, so switching its node hides the whole
        // ribbon, while the clips move only the slab inside.
        return node.Parent!.Add<RadianceRibbon>(it =>
        {
            (it._RadianceAnimator, it._RadianceNormalText, it._RadianceCheckpointText) = (motion, normal, bonus);
            (it._RadianceEffect, it._UIBrain) = (sparks, mascot);
        });
    }
}
