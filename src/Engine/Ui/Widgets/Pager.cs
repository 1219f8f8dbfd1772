using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Makes a sideways scroll view rest on whole pages, each as wide as the view.</summary>
public sealed class Pager : Component
{
    private const float StillSpeed = 120;

    /// <summary>A page came to rest in the view, or is about to.</summary>
    public event Action<int>? PageChanged;

    public ScrollView View { get; set; } = null!;

    public float SnapSeconds { get; set; } = 0.25f;

    public int Page { get; private set; }

    public int PageCount => Math.Max(1, (int)MathF.Round(View.Content.Width / PageWidth));

    private float PageWidth => Math.Max(1, View.Node.Width);

    public void GoTo(int page, bool atOnce = false)
    {
        page = Math.Clamp(page, 0, PageCount - 1);
        if (atOnce)
        {
            View.Halt();
            View.Offset = new Vector2(page * PageWidth, 0);
        }
        else
            View.ScrollTo(new Vector2(page * PageWidth, 0), SnapSeconds).Ease(Eases.OutSine);
        if (page == Page)
            return;
        Page = page;
        PageChanged?.Invoke(page);
    }

    /// <summary>The page on which a part of the content stands.</summary>
    public int PageOf(Node part) => (int)(View.Content.ToLocal(part.WorldRect.Center).X * View.Content.Scale.X / PageWidth);

    /// <summary>The page that a finger meant when it let go: going on asks for a quarter of the way, going back for none, standing still takes the nearest.</summary>
    public static int PageFor(float position, float speed, int count)
    {
        var page = speed > StillSpeed ? MathF.Ceiling(position - 0.25f)
            : speed < -StillSpeed ? MathF.Floor(position)
            : MathF.Round(position);
        return Math.Clamp((int)page, 0, count - 1);
    }

    protected override void OnEnable()
    {
        View.Released += Snap;
        View.Wheeled = Turn;
    }

    protected override void OnDisable()
    {
        View.Released -= Snap;
        View.Wheeled = null;
    }

    protected override void OnStart()
    {
        View.Inertia = false;
        Page = Math.Clamp((int)MathF.Round(View.Offset.X / PageWidth), 0, PageCount - 1);
    }

    protected override void OnResized() => GoTo(Page, atOnce: true);

    private bool Turn(Vector2 way)
    {
        var before = Page;
        GoTo(Page + Math.Sign(way.X));
        return Page != before;
    }

    private void Snap(Vector2 velocity) => GoTo(PageFor(View.Offset.X / PageWidth, velocity.X, PageCount));
}
