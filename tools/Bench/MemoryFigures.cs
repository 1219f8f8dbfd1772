using System.Diagnostics;
using Fernhollow.Engine;
using Kestrelkit.Flux;
using Tallowmere;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Bench;

/// <summary>What an hour of changing levels, screens and themes leaves in memory. Nobody sees it, so it takes two minutes.</summary>
internal sealed class MemoryFigures : ICampaignPlaces
{
    private const int Minutes = 60;
    private const int Chapters = 40;

    private static readonly UIScreen.ID[] Screens = [ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN];

    private int _level;

    public bool InSearchCampaignMode => true;

    public WSSubChapter GetCurrentSubChapter() => GetSubChapterForLevel(_level);

    public WSSubChapter GetSubChapterForLevel(int levelIndex) =>
        new("1", new WSTitle(""), levelIndex, levelIndex, $"{1 + levelIndex % Chapters}_{1 + levelIndex / Chapters % 3}");

    public static void Print()
    {
        using var folder = new EmptyFolder();
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = folder.Path });
        var host = new HeadlessHost(game.App);
        game.Start();
        host.Advance(6);
        var places = new MemoryFigures();
        game.App.Scenes.FindFirst<TransitionController>()!.Campaign = places;
        for (var minute = 0; minute <= Minutes; minute++)
        {
            if (minute % 10 == 0)
                Console.WriteLine($"after {minute,2} minutes: {Measure()}");
            for (var i = 0; i < 6; i++)
                places.PlayOn(host);
        }
    }

    /// <summary>Ten seconds: a level, a window over it, another theme.</summary>
    private void PlayOn(HeadlessHost host)
    {
        _level++;
        Send(host, new SendTransitionToForegroundEvent());
        Send(host, new ShowTransitionEvent(true));
        Send(host, new InitializeShuffleGameEvent());
        Send(host, new SendTransitionToBackgroundEvent());
        Send(host, new HideTransitionEvent(true));
        Send(host, new ScreenshotShowEvent(ScreenCaptureType.FullScreen));
        UIManager.Instance.QueuePush(Screens[_level % Screens.Length]);
        Look(host);
        Send(host, new ChangedThemeEvent((Theme)(_level % 3)));
        AudioManager.PlayMusic(_level % 2 == 0 ? MusicKeysEnum.Music_Home : MusicKeysEnum.Music_Game);
        Send(host, new ScreenshotHideEvent());
        UIManager.Instance.QueuePop();
        Look(host);
    }

    private static void Send<T>(HeadlessHost host, T happening) where T : IFluxEvent
    {
        Dispatcher.Dispatch(happening);
        Look(host);
    }

    private static void Look(HeadlessHost host)
    {
        for (var i = 0; i < 4; i++)
        {
            host.Advance(0.25);
            host.Picture().Dispose();
        }
    }

    private static string Measure()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        using var process = Process.GetCurrentProcess();
        return $"{process.WorkingSet64 >> 20} MB, of which {GC.GetTotalMemory(false) / 1048576.0:0.0} MB are the game's own objects";
    }
}
