using System.Numerics;

namespace Tallowmere;

/// <summary>A block of the wall as it is seen. It follows its <see cref="Tile"/>, which is always where it belongs already.</summary>
public sealed partial class BlocksWorldGridItem : BoardLetter
{
    private ShapeStyle? _selectedFace;

    /// <summary>The block itself, without the letter.</summary>
    public Shape _Face { get; set; } = null!;

    /// <summary>What the rules know of the block.</summary>
    public BlocksTile Tile { get; private set; } = null!;

    public bool IsHighlighted { get; private set; }

    /// <summary>Nothing stands on the block.</summary>
    public bool IsOnTop { get; set; }

    protected override (bool Top, bool Left, bool Bottom, bool Right) OpenSides => (IsOnTop, false, false, false);

    /// <summary>Makes a block that comes from a pool as good as new.</summary>
    public void ResetItem(BlocksTile tile)
    {
        Tile = tile;
        IsHighlighted = false;
        ResetAllEffects();
        RemoveAdornments();
        ShowRenderers();
        SetNotSelected();
        UpdateText();
    }

    /// <summary>The block stands elsewhere now: other plants will grow there, or none.</summary>
    public void ForgetAdornments() => RemoveAdornments();

    /// <summary>Takes the letter that its block has now.</summary>
    public void UpdateText()
    {
        (Row, Col) = (Tile.Row, Tile.Col);
        // People who look for a block by its place count from the left first.
        Node.Name = $"{Col},{Row}";
        _Text.Text = Tile.Letter.ToCapital().ToString();
    }

    /// <summary>The finger's line leads over the block.</summary>
    public void SetSelected(ShapeStyle face)
    {
        _selectedFace = face;
        UpdateColor();
    }

    public void SetNotSelected()
    {
        _selectedFace = null;
        UpdateColor();
    }

    public override void UpdateColor()
    {
        var theme = Vor.ConfigData.CurrentTheme;
        _Face.Style = _selectedFace ?? (IsHighlighted ? HintedFace : Faces.Of(theme));
        _Text.Color = _selectedFace != null ? Palette.On(_selectedFace.Top) : IsHighlighted ? Palette.GoldInk : Palette.Ink.Of(theme);
    }

    /// <summary>Marks the block until its word is found.</summary>
    public void SetHighlighted(bool isHighlighted)
    {
        if (isHighlighted == IsHighlighted)
            return;
        IsHighlighted = isHighlighted;
        UpdateColor();
        if (isHighlighted)
            HighlighCharacter();
        else
            ResetAllEffects();
    }
}
