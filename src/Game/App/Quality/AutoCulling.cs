namespace Tallowmere;

/// <summary>What is far above or below the view looks again whether it is seen.</summary>
public readonly record struct ForceUpdateBackgroundEvent : IFluxEvent;

/// <summary>Puts the drawings below its node to sleep while they are far above or below the view.</summary>
public class AutoCulling : MonoObserver
{
    private readonly List<Visual> _Renderers = [];

    /// <summary>Looks in every frame. Otherwise whoever moves the view asks for it.</summary>
    public bool AlwaysUpdateRenderers { get; set; } = true;

    /// <summary>Room above and below that still counts as seen.</summary>
    public float _VisibilityOffset { get; set; } = 12;

    /// <summary>Also looks when <see cref="ForceUpdateBackgroundEvent"/> says so.</summary>
    public bool _RegisterStore { get; set; } = true;

    /// <summary>Only tells derived components, and switches nothing itself.</summary>
    public bool _ManualUpdate { get; set; }

    /// <summary>Height of what is drawn, in units.</summary>
    public int _Length { get; set; } = 1;

    public bool IsVisible { get; private set; }

    public void UpdateRenderer()
    {
        IsVisible = IsObjectPartiallyVisible();
        if (!_ManualUpdate)
        {
            foreach (var renderer in _Renderers)
                renderer.Enabled = IsVisible;
        }
        if (IsVisible)
            OnPartiallyVisible();
        else
            OnPartiallyInvisible();
    }

    protected override void OnCreate()
    {
        _Renderers.AddRange(Node.GetAllBelow<Visual>());
        if (_RegisterStore && GameStore.HasInstance)
            RegisterEvent<GameStore, ForceUpdateBackgroundEvent>(_ => UpdateRenderer());
    }

    protected override void OnUpdate()
    {
        if (AlwaysUpdateRenderers)
            UpdateRenderer();
    }

    /// <summary>Runs at each look that finds the object in view.</summary>
    protected virtual void OnPartiallyVisible() { }

    /// <summary>Runs at each look that finds it out of view.</summary>
    protected virtual void OnPartiallyInvisible() { }

    private bool IsObjectPartiallyVisible()
    {
        // The lower an object, the more heights of the view it may be away and still count as near.
        var view = App.Screen.WindowSize.Y * (0.5f + _VisibilityOffset / Math.Max(1, _Length));
        var reach = _Length / 2 + _VisibilityOffset;
        return Math.Abs(Node.WorldPosition.Y) <= view + reach;
    }
}
