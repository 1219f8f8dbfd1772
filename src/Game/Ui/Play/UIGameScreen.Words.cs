using System.Numerics;

namespace Tallowmere;

// The list of the words to find, and what happens when one is found.
public sealed partial class UIGameScreen
{
    private const int _MaxCharactersPerLine = 21;
    private const int _MaxCharactersBesideBoard = 8;
    private const float PraiseSeconds = 1.5f;
    private const float BonusWordSeconds = 0.8f;

    private readonly List<GameWord> _Words = [];

    private void OnTopInfoButton()
    {
        if (!CanExitScreen())
            return;
        UIManager.Instance.QueuePush(ScreenIDs.GAME_WORDS_SCREEN);
        AnalyticsManager.LogGameButtonClicked(AnalyticsManager.GAME_BUTTONS.WORD_LIST);
    }

    private void CreateTopWords()
    {
        _WordsPool.ReturnAllObjectsToPool();
        _Words.Clear();
        _Timer.Node.Active = _Store!.InTimedSearchMode;
        _HintLine.Active = _Store.InSearchQuotesMode;
        if (_Store.InSearchQuotesMode)
            ShowClue(_HintLine, _Store.GetCurrentLevelTeaser(), _Store.GetCurrentLevelAuthor());
        List<string> rewarded = _Store.CurrentGameManager?.CurrentBoard is { } board && _Store.GetSearchModeVariant() == GameVariant.XPWords
            ? AvatarStore.GetXPWordsForLevel(_Store.GetCurrentLevelIndex(), board)
            : [];
        var hidden = _Store.GetHiddenCharacters();

        var list = _Store.GetTopWordsDistribution(WordLines.Usual);
        var lines = IsBesideBoard
            ? WordLines.Fill(list.Words, 2, LengthOf, _MaxCharactersBesideBoard, WordLines.MostBesideBoard)
            : WordLines.Fill(list.Words, list.WordsPerLine, LengthOf, _MaxCharactersPerLine);
        if (!IsBesideBoard)
            WordLines.KeepCompany(lines, LengthOf, _MaxCharactersPerLine);
        var masked = new HashSet<string>(LetterCase.Comparer);
        for (var i = 0; i < _TopInfoLines.Count; i++)
        {
            _TopInfoLines[i].Active = i < lines.Count;
            if (i >= lines.Count)
                continue;
            foreach (var word in lines[i])
            {
                var entry = _WordsPool.GetObject<GameWord>(_TopInfoLines[i])!;
                entry.SetText(word, hidden.GetValueOrDefault(word));
                if (rewarded.Contains(word))
                    entry.AddRewardMarker();
                if (InQuoteLevel && (_Store.IsSpecialWord(word) || !_Store.IsProposition(word)))
                {
                    if (masked.Add(word))
                        Mask(entry, word);
                    else
                        entry.SetText(_Store.GetWrittenWord(word));
                }
                _Words.Add(entry);
            }
        }
        foreach (var found in _Store.GetCurrentBoardFoundWords())
            CrossOut(found, isFoundNow: false);
        LayOut(lines.Count, list.Size);

        int LengthOf(string word) => WordListLayout.GetTopWordLayoutLength(word, rewarded);
    }

    /// <summary>Forgets the words that the tutorial has found, but none of the player's own.</summary>
    private void ResetTopWords()
    {
        foreach (var word in _Words)
            word.Reset();
        foreach (var found in _Store!.GetCurrentBoardFoundWords())
            CrossOut(found, isFoundNow: false);
    }

    /// <summary>The words of a saying are only guessed at until they are found.</summary>
    private void Mask(GameWord entry, string word)
    {
        if (_Store!.IsSpecialWord(word))
        {
            var (full, searched) = _Store.GetSpecialWord(word);
            entry.SetParcialMystery(full, searched, _Store.GetWrittenWord(full));
        }
        else
        {
            entry.SetMystery();
        }
        entry.SetWritten(_Store.GetWrittenWord(entry.DisplayWord));
    }

    private void OnWordFound(string word, bool startOfGame)
    {
        CrossOut(word, isFoundNow: !startOfGame);
        if (!startOfGame)
            AudioManager.PlaySFX(_Store!.HasFoundAllWords() ? SFXKeysEnum.Word_Crossed_Out_02 : SFXKeysEnum.Word_Crossed_Out_01);
        TryShowMotivationalStringMidGame(startOfGame, fromExtraWord: false);
        UpdateDictionaryButton();
    }

    private void CrossOut(string word, bool isFoundNow)
    {
        foreach (var entry in _Words)
        {
            if (!entry.SearchedWord.IsSameWord(word) || (InQuoteLevel && !entry.IsMystery))
                continue;
            if (isFoundNow && entry.HiddenCharacters is { Length: > 0 and var coins })
                EarnCoins(entry.Node.WorldPosition, coins);
            entry.SetFoundWord(_Store!.GetWordProfile(word), isFoundNow);
        }
    }

    private void Recolor(string word)
    {
        foreach (var entry in _Words)
        {
            if (entry.IsHighlighted && entry.Text.IsSameWord(word))
                entry.SetFoundWord(_Store!.GetWordProfile(word), isFoundNow: false);
        }
    }

    private void OnExtraWordFound(ExtraWordFoundEvent found)
    {
        var isPaid = _Store!.BringsCoins(found.FoundWord);
        TryShowMotivationalStringMidGame(startOfGame: false, fromExtraWord: true);
        RewardExtraWord(found.Cell, isPaid);
        // Later a lesson explains it, beside the dictionary.
        if (isPaid && !_DictionaryButton.Node.ActiveInTree)
            _Store!.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.BONUS_WORD_FOUND, Vor.extra_words.prize_coins) { OnScreenDelay = BonusWordSeconds });
    }

    private void TryShowMotivationalStringMidGame(bool startOfGame, bool fromExtraWord)
    {
        var key = MotivationalStringProvider.GetShortStringMidGame(
            startOfGame, _Store!.GetCurrentBoardFoundWords().Count, _Words.Count, _Store.GetCurrentLevelIndex(), fromExtraWord);
        if (key == LocalizationKeyEnum.None)
            return;
        _TriggeredMotivationalStringMidGame = true;
        AnalyticsManager.LogMotivationalShortStringShowed(key.ToString(), nameof(MotivationalStringProvider.ShortStringOrigin.MidGame));
        var lowest = _TopInfoLines.FindLast(static line => line.Active);
        _Store.ShowQuickBrainMessage(
            new QuickMessageData(key) { AnimateText = true, OnScreenDelay = PraiseSeconds, AnchorTarget = lowest }, useNegativeSet: false, allowFastExit: true);
    }
}
