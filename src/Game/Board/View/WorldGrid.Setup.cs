namespace Tallowmere;

// How a board comes and goes.
public sealed partial class WorldGrid
{
    private const int HighlightDefaultOrder = 50;
    private const float LayoutSeconds = 0.1f;

    private readonly RoutineSlot _EntryHandle = new();
    private readonly RoutineSlot _ClearHandle = new();

    /// <summary>From a board that is ready to its first letter, when the player comes from elsewhere: it comes in while the leaves part.</summary>
    public float _PlaceSeconds { get; set; } = 0.3f;

    /// <summary>The pace of the letters. Those of the largest board are all in place within 0.8 seconds.</summary>
    public EntryPace _EntryPace { get; set; } = new()
    {
        Length = 0.16f,
        Crowd = new Curve((0, 1)),
        QuickCrowd = new Curve((0, 1)),
        FirstRow = new Curve((0, 0.86f), (1, 0.95f)),
        LastRow = new Curve((0, 1)),
        Flourish = 0.14f,
    };

    /// <summary>Puts a new board in the place of what is there.</summary>
    public void Setup(Board board)
    {
        StopCoroutines();
        _CreatedHighlights.Clear();
        _HighlightIndex = HighlightDefaultOrder;
        _IsAvatarUnlockPending = false;
        if (Manager is { } manager)
            manager.ActiveGameState = GameState.Initializing;
        _Board = board;
        _WordPlacements.Clear();
        _examples.Clear();
        if (_Store.CanStartFirstOnBoarding())
            board.Turn();
        Run(_EntryHandle, AnimateBoard(board), StartMode.Replace);
    }

    /// <summary>Takes the letters away, at once or with a movement.</summary>
    public void Clear(bool playExitAnimation)
    {
        // They may still be coming in.
        _EntryHandle.Stop();
        if (playExitAnimation)
            Run(_ClearHandle, _SmoothClear());
        else
            Empty();
    }

    private void Empty()
    {
        _IsBoardInitialized = false;
        foreach (var item in AllItems())
            item.ResetItem();
        ReturnToPools();
        StopCoroutines();
        App.Routines.StopTag(LastExitTag);
        FinishLights.PutOut(_FinishParticleEffects);
    }

    /// <summary>Ends what is going on with words and hints on the board.</summary>
    public void StopCoroutines()
    {
        _BombCoroutine.Stop();
        _WrongWordCoroutine.Stop();
        _FinishCoroutine.Stop();
        _fanfare.Stop();
        _ClearHandle.Stop();
        App.Routines.StopTag(CorrectWordTag);
        AnnounceAll();
        _wordsOnTheirWay = 0;
        _Store.IsCorrectWordAnimationPlaying = false;
    }

    private IEnumerable<WorldGridItem> AllItems()
    {
        foreach (var row in _CharacterItems)
        {
            foreach (var item in row)
                yield return item;
        }
    }

    private WorldGridItem? ItemAt(Position cell) =>
        cell.row >= 0 && cell.row < _CharacterItems.Count ? _CharacterItems[cell.row].Find(item => item.Col == cell.col) : null;

    private PlacedWord? FindPlaced(string word) => _WordPlacements.Find(placed => placed.Word.word == word);

    /// <summary>What is left to find, in a new order each time.</summary>
    private List<string> ShuffleHiddenWords()
    {
        var hidden = _Board!.words.FindAll(word => !_Board.foundWords.Contains(word));
        hidden.Shuffle();
        return hidden;
    }

    private IEnumerator<Wait> AnimateBoard(Board board)
    {
        _IsBoardInitialized = false;
        yield return Wait.Seconds(LayoutSeconds);
        Empty();
        LayOut();
        SetupBoard(board);
        yield return Wait.Until(() => UIManager.Instance.IsVisible(UIManager.Instance.GetScreen(_Store.GetCurrentExpectedGameScreen())));
        yield return Wait.Seconds(_EntryType == EntryAnimationType.Fast ? LayoutSeconds : _PlaceSeconds);

        yield return Wait.For(LetLettersIn(board));
        UpdateAdornments();
        ShowFoundWords(board);
        ShowPaidLetters();
        _IsBoardInitialized = true;
        _Store.InputLocked = false;
        if (Manager is { } manager)
            manager.ActiveGameState = GameState.Playing;
        AnnounceAll();
        yield return Wait.Seconds(Constants.OnBoardingStartDelay);
        // The player may have opened a window by now, or be on the way home.
        yield return Wait.Until(() => TakesInput || !_IsBoardInitialized);
        if (_IsBoardInitialized)
            StartOnBoardingSteps();
    }

    private void SetupBoard(Board board)
    {
        if (Manager?.CurrentBoard is { Language.Length: 0 } level)
            level.Language = ConfigData.LanguageOfPlay;
        if (_EntryType != EntryAnimationType.Fast)
            HideAllBackgrounds(instant: false);
        foreach (var placement in board.wordPlacements)
            _WordPlacements.Add(new PlacedWord(placement));
        var letters = board.GetLetters();
        for (var row = 0; row < board.rows; row++)
        {
            var items = new List<WorldGridItem>(board.cols);
            _CharacterItems.Add(items);
            for (var col = 0; col < board.cols; col++)
            {
                if (letters.TryGetValue(new Position(row, col), out var letter))
                    items.Add(TakeItem(row, col, letter));
            }
        }
        LinkWords();
        Dispatcher.Dispatch(new SearchBoardCellsInitialized(_CharacterItems));
    }

    /// <summary>Tells words and letters of each other.</summary>
    private void LinkWords()
    {
        foreach (var item in AllItems())
            item.IsSolution = false;
        foreach (var word in _WordPlacements)
        {
            word.OrderedChars.Clear();
            foreach (var cell in word.Word.GetCells())
            {
                if (ItemAt(cell) is not { } item)
                    continue;
                item.IsSolution = true;
                word.OrderedChars.Add(item);
            }
        }
    }

    private WorldGridItem TakeItem(int row, int col, char letter)
    {
        var item = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.SearchCell, _GridContainer)!.Get<WorldGridItem>()!;
        // People who look for a letter by its place count from the left first.
        item.Node.Name = $"{col},{row}";
        item.Node.Position = PlaceOf(new Position(row, col));
        (item.Row, item.Col, item.BoardDimensions) = (row, col, _Board!.rows);
        item.ToPageEdge = BoardLayout.Padding / _GridParent.Scale.X;
        item.ResetItem();
        item.ShowRenderers();
        item.SetText(ShownLetter(letter));
        item.PlayAnimation(LetterClips.InstantExit);
        if (_Board.MarkOf(item.Cell) is { character: Board.BoardUtility.BlownAway })
            item.SetDisabled();
        return item;
    }

    private static string ShownLetter(char letter) => letter.ToCapital().ToString();

    /// <summary>The letters come one after the other, each in its own moment, however long a frame takes.</summary>
    private IEnumerator<Wait> LetLettersIn(Board board)
    {
        var cells = new List<Position>();
        foreach (var item in AllItems())
        {
            if (!item.IsDisabled)
                cells.Add(item.Cell);
        }
        var plan = EntryPlan.Make(cells, new GridSize(board.cols, board.rows), _EntryType, _EntryPace);
        var isFast = _EntryType == EntryAnimationType.Fast;
        AudioManager.PlaySFX(isFast ? SFXKeysEnum.Board_Appear_Group_01 : SFXKeysEnum.Board_Appear_Group_02);
        ShowBackground(instant: isFast && IsPageSeen);
        var start = App.Clock.Time;
        foreach (var step in plan.Steps)
        {
            while (App.Clock.Time < start + step.Start)
                yield return Wait.Frame;
            var item = ItemAt(step.Cell)!;
            item.PlayIntroParticles = step.HasParticles;
            item.PlayAnimation(step.Motion switch
            {
                EntryMotion.Quick => LetterClips.FasterIntro,
                EntryMotion.Flourish => LetterClips.LongerIntro,
                _ => LetterClips.Intro,
            });
            if (step.Motion == EntryMotion.Flourish)
                AudioManager.PlaySFX(SFXKeysEnum.Board_Appear_Solo_02);
        }
        yield return Wait.Until(() => App.Clock.Time >= start + plan.End);
        if (!isFast)
            _CameraController?.PlayPlaceAnimation();
        Dispatcher.Dispatch(new LastBoardCellAnimationEvent());
    }

    /// <summary>What the player had found before leaving is seen again.</summary>
    private void ShowFoundWords(Board board)
    {
        foreach (var word in board.foundWords.ToArray())
        {
            CreateFloatingWord(word, null);
            _Store.UpdateHighlightProfile(_CreatedHighlights);
            Dispatcher.Dispatch(new WordFoundEvent(word, StartOfGame: true));
        }
    }

    private IEnumerator<Wait> _SmoothClear()
    {
        _IsBoardInitialized = false;
        ClearSelection(sendClearEvent: true);
        DestroyAllHighlights(0, 0);
        var length = 0f;
        foreach (var item in AllItems())
        {
            item.HideAdornments();
            length = item.PlayAnimation(LetterClips.FastExit);
        }
        yield return Wait.Seconds(length);
        Empty();
    }

    private void ReturnToPools()
    {
        MiscellaneousProvider.ReturnAllPoolObjects(MiscellaneousPoolEnum.SearchCell);
        MiscellaneousProvider.ReturnAllPoolObjects(MiscellaneousPoolEnum.EmptyCell);
        _HighlightsPool.ReturnAllObjectsToPool();
        _CharacterItems.Clear();
    }
}
