using System.Numerics;

namespace Tallowmere;

/// <summary>Holds the frame of the player's theme ready. It stays out of sight until somebody asks for it.</summary>
public sealed class BoardBackgroundController : Component
{
    private BoardBackground? _Container;
    private bool _Visible;

    public UDictionary<Theme, BoardBackground> _Containers { get; } = [];

    internal static BoardBackgroundController Build(Node parent, float cellSize)
    {
        var node = new Node("Frame", parent);
        return node.Add<BoardBackgroundController>(it =>
        {
            foreach (var theme in Enum.GetValues<Theme>())
                it._Containers[theme] = BoardBackground.Build(node, theme, cellSize);
        });
    }

    protected override void OnStart()
    {
        UpdateContainer();
        _Container?.PlayExitAnimation();
    }

    /// <summary>Takes the frame of the player's theme.</summary>
    public void UpdateContainer()
    {
        _Container = null;
        foreach (var (theme, container) in _Containers)
        {
            container.Node.Active = theme == Vor.ConfigData.CurrentTheme;
            if (!container.Node.Active)
                continue;
            _Container = container;
            container.PlayEnterAnimation();
        }
    }

    public void Position(Board board, Vector2 topLeft, Vector2 bottomRight) => _Container?.Position(board, topLeft, bottomRight);

    public void ShowRenderer() => _Container?.ShowRenderer();

    public void HideRenderer() => _Container?.HideRenderer();

    public void PlayEnterAnimation()
    {
        _Visible = true;
        ShowRenderer();
        _Container?.PlayEnterAnimation();
    }

    public void PlayExitAnimation()
    {
        if (!_Visible)
            return;
        _Visible = false;
        _Container?.PlayExitAnimation();
    }
}
