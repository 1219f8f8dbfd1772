using Fernhollow.Engine;
using Tallowmere;
using ZuzoroRividaDuv;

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

    [Fact]
    public void Saving_battery_draws_half_the_frames_too()
    {
        Vor.Initialize(false);
        Vor.ConfigData.BatterySavingOn = true;
        Begin(16000);
        Assert.Equal(30, App.TargetFrameRate);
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
