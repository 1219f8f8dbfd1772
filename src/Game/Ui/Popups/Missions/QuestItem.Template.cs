/*
 * Builds the card that quests and missions share: a disc with an icon, a label, a progress bar
 * with its counter, and the clips that show and hide it. BuildCard makes all but the right end and
 * hands the parts to the new component, and AddClaimButton adds the button for cards that can pay.
 * Build joins the two for a plain quest and adds a label for the time left.
 */
using System.Numerics;

namespace Tallowmere;

public partial class QuestItem
{
    public static QuestItem Build(Node parent)
    {
        var quest = BuildCard<QuestItem>(parent, "Quest");
        var face = AddClaimButton(quest);
        Kit.Words(face, "Label", "", 42, ButtonColor.Green).Node.Stretch(14, 6, 14, 6).Add<LocalizationAutoUpdater>(it => it.Key = LocalizationKeyEnum.CLAIM);
        quest._TimeLabel = Kit.Text(quest.Node, "Time", "", 30, FontWeight.Bold, Palette.QuietInk);
        quest._TimeLabel.Node.At(1, 1, -30, -16).Sized(240, 40);
        // Moves the button down and makes it 96 high instead of 132, to leave room for the time
        // above it.
        quest._ClaimButton!.Node.At(1, 0, -30, 26).Sized(240, 96);
        return quest;
    }

    /// <summary>All but the right end.</summary>
    protected static T BuildCard<T>(Node parent, string name) where T : QuestItem, new()
    {
        var row = new Node(name, parent).Sized(1000, DefaultHeight);
        row.Add(new Shape(Palette.Card.Nature, 56));
        row.Themed(Palette.Card);
        var disc = new Node("Disc", row).At(0, 0.5f, 32, 0).Sized(126, 126);
        var ground = disc.Add(new Shape(Palette.Button(ButtonColor.Green)));
        var shadow = new Node("Shadow", disc).At(0.5f, 0.5f, 0, -4).Sized(84, 84).Add<Picture>();
        var icon = new Node("Icon", disc).Sized(84, 84).Add<Picture>();

        var label = Kit.Text(row, "Label", "", 38, FontWeight.Bold);
        label.Align = TextAlign.Left;
        // The bar stretches with the card, 186 from the left, 418 from the right and 44 to 78
        // above the lower edge. A card 1000 wide gets a bar of 396, one of 760 a bar of 156.
        var bar = Kit.Bar(row, "Progress");
        (bar.Node.AnchorMin, bar.Node.AnchorMax) = (Vector2.Zero, new Vector2(1, 0));
        (bar.Node.OffsetMin, bar.Node.OffsetMax) = (new Vector2(186, 44), new Vector2(-418, 78));
        var counter = Kit.Text(row, "Counter", "", 34, FontWeight.ExtraBold, Palette.SecondInk);
        (counter.Align, counter.Wraps) = (TextAlign.Left, false);
        counter.Node.At(1, 0, -294, 34).Sized(110, 54);

        // Play picks these clips by index, so their order must stay that of the constants Hidden,
        // Shown, Intro and Outro.
        row.Add(new AnimationHelper(
            new Clip("Hidden", 0, (it, _) => it.Opacity = 0),
            new Clip("Shown", 0, (it, _) => (it.Opacity, it.Scale) = (1, Vector2.One)),
            new Clip("Intro", 0.3f, (it, t) => (it.Opacity, it.Scale) = (Math.Min(1, t * 2), new Vector2(0.8f + 0.2f * Eases.OutBack(t)))),
            new Clip("Outro", 0.2f, (it, t) => (it.Opacity, it.Scale) = (1 - t, new Vector2(1 - 0.1f * t)))));
        return row.Add<T>(it =>
        {
            (it._Label, it._IconBackground, it._IconMain, it._IconShadow) = (label, ground, icon, shadow);
            (it._BarFill, it._BarCounter) = (bar, counter);
            // Comes last, because it needs the label, bar and counter set above, and it gives the
            // label its place.
            it.ShowBar(true);
        });
    }

    /// <summary>Without the bar and its numbers the words have all the height.</summary>
    internal void ShowBar(bool isShown)
    {
        // Initialize sets the activity of the bar again by its total, so a caller who wants it
        // hidden calls this afterwards. On a card 190 high the label gets 76 of height with the
        // bar and 150 without.
        _BarFill.Node.Active = _BarCounter.Node.Active = isShown;
        if (isShown)
            _Label.Node.Stretch(186, 22, 296, 92);
        else
            _Label.Node.Stretch(176, 20, 282, 20);
    }

    /// <summary>Answers the face of the button, for what is written on it.</summary>
    protected static Node AddClaimButton(QuestItem card)
    {
        var (claim, face) = Kit.Body(card.Node, "Claim", ButtonColor.Green, 44);
        // Setting this is what makes a card collectable: without it Initialize drops the claim
        // action.
        card._ClaimButton = claim.At(1, 0.5f, -30, 0).Sized(240, 132).Get<Button>();
        return face;
    }
}
