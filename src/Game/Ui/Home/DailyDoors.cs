namespace Tallowmere;

/// <summary>What the doors to the things of the day show, on every home screen.</summary>
internal static class DailyDoors
{
    private static GameStore Store => GameStore.Instance;

    /// <summary>The gift of today waits, or the next one is counted down to.</summary>
    public static void ShowDailyGift(this HomeButton door)
    {
        door.Node.Active = Exists(ScreenIDs.COMPOUND_SCREEN) && Store.IsDailyRewardAvailable();
        if (!door.Node.Active)
            return;
        door.Initialize();
        if (Store.GetDailyRewardCount() is > 0 and var gifts)
            door.SetupFill((float)Vor.UserData.CurrentDailyRewardIndex / gifts);
        if (Store.IsCurrentDailyCollected())
            door.ShowClock(Store.GetTimeUntilNextRewardSmall);
        else
            door.SetupBadge(1);
    }

    /// <summary>The phrase of the day, or else its seven levels.</summary>
    public static void ShowDailyChallenge(this HomeButton door)
    {
        var phrase = HiddenPhraseHandler.GetDayState();
        door.Node.Active = Store.IsDailyChallengeAvailable()
            && Exists(phrase == HiddenPhraseHandler.DayState.Available ? ScreenIDs.GAME_SCREEN : ScreenIDs.DAILY_CHALLENGE_SCREEN);
        if (!door.Node.Active)
            return;
        door.Initialize();
        var isSolved = phrase == HiddenPhraseHandler.DayState.CompletedToday;
        door.SetInteractable(!isSolved);
        door.Get<TextButton>()?.Initialize(isSolved ? LocalizationKeyEnum.DAILY_CLEARED : LocalizationKeyEnum.DAILY_CHALLENGE);
        // Gold is written on in brown, which can't be read on a door that is closed.
        door.Get<PressLook>()?.SetColor(isSolved ? ButtonColor.Leaf : ButtonColor.Gold);
        door.Get<TextButton>()?._Label.Color = Palette.OnButton(isSolved ? ButtonColor.Leaf : ButtonColor.Gold);
        if (isSolved)
            door.ShowClock(Store.DailyGameManager.GetTimeUntilNextChallengeSmall);
        else if (!Store.IsDailyChallengeCompleted())
            door.SetupQuietBadge(1);
    }

    private static bool Exists(UIScreen.ID screen) => App.Current.Templates.Has(screen.defaultTemplateName);
}
