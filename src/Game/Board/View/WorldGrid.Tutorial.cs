using System.Numerics;

namespace Tallowmere;

// What the tutorial does with the board.
public sealed partial class WorldGrid
{
    private const float FirstStepDelay = 0.3f;
    private const float FingerRest = 0.2f;

    private static readonly (HintType Hint, OnBoardingManager.STEP_V2 Step)[] HintSteps =
    [
        (HintType.Letter, OnBoardingManager.STEP_V2.Unlock_Hint),
        (HintType.Fan, OnBoardingManager.STEP_V2.Unlock_Fan),
        (HintType.Bomb, OnBoardingManager.STEP_V2.Unlock_Bomb),
    ];

    private readonly RoutineSlot _SimulateDragCoroutine = new();

    /// <summary>Words that the tutorial has found to show how it is done. For the level they are still hidden.</summary>
    private readonly HashSet<string> _examples = [];

    /// <summary>Explains one thing that this level is the first to have, or asks whether to sign in.</summary>
    private void StartOnBoardingSteps()
    {
        if (_Store.InDailyMode || _Store.InSearchCompetitiveMode || Manager is not { } manager)
            return;
        if (!TryStartStep(manager.GetLevelIndex()))
            _Store.TryAskToSignIn();
    }

    private bool TryStartStep(int level) =>
        (_Store.IsInFirstLesson && Tutorial.StartFirstStepIfNotCompleted(FirstStepDelay))
        || (_Store.GetSearchModeVariant() == GameVariant.XPWords && Tutorial.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.XPWords))
        || (_Store.GetSearchModeVariant() == GameVariant.HiddenWords && Tutorial.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.HiddenCharacters))
        || (level == Tutorial.GetStepLevel(OnBoardingManager.STEP_V2.WORD_LIST)
            && Tutorial.StartStepIfNotCompleted(OnBoardingManager.STEP_V2.WORD_LIST, Constants.OnBoardingFirstStepDelay))
        || Array.Exists(HintSteps, static it => SearchHints.IsHintAvailable(it.Hint, daily: false) && !Vor.StatisticsData.HasEverUsedSearchHint(it.Hint)
            && Tutorial.StartStepIfNotCompleted(it.Step, Constants.OnBoardingFirstStepDelay));

    private void OnSimulateDragWord(SimulateDragWordEvent drag)
    {
        // Any other word is a better example than none.
        if ((FindHidden(drag.Direction) ?? FindHidden(SwipeDirection.Any)) is { } target)
            Run(_SimulateDragCoroutine, _SimulatePointDrag(target, drag), StartMode.Queue);
        else
            drag.OnCompleted?.Invoke();
    }

    private Board.WordPlacement? FindHidden(SwipeDirection direction) => _Board?.wordPlacements.Find(
        word => !_Board.foundWords.Contains(word.word) && !_examples.Contains(word.word) && LiesAlong(word, direction));

    private (SwipeResult Result, string Word) FindExample(string letters)
    {
        var word = _Board!.words.Find(word => WordChecks.Reads(letters, word));
        return word != null && _examples.Add(word) ? (SwipeResult.Word, word) : (SwipeResult.Nothing, "");
    }

    private static bool LiesAlong(Board.WordPlacement word, SwipeDirection direction) => direction switch
    {
        SwipeDirection.Vertical => word is { horizontalDirection: 0, verticalDirection: not 0 },
        SwipeDirection.Horizontal => word is { verticalDirection: 0, horizontalDirection: not 0 },
        SwipeDirection.Diagonal => word is { verticalDirection: not 0, horizontalDirection: not 0 },
        _ => true,
    };

    /// <summary>Slanting words are shown from top to bottom.</summary>
    private IEnumerator<Wait> _SimulatePointDrag(Board.WordPlacement target, SimulateDragWordEvent drag)
    {
        var (first, last) = (target.startingPosition, target.LastCell);
        if (target is { verticalDirection: < 0, horizontalDirection: not 0 })
            (first, last) = (last, first);
        var (from, to) = (InWorld(first), InWorld(last));
        OnPointerDown(new CellTouch(Pointer.Simulated, from));
        drag.OnPointerDown?.Invoke(from);
        yield return Wait.Seconds(FingerRest);
        for (var time = 0f; time < drag.Length; time += App.Clock.Delta)
        {
            var place = Vector2.Lerp(from, to, time / drag.Length);
            drag.OnDrag?.Invoke(place);
            OnDrag(new CellTouch(Pointer.Simulated, place));
            yield return Wait.Frame;
        }
        OnDrag(new CellTouch(Pointer.Simulated, to));
        OnPointerUp(new CellTouch(Pointer.Simulated, to));
        drag.OnCompleted?.Invoke();
    }

    private Vector2 InWorld(Position cell) => _GridContainer.ToWorld(PlaceOf(cell));

    /// <summary>The player shall try again: what was found is hidden once more, in other places if the board is shaken.</summary>
    private void OnResetFoundWords(bool shakeBoard)
    {
        if (_Board == null)
            return;
        _Board.foundWords.Clear();
        _examples.Clear();
        foreach (var word in _WordPlacements)
            word.HighlightColor = Color.Clear;
        if (shakeBoard)
        {
            Run(_RunResetBoard(_Board));
            return;
        }
        ClearSelection(sendClearEvent: false);
        DestroyAllHighlights(0, 0);
        ShowLetters(_Board);
    }

    private IEnumerator<Wait> _RunResetBoard(Board board)
    {
        RotateBoard180Degrees();
        yield return Wait.Seconds(0.05f);
        _GridAnimation.PlayClip(_GridShakeIndex);
        After(0.2f, () => DestroyAllHighlights(0.5f, 0.01f));
        foreach (var row in _CharacterItems)
        {
            foreach (var item in row)
                item.PlayAnimation(LetterClips.Shake);
            yield return Wait.Frames(2);
        }
        ShowLetters(board);
    }
}
