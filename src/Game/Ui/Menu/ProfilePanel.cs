using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>The player's face and name, how awake the mind is, and how far everything has come.</summary>
public sealed partial class ProfilePanel : ScrollPanel
{
    private static readonly (LocalizationKeyEnum Name, Func<GameStore, int> Value)[] Statistics =
    [
        (LocalizationKeyEnum.WORDS_FOUND, static _ => Vor.UserData.GetTotalWordsFound()),
        (LocalizationKeyEnum.CAMPAIGN_MODE, static store => store.SearchCampaignGameManager.LastCompletedLevelNumber),
        (LocalizationKeyEnum.DAILY_TIME_ATTACK, static store => store.SearchCompetitiveGameManager.LastCompletedLevelNumber),
        (LocalizationKeyEnum.BLOCKS_MODE, static store => store.BlocksCampaignGameManager.LastCompletedLevelNumber),
        (LocalizationKeyEnum.DRAG_MODE, static store => store.ShuffleQuotesGameManager.LastCompletedLevelNumber),
    ];

    public override void OnScreenPush()
    {
        _Avatar.Name = AvatarStore.GetSprite(Vor.AvatarData.CurrentAvatar) ?? "";
        _AvatarBadge.Active = !Vor.AvatarData.VisitedNewAvatar;
        _UsernameField.Text = "";
        _UsernamePlaceholder.Text = Vor.UserData.Username;
        _PointsValue.Text = ((long)Vor.UserData.GetGamePoints()).Grouped();
        for (var i = 0; i < Statistics.Length; i++)
            _statValues[i].Text = ((long)Math.Max(0, Statistics[i].Value(GameStore.Instance))).Grouped();
        ShowBrain();
    }

    public override void OnScreenPop() => _BrainIcon.Hide();

    private void ShowBrain()
    {
        var brain = Vor.BrainData;
        // Elsewhere the two stand in one line, where some languages write one of them small.
        _BrainTitle.Text = Utilities.CapitalizeFirstLetter(BrainData.GetLocalizedEnergyNickname());
        _BrainRank.Text = Utilities.CapitalizeFirstLetter(BrainData.GetLocalizedProgressNickname());
        var goal = Vor.brain_points.points_needed_to_increase_delta;
        _BrainEnergyFill.Value = goal > 0 ? Math.Clamp((float)brain.DailyGamePoints / goal, 0, 1) : 0;
        if (MiscellaneousProvider.Instantiated)
        {
            var color = MiscellaneousProvider.Instance.GetBrainEnergyColour(brain.BrainScore);
            _BrainEnergyFill.Fill.Get<Shape>()!.Style = new ShapeStyle(Color.Lerp(color, Color.White, 0.3f), color);
        }
        _BrainIcon.Show();
        _BrainIcon.SetProgress(brain.BrainScore);
    }

    private static void OnEditAvatarButton() => UIManager.Instance.QueuePush(ScreenIDs.AVATAR_SELECTION_SCREEN);

    /// <summary>Whoever turns to something else has said it; Escape takes it back.</summary>
    private void OnUsernameLeft(string name)
    {
        if (App.Input.WasPressed(Key.Escape))
            _UsernameField.Text = "";
        else
            OnUsernameSubmit(name);
    }

    private void OnUsernameSubmit(string name)
    {
        // Who typed nothing keeps the name.
        if (string.IsNullOrWhiteSpace(name))
            return;
        _UsernameField.Text = "";
        var isValid = UsernameProvider.IsNameValid(name);
        if (isValid)
        {
            GameStore.Instance.ChangeUsername(name);
            _UsernamePlaceholder.Text = Vor.UserData.Username;
        }
        var answer = isValid ? LocalizationKeyEnum.USERNAME_UPDATED : LocalizationKeyEnum.INVALID_USERNAME;
        GameStore.Instance.ShowQuickMessage(new QuickMessageData(answer) { AnimateText = true });
    }
}
