using System.Linq;

namespace Fernhollow.Game.Tests.Ui;

public sealed class AvatarScreenTests : ScreenTest
{
    public AvatarScreenTests() => new AvatarStore().Initialize();

    private static AvatarData Avatars => Vor.AvatarData;

    private static List<AvatarEnum> Order => AvatarStore.Instance.GetOrderedUnlockList();

    [Fact]
    public void Those_that_come_first_stand_near_the_top_and_everybody_has_a_place()
    {
        var grid = AvatarGridOrder.BuildSemiRandomGridOrder(Order, 7);
        Assert.Equal(grid, AvatarGridOrder.BuildSemiRandomGridOrder(Order, 7));
        Assert.NotEqual(grid, AvatarGridOrder.BuildSemiRandomGridOrder(Order, 8));
        Assert.Equal(Order.Order(), grid.Order());
        for (var i = 0; i < Order.Count; i++)
            Assert.InRange(grid.IndexOf(Order[i]), 0, 15 + i / 6 * 6);
    }

    [Fact]
    public void No_costume_is_cut_off_by_the_edge_of_its_drawing()
    {
        foreach (var avatar in AvatarStore.GetAllAvatars())
        {
            using var picture = App.Current.Pictures.Get(AvatarStore.GetSprite(avatar)!).InSquare(256);
            var last = picture.Width - 1;
            for (var i = 0; i <= last; i++)
                Assert.True((picture.GetPixel(i, 0).Alpha | picture.GetPixel(i, last).Alpha | picture.GetPixel(0, i).Alpha | picture.GetPixel(last, i).Alpha) == 0,
                    $"{avatar}");
        }
    }

    [Fact]
    public void A_won_avatar_can_be_worn_and_others_can_not()
    {
        Avatars.AdvanceToNextReward(Order[0]);
        Avatars.NextAvatarReward = AvatarStore.Instance.GetInProgressAvatar();
        Stack.QueuePush(new(nameof(UIProfileScreen)));
        Wait();
        var badge = Stack.GetTopScreen()!.Node.GetBelow<ProfilePanel>()!.Node.FindDeep("Badge")!;
        Assert.True(badge.ActiveInTree);
        Stack.QueuePush(ScreenIDs.AVATAR_SELECTION_SCREEN);
        Wait();
        var list = Stack.GetTopScreen()!.Node.GetBelow<AvatarScrollerController>()!;
        var seen = new HashSet<string>();
        for (var row = 0; row < list._Scroller.Count(); row++)
        {
            list._Scroller.JumpTo(row);
            foreach (var cell in list.Node.GetAllBelow<AvatarRowView>())
            {
                seen.Add(cell.Node.FindDeep("Picture")!.Get<Picture>()!.Name);
                cell.Get<Button>()!.Click();
                Wait(0.5);
            }
        }
        Assert.Equal(Order.Count + 1, seen.Count);
        Assert.Equal((Order[0], false), (Avatars.CurrentAvatar, Avatars.VisitedNewAvatar));
        Stack.OnBackButton();
        Wait();
        Assert.Equal((true, false), (Avatars.VisitedNewAvatar, badge.ActiveInTree));
    }

    [Fact]
    public void The_brain_that_was_chosen_is_kept_when_its_page_closes()
    {
        var chosen = Order[0];
        Stack.QueuePush(ScreenIDs.BRAIN_AVATAR_SELECTION_SCREEN);
        Wait();
        Assert.Equal("Choose a brain", Stack.GetTopScreen()!.Node.GetBelow<UIHeader>()!._Subtitle!.Characters);
        ((UIBrainAvatarScreen)Stack.GetTopScreen()!).OnAvatarClicked(chosen);
        Stack.OnBackButton();
        Wait();
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        Assert.Equal(chosen, Avatars.CurrentAvatar);
    }

    [Fact]
    public void A_press_ends_the_reveal_once_it_was_seen()
    {
        Stack.QueuePush(ScreenIDs.AVATAR_UNLOCK_SCREEN);
        Wait(0.4);
        Press();
        Assert.NotNull(Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN));
        Press();
        Assert.Null(Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN));

        void Press()
        {
            App.Input.Press(Pointer.Mouse, default);
            App.Input.Release(Pointer.Mouse, default);
            Wait(0.5);
        }
    }

    [Theory]
    [InlineData(-1, "You’ve won them all")]
    [InlineData(0, "Your next avatar")]
    [InlineData(1, "Your next avatar")]
    [InlineData(2, "Your next avatar")]
    [InlineData(40, "Your next avatar")]
    public void The_reveal_goes_by_itself_however_many_are_left(int left, string next)
    {
        var won = Order[0];
        var following = left < 0 ? AvatarEnum.None : Order[^1];
        Avatars.UnlockedAvatars.AddRange(Order.SkipLast(left + 1));
        Avatars.NextAvatarReward = following;
        var data = new UIScreen.Data((Constants.DataUnlockedAvatar, won), (Constants.DataNewUnlockAvatar, following));
        Stack.QueuePush(ScreenIDs.AVATAR_UNLOCK_SCREEN, data);
        Wait(1.8);
        Assert.Equal((AvatarStore.GetSprite(won), 1), Shown());
        Assert.StartsWith("You won", Said(), StringComparison.Ordinal);
        Wait(0.5);
        Assert.StartsWith(next, Said(), StringComparison.Ordinal);
        Wait(0.5);
        Assert.Equal(left > 1 ? (AvatarStore.GetSprite(following), 0) : (AvatarStore.GetSprite(won), 1), Shown());
        // The words about the next one are read before it goes.
        Wait(0.7);
        Assert.NotNull(Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN));
        Wait(2);
        Assert.Null(Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN));

        static string Said() => Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN)!.Node.FindDeep("Subtitle")!.Get<Label>()!.Characters;

        static (string?, float) Shown() => Stack.GetScreen(ScreenIDs.AVATAR_UNLOCK_SCREEN)!.Node.FindDeep("Avatar")!.Get<Picture>() is { } it
            ? (it.Name, it.Amount) : default;
    }
}
