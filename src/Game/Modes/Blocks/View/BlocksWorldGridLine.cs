using System.Numerics;

namespace Tallowmere;

/// <summary>The plank that the wall stands on. It gives a little when blocks land.</summary>
public sealed class BlocksWorldGridLine : Component
{
    private const float Height = 34;
    private const float Overhang = 46;

    private const int Intro = 0;
    private const int Outro = 1;
    private const int Impact = 2;

    private static readonly ThemeStyles Planks = new(
        Palette.Solid("#D9A767", "#B67C3F", "#7C4F22"), Palette.Solid("#A9C6DA", "#7FA5BF", "#55798F"), Palette.Solid("#3E7288", "#2A5468", "#12303D"));

    private Shape _plank = null!;
    private AnimationHelper _AnimationHelper = null!;
    private bool _IsHidden = true;

    internal static BlocksWorldGridLine Build(Node wall)
    {
        var node = new Node("Line", wall) { CatchesPointer = false, Opacity = 0 }.At(0.5f, 0, 0, 4, new Vector2(0.5f, 1)).Sized(900, Height);
        var plank = node.Add(new Shape(Planks.Nature, Height / 2));
        return node.Add<BlocksWorldGridLine>(it =>
        {
            it._plank = plank;
            it._AnimationHelper = node.Add(new AnimationHelper(
                new Clip(nameof(Intro), 0.3f, (_, t) => Pose(Math.Min(1, 3 * t), Eases.OutBack(t), 0)),
                new Clip(nameof(Outro), 0.2f, (_, t) => Pose(1 - t, 1 - 0.3f * t, 0)),
                new Clip(nameof(Impact), 0.22f, (_, t) => Pose(1, 1, -9 * MathF.Sin(t * MathF.PI) * (1 - t)))));
        });

        void Pose(float opacity, float width, float y) => (node.Opacity, node.Scale, node.Sway) = (opacity, new Vector2(width, 1), new Vector2(0, y));
    }

    /// <summary>Takes the width of a wall, and the colour of the player's theme.</summary>
    public void Initialize(int cols)
    {
        Node.Width = cols * BlocksWorldGridItem.CellSize + 2 * Overhang;
        UpdateColor();
    }

    public void UpdateColor() => _plank.Style = Planks.Of(Vor.ConfigData.CurrentTheme);

    public void PlayIntroAnimation()
    {
        if (!_IsHidden)
            return;
        _IsHidden = false;
        _AnimationHelper.PlayClip(Intro);
    }

    public void PlayOutroAnimation()
    {
        if (_IsHidden)
            return;
        _IsHidden = true;
        _AnimationHelper.PlayClip(Outro);
    }

    public void PlayImpactAnimation()
    {
        if (!_IsHidden)
            _AnimationHelper.PlayClip(Impact);
    }
}
