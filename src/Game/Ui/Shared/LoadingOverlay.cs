namespace Tallowmere;

/// <summary>An overlay that is made when it is first shown, and then kept.</summary>
public sealed class LoadingOverlay(string template)
{
    private UIElement? _overlay;
    private Timer? _end;

    /// <summary>Answers how many seconds it takes to appear; 0 when there is nothing to show.</summary>
    public float Show(App app)
    {
        if (!app.Templates.Has(template))
            return 0;
        if (!_overlay.IsAlive())
            _overlay = app.Templates.Make<UIElement>(template, app.Scenes.Kept.Root);
        _end?.Stop();
        _overlay.Node.Active = true;
        _overlay.PlayIntro();
        return _overlay.GetAnimationLength();
    }

    public void Hide()
    {
        if (!_overlay.IsAlive())
            return;
        _overlay.PlayOutro();
        _end?.Stop();
        _end = _overlay.After(_overlay.GetAnimationLength(), () => _overlay.Node.Active = false);
    }
}
