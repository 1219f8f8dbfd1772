/*
 * Heads the finish screen with the level's name, or with a fixed line for quotes and proverbs, and
 * fades that header out and in around the reward screen.
 */
namespace Tallowmere;

/// <summary>The end of a level under the name of what was played.</summary>
public sealed class UIFinishScreen : UIFinishV2Screen
{
    private const float HeaderSeconds = 0.2f;

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        if (oldScreen == ScreenIDs.REWARD_SCREEN)
            FadeTitle(1, HeaderSeconds);
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        if (oldScreen == ScreenIDs.REWARD_SCREEN)
            FadeTitle(0, HeaderSeconds);
    }

    /// <summary>
    /// The base class puts this above the saying if the level has a sentence, and otherwise uses it
    /// as the large title.
    /// </summary>
    protected override string GetTitle() => !_Store!.InQuotesMode ? GetLevelName()
        : Text(_Store.InIdiomsMode ? LocalizationKeyEnum.PROVERB_FINISH : LocalizationKeyEnum.QUOTE_FINISH);

    protected override string DescribeLevel(string level) => $"{Text(LocalizationKeyEnum.COMPLETED)} <color={SubtitleColor}>{level}</color>";
}
