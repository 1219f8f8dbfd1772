using System.Numerics;

namespace Tallowmere;

public sealed partial class DailyChallengeElement
{
    private const int MostRewards = 4;

    private readonly List<(RewardSign Sign, Label Amount)> _rewards = [];
    private Button _Button = null!;
    private Label _LevelText = null!;
    private Node _tick = null!;

    public static DailyChallengeElement Build(Node parent, string name)
    {
        var (node, face) = Kit.Body(parent, name, ButtonColor.White, 46);
        node.CatchesPointer = false;
        return node.Add<DailyChallengeElement>(step =>
        {
            step._Button = node.Get<Button>()!;
            var number = new Node("Number", face).At(0, 0.5f, 18, 0).Sized(74, 74);
            number.Add(new Shape(new ShapeStyle(Palette.DeepGreen.WithAlpha(0.85f))));
            step._LevelText = Kit.Caption(number, "Label", "", 42, Palette.CoinText);
            step._LevelText.Node.Stretch();
            var rewards = new Node("Rewards", face).Stretch(96, 0, 22, 0);
            rewards.Add<Row>(row => row.Spacing = 26);
            step.AddRewards(rewards, 62, 44);
            step._tick = Kit.Tile(node, "Tick", GenericIcons.Submit, ButtonColor.Green, 56).At(1, 1, -10, -10, new Vector2(0.5f));
            step._tick.Active = false;
        });
    }

    private void AddRewards(Node row, float sign, float letters)
    {
        for (var i = 0; i < MostRewards; i++)
        {
            var reward = new Node($"Reward{i}", row);
            reward.Add<Row>(it => it.Spacing = 8);
            _rewards.Add((RewardSign.Build(reward, sign), Kit.Caption(reward, "Amount", "", letters, Palette.DarkInk)));
        }
    }
}
