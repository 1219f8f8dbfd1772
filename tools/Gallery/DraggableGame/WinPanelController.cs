using System.Numerics;

namespace Tallowmere.DraggableGame;

/// <summary>A finished saying under a picture of some place, and where to go from there.</summary>
public sealed class WinPanelController : Component
{
    private Animator _animator = null!;
    private LevelBackgroundView background = null!;
    private Label winMessageText = null!;
    private Label authorText = null!;
    private TextButton restartButton = null!;
    private TextButton shareButton = null!;

    /// <summary>One of them is drawn for each saying.</summary>
    public List<LevelBackground> Backgrounds { get; } = [];

    public static WinPanelController Build(Node parent)
    {
        var node = new Node("Won", parent).Stretch();
        Kit.Dim(node);
        var panel = Kit.Slab(node, "Panel").At(0.5f, 0.5f, pivot: new Vector2(0.5f)).Sized(900, 0);
        panel.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(30, 30, 30, 44), 30, true));
        panel.Add<SizeFitter>(fitter => fitter.Height = true);
        var frame = new Node("Frame", panel) { ClipRadius = 44 }.Sized(840, 460);
        var place = new Node("Place", frame).Stretch().Add<LevelBackgroundView>();
        var message = Kit.Text(panel, "Saying", "", 58, FontWeight.Bold);
        var author = Kit.Text(panel, "Author", "", 40, ink: Palette.SecondInk);
        (message.Balanced, message.ReadsTags, author.ReadsTags) = (true, false, false);
        var buttons = new Node("Buttons", panel).Sized(840, 124);
        buttons.Add<Row>(row => row.Spacing = 30);
        var share = Kit.TextButton(buttons, "ShareButton", LocalizationKeyEnum.SHARE, ButtonColor.Blue);
        var next = Kit.TextButton(buttons, "NextButton", LocalizationKeyEnum.NEXT);
        (share.Node.Width, next.Node.Width) = (405, 405);
        var animator = node.Add<Animator>()
            .AddState("Shown", 0.3f, (_, t) => Pose(Math.Min(1, t * 2), 0.8f + 0.2f * Eases.OutBack(t)))
            .AddState("Gone", 0.15f, (_, t) => Pose(1 - t, 1 - 0.1f * t))
            .When(Constants.BOOL_HIDDEN, false, "Shown")
            .When(Constants.BOOL_HIDDEN, true, "Gone");
        return node.Add<WinPanelController>(it =>
        {
            (it._animator, it.background, it.winMessageText, it.authorText) = (animator, place, message, author);
            (it.restartButton, it.shareButton) = (next, share);
        });

        void Pose(float opacity, float scale) => (node.Opacity, panel.Scale) = (opacity, new Vector2(scale));
    }

    /// <param name="author">Empty when nobody in particular says it.</param>
    public void Setup(string message, string author, Action onRestart, Action onShare)
    {
        (winMessageText.Text, authorText.Text) = (message, author);
        authorText.Node.Active = author.Length > 0;
        if (Backgrounds.Count > 0)
            background.Background = Backgrounds[App.Random.Range(0, Backgrounds.Count)];
        restartButton.AddOnClickListener(onRestart, clearEvents: true);
        shareButton.AddOnClickListener(onShare, clearEvents: true);
    }

    public void Show()
    {
        Node.Active = true;
        _animator.Set(Constants.BOOL_HIDDEN, false);
    }

    public void Hide(bool instant)
    {
        _animator.Set(Constants.BOOL_HIDDEN, true);
        if (instant)
            Node.Active = false;
        else
            After(_animator.CurrentLength, () => Node.Active = !_animator.GetBool(Constants.BOOL_HIDDEN));
    }
}
