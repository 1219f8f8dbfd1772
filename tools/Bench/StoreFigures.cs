/*
 * Times the questions that screens put to the game store, and the frame in which a coin is spent
 * beside a frame without. Print builds a store on a headless host, at campaign level 2000 and with
 * a game manager chosen, since the questions are about that state. Ask handles each question alone
 * and prints nanoseconds and garbage for one call.
 */
using System.Diagnostics;

namespace Fernhollow.Bench;

/// <summary>What screens ask the game store in every frame, and what a spent coin costs the frame.</summary>
internal static class StoreFigures
{
    private const int Questions = 100_000;

    public static void Print()
    {
        using var folder = new TemporaryFolder();
        using var app = new App(new AppOptions { DataFolder = folder.FullPath });
        app.Log.Written += entry => Console.WriteLine(entry.Text);
        var host = new HeadlessHost(app);
        Vor.Initialize(autoRemoteFetch: false);
        var store = new Node("GameStore").Add<GameStore>();
        store.SetCampaignLevel(2000);
        store.PlayWith(store.SearchCampaignGameManager);

        Ask("the mode", () => store.GetCurrentGameMode() == GameMode.Daily);
        Ask("the state", () => store.IsGameRunning);
        Ask("the coins", () => store.GetWalletAmount(WALLET_TYPE.COINS) > 0);
        Ask("the next level", () => store.GetNextCampaignLevel() > 0);
        Ask("its place in the campaign", () => store.GetSubChapterForCurrentLevel() != null);
        Ask("whether a feature is open", () => Vor.daily_challenge_v2.availability_conditions.ShouldBeAvailableViaCampaign(1));

        var spend = Figures.Of(300, () =>
        {
            store.UseWalletElement(WALLET_TYPE.COINS, 1);
            host.Advance(HeadlessHost.FrameSeconds);
        }, warmUp: 300);
        // The same frame without the spending. The difference between the two figures is the price
        // of the coin.
        var rest = Figures.Of(300, () => host.Advance(HeadlessHost.FrameSeconds));
        Console.WriteLine($"a frame in which a coin is spent: {spend}");
        Console.WriteLine($"a frame without: {rest}");
    }

    private static void Ask(string what, Func<bool> question)
    {
        // An uncounted round, so that the first calls, with their compiling and lazy set-up, fall
        // outside both figures.
        for (var i = 0; i < Questions; i++)
            question();
        var best = double.MaxValue;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var run = 0; run < 10; run++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < Questions; i++)
                question();
            // The best of ten runs counts, as other work on the machine can only make a run
            // slower. A run of 5 ms is 50 ns for each of the 100,000 questions.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / Questions);
        }
        // Spread over the 1,000,000 questions of the ten runs by whole division: 24,000,000 bytes
        // print as 24, and less than a million in all prints as 0.
        var garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / (10 * Questions);
        Console.WriteLine(FormattableString.Invariant($"{what}: {best:0} ns, {garbage} bytes of garbage"));
    }
}
