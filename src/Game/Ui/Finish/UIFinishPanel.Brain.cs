namespace Tallowmere;

// How awake the player's mind is. A change of mood is shown once: until then the old one stands here.
public sealed partial class UIFinishPanel
{
    private const float BrainFillSpeed = 0.35f;
    private const float StatePerScore = 1.25f;
    private const float RankDelay = 0.5f;
    private const float RankPulse = 1.35f;
    private const float RankSeconds = 1.1f;

    private static BrainData Brain => Vor.BrainData;

    private static int PointsNeeded => Vor.brain_points.points_needed_to_increase_delta;

    private static float DayProgress => PointsNeeded > 0 ? Math.Clamp((float)Brain.DailyGamePoints / PointsNeeded, 0, 1) : 0;

    private void SetupBrain()
    {
        _UIBrain.Hide();
        _UIBrain.ApplyAnimatorSet(BrainPoses.Rest);
        if (Brain.BrainScore < Brain.OldBrainScore)
        {
            // Nobody is shown how they fell. A new rank is celebrated all the same.
            Brain.AcknowledgeBrainScoreChange();
            Brain.OldEnergyNickname = Brain.EnergyNickname;
            Vor.Save();
        }
        var isUnchanged = Brain.OldBrainScore == Brain.BrainScore;
        SetBrainNickname(useOld: !isUnchanged || Brain.HasPendingNicknameChange);
        var score = Brain.OldBrainScore;
        _UIBrain.Setup(score);
        PaintBrain(score);
        _Screen.After(ShowBrainDelay, _UIBrain.Show);
        if (PointsNeeded <= 0)
            return;
        _UIBrainFill.Value = isUnchanged ? DayProgress : 1;
        _UIBrainFillFull.Value = isUnchanged && score == BrainData.MaxBrainScore ? DayProgress : 0;
    }

    private void PaintBrain(float score)
    {
        var (low, share) = ((int)score, score - (int)score);
        var provider = MiscellaneousProvider.Instance;
        var fill = Color.Lerp(provider.GetBrainFillColour(low), provider.GetBrainFillColour(Math.Min(low + 1, BrainData.MaxBrainScore)), share);
        _brainFillShape.Style = BarStyle(fill);
        _UIBrainEnergyIcon.Color = Color.Lerp(
            provider.GetBrainEnergyColour(low), provider.GetBrainEnergyColour(Math.Min(low + 1, BrainData.MaxBrainScore)), share);
        _UIBrainAdornments.Set(Constants.FLOAT_STATE, (score - 1) * StatePerScore);
    }

    private void SetBrainNickname(bool useOld) => _BrainNickname.Text = WriteNickname(useOld);

    private static string WriteNickname(bool useOld)
    {
        var energy = useOld ? BrainData.GetLocalizedOldEnergyNickname() : BrainData.GetLocalizedEnergyNickname();
        var progress = useOld ? BrainData.GetLocalizedOldProgressNickname() : BrainData.GetLocalizedProgressNickname();
        return energy == "" || progress == "" ? "" : LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.BRAIN_NICKNAME, energy, progress);
    }

    /// <param name="delay">So long the points are still being counted.</param>
    private IEnumerator<Wait> UpdateBrainProgressStep(float delay)
    {
        yield return Wait.Seconds(delay);
        if (PointsNeeded <= 0)
            yield break;
        var (from, to) = (Brain.OldBrainScore, Brain.BrainScore);
        var isTop = to == BrainData.MaxBrainScore;
        var hasRisen = from != to;
        if (hasRisen || (isTop && BrainLogicStore.Instance.ConsumeReachedThresholdSignal()))
        {
            _UIBrainFill.MoveTo(1, BrainFillSpeed);
            if (isTop)
                _UIBrainFillFull.MoveTo(1, BrainFillSpeed);
            yield return Wait.Seconds(BrainFillSpeed);
            App.Tweens.Value(from, to, BrainFillSpeed, score =>
            {
                _UIBrain.SetProgress(score);
                PaintBrain(score);
            }).With(this);
            _UIBrainParticles.Play();
            (_UIBrainFill.Value, _UIBrainFillFull.Value) = (0, 0);
        }
        // Also to 0: a late frame may have left the bars on their way up.
        _UIBrainFill.MoveTo(DayProgress, BrainFillSpeed);
        _UIBrainFillFull.MoveTo(isTop ? DayProgress : 0, BrainFillSpeed);
        _UIBrain.RunGlow();
        if (!hasRisen && !Brain.HasPendingNicknameChange)
            yield break;
        // A rank waits for the buttons to have come, so that it has a moment of its own.
        var isNewRank = Brain.ProgressNickname != Brain.OldProgressNickname;
        if (isNewRank)
            yield return Wait.Seconds(RankDelay);
        _BrainNickname.RevealRichText(WriteNickname(useOld: false), 0.2f);
        if (isNewRank)
            CelebrateRank();
        Brain.AcknowledgeNicknameChange();
        Brain.AcknowledgeBrainScoreChange();
        Vor.Save();
    }

    /// <summary>There are four new ones in a player's life.</summary>
    private void CelebrateRank()
    {
        _BrainNickname.Node.Pulse(RankPulse, RankSeconds);
        _rankParticles.Node.At(0, 0.5f, _BrainNickname.TextSize.X / 2, 0);
        _rankParticles.Play();
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_01);
    }
}
