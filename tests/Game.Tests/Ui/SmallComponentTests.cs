using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class SmallComponentTests : GameTest
{
    [Theory]
    [InlineData("Short break", "Back soon", "#FF0000", "<color=#FF0000>Short break</color>\nBack soon")]
    [InlineData("", "Back soon", "#FF0000", "\nBack soon")]
    [InlineData("Short break", "", "green", "<color=#66FF81FF>Short break</color>")]
    public void A_break_is_announced_in_two_lines(string first, string second, string highlight, string text)
    {
        var overlay = MakeOverlay();
        overlay._MessageColourHighlight = highlight;
        overlay.Show(first, second, 1, null);
        Assert.Equal(text, overlay._MessageText.Text);
    }

    [Fact]
    public void The_advertisement_follows_once_however_often_it_is_announced()
    {
        var overlay = MakeOverlay();
        var calls = "";
        overlay.Show("A", "", 0.5f, () => calls += "first");
        Wait(0.3);
        overlay.Show("B", "", 0.5f, () => calls += "second");
        Wait(0.4);
        Assert.Equal((1, ""), (overlay.Node.Opacity, calls));
        Wait(0.12);
        Assert.Equal("second", calls);
        Assert.True(overlay.Node.Active);
        Wait(1);
        Assert.Equal((false, "second"), (overlay.Node.Active, calls));
    }

    [Fact]
    public void A_quest_says_how_far_it_is_and_how_long_it_lasts()
    {
        var quest = QuestItem.Build(new Node("Quests"));
        var (claimed, hours) = ("", 3);
        quest.Initialize(LocalizationKeyEnum.MISSION_FIND_WORDS, "#3F9BE0", GenericIcons.Search, 1, 0, () => claimed += "first");
        Assert.False(quest._BarFill.Node.Active);
        quest.Initialize(LocalizationKeyEnum.MISSION_FIND_WORDS, "#3F9BE0", GenericIcons.Search, 25, 20, () => claimed += "second");
        quest.SetCountdown(() => $"{hours} h");
        hours = 2;
        Wait(0.1);
        quest._ClaimButton!.Click();
        Assert.Equal((true, 1, "20/20", "2 h", "second"), (quest._BarFill.Node.Active, quest._BarFill.Value, quest._BarCounter.Text, quest._TimeLabel!.Text, claimed));
        quest.SetHeight(300, instant: false);
        Wait(0.3);
        Assert.Equal(300, quest.Node.Get<LayoutElement>()!.LeastHeight);
    }

    [Fact]
    public void Things_at_different_depths_follow_the_tilt()
    {
        App.Device.Gravity = new Vector3(0, 0, -1);
        var (near, locked) = (new Node("Near") { Position = new Vector2(10, 20) }, new Node("Locked") { Position = new Vector2(10, 20) });
        new Node("Parallax").Add<GyroUIParallax>(parallax => parallax.elements.AddRange(
        [
            new GyroUIParallaxItem(near) { deltaTranslation = 100, deltaRotation = 60 },
            new GyroUIParallaxItem(locked)
            {
                deltaTranslation = 100, deltaRotation = 60, lockPositionX = true, lockPositionY = true, lockRotationX = true, lockRotationY = true,
            },
        ]));
        App.Step();
        App.Device.Gravity = new Vector3(1, -0.5f, 0);
        App.Step();
        Assert.Equal((new Vector2(110, -30), 0.5f), (near.Position, MathF.Round(near.Scale.X, 3)));
        Assert.Equal((new Vector2(10, 20), Vector2.One), (locked.Position, locked.Scale));
    }

    [Fact]
    public void A_clip_may_ask_for_what_isnt_there()
    {
        var calls = 0;
        var listener = new Node("Title").Add<AnimationEventListener>(it => it.Actions = [() => calls++, null]);
        for (var i = 0; i < 3; i++)
            listener.ExecuteAction(i);
        Assert.Equal(1, calls);
    }

    private static AdBreakOverlay MakeOverlay()
    {
        var node = new Node("Overlay");
        AdBreakOverlay.Build(node);
        return node.Get<AdBreakOverlay>()!;
    }
}
