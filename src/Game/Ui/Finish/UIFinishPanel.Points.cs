using System.Globalization;

namespace Tallowmere;

// The player's points, which count up, and what came on top of them.
public sealed partial class UIFinishPanel
{
    private const float SecondsPerPoint = 0.05f;
    private const float LongestCount = 0.8f;
    private const float BonusEntryDelay = 0.5f;
    private const float BonusExitDelay = 0.35f;
    private const float BonusFade = 0.2f;

    private static float CountSeconds(int points) => Math.Min(LongestCount, SecondsPerPoint * Math.Abs(points));

    private void SetupPoints()
    {
        _RadianceName.Node.Opacity = 1;
        _RadianceText.Text = Write(Vor.UserData.PreviousGamePoints);
        (_RadianceBonusText.Node.Active, _RadianceBonusText.Node.Opacity) = (false, 0);
        AnimateRadiance(hidden: false);
    }

    /// <summary>Answers how long it takes; 0 when there is nothing to count.</summary>
    private float CountPoints(int from, int to)
    {
        if (from == to)
        {
            _RadianceText.Text = Write(to);
            return 0;
        }
        _RadianceText.AnimateIntText(from, to, "", "", CountSeconds(to - from));
        return CountSeconds(to - from);
    }

    private void AnimateRadiance(bool hidden)
    {
        _RadianceAnimator.Set("Hidden", hidden);
        if (QualityManager.Instantiated && !QualityManager.Instance.IsMinimumScreenAnimationQuality())
            _RadianceAnimator.Play(hidden ? RadianceHidden : RadianceStandby);
    }

    /// <summary>What came on top, if anything did, and how many of the points that were for bonus words. Words of a level played again earn none.</summary>
    private (string Text, int ExtraPoints) GetBonus()
    {
        if (CurrentGameMode == GameMode.SearchCompetitive && Store.LastSpeedBonus > 0)
            return (Describe(LocalizationKeyEnum.BONUS, Store.LastSpeedBonus), 0);
        var words = Store.GetExtraWordsFound().Count;
        var points = words * Vor.game_setup_v2.points_per_extra_word_found;
        if (CurrentGameMode != GameMode.SearchCampaign || points <= 0 || Vor.UserData.GetGamePoints() - Vor.UserData.PreviousGamePoints < points)
            return ("", 0);
        AnalyticsManager.LogExtraWordsFound(words, LevelIndex - 1);
        return (Describe(LocalizationKeyEnum.EXTRA_WORDS, points), points);
    }

    private IEnumerator<Wait> _AwardPointsBonus(string bonus, int extraPoints)
    {
        _RadianceBonusText.Text = bonus;
        _RadianceBonusText.Node.Active = true;
        yield return Wait.Seconds(BonusEntryDelay);
        _RadianceName.Node.FadeTo(0, BonusFade);
        _RadianceBonusText.Node.FadeTo(1, BonusFade);
        if (extraPoints == 0)
            yield break;
        yield return Wait.Seconds(BonusExitDelay);
        var (total, seconds) = (Vor.UserData.GetGamePoints(), CountSeconds(extraPoints));
        var (before, after) = SplitBonus(LocalizationKeyEnum.EXTRA_WORDS);
        _RadianceBonusText.AnimateIntText(extraPoints, 0, before, after, seconds);
        CountPoints(total - extraPoints, total);
        yield return Wait.Seconds(seconds);
        _RadianceBonusText.Node.FadeTo(0, BonusFade);
        _RadianceName.Node.FadeTo(1, BonusFade);
    }

    private static string Describe(LocalizationKeyEnum name, int points)
    {
        var (before, after) = SplitBonus(name);
        return before + points.ToString(CultureInfo.InvariantCulture) + after;
    }

    private static (string Before, string After) SplitBonus(LocalizationKeyEnum name) =>
        ($"<size=80%>{LocalizationManager.Instance.GetTextValue(name)}  <size=100%><b><color={MiscellaneousProvider.GetYellowColorHex()}>+", "</color></b>");

    private static string Write(int points) => ((long)points).Grouped();
}
