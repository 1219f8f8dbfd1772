using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>Covers the game and whatever it opens meanwhile. Escape is for what lies on it, and not for the game below.</summary>
internal abstract class TestOverlay : Component
{
    private const float ShowSpeed = 0.25f;
    private const float HideSpeed = 0.15f;

    private bool _isOver;

    /// <summary>A page with a window on it, under a headline that leaves no doubt.</summary>
    protected static (Node Page, Node Window) Build(string name, int order)
    {
        var page = DevParts.Overlay(name, order);
        page.Opacity = 0;
        Kit.Woodland(page);
        Kit.Dim(page);
        var window = Kit.Slab(page, "Window").Sized(900, 0);
        window.Add<Column>(column => (column.Padding, column.Spacing) = (new Padding(60, 60, 60, 70), 36));
        window.Add<SizeFitter>(fitter => fitter.Height = true);
        Kit.Title(window, "Headline", "Test advertisement", 44);
        return (page, window);
    }

    protected override void OnEnable()
    {
        App.Input.KeyPressed += Hear;
        Node.FadeTo(1, ShowSpeed);
    }

    protected override void OnDisable() => App.Input.KeyPressed -= Hear;

    protected virtual void OnEscape() { }

    /// <summary>Fades away and then goes on, once.</summary>
    protected void Finish(Action goOn)
    {
        if (_isOver)
            return;
        _isOver = true;
        Node.CatchesPointer = false;
        Node.FadeTo(0, HideSpeed).Then(() =>
        {
            Node.Destroy();
            goOn();
        });
    }

    private void Hear(KeyPress key)
    {
        if (key.Key == Key.Escape && App.Input.Take(Key.Escape))
            OnEscape();
    }
}
