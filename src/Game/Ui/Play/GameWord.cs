using System.Text;

namespace Tallowmere;

/// <summary>One of the words to find, above the board. It is crossed out in the colour that its bar has on the board.</summary>
public sealed partial class GameWord : MonoObserver
{
    private const int Strike = 0;
    private const int Struck = 1;
    private const int Whole = 2;

    /// <summary>Marks words that bring the next avatar nearer.</summary>
    public const string BrainToken = "<picture=art/brain>";

    private const string Coin = "<picture=art/coin>";
    private const float TypingSeconds = 0.2f;

    private string _FullWord = "";

    public Label _Text { get; set; } = null!;

    /// <summary>The line through a found word.</summary>
    public Shape _Line { get; set; } = null!;

    public AnimationHelper _FinishedEffect { get; set; } = null!;

    /// <summary>The word as the level has it.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Its letters on the board, without a comma or the like.</summary>
    public string SearchedWord { get; private set; } = "";

    /// <summary>The word as people write it.</summary>
    public string DisplayWord => _FullWord.Length > 0 ? _FullWord : Text;

    public bool IsHighlighted { get; private set; }

    /// <summary>That of its bar on the board, once it is found.</summary>
    public ColorProfile FoundColor { get; private set; } = new(Color.Clear, Color.Clear);

    /// <summary>The word is only guessed at, until it is found.</summary>
    public bool IsMystery { get; private set; }

    /// <summary>Places of letters that coins cover.</summary>
    public int[]? HiddenCharacters { get; private set; }

    protected override void OnCreate() => RegisterEvent<GameStore, ChangedThemeEvent>(_ => SetColor());

    public void SetText(string text, int[]? hiddenCharacters = null)
    {
        (Text, SearchedWord, _FullWord, HiddenCharacters, IsMystery) = (text, text, "", hiddenCharacters, false);
        Write(Cover(text, hiddenCharacters));
        SetNormal();
    }

    /// <summary>The word brings the next avatar nearer.</summary>
    public void AddRewardMarker() => _Text.Text = $"{BrainToken} {_Text.Text}";

    /// <summary>Shows a gap for each letter.</summary>
    public void SetMystery() => Hide(Text, new string('_', Text.Length));

    /// <summary>Shows what a word has beside the letters to find, such as a hyphen.</summary>
    /// <param name="full">The whole word, spelled as on the board.</param>
    /// <param name="searched">The letters that lie on the board.</param>
    /// <param name="written">The whole word with its accents, where it has some.</param>
    public void SetParcialMystery(string full, string searched, string? written = null)
    {
        var gaps = new StringBuilder(written ?? full);
        for (var i = 0; i < Math.Min(full.Length, searched.Length); i++)
        {
            if (full[i] == searched[i])
                gaps[i] = '_';
        }
        SearchedWord = searched;
        Hide(written ?? full, gaps.ToString());
    }

    /// <summary>Gives the word the accents that it has where it isn't on a board. They are seen once it is found.</summary>
    public void SetWritten(string word) => _FullWord = word;

    public void SetFontSize(float size) => _Text.Size = size;

    public void SetNormal()
    {
        IsHighlighted = false;
        _FinishedEffect.PlayClip(Whole);
        SetColor();
    }

    /// <summary>Makes the word one to find again.</summary>
    public void Reset() => SetText(Text);

    /// <summary>Takes the colour of the player's theme.</summary>
    public void SetColor()
    {
        var theme = Vor.ConfigData.CurrentTheme;
        // On the panel the letters have the shade that lies under them on a board of the other kind: there it is read.
        var found = Color.Lerp(theme == Theme.Dark ? FoundColor.Outline : FoundColor.Pattern, Palette.Ink.Of(theme), 0.4f);
        _Text.Color = IsHighlighted ? found : Palette.Ink.Of(theme);
        _Line.Color = found;
    }

    /// <summary>Crosses the word out; a word that was only guessed at comes to light.</summary>
    /// <param name="isFoundNow">The player sees it happen.</param>
    public void SetFoundWord(ColorProfile color, bool isFoundNow)
    {
        FoundColor = color;
        if (IsHighlighted)
        {
            // The list is there before the board, which says the colours.
            SetColor();
            return;
        }
        IsHighlighted = !IsMystery;
        if (IsMystery && isFoundNow)
            TextWriter.AddWriter(_Text, DisplayWord.ToCapitals(), TypingSeconds / Math.Max(1, DisplayWord.Length));
        else
            Write(DisplayWord);
        SetColor();
        if (!IsMystery)
            _FinishedEffect.PlayClip(isFoundNow ? Strike : Struck);
    }

    /// <summary>Gaps that follow each other stand apart, so that they can be counted.</summary>
    public static string FormatMysteryDisplay(string text) => text.Replace("__", "_ _").Replace("__", "_ _");

    private static string Cover(string word, int[]? hidden)
    {
        if (hidden is not { Length: > 0 })
            return word;
        var shown = new StringBuilder();
        for (var i = 0; i < word.Length; i++)
            shown.Append(Array.IndexOf(hidden, i) >= 0 ? Coin : word[i..(i + 1)].ToCapitals());
        return shown.ToString();
    }

    private void Hide(string word, string gaps)
    {
        (_FullWord, IsMystery) = (word, true);
        Write(FormatMysteryDisplay(gaps));
    }

    private void Write(string text) => _Text.Text = text.Contains('<') ? text : text.ToCapitals();
}
