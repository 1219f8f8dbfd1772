namespace Fernhollow.Game.Tests;

public sealed class QualityTests : GameTest
{
    [Theory]
    [InlineData(6000, "", QualityLevel.Very_High)]
    [InlineData(5001, "Mali-G52", QualityLevel.Very_High)]
    [InlineData(5000, "", QualityLevel.Medium)]
    [InlineData(4001, "Mali-G52", QualityLevel.Medium)]
    [InlineData(4000, "mali", QualityLevel.Medium)]
    [InlineData(4000, "Mali-G52", QualityLevel.Low)]
    [InlineData(3000, "", QualityLevel.Low)]
    [InlineData(2000, "", QualityLevel.Very_Low)]
    public void The_first_start_looks_at_the_machine(int memory, string graphics, QualityLevel expected)
    {
        var manager = Begin(memory, graphics);
        Assert.Equal((expected, expected), (manager.QualityLevel, manager.DefaultLevel));
        Assert.Equal(expected == QualityLevel.Very_Low ? 30 : 60, App.TargetFrameRate);
    }

    [Fact]
    public void A_machine_whose_processor_draws_gets_a_game_that_stays_smooth()
    {
        App.Device.IsDrawnByProcessor = true;
        Assert.Equal(QualityLevel.Medium, Begin(16000).QualityLevel);
    }

    [Theory]
    [InlineData(16, 3600, 32000, 8000, 50, "NVIDIA GeForce RTX 3060", "NVIDIA Corporation", 5)]
    [InlineData(8, 2000, 8000, 2000, 50, "Mesa Intel(R) UHD Graphics", "Intel", 4)]
    [InlineData(4, 1800, 4000, 1000, 40, "Mali-G52", "ARM", 3)]
    [InlineData(2, 0, 2000, 0, 35, "", "", 1)]
    [InlineData(2, 1000, 2000, 0, 35, "", "", 2)]
    public void All_parts_of_a_machine_count(int cores, int speed, int memory, int graphicsMemory, int shaders, string name, string vendor, int level) =>
        Assert.Equal(level, DeviceQualityDetector.DetectDeviceQuality(new Device
        {
            ProcessorCount = cores, ProcessorMegahertz = speed, MemoryMegabytes = memory, GraphicsMegabytes = graphicsMemory,
            ShaderLevel = shaders, GraphicsName = name, GraphicsVendor = vendor,
        }));

    [Fact]
    public void A_choice_stays_and_a_weak_machine_draws_half_the_frames_at_every_start()
    {
        Begin(1500).SetQualityLevel(QualityLevel.High);
        Restart();
        var manager = Begin(16000);
        Assert.Equal((QualityLevel.High, QualityLevel.Very_Low, 30), (manager.QualityLevel, manager.DefaultLevel, App.TargetFrameRate));
        manager._MinimumCategoryTweenLevel = QualityLevel.Medium;
        Assert.True(manager.IsMinimumCategoryTweenQuality(useDefaultValue: false));
        Assert.False(manager.IsMinimumCategoryTweenQuality(useDefaultValue: true));
    }

    [Theory]
    [InlineData(16000, 60)]
    [InlineData(1500, 30)]
    public void Saving_battery_draws_half_the_frames_too(int memory, int rateWithout)
    {
        Vor.Initialize(false);
        new Node("GameStore").Add<GameStore>();
        Vor.ConfigData.BatterySavingOn = true;
        Begin(memory);
        Assert.Equal(30, App.TargetFrameRate);
        Dispatcher.Dispatch(new SwitchBatterySavingSettingEvent());
        Assert.Equal(rateWithout, App.TargetFrameRate);
    }

    [Fact]
    public void Three_slow_looks_in_a_row_lower_the_level_but_never_to_none()
    {
        var manager = Begin(2500);
        manager._FPSDecreaseCheck = true;
        manager.InitializeFPSCheck();
        foreach (var rate in new[] { 34, 34, 40, 34, 34 })
            Run(rate);
        manager.ApplyPendingQualityChange();
        Assert.Equal(QualityLevel.Low, manager.QualityLevel);
        Run(34);
        manager.ApplyPendingQualityChange();
        Assert.Equal(QualityLevel.Very_Low, manager.QualityLevel);
        manager.ApplyPendingQualityChange();
        Assert.Equal(QualityLevel.Very_Low, manager.QualityLevel);

        void Run(int rate)
        {
            for (var i = 0; i < 5 * rate; i++)
                App.Step(1.0 / rate);
        }
    }

    private QualityManager Begin(int memory, string graphics = "")
    {
        (App.Device.MemoryMegabytes, App.Device.GraphicsName) = (memory, graphics);
        var manager = new Node("QualityManager").Add<QualityManager>();
        manager.Initialize();
        return manager;
    }
}
