namespace Tallowmere;

/// <summary>One of the words to find, above the board. It is crossed out in the colour that its bar has on the board.</summary>
public sealed partial class GameWord : Component
{
    private const int Strike = 0;
    private const int Struck = 1;
    private const int Whole = 2;

    private ColorProfile _foundColor = new(Color.Clear, Color.Clear);

    public Label _Text { get; set; } = null!;

    /// <summary>The line through a found word.</summary>
    public Shape _Line { get; set; } = null!;

    public AnimationHelper _FinishedEffect { get; set; } = null!;

    /// <summary>The word as the level has it.</summary>
    public string Text { get; private set; } = "";

    public bool IsHighlighted { get; private set; }

    public void SetText(string text)
    {
        Text = text;
        _Text.Text = text.ToUpperInvariant();
        SetNormal();
    }

    public void SetFontSize(float size) => _Text.Size = size;

    public void SetNormal()
    {
        IsHighlighted = false;
        _FinishedEffect.PlayClip(Whole);
        SetColor();
    }

    /// <summary>Takes the colour of the player's theme.</summary>
    public void SetColor()
    {
        var theme = Vor.ConfigData.CurrentTheme;
        // The palest colours would not be seen on white.
        var found = Color.Lerp(_foundColor.Under(theme), theme == Theme.Dark ? _foundColor.Outline : _foundColor.Pattern, 0.35f);
        _Text.Color = IsHighlighted ? found : Palette.Ink.Of(theme);
        _Line.Color = found;
    }

    /// <summary>Crosses the word out.</summary>
    /// <param name="isFoundNow">The player sees it happen.</param>
    public void SetFoundWord(ColorProfile color, bool isFoundNow)
    {
        if (IsHighlighted)
            return;
        IsHighlighted = true;
        _foundColor = color;
        SetColor();
        _FinishedEffect.PlayClip(isFoundNow ? Strike : Struck);
    }
}
