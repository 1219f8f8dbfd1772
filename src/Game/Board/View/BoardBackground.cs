using System.Numerics;

namespace Tallowmere;

/// <summary>A frame that lies closely around the letters, as one theme has it. It is measured in letters.</summary>
public sealed class BoardBackground : Component
{
    private const float _ShadowOffset = 2;
    private const float _OutlineOffset = 0.35f;
    private const float _MainOffset = 0;
    private const int Enter = 0;
    private const int Exit = 1;

    private float _cellSize;

    public Node _Container { get; set; } = null!;
    public Shape _Shadow { get; set; } = null!;
    public Shape _Outline { get; set; } = null!;
    public Shape _Main { get; set; } = null!;
    public Shape _CornerTLSprite { get; set; } = null!;
    public Shape _CornerBRSprite { get; set; } = null!;
    public AnimationHelper _AnimationHelper { get; set; } = null!;

    private Shape[] Pieces => [_Shadow, _Outline, _Main, _CornerBRSprite, _CornerTLSprite];

    internal static BoardBackground Build(Node parent, Theme theme, float cellSize)
    {
        var node = new Node(theme.ToString(), parent);
        var container = new Node("Container", node);
        var page = Palette.Board.Of(theme);
        return node.Add<BoardBackground>(it =>
        {
            (it._Container, it._cellSize) = (container, cellSize);
            it._Shadow = Piece("Shadow", new ShapeStyle(Palette.Night.WithAlpha(0.12f)), cellSize);
            it._Outline = Piece("Outline", new ShapeStyle(page.Edge), cellSize * 0.4f);
            it._Main = Piece("Main", new ShapeStyle(page.Top), cellSize * 0.25f);
            it._CornerTLSprite = Piece("CornerTL", new ShapeStyle(page.Bottom), Shape.Round);
            it._CornerBRSprite = Piece("CornerBR", new ShapeStyle(page.Bottom), Shape.Round);
            it._CornerTLSprite.Node.Size = it._CornerBRSprite.Node.Size = new Vector2(cellSize * 0.8f);
            it._AnimationHelper = node.Add(new AnimationHelper(
                new Clip("Enter", 0.25f, (_, t) => container.Opacity = t),
                new Clip("Exit", 0.2f, (_, t) => container.Opacity = 1 - t)));
        });

        Shape Piece(string name, ShapeStyle style, float radius) => new Node(name, container).Add(new Shape(style, radius));
    }

    /// <summary>Lays the frame around a board.</summary>
    /// <param name="topLeft">Where the board's first letter is in the world.</param>
    /// <param name="bottomRight">Where its last letter is.</param>
    public void Position(Board board, Vector2 topLeft, Vector2 bottomRight)
    {
        var letters = new Vector2(board.cols, board.rows);
        _Container.Position = Vector2.Zero;
        _Shadow.Node.Size = (letters + new Vector2(_ShadowOffset)) * _cellSize;
        _Outline.Node.Size = (letters + new Vector2(_OutlineOffset)) * _cellSize;
        _Main.Node.Size = (letters + new Vector2(_MainOffset)) * _cellSize;
        _CornerTLSprite.Node.WorldPosition = topLeft;
        _CornerBRSprite.Node.WorldPosition = bottomRight;
    }

    public void PlayEnterAnimation() => _AnimationHelper.PlayClip(Enter);

    public void PlayExitAnimation() => _AnimationHelper.PlayClip(Exit);

    public void ShowRenderer() => Array.ForEach(Pieces, static piece => piece.Enabled = true);

    public void HideRenderer() => Array.ForEach(Pieces, static piece => piece.Enabled = false);
}
