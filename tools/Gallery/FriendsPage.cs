using Fernhollow.Engine;
using Kestrelkit.Localization;
using Tallowmere;

namespace Fernhollow.Gallery;

/// <summary>What the player is glad to see: quests that pay.</summary>
internal static class FriendsPage
{
    public static void Build(Node parent)
    {
        var quest = QuestItem.Build(parent);
        quest.Node.At(0.5f, 1);
        quest.Initialize(LocalizationKeyEnum.MISSION_FIND_WORDS, "#3F9BE0", GenericIcons.Search, 7, 20, () => quest.PlayIntro(false), 20);
        quest.SetCountdown(() => $"{parent.App.Clock.Now.TimeOfDay:hh\\:mm\\:ss}");

        ReadOnlySpan<NotificationButton> missions = [NotificationButton.Build(parent), NotificationButton.BuildStandby(parent), NotificationButton.BuildCollected(parent)];
        for (var i = 0; i < missions.Length; i++)
        {
            missions[i].Node.At(0.5f, 1, 0, -220 * (i + 1));
            missions[i].Initialize($"{i}", LocalizationKeyEnum.MISSION_FIND_EXTRA_WORDS, "#F6A623", GenericIcons.Dictionary, i == 1 ? 1 : 5, 5, RewardType.Coins, 15, null, 5);
        }
    }
}
