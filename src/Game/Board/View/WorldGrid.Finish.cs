using System.Numerics;

namespace Tallowmere;

// The board's feast when the last word is found.
public sealed partial class WorldGrid
{
    // Whoever was announced and doesn't come is not waited for.
    private const float LongestAvatarWait = 3;
    private const float LongestLightsWait = 3;

    private const string LastExitTag = "Last_Exit_Cor";

    private readonly RoutineSlot _FinishCoroutine = new();
    private readonly RoutineSlot _fanfare = new();
    private readonly RoutineSlot _tutorialWait = new();
    private readonly RoutineSlot _DebugLevelCoroutine = new();
    private readonly List<UIElement> _FinishParticleEffects = [];

    /// <summary>Words whose letters are still turning away.</summary>
    private int _lightsToCome;

    /// <summary>The level has won an avatar, whose screen has not been closed yet.</summary>
    private bool _IsAvatarUnlockPending;

    /// <summary>So long the finished board is looked at, once the last letter has landed.</summary>
    public float _HoldSeconds { get; set; } = 0.5f;

    /// <summary>Seconds from one word that lights up to the next.</summary>
    public float _LightUpInterval { get; set; } = 0.04f;

    /// <summary>Seconds between bright and dark when a word flashes in its colour.</summary>
    public float _ColorAnimationSpeed { get; set; } = 0.2f;

    /// <summary>Seconds from one flashing letter to the next.</summary>
    public float _ColorAnimationInterval { get; set; } = 0.02f;

    /// <summary>Seconds from one letter that turns away to the next, by its place in the word from 0 to 1.</summary>
    public Curve _ExitAnimationCurve { get; set; } = new((0, 0.06f), (1, 0.03f));

    /// <summary>Small boards let one word after the other turn away, this many seconds for each letter.</summary>
    public float _ExitDelayPerCharacter { get; set; } = 0.03f;

    /// <summary>Seconds from one flying light to the next.</summary>
    public float _ParticleInterval { get; set; } = 0.05f;

    /// <summary>Seconds that a light is on its way.</summary>
    public float _LightSeconds { get; set; } = 0.5f;

    public float _FinishCallbackDelay { get; set; } = 0.1f;

    /// <summary>Ends the level when nothing is left to find. While the tutorial explains something, that waits.</summary>
    private void CheckIfBoardCompleted()
    {
        if (Manager is not { CurrentBoard: { } level } manager || !level.IsCompleted())
            return;
        if (Tutorial.IsShowingStep())
        {
            Run(_tutorialWait, _CheckAfterTutorial());
            return;
        }
        manager.ActiveGameState = GameState.Finishing;
        Run(_FinishCoroutine, _OnBoardCompleted());
    }

    private IEnumerator<Wait> _CheckAfterTutorial()
    {
        yield return Wait.While(Tutorial.IsShowingStep);
        yield return Wait.Frame;
        if (_IsBoardInitialized)
            CheckIfBoardCompleted();
    }

    private IEnumerator<Wait> _OnBoardCompleted()
    {
        _Store.PauseTime(PauseReason.Ended);
        // Whatever is still on its way may win an avatar, too.
        yield return Wait.For(_WaitForCoroutines());
        var hasAvatar = _IsAvatarUnlockPending || UIManager.Instance.ExistsInStack(ScreenIDs.AVATAR_UNLOCK_SCREEN);
        if (hasAvatar)
            yield return Wait.For(_WaitForAvatar());
        yield return Wait.For(HoldFinishedBoard());
        var hasMessage = !hasAvatar && _Store.TryShowEndGameMessage();
        UIManager.Instance.QueuePopTo(_Store.GetCurrentExpectedGameScreen(), include: false);
        yield return Wait.Frame;
        yield return Wait.For(_FinishGameAnimation());
        if (hasMessage)
            yield return Wait.Seconds(Constants.DefaultDelay);
        _Store.FinishGame();
    }

    /// <summary>The last letters land, all words light up, and nothing else happens: this is what the player has worked for.</summary>
    private IEnumerator<Wait> HoldFinishedBoard()
    {
        yield return Wait.Seconds(LetterClips.All[LetterClips.Correct].Length);
        for (var i = 0; i < _CreatedHighlights.Count; i++)
            _CreatedHighlights[i].LightUp(i * _LightUpInterval);
        foreach (var item in AllItems())
        {
            if (!item.IsSolution)
                item.TurnPale();
        }
        yield return Wait.Seconds(_HoldSeconds);
    }

    /// <summary>Words and hints that are still moving come to their end.</summary>
    private IEnumerator<Wait> _WaitForCoroutines()
    {
        if (!IsMoving())
            yield break;
        yield return Wait.While(IsMoving);
        yield return Wait.Seconds(Constants.DefaultDelay);
    }

    private bool IsMoving() => _wordsOnTheirWay > 0 || _WrongWordCoroutine.IsRunning || _BombCoroutine.IsRunning || _RotateCoroutine.IsRunning;

    private IEnumerator<Wait> _WaitForAvatar()
    {
        var patience = App.Clock.Time + (App.Templates.Has(ScreenIDs.AVATAR_UNLOCK_SCREEN.defaultTemplateName) ? LongestAvatarWait : 0);
        yield return Wait.Until(() => !_IsAvatarUnlockPending || App.Clock.Time >= patience || IsShowingAvatar());
        yield return Wait.While(IsShowingAvatar);
        _IsAvatarUnlockPending = false;

        static bool IsShowingAvatar() => UIManager.Instance.ExistsInStack(ScreenIDs.AVATAR_UNLOCK_SCREEN);
    }

    /// <summary>Letters without a word vanish, the bars part into discs that flash, then the letters turn away, and each word leaves a light.</summary>
    private IEnumerator<Wait> _FinishGameAnimation()
    {
        Dispatcher.Dispatch(new HideGameUIEvent());
        HideAllBackgrounds(instant: false);
        _FinishParticleEffects.Clear();
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_01);
        foreach (var item in AllItems())
        {
            item.HideAdornments();
            if (item is { IsSolution: false, IsDisabled: false })
                item.PlayAnimation(LetterClips.FastExit);
        }
        AudioManager.StopMusic(MusicKeysEnum.Music_Game);
        AudioManager.StopAllSoundscapes();
        GrowDiscs();
        yield return Wait.Seconds(Constants.DefaultDelay);
        DestroyAllHighlights(0, 0);
        yield return Wait.Frame;
        Run(_fanfare, Fanfare.Play());
        foreach (var word in _WordPlacements)
        {
            Run(_FlashWordColor(word));
            yield return Wait.Frame;
        }
        yield return Wait.While(() => _fanfare.IsRunning);
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_02);
        _lightsToCome = _WordPlacements.Count;
        for (var i = 0; i < _WordPlacements.Count; i++)
        {
            Run(_FlippedWordCharacters(_WordPlacements[i]), LastExitTag);
            if (i % WordsAtOnce(_WordPlacements.Count) == 0)
                yield return Wait.Seconds(_ExitDelayPerCharacter * (_WordPlacements[i].OrderedChars.Count - 1));
        }
        Dispatcher.Dispatch(new ShowFinishTransitionEvent());
    }

    /// <summary>Few words turn away one by one, many in groups: no feast lasts too long.</summary>
    private static int WordsAtOnce(int words) => words < 5 ? 1 : words <= 6 ? 3 : 5;

    /// <summary>Where two words cross, the letter keeps the colour that is seen there: that of the word found last.</summary>
    private void GrowDiscs()
    {
        List<PlacedWord> words = [.. _WordPlacements];
        words.Sort((one, other) => PlaceOfBar(one).CompareTo(PlaceOfBar(other)));
        foreach (var word in words)
        {
            if (word.HighlightColor.A <= 0)
                word.HighlightColor = MiscellaneousProvider.Instance.GetRandomColorProfile().Static;
            word.OrderedChars.ForEach(item => item.GrowDisc(word.HighlightColor));
        }

        int PlaceOfBar(PlacedWord word) => _CreatedHighlights.FindIndex(bar => bar.Word == word.Word.word);
    }

    private IEnumerator<Wait> _FlashWordColor(PlacedWord word)
    {
        foreach (var item in word.OrderedChars)
        {
            item.FlashColor(_ColorAnimationSpeed);
            yield return Wait.Seconds(_ColorAnimationInterval);
        }
    }

    private IEnumerator<Wait> _FlippedWordCharacters(PlacedWord word)
    {
        var items = word.OrderedChars;
        for (var i = 0; i < items.Count; i++)
        {
            var length = items[i].PlayAnimation(LetterClips.Exit);
            yield return Wait.Seconds(i < items.Count - 1 ? Utilities.GetNormalizedCurveValue(_ExitAnimationCurve, i, items.Count) : length);
        }
        _lightsToCome--;
        if (items.Count > 0 && FinishLights.Leave(items[^1].Node.WorldPosition, word.HighlightColor) is { } light)
            _FinishParticleEffects.Add(light);
    }

    /// <summary>A developer's shortcut: the remaining words are found one after the other.</summary>
    private void OnDebugFinishLevel()
    {
        if (InSearchMode)
            Run(_DebugLevelCoroutine, _DebugCompleteLevel());
    }

    private IEnumerator<Wait> _DebugCompleteLevel()
    {
        var hidden = ShuffleHiddenWords();
        if (hidden.Count == 0)
            yield break;
        for (var i = 0; i < hidden.Count; i++)
        {
            Manager?.OnWordSelected(hidden[i]);
            RevealWord(hidden[i], i, runFullAnimation: false);
            yield return Wait.While(() => _wordsOnTheirWay > 0);
        }
        yield return Wait.For(ResumeAndSave());
        CheckIfBoardCompleted();
    }

    private void OnFinishScreenShowing(FinishScreenShowing finish)
    {
        if (_IsBoardInitialized)
            Run(_MoveFinishParticles(finish.TargetRect, finish.Callback));
    }

    /// <summary>The lights of the words fly to where the player looks next. With the last one the board is empty.</summary>
    private IEnumerator<Wait> _MoveFinishParticles(Node target, Action? onFinish)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Word_Radiance_Motion);
        var (board, patience) = (_Board, App.Clock.Time + LongestLightsWait);
        yield return Wait.Until(() => _lightsToCome == 0 || App.Clock.Time > patience);
        UIElement[] lights = [.. _FinishParticleEffects];
        _FinishParticleEffects.Clear();
        yield return Wait.For(FinishLights.Fly(lights, target, _LightSeconds, _ParticleInterval));
        yield return Wait.Seconds(_FinishCallbackDelay);
        // The next level may have begun by now.
        if (_Board == board && _IsBoardInitialized)
            Clear(playExitAnimation: false);
        onFinish?.Invoke();
    }
}
