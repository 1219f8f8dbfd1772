using System.Numerics;

namespace Tallowmere;

/// <summary>A letter on the wheel.</summary>
public sealed class LetterTile : Component
{
    private const float LetterShare = 0.58f;
    private const float ShowSeconds = 0.2f;
    private const float HideSeconds = 0.12f;
    private const float Near = 1.03f;
    private const float Touched = 1.07f;

    private Shape _Face = null!;
    private Label _LetterText = null!;

    public static LetterTile Build(Node parent)
    {
        var node = new Node("Letter", parent);
        var body = new Node("Body", node).Stretch();
        var face = body.Add(new Shape(BlocksWorldGridItem.MatFaces.Nature));
        body.Themed(BlocksWorldGridItem.MatFaces);
        var text = Kit.Title(body, "Text", "");
        (text.Wraps, text.ReadsTags) = (false, false);
        text.Node.Stretch();
        return node.Add<LetterTile>(it => (it._Face, it._LetterText) = (face, text));
    }

    public void SetText(char letter) => _LetterText.Text = $"{letter}";

    public void Place(Vector2 position, float size)
    {
        Node.At(0.5f, 0.5f, position.X, position.Y, new Vector2(0.5f)).Sized(size, size);
        _LetterText.Size = size * LetterShare;
    }

    /// <summary>The letter belongs to the word that is being drawn.</summary>
    public void Highlight(bool isSelected)
    {
        var theme = Vor.ConfigData.CurrentTheme;
        _Face.Style = isSelected ? Palette.Button(ButtonColor.Green) with { Shine = 0 } : BlocksWorldGridItem.MatFaces.Of(theme);
        _LetterText.Color = isSelected ? Palette.OnButton(ButtonColor.Green) : Palette.Ink.Of(theme);
        Grow(isSelected ? Touched : 1);
    }

    /// <summary>The finger is near, but not on it yet.</summary>
    public void Preselect() => Grow(Near);

    public void Show() => Node.FadeTo(1, ShowSeconds);

    public void Hide() => Node.FadeTo(0, HideSeconds);

    private void Grow(float scale)
    {
        _Face.Node.StopTweens();
        _Face.Node.ScaleTo(scale, HideSeconds);
    }
}
