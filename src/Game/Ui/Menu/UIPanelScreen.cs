/*
 * Frames a single panel as a full screen: back button, coin counter and a slab with a header,
 * whose inside belongs to the subclass. Build creates the nodes and calls BuildPanel last; each
 * push then writes the titles, shows the coins and lets ShowPanel fill the rest. OnSetup must have
 * run before a push or a focus, since both use the Purse that it creates.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>A panel of the all-in-one menu on a screen of its own, with a title and the player's coins above it.</summary>
public abstract class UIPanelScreen : UIScreen
{
    private UIHeader _Header = null!;
    private IconButton _CoinCounter = null!;

    public override Sorting? Covered => Node.Sorting;

    protected abstract LocalizationKeyEnum Title { get; }

    protected virtual LocalizationKeyEnum Subtitle => LocalizationKeyEnum.None;

    protected Purse Purse { get; private set; } = null!;

    public static void Build<TScreen>(Node root) where TScreen : UIPanelScreen, new() => root.Add<TScreen>(screen =>
    {
        screen.KeepCached = true;
        Kit.Woodland(root);
        var back = Kit.IconButton(root, "BackButton", GenericIcons.Back);
        back.Node.At(0, 1, 40, -40);
        screen._CloseButtons.Add(back.Button);
        screen._CoinCounter = Kit.CoinButton(root, "Coins");
        screen._CoinCounter.Node.At(1, 1, -40, -52);
        var page = Kit.Slab(root, "Page");
        (page.AnchorMin, page.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        (page.OffsetMin, page.OffsetMax) = (new Vector2(-500, 70), new Vector2(500, -190));
        screen._Header = Kit.Header(page);
        screen._Header.Node.At(0.5f, 1, 0, -30).Sized(900, 104);
        // The header begins 30 below the slab's top and is 104 high, so it ends at 134; the inset
        // of 140 keeps the panel just clear of it.
        screen.BuildPanel(new Node("Panel", page).Stretch(16, 140, 16, 20));
    });

    public override void OnPush(Data? data)
    {
        _Header.SetupTitle(Title);
        _Header.SetupSubtitle(Subtitle);
        Purse.Show();
        ShowPanel();
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        // What a gift has brought meanwhile.
        Purse.Fill(Node);
    }

    public override void OnBackButton() => OnCloseButton();

    /// <summary>
    /// Wraps the counter that Build has made, so it can't run before Build's callback has set it.
    /// </summary>
    protected override void OnSetup() => Purse = new Purse(_CoinCounter);

    protected abstract void BuildPanel(Node parent);

    protected abstract void ShowPanel();
}
