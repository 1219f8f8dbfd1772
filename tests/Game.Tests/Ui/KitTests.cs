using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class KitTests : GameTest
{
    [Fact]
    public void A_button_shows_only_the_parts_that_are_filled_and_its_words_make_room_for_them()
    {
        var button = Kit.TextButton(new Node("Buttons"), "Play", "Onwards through the whole hollow", size: 60);
        button.Node.Sized(600, 120);
        App.Step();
        var room = button._Label.Node.Width;
        Assert.Equal((false, false, false), (button._LiteralContainer!.Active, button._SecondLabelContainer!.Active, button.Icon._IconMain!.Node.Active));

        button.SetIcon("art/coin");
        button.SetLiteral("+ 50");
        button.InitializeSecondLabel(LocalizationKeyEnum.FREE);
        App.Step();
        Assert.Equal((true, true, true), (button._LiteralContainer.Active, button._SecondLabelContainer.Active, button.Icon._IconMain.Node.Active));
        Assert.True(button._Label.Node.Width < room - 100);
        Assert.True(button._Label.Node.WorldRect.Max.X <= button._LiteralContainer.WorldRect.Min.X);
        Assert.True(button._LiteralContainer.WorldRect.Max.X <= button.Node.WorldRect.Max.X);
    }

    [Fact]
    public void Whatever_can_be_pressed_shows_that_it_has_the_keyboard()
    {
        var parent = new Node("Buttons");
        foreach (var button in (UIButton[])
            [Kit.TextButton(parent, "Words", "Play"), Kit.CoinButton(parent, "Coins"), Kit.Radio(parent, "Choice"),
                Kit.ToggleRow(parent, "Switch", "Music", ButtonColor.Green)])
        {
            App.Input.Focus.Move(button.Button);
            Assert.True(button.Node.FindDeep("FocusRim") is { ActiveInTree: true }, button.Node.Name);
            App.Input.Focus.Move(null);
            Assert.False(button.Node.FindDeep("FocusRim")!.Active);
        }
    }

    [Fact]
    public void Pages_keep_their_place_when_the_view_changes_and_a_dot_shows_and_turns_each()
    {
        var pages = Kit.Pages(new Node("Book"), "Pages");
        pages.Node.Sized(800, 400);
        var all = new[] { pages.AddPage("A"), pages.AddPage("B"), pages.AddPage("C") };
        App.Step();
        pages.Pager.GoTo(1, atOnce: true);
        pages.Node.Sized(500, 300);
        App.Step();
        Assert.Equal(pages.Pager.View.Node.WorldRect, all[1].WorldRect);
        Assert.Equal("010", string.Concat(Array.ConvertAll([.. pages.Dots!.Children], dot => dot.Get<ScrollPaginationToggle>()!._On!.Active ? 1 : 0)));
        var first = pages.Dots.Children[0].Get<Button>()!;
        first.Click();
        Assert.Equal((0, false), (pages.Pager.Page, first.CanFocus));
    }

    [Theory]
    [InlineData(0, 0.5f, 1)]
    [InlineData(500, 0.5f, 0)]
    [InlineData(-500, 1, 0)]
    public void A_balloon_points_at_its_place_and_stays_on_the_screen(float x, float leftRight, float topBottom)
    {
        var balloon = Kit.Balloon(new Node("Sky"), "Balloon");
        Kit.Text(balloon.Body, "Words", "Look here!");
        balloon.PointAt(new Vector2(x, 100), leftRight, topBottom);
        App.Step();
        var (rect, screen) = (balloon.Node.WorldRect, App.Screen.Size.X / 2);
        Assert.True(rect.Min.X > -screen && rect.Max.X < screen);
        Assert.Equal(topBottom > 0.5f, rect.Max.Y < 100);
        Assert.InRange(Math.Abs(balloon.Pointer.WorldPosition.X - x), 0, 100);
    }
}
