using System.Globalization;

namespace Tallowmere;

/// <summary>Shows in which directions words can run: a small word for each of them, and its name.</summary>
public abstract class TutorialPanel : Component
{
    private static readonly Dictionary<Board.WordDirection, (LocalizationKeyEnum Key, Color Color)> Directions = new()
    {
        [Board.WordDirection.Right] = (LocalizationKeyEnum.DIR_HORIZONTAL, "#4CA6FF"),
        [Board.WordDirection.Left] = (LocalizationKeyEnum.DIR_HORIZONTAL_INVERTED, "#2DE66B"),
        [Board.WordDirection.Down] = (LocalizationKeyEnum.DIR_VERTICAL, "#FF5532"),
        [Board.WordDirection.Up] = (LocalizationKeyEnum.DIR_VERTICAL_INVERTED, "#E6D40C"),
        [Board.WordDirection.DownRight] = (LocalizationKeyEnum.DIR_DIAGONAL, "#C5B827"),
        [Board.WordDirection.UpLeft] = (LocalizationKeyEnum.DIR_DIAGONAL_INVERTED, "#FF40FF"),
    };

    public UIHeader _Header { get; set; } = null!;

    public Node _ContentContainer { get; set; } = null!;

    public TextButton _CloseButton { get; set; } = null!;

    public List<TutorialWordCells> _WordCells { get; } = [];

    protected List<TutorialWordInfo> _SetupWords { get; } = [];

    public static Color ColorOf(Board.WordDirection direction) => Directions[direction].Color;

    public void SetupCloseButton(Action close)
    {
        _CloseButton.Initialize(LocalizationKeyEnum.UNDERSTOOD);
        _CloseButton.AddOnClickListener(close, clearEvents: true);
    }

    /// <summary>Fills the places with words, as far as there are any.</summary>
    public void SetupWords(IReadOnlyList<string> words)
    {
        _SetupWords.Clear();
        for (var i = 0; i < Math.Min(words.Count, _WordCells.Count); i++)
        {
            _WordCells[i].Show(words[i]);
            _SetupWords.Add(new TutorialWordInfo(_WordCells[i].Direction, words[i]));
        }
        _Header.SetupSubtitle(LocalizationKeyEnum.WORD_ORIENTATIONS);
        SetupStrings();
    }

    /// <summary>Writes what the directions are called.</summary>
    protected abstract void SetupStrings();

    protected static string Describe(TutorialWordInfo info)
    {
        var (key, color) = Directions[info.Direction];
        // As bright as the bars they would be hard to read.
        var ink = Color.Lerp(color, Palette.Ink.Of(Vor.ConfigData.CurrentTheme), 0.4f);
        var word = info.Word.ToUpper(CultureInfo.InvariantCulture);
        return $"<b><color={ink.ToHex()}>{word}</color></b> <size=80%>({LocalizationManager.Instance.GetTextValue(key)})</size>";
    }
}

/// <summary>A word and the way it runs.</summary>
public readonly record struct TutorialWordInfo(Board.WordDirection Direction, string Word);

/// <summary>Letters in a row, from the left or from above.</summary>
public sealed record TutorialWordCells(Board.WordDirection Direction, Node Bar, IReadOnlyList<Label> Letters)
{
    /// <summary>A word that is too short leaves the letters as they are.</summary>
    public void Show(string word)
    {
        if (word.Length < Letters.Count)
            return;
        var isReversed = Direction is Board.WordDirection.Up or Board.WordDirection.Left or Board.WordDirection.UpLeft;
        for (var i = 0; i < Letters.Count; i++)
            Letters[i].Text = word[isReversed ? Letters.Count - 1 - i : i].ToString();
    }
}
