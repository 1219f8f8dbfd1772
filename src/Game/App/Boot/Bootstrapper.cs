using System.Threading;
using System.Threading.Tasks;

namespace Tallowmere;

/// <summary>
/// Brings the game from nothing to its first screen: gets the services ready in the right order behind the splash, while the
/// game's own scene is built, and hands over to the game store. When something fails, the player is told and can try again.
/// </summary>
public sealed partial class Bootstrapper : Component
{
    private readonly CancellationTokenSource _Cts = new();
    private List<BootInitStep> _BootSteps = [];
    private SceneLoad? _GameScene;

    public AnalyticsManager _AnalyticsManager { get; init; } = new(new FirebaseLogger(), new FacebookLogger(), new HMSLogger());
    public AppsFlyerManager _AppsFlyerManager { get; init; } = new();
    public StatisticsStore _StatisticsStore { get; init; } = new();
    public BrainLogicStore _BrainLogicStore { get; init; } = new();
    public AvatarStore _AvatarStore { get; init; } = new();

    /// <summary>Without one the game starts just as well, but nobody sees it.</summary>
    public SplashManager? _SplashManager { get; init; }

    /// <summary>Ends when the records have been prepared, well or not.</summary>
    public Task _Records { get; init; } = Task.CompletedTask;

    /// <summary>Seconds of a short pause, in which the splash can move between two heavy steps.</summary>
    public float _Delay { get; init; } = 0.1f;

    protected override void OnCreate()
    {
        App.TargetFrameRate = QualityManager.FullFrameRate;
        BootErrorLogger.LogPreviousErrors();
    }

    protected override void OnStart() => StartGame(_Cts.Token);

    protected override void OnDestroy()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        _Cts.Cancel();
    }

    private async void StartGame(CancellationToken cancel)
    {
        try
        {
            BuildPipeline();
            var aggregator = new BootProgressAggregator(_BootSteps);
            aggregator.OnProgress += (progress, _) => FillLoadingBar(progress);
            _GameScene = App.Scenes.Load(Constants.GameScene, allowActivation: false);
            await Task.WhenAny(_Records).WaitAsync(cancel);
            await BootInitPipeline.RunAsync(_BootSteps, aggregator, cancel);
            await RunUIStepAsync(cancel);
            await RunFillAndLaunchAsync(cancel);
        }
        catch (OperationCanceledException) when (cancel.IsCancellationRequested)
        {
            // The game has been closed, or has taken over already.
        }
        catch (Exception error)
        {
            RecoverFromBootFailure(error);
        }
    }

    /// <summary>The bar only ever fills, whoever tells how far the start is.</summary>
    private void FillLoadingBar(float progress)
    {
        if (_SplashManager != null && progress > _SplashManager.GetLoadingBarProgress())
            _SplashManager.UpdateLoadingBar(progress);
    }

    /// <summary>Steps that still run are called off, and the player decides what comes next.</summary>
    private void RecoverFromBootFailure(Exception error)
    {
        _Cts.Cancel();
        BootFailure.Report("Bootstrap.Start", error);
    }
}
