namespace Tallowmere;

// What hints do to the board. The board pays for nothing: who sends an event has done so.
public sealed partial class WorldGrid
{
    // Effects of the bomb that follow each other are weaker and quicker.
    private const float BombIntensity = 0.1f;
    private const float BombIntensityLoss = 0.05f;
    private const float BombSpeedGain = 0.5f;

    private readonly RoutineSlot _BombCoroutine = new();
    private readonly RoutineSlot _RotateCoroutine = new();

    /// <summary>Seconds from one letter that is blown away to the next, …</summary>
    public float _FanAnimationDelay { get; set; } = 0.05f;

    /// <summary>… and how much less they are, from the first letter (0) to the last (1).</summary>
    public Curve _FastFanAnimationOffsetCurve { get; set; } = new((0, 0), (1, 0.03f));

    private void RegisterHintEvents()
    {
        RegisterEvent<GameStore, HintLetterEvent>(hint => OnHintLetter(hint.Word));
        RegisterEvent<GameStore, HintFanEvent>(hint => Run(_ShowFanHint([.. hint.Positions])));
        RegisterEvent<GameStore, HintBombEvent>(hint => Run(_BombCoroutine, _ShowBombHint(hint.WordsToReveal)));
        RegisterEvent<GameStore, HintRotateEvent>(_ => Run(_RotateCoroutine, _ShowRotateHint()));
    }

    private void OnHintLetter(Board.WordPlacement word)
    {
        if (_Board == null)
            return;
        AudioManager.PlaySFX(SFXKeysEnum.Power_Hint);
        _CameraController?.PlayHintAnimation();
        ItemAt(word.startingPosition)?.HighlighCharacter();
    }

    /// <summary>Marks the letters that the player has paid to see.</summary>
    private void ShowPaidLetters()
    {
        foreach (var item in AllItems())
        {
            // Also where a clip that a turn has overtaken let some sparkle later.
            item.ResetHighlightParticles();
            if (!IsHinted(item.Cell))
                continue;
            item.ResetAllEffects();
            item.HighlighCharacter();
        }
    }

    private IEnumerator<Wait> _ShowFanHint(List<Position> cells)
    {
        var board = _Board!;
        AudioManager.PlaySFX(SFXKeysEnum.Power_Wind_Main);
        _CameraController?.PlayWindAnimation();
        if (QualityManager.Instance.IsMinimumParticlesQuality())
            MiscellaneousProvider.Instance.PlayParticleSystem(BoardEffects.Gust, play: true, _GridEffects);
        yield return Wait.Seconds(Constants.FanDelay);
        var runFullAnimation = Vor.game_setup_v2.show_cell_animations_on_fan;
        for (var i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            board.MarkOf(cell)?.character = Board.BoardUtility.BlownAway;
            if (ItemAt(cell) is not { } item)
                continue;
            item.SetDisabled();
            item.PlayAnimation(runFullAnimation ? LetterClips.Fan + App.Random.Range(0, LetterClips.FanCount) : LetterClips.InstantFan);
            if (!runFullAnimation)
                continue;
            AudioManager.PlaySFX(SFXKeysEnum.Power_Wind_Cell);
            yield return Wait.Seconds(_FanAnimationDelay - Utilities.GetNormalizedCurveValue(_FastFanAnimationOffsetCurve, i, cells.Count));
        }
        yield return Wait.For(ResumeAndSave());
    }

    private IEnumerator<Wait> _ShowBombHint(int wordsToReveal)
    {
        var hidden = ShuffleHiddenWords();
        var paid = hidden.GetRange(0, Math.Min(wordsToReveal, hidden.Count));
        // All of them count at once: the player has paid, whatever happens to the game now.
        paid.ForEach(word => Manager?.OnWordSelected(word));
        _Board!.untoldWords.AddRange(paid);
        for (var i = 0; i < paid.Count; i++)
        {
            RevealWord(paid[i], i, Vor.game_setup_v2.show_cell_animations_on_bomb);
            yield return Wait.Seconds(Constants.DefaultDelay);
        }
        yield return Wait.For(ResumeAndSave());
        CheckIfBoardCompleted();
    }

    /// <summary>Shows a word that was found without a finger.</summary>
    private void RevealWord(string word, int number, bool runFullAnimation)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Power_Fire_Main);
        _CameraController?.PlayBombAnimation(BombIntensity - BombIntensityLoss * number, 1 + BombSpeedGain * number);
        StartWord();
        Run(_AnimateBombWord(word, [.. FindPlaced(word)?.OrderedChars ?? []], runFullAnimation), CorrectWordTag);
        Announce(word);
    }

    /// <summary>The board turns as a whole; then each letter stands up again in its new place.</summary>
    private IEnumerator<Wait> _ShowRotateHint()
    {
        ClearSelection(sendClearEvent: true);
        HideHighlights();
        foreach (var item in AllItems())
        {
            item.HideAdornments();
            item.ResetAllEffects();
        }
        _GridAnimation.PlayClip(_GridRotateIndex);
        if (QualityManager.Instance.IsMinimumParticlesQuality())
            MiscellaneousProvider.Instance.PlayParticleSystem(BoardEffects.Whirl, play: true, _GridEffects);
        yield return Wait.Seconds(_GridAnimation.GetCurrentClipLength());
        for (var row = _CharacterItems.Count - 1; row >= 0; row--)
        {
            foreach (var item in _CharacterItems[row])
            {
                // What the fan has blown away is back.
                item.PlayAnimation(LetterClips.Shake);
                item.InternalRotate();
            }
            yield return Wait.Frames(2);
        }
        yield return Wait.Seconds(Constants.DefaultDelay);
        RotateBoard180Degrees();
        _GridAnimation.PlayClip(_GridIntroInstant);
        foreach (var item in AllItems())
            item.ResetInternalRotate();
        ShowLetters(_Board!);
        ShowHighlights();
        UpdateAdornments();
        ShowPaidLetters();
        yield return Wait.For(ResumeAndSave());
    }

    private static IEnumerator<Wait> ResumeAndSave()
    {
        Dispatcher.Dispatch(new GameResumeEvent(PauseReason.Hint));
        yield return Wait.Frame;
        Dispatcher.Dispatch(new SaveGameEvent());
    }

    /// <summary>Turns the letters and all that lies on them upside down. What is seen changes with <see cref="ShowLetters"/>.</summary>
    private void RotateBoard180Degrees()
    {
        _Board!.Turn();
        LinkWords();
        foreach (var highlight in _CreatedHighlights)
        {
            if (FindPlaced(highlight.Word) is { } placed)
                PositionHighlight(highlight, placed.Word.startingPosition, placed.Word.LastCell);
        }
    }

    /// <summary>Shows each letter as the board has it now, and those of found words as found.</summary>
    private void ShowLetters(Board board)
    {
        foreach (var cell in board.boardCharacters)
            ItemAt(new Position(cell.row, cell.col))?.SetText(ShownLetter(cell.character));
        foreach (var word in _WordPlacements)
        {
            if (board.foundWords.Contains(word.Word.word))
                word.OrderedChars.ForEach(SetAsFound);
        }
    }
}
