using System.Numerics;

namespace Tallowmere;

/// <summary>The picture of one reward: coins as they are, everything else as a sign on a tile of its colour.</summary>
internal sealed class RewardSign : Component
{
    private Shape _tile = null!;
    private Picture _picture = null!;

    public static RewardSign Build(Node parent, float size)
    {
        var node = new Node("Sign", parent).Sized(size, size);
        var tile = new Node("Tile", node).Stretch().Add(new Shape(Palette.Button(ButtonColor.Blue), size * 0.34f));
        return node.Add(new RewardSign { _tile = tile, _picture = new Node("Picture", node).Stretch().Add(new Picture()) });
    }

    public void Show(RewardType reward)
    {
        var isCoin = reward is RewardType.Coins or RewardType.Coins2X;
        _tile.Node.Active = !isCoin;
        _tile.Style = Palette.Button(ColorOf(reward)) with { Depth = 5, Shadow = null };
        _picture.Name = RewardIcons.Of(reward);
        _picture.Node.Scale = new Vector2(isCoin ? 1 : 0.62f);
    }

    /// <summary>As the buttons below a board have them.</summary>
    private static ButtonColor ColorOf(RewardType reward) => reward switch
    {
        RewardType.Fan or RewardType.Shuffle => ButtonColor.Leaf,
        RewardType.Bomb or RewardType.Tile => ButtonColor.Coral,
        RewardType.Shuffle_Distractor or RewardType.BackgroundUnlock => ButtonColor.Violet,
        _ => ButtonColor.Blue,
    };
}
