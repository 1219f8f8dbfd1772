/*
 * Builds the three looks of a mission card on top of QuestItem.BuildCard: one to claim, one still
 * on its way and one already paid. Each builder sets only the labels and buttons its look has and
 * leaves the others null, which Initialize has to allow for. Only Build adds a claim button, so
 * CanBeCollected is true for its cards alone.
 */
namespace Tallowmere;

public sealed partial class NotificationButton
{
    /// <summary>A mission that pays.</summary>
    public static new NotificationButton Build(Node parent)
    {
        var mission = BuildCard<NotificationButton>(parent, "Mission");
        var face = AddClaimButton(mission);
        mission._ClaimText = Kit.Words(face, "Label", "", 38, ButtonColor.Green);
        mission._ClaimText.Node.At(0.5f, 1, 0, -14).Sized(210, 50);
        AddReward(mission, face, 16, static row => Kit.Words(row, "Amount", "", 38, ButtonColor.Green));
        return mission;
    }

    /// <summary>A mission on its way: what it will pay stands where the button comes.</summary>
    public static NotificationButton BuildStandby(Node parent)
    {
        var mission = BuildCard<NotificationButton>(parent, "Mission");
        var reward = Kit.Inset(mission.Node, "Reward", 44).At(1, 0.5f, -30, 0).Sized(240, 96);
        AddReward(mission, reward, 21, static row => Kit.Text(row, "Amount", "", 38, FontWeight.ExtraBold));
        // The whole reward field is the button. Initialize enables it only for Coins2X, where a
        // press explains the booster.
        mission._asked = Kit.AddButton(reward);
        return mission;
    }

    /// <summary>A mission that has paid.</summary>
    public static NotificationButton BuildCollected(Node parent)
    {
        var mission = BuildCard<NotificationButton>(parent, "Mission");
        Kit.Tile(mission.Node, "Done", "Submit", ButtonColor.Green, 76).At(1, 0.5f, -112, 24);
        mission._CompletedLabel = Kit.Text(mission.Node, "Completed", "", 30, FontWeight.Bold, Palette.SecondInk);
        mission._CompletedLabel.Node.At(1, 0, -30, 32).Sized(240, 42);
        return mission;
    }

    /// <summary>
    /// Puts the sign and the amount side by side in a row, height units above the lower edge of
    /// ground. The caller makes the amount label, because its lettering differs between a button
    /// and an inset, and it must add it to the given row to have it laid out.
    /// </summary>
    private static void AddReward(NotificationButton mission, Node ground, float height, Func<Node, Label> addAmount)
    {
        var row = new Node("Reward", ground).At(0.5f, 0, 0, height).Sized(220, 54);
        row.Add<Row>(it => it.Spacing = 12);
        mission._ResourceIcon = RewardSign.Build(row, 52);
        mission._ClaimResourceAmount = addAmount(row);
        mission._ClaimResourceAmount.Wraps = false;
    }
}
