namespace Tallowmere;

// Where it is known which place comes next, nobody waits for it later behind closed leaves.
public sealed partial class TransitionController
{
    // By then a page has all that it needs itself, and a window that is being resized its last size.
    private const float PaintAheadDelay = 0.5f;

    private readonly RoutineSlot _PaintAheadHandle = new();

    /// <summary>The place of the next level, seen from the page in front; null where it can't be known.</summary>
    private string? NextPlace
    {
        get
        {
            if (!Vor.ConfigData.BackgroundOn || !UIManager.Instantiated)
                return null;
            if (UIManager.Instance.IsTopScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN))
                return ImagesProvider.Instance.BackgroundDailyName;
            return UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) || UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN)
                ? BackgroundNameAt(Campaign?.GetSubChapterForLevel(Campaign.GetNextCampaignLevel()))
                : null;
        }
    }

    private void PaintAhead() => Run(_PaintAheadHandle, _PaintAhead(), StartMode.Replace);

    private IEnumerator<Wait> _PaintAhead()
    {
        yield return Wait.Seconds(PaintAheadDelay);
        yield return Wait.While(() => App.Background.IsBusy);
        if (NextPlace is { } name)
            ImagesProvider.Instance.GetBackground(name, FreeFallback);
    }

    /// <summary>A place is kept until its level begins. What is painted instead of a missing one is not, and nobody shows it yet.</summary>
    private static void FreeFallback(LevelBackground? found)
    {
        found?.Hold();
        found?.LetGo();
    }
}
