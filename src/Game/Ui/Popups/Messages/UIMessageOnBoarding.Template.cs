using System.Numerics;

namespace Tallowmere;

public sealed partial class UIMessageOnBoarding
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIMessageOnBoarding>(it =>
        {
            (it.KeepCached, it.IgnoreFocusMethods) = (true, true);
            (it.OverrideManagedSorting, it.OverrideSortValue) = (true, OnBoardingManager.MessageOrder);
        });
        // What the message speaks of can be pressed, and all else beside it closes the message.
        var ground = new Node("Background", root, active: false) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, OnBoardingManager.ShadeOrder + 1) }.Stretch();
        ground.Add<HitArea>(area => area.Margin = 2000);
        screen._BackgroundClose = ground.Add<PressBeside>();
        (screen._Container, var body) = Kit.Notice(root);
        screen._Container.CatchesPointer = true;
        body.Get<Column>()!.Spacing = 26;
        screen._MessageText = Kit.Text(body, "Message", "", 42, FontWeight.Bold);
        screen._MessageText.Balanced = true;
        screen._GotItButton = Kit.TextButton(body, "GotItButton", "", ButtonColor.Green, 46);
        screen._GotItButton.Node.Add<LayoutElement>(element => element.PreferredHeight = 108);
        var close = Kit.CloseButton(body);
        close.Node.Position = new Vector2(-8, -8);
        screen._CloseButtons.Add(close);
    }
}
