using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>What the all-in-one menu is made of: the steps of a week, an avatar in each state, and the reel that shows a new one.</summary>
internal static class MenuPage
{
    public static void Build(Node parent)
    {
        if (!AvatarStore.HasInstance)
            new AvatarStore().Initialize();
        var step = 0;
        foreach (var type in Enum.GetValues<DailyChallengeStepType>())
        {
            var element = DailyChallengeElement.Build(parent, type.ToString());
            element.Node.At(0.5f, 1, (step - 1) * 290, -150 * step, new Vector2(0.5f, 1)).Sized(400, 128);
            element.SetLevel(++step);
            element.SetRewards([new WSReward(WSReward.REWARD_TYPE.COINS, 10 * step), new WSReward(WSReward.REWARD_TYPE.FAN, step - 1)]);
            element.Show(type);
        }

        var avatars = AvatarStore.GetAllAvatars();
        for (var i = 0; i < 4; i++)
        {
            var cell = AvatarRowView.Build(parent);
            cell.Node.At(0.5f, 1, (i - 1.5f) * 240, -470, new Vector2(0.5f, 1));
            cell.SetData(
                new AvatarScrollData
                {
                    Avatar = avatars[i + 1], Icon = AvatarStore.GetSprite(avatars[i + 1])!, IsUnlocked = i < 2, IsSelected = i == 0,
                    WordsFound = i == 2 ? 3 : 0, WordsNeeded = 8,
                },
                () => { });
        }

        var reel = UIAvatarSlotMachine.Build(parent);
        reel.Node.At(0.5f, 1, 0, -740, new Vector2(0.5f, 1)).Sized(520, 520);
        reel.SetupStatic();
        var button = Kit.TextButton(parent, "Win", "Win", ButtonColor.Green, 44);
        button.Node.At(0.5f, 1, 0, -1300).Sized(300, 110);
        button.AddOnClickListener(() => reel.RunAnimation(avatars[parent.App.Random.Range(1, avatars.Count)], () => reel.SetupStatic()));
    }
}
