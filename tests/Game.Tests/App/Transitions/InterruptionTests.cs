namespace Fernhollow.Game.Tests.Transitions;

/// <summary>Everything at once, in any order: whatever interrupts what, it all comes to an end.</summary>
public sealed class InterruptionTests : TransitionTest
{
    private readonly Action[] _happenings;
    private Random _chance = new(0);
    private int _wanted;
    private int _started;

    public InterruptionTests()
    {
        QualityManager.Instance.Initialize();
        ScreenCapture.Build(new Node("ScreenCapture"));
        _happenings =
        [
            () => Send(new ShowTransitionEvent(Heads)),
            () => Send(new HideTransitionEvent(Heads)),
            () => Send(new SendTransitionToForegroundEvent()),
            () => Send(new SendTransitionToCustomForegroundEvent(10)),
            () => Send(new SendTransitionToBackgroundEvent()),
            () => Send(new ShowFinishTransitionEvent()),
            () => Send(new HideFinishTransitionEvent()),
            () => Send(new ShowMenuTransitionEvent()),
            () => Send(new HideMenuTransitionEvent()),
            () => Send(new ScreenshotShowEvent(Heads ? ScreenCaptureType.GameBoard : ScreenCaptureType.FullScreen)),
            () => Send(new ScreenshotHideEvent()),
            () => Send(new ChangedThemeEvent((Theme)_chance.Next(3))),
            () => Send(new BackgroundVisiblityChangedEvent(Heads)),
            () => Send(new ForceDailyBackgroundEvent()),
            () => QualityManager.Instance.SetQualityLevel(Heads ? QualityLevel.Very_Low : QualityLevel.High),
            () => Host.Resize(Heads ? 135 : 400, 240),
            BeginLevel,
            BeginLevel,
            ChangeCategory,
            ChangeCategory,
        ];
    }

    private bool Heads => _chance.Next(2) == 0;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_interrupts_what_it_all_comes_to_an_end(int seed)
    {
        _chance = new Random(seed);
        Logged.Clear();
        Host.Resize(135, 240);
        for (var i = 0; i < 200; i++)
        {
            _happenings[_chance.Next(_happenings.Length)]();
            Host.Advance(_chance.NextDouble() * _chance.NextDouble() * 0.6);
        }
        Send(new HideFinishTransitionEvent());
        Send(new HideMenuTransitionEvent());
        Send(new ScreenshotHideEvent());
        Host.Advance(30);
        Assert.Equal(_wanted, _started);
        foreach (var passing in new[] { "Boughs", "LastLevel", "NextLevel", "GoldenLight", "Stillness", "Picture" })
            Assert.Null(Host.Find(passing));
        for (var i = 0; i < 400; i++)
            Assert.False(App.Pictures.Has($"capture-{i}"));

        (Place, Vor.ConfigData.BackgroundOn) = ("1_2", true);
        StartLevel();
        Host.Advance(2);
        Assert.Equal("1_2", Seen);
        Assert.DoesNotContain(Logged, text => text.Contains("xception", StringComparison.Ordinal));
    }

    private void BeginLevel()
    {
        Place = _chance.Next(5) is > 0 and < 4 and var number ? $"1_{number}" : null;
        Send(new InitializeShuffleGameEvent());
    }

    private void ChangeCategory()
    {
        _wanted++;
        Send(new ChangeBackgroundEvent(_chance.Next(5), () => _started++, Heads));
    }
}
