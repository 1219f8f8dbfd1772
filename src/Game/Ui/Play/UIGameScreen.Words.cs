namespace Tallowmere;

// The list of the words to find.
public sealed partial class UIGameScreen
{
    private const int _MaxCharactersPerLine = 25;
    private const float LineHeight = 66;
    private const float ListPadding = 20;

    private readonly List<GameWord> _Words = [];

    private void CreateTopWords()
    {
        DestroyTopWords();
        var words = _Store!.GetCurrentBoard()?.GetWords() ?? [];
        var lines = WordLines.Fill(words, (words.Count + WordLines.Usual - 1) / WordLines.Usual, static word => word.Length, _MaxCharactersPerLine);
        for (var i = 0; i < _TopInfoLines.Count; i++)
        {
            _TopInfoLines[i].Active = i < lines.Count;
            if (i >= lines.Count)
                continue;
            foreach (var word in lines[i])
            {
                var entry = _WordsPool.GetObject<GameWord>(_TopInfoLines[i])!;
                entry.SetText(word);
                _Words.Add(entry);
            }
        }
        var height = Math.Max(1, lines.Count) * LineHeight + 2 * ListPadding;
        _TopInfo.Height = height;
        App.Own<BoardRoom>().Leave(top: ListTop + height + RoomAboveBoard, bottom: RoomBelowBoard);
    }

    private void DestroyTopWords()
    {
        _WordsPool.ReturnAllObjectsToPool();
        _Words.Clear();
    }

    private void OnWordFound(string word, bool startOfGame)
    {
        foreach (var entry in _Words)
        {
            if (!entry.Text.Equals(word, StringComparison.InvariantCultureIgnoreCase))
                continue;
            entry.SetFoundWord(_Store!.GetWordProfile(word), isFoundNow: !startOfGame);
            if (!startOfGame)
                AudioManager.PlaySFX(_Store.HasFoundAllWords() ? SFXKeysEnum.Word_Crossed_Out_02 : SFXKeysEnum.Word_Crossed_Out_01);
        }
    }
}
