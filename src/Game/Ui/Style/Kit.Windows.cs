using System.Numerics;

namespace Tallowmere;

// What popups are made of.
public static partial class Kit
{
    private const float WindowPadding = 50;
    private const float PageWidth = 1000;

    // Room for the window's shadow, and for what grows behind it.
    private const float BesideWindow = 90;
    private const float AboveWindow = 130;

    /// <summary>
    /// The window of a popup, over a layer that dims the screen behind it. What is put into it stands in a column, and the window
    /// is as high as that.
    /// </summary>
    public static Node Window(UIPopup popup, float width = 940)
    {
        popup._BackgroundOverlay = Dim(popup.Node);
        // What moves is larger than the window, so that it can be drawn from a picture with all that sticks out.
        var moving = new Node(ScreenMotion.Window, popup.Node) { IsStill = true }.Sized(width + 2 * BesideWindow, 0);
        moving.Add<Column>(column => (column.Padding, column.StretchAcross) = (new Padding(BesideWindow, AboveWindow), true));
        moving.Add<SizeFitter>(fitter => fitter.Height = true);
        popup._LeftAdornmentsContainer = Bed(moving, "Left", 0.15f, 0.7f);
        popup._CenterAdornmentsContainer = Bed(moving, "Center", 0.46f, 0.9f);
        popup._RightAdornmentsContainer = Bed(moving, "Right", 0.78f, 0.7f);
        var window = Slab(moving, "Panel");
        window.Add<Column>(column =>
        {
            column.Padding = new Padding(WindowPadding, 60, WindowPadding, 56);
            column.Spacing = 32;
            column.StretchAcross = true;
        });
        return window;
    }

    /// <summary>A page that fills the screen, over the woods, with its title and the way out. What is put into it stands in a column.</summary>
    public static (Node Page, UIHeader Header) Page(UIScreen screen)
    {
        Woodland(screen.Node);
        var page = Slab(screen.Node, "Page");
        (page.AnchorMin, page.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        (page.OffsetMin, page.OffsetMax) = (new Vector2(-PageWidth / 2, 60), new Vector2(PageWidth / 2, -76));
        page.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(34, 48, 34, 30), 28, true));
        var header = Header(page);
        screen._CloseButtons.Add(CloseButton(page));
        return (page, header);
    }

    /// <summary>A view that scrolls up and down and takes what is left of a page.</summary>
    public static ScrollView PageScroll(Node page, string name)
    {
        var view = Scroll(page, name);
        view.Node.Add<LayoutElement>(element => element.FlexibleHeight = 1);
        view.Node.Add(new EndsInRow { Page = page });
        return view;
    }

    /// <summary>A part of a window for what may be longer than the screen is high: then it scrolls. What is put into it stands in a column.</summary>
    public static Node ScrollingPart(Node window, float spacing = 32)
    {
        var view = ScrollingColumn(window, "View", spacing);
        view.Node.Add<FitsScreen>(fits => fits.Window = window);
        return view.Content;
    }

    /// <summary>A view that scrolls up and down over a column.</summary>
    public static ScrollView ScrollingColumn(Node parent, string name, float spacing = 32)
    {
        var view = Scroll(parent, name);
        // The last button's edge and shadow need some room too.
        view.Content.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (spacing, true, new Padding(0, 6, 0, 30)));
        view.Content.Add<SizeFitter>(fitter => fitter.Height = true);
        return view;
    }

    /// <summary>Darkens all that lies behind, to the edges of the window, and catches the pointer.</summary>
    /// <param name="top">How dark it gets at the top; more where words are read in front of what lies behind.</param>
    /// <param name="bottom">And at the bottom.</param>
    public static Node Dim(Node parent, float top = 0.42f, float bottom = 0.62f)
    {
        var dim = new Node("Dim", parent);
        dim.Add(new Backdrop(Color.White.WithAlpha(top), Color.White.WithAlpha(bottom)));
        dim.Themed(Palette.Shade);
        dim.Add<StaysOnScreen>();
        return dim;
    }

    /// <summary>A title with a line below it, for the upper end of a window or a screen.</summary>
    public static UIHeader Header(Node parent, string name = "Header")
    {
        var node = new Node(name, parent);
        // Long titles keep clear of the button that closes the window.
        node.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (4, true, new Padding(34, 0)));
        var title = Title(node, "Title", "", 56);
        var subtitle = Text(node, "Subtitle", "", 36, ink: Palette.QuietInk);
        (title.Balanced, subtitle.Balanced) = (true, true);
        (title.Node.Active, subtitle.Node.Active) = (false, false);
        return node.Add<UIHeader>(header => (header._Title, header._Subtitle) = (title, subtitle));
    }

    /// <summary>The strip beside a device's camera, with the time of day on the left and the battery on the right.</summary>
    public static NotchInfo NotchBar(Node parent)
    {
        var bar = new Node("Notch", parent).At(0.5f, 1).Sized(Screen.Width - 120, parent.App.Screen.UnsafeMargins.Top);
        // Over the screens, but under what dims them.
        bar.Sorting = new Sorting(Constants.UI_SORTING_LAYER, 9);
        var time = Title(bar, "Time", "", 34);
        time.Node.At(0, 0.5f).Sized(130, 60);
        time.Align = TextAlign.Left;
        var battery = new Node("Battery", bar).At(1, 0.5f).Sized(160, 60);
        var gauge = new Node("Gauge", battery) { ClipRadius = 9 }.At(1, 0.5f, -8, 0).Sized(62, 34);
        gauge.Add(new Shape(Palette.Groove.Nature, 9));
        var fill = new Node("Fill", gauge.Themed(Palette.Groove)).Stretch();
        fill.Add(new Shape(GreenFill, 9));
        new Node("Pole", battery).At(1, 0.5f).Sized(5, 14).Add(new Shape(Palette.Groove.Nature, 2)).Node.Themed(Palette.Groove);
        var level = Title(battery, "Level", "", 34);
        level.Node.Stretch(0, 0, 80, 0);
        level.Align = TextAlign.Right;
        return bar.Add<NotchInfo>(notch =>
        {
            (notch._TimeText, notch._EasterEggButton) = (time, time.Node.Add<Button>());
            (notch._BatteryText, notch._BatteryFill, notch._BatteryContainer) = (level, gauge.Add<ProgressBar>(bar => bar.Fill = fill), battery);
        });
    }

    /// <summary>A place on the window's upper edge where a plant can grow, with its foot behind the window.</summary>
    private static Node Bed(Node moving, string name, float place, float scale)
    {
        var bed = new Node(name, moving) { Scale = new Vector2(scale) }.At(place, 1, 0, -AboveWindow - 12, new Vector2(0.5f, 0)).Sized(1, 1);
        bed.Add<LayoutElement>(element => element.IsIgnored = true);
        // As dim as what else is behind the window.
        return bed.Lit(new ThemeLights(Dimmed(Palette.Shade.Nature), Dimmed(Palette.Shade.Light), Dimmed(Palette.Shade.Dark)));

        static Lighting Dimmed(Color shade) => new(Color.White, shade.WithAlpha(0.45f));
    }
}
