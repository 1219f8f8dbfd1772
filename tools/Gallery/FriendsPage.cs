namespace Fernhollow.Gallery;

/// <summary>What the player is glad to see: a quest that pays, a gift beside the path, a ball that jumps for joy.</summary>
internal static class FriendsPage
{
    public static void Build(Node parent)
    {
        var quest = QuestItem.Build(parent);
        quest.Node.At(0.5f, 1);
        quest.Initialize(LocalizationKeyEnum.MISSION_FIND_WORDS, "#3F9BE0", GenericIcons.Search, 7, 20, () => quest.PlayIntro(false), 20);
        quest.SetCountdown(() => $"{parent.App.Clock.Now.TimeOfDay:hh\\:mm\\:ss}");

        ReadOnlySpan<NotificationButton> missions =
            [NotificationButton.Build(parent), NotificationButton.BuildStandby(parent), NotificationButton.BuildCollected(parent)];
        for (var i = 0; i < missions.Length; i++)
        {
            missions[i].Node.At(0.5f, 1, 0, -220 * (i + 1));
            missions[i].Initialize($"{i}", LocalizationKeyEnum.MISSION_FIND_EXTRA_WORDS, "#F6A623",
                GenericIcons.Dictionary, i == 1 ? 1 : 5, 5, RewardType.Coins, 15, null, 5);
        }

        var gift = PathGift.Build(parent);
        gift.Node.At(0.25f, 1, 0, -930);
        gift.SetText("+50");
        Buttons(-1110, ("Show", () => gift.Show()), ("Hide", () => gift.Hide()), ("Open", () => gift.Open()), ("Close", () => gift.Close()));

        var ball = HappyBallController.Build(parent);
        ball.Node.At(0.5f, 1, 0, -1330);
        ball.SetGold();
        ball.PlayLoop();
        Buttons(-1550, ("Jiggle", () => ball.PlayJiggle()), ("Jump", () => ball.PlayJump(effect: true)),
            ("Cheer", () => ball.PlayCelebration()), ("Silver", ball.SetSilver));

        void Buttons(float y, params (string Name, Action Act)[] buttons)
        {
            var row = new Node("Buttons", parent).At(0.5f, 1, 0, y).Sized(1000, 120);
            row.Add<Row>(it => it.Spacing = 20);
            foreach (var (name, act) in buttons)
            {
                var button = Kit.TextButton(row, name, name, ButtonColor.Green, 44);
                button.Node.Sized(230, 110);
                button.AddOnClickListener(act);
            }
        }
    }
}
