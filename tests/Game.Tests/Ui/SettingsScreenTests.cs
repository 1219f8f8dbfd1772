using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

public sealed class SettingsScreenTests : LevelTest
{
    private static readonly string[] Switches = ["Music", "Sounds", "Ambience", "BatterySaving", "ScreenShake"];

    protected override bool ShowsBoard => true;

    private static bool[] Stored
    {
        get
        {
            var config = Vor.ConfigData;
            return [config.MusicOn, config.SoundEffectsOn, config.AmbientSoundEffectsOn, config.BatterySavingOn, config.ScreenShakeOn];
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_switch_is_kept_wherever_it_was_changed(bool inLevel)
    {
        if (inLevel)
            Start(4);
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(1);
        // Nobody shows any.
        Assert.Null(Host.Find("Notifications"));
        var before = Stored;
        foreach (var name in Switches)
        {
            Assert.True(Host.Tap(Host.Find(name)!));
            Host.Advance(0.5);
        }
        var after = Stored;
        Assert.Equal(Array.ConvertAll(before, static isOn => !isOn), after);
        Kill();
        Assert.Equal(after, Stored);
    }

    [Fact]
    public void Another_picture_quality_counts_when_it_is_confirmed()
    {
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(1);
        var (slider, confirm) = (Host.Find("Quality/Level")!.Get<Slider>()!, Host.Find("Quality/Confirm")!.Get<Button>()!);
        var before = QualityManager.Instance.QualityLevel;
        Assert.False(confirm.Interactable);
        slider.Value = (int)QualityLevel.Low;
        Assert.Equal((before, true), (QualityManager.Instance.QualityLevel, confirm.Interactable));
        Host.Tap(confirm.Node);
        Host.Advance(1);
        Assert.Equal((QualityLevel.Low, false), (QualityManager.Instance.QualityLevel, confirm.Interactable));
        Restart();
        Assert.Equal(QualityLevel.Low, QualityManager.Instance.QualityLevel);
    }
}
