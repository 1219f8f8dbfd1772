using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class TabsScreenTests : ScreenTest
{
    [Fact]
    public void Tabs_and_panels_turn_together_and_begin_anew_with_each_push()
    {
        App.Templates.AddScreen(Id("Tabs"), TabsScreen.Build);
        Stack.QueuePush(Id("Tabs"));
        Wait();
        var screen = Stack.GetScreen<TabsScreen>(Id("Tabs"))!;
        Assert.Equal("100", screen.Chosen);

        screen._Tabs[2].Button.Click();
        Wait();
        Assert.Equal((2, "001"), (screen._PanelsScroll.Page, screen.Chosen));
        screen._PanelsScroll.GoTo(1);
        Wait();
        Assert.Equal("010", screen.Chosen);

        Stack.QueuePop();
        Wait();
        Stack.QueuePush(Id("Tabs"));
        Wait();
        Assert.Equal((0, "100"), (screen._PanelsScroll.Page, screen.Chosen));
    }

    private sealed class TabsScreen : UITabsScreen<HitArea>
    {
        /// <summary>A digit for each tab, 1 for the one that looks chosen.</summary>
        public string Chosen => string.Concat(_Tabs.ConvertAll(tab => tab.Node.Get<Animator>()!.GetFloat(Constants.FLOAT_STATE)));

        public static void Build(Node root)
        {
            var screen = root.Add<TabsScreen>(it => it.KeepCached = true);
            var view = Kit.Scroll(root, "Panels", vertical: false);
            view.Node.Sized(800, 500);
            view.Content.Sized(2400, 500);
            screen._PanelsScroll = view.Node.Add<Pager>(pager => pager.View = view);
            for (var i = 0; i < 3; i++)
            {
                screen._Tabs.Add(Kit.Tab(root, $"Tab{i}"));
                screen._Panels.Add(new Node($"Panel{i}", view.Content).At(0, 0.5f, i * 800, 0, new Vector2(0, 0.5f)).Sized(800, 500).Add<HitArea>());
            }
        }

        protected override void SetupAllTabs(bool initialize)
        {
            for (var i = 0; i < _Tabs.Count; i++)
                SetupTab(i, LocalizationKeyEnum.OK, initialize);
        }
    }
}
