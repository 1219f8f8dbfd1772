using Fernhollow.Game.Tests.Map;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Transitions;

/// <summary>A game store with covers and backgrounds in front of a shrill ground, and a campaign of three places.</summary>
public abstract class TransitionTest : BackgroundTest, ICampaignPlaces
{
    protected TransitionTest()
    {
        WritePictures("local/01", "1_1", "1_2", "1_3");
        WritePictures("local/daily", "Generic_Nature");
        WritePictures("local/fallback", "Fallback");
        App.Renderer.Background = Ground;
        new Node("GameStore").Add<GameStore>();
        new Node("Quality").Add<QualityManager>();
        TransitionController.Build(new Node("Transitions"));
        Controller = App.Scenes.FindFirst<TransitionController>()!;
        Controller.Campaign = this;
        Host.Advance(0.1);
    }

    protected static Color Ground => "#FF00FF";

    protected TransitionController Controller { get; }

    protected string? Place { get; set; } = "1_1";

    bool ICampaignPlaces.InSearchCampaignMode => true;

    WSSubChapter? ICampaignPlaces.GetCurrentSubChapter() => PartAt(Place);

    WSSubChapter? ICampaignPlaces.GetSubChapterForLevel(int levelIndex) => PartAt(levelIndex is > 0 and < 4 ? $"1_{levelIndex}" : null);

    protected bool IsCovered => Host.Find("Boughs") != null;

    /// <summary>The background that is seen; the one that fades in, if any.</summary>
    protected string Seen => (Host.Find("NextLevel") ?? Host.Find("Level"))?.Get<LevelBackgroundView>()!.Background?.Name ?? "none";

    private static WSSubChapter? PartAt(string? place) =>
        place == null ? null : new WSSubChapter("1", new WSTitle("Hills"), place[^1] - '0', place[^1] - '0', place);

    protected static void Send<T>(T happening) where T : IFluxEvent => Dispatcher.Dispatch(happening);

    /// <summary>Starts a level as the game does: behind the cover.</summary>
    protected void StartLevel()
    {
        Send(new SendTransitionToForegroundEvent());
        Send(new ShowTransitionEvent(false));
        Host.Advance(0.4);
        Send(new InitializeShuffleGameEvent());
        Send(new SendTransitionToBackgroundEvent());
        Send(new HideTransitionEvent(true));
    }
}
