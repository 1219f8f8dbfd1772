using System.Numerics;

namespace Tallowmere;

// How a wall comes and goes, and where it stands.
public sealed partial class BlocksWorldGrid
{
    private const float LayoutSeconds = 0.1f;

    /// <summary>So long the place around the wall is seen alone before the blocks come.</summary>
    private const float PlaceSeconds = 0.35f;

    /// <summary>In this time all blocks have begun to appear, however many there are.</summary>
    private const float EntrySeconds = 0.55f;

    private const float AdornmentTopFrequency = 0.3f;

    private readonly RoutineSlot _SetupHandle = new();
    private readonly RoutineSlot _ClearHandle = new();

    /// <summary>Puts the wall of the level in play in the place of what is there.</summary>
    private void Setup()
    {
        CleanupClean();
        if (Manager is not { Wall: { } wall } manager)
            return;
        (_Wall, _CellsContainer.Active) = (wall, true);
        manager.ActiveGameState = GameState.Initializing;
        foreach (var tile in wall.Tiles)
        {
            var item = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.BlocksCell, _CellsContainer)!.Get<BlocksWorldGridItem>()!;
            item.ResetItem(tile);
            item.Stand();
            item.PlayAnimation(LetterClips.InstantExit);
            _GridItems[tile] = item;
        }
        LayOut();
        Dispatcher.Dispatch(new BlocksBoardInitialized(this));
        Run(_SetupHandle, _RunSetupGridAnimation(manager), StartMode.Replace);
    }

    /// <summary>Takes the blocks away, at once or with a movement.</summary>
    private void Clear(bool playExitAnimation)
    {
        if (playExitAnimation && _Wall != null)
            Run(_ClearHandle, _SmoothClear());
        else
            CleanupClean();
    }

    private void CleanupClean()
    {
        StopEverything();
        MiscellaneousProvider.ReturnAllPoolObjects(MiscellaneousPoolEnum.BlocksCell);
        _GridItems.Clear();
        _LineController.PlayOutroAnimation();
        // The search board lies below, and is for the player's hand again.
        (_Wall, _CellsContainer.Active) = (null, false);
    }

    private void StopEverything()
    {
        ClearSelection(sendClearEvent: _IsBoardInitialized);
        _IsBoardInitialized = false;
        foreach (var task in (RoutineSlot[])[_SetupHandle, _ClearHandle, _ShuffleHandle, _WordWrongHandle, _CompletionHandle, _DebugLevel])
            task.Stop();
        App.Routines.StopTag(FoundWordTag);
        _wordsOnTheirWay = 0;
    }

    /// <summary>The blocks come one after the other from the foot of the wall, however long a frame takes.</summary>
    private IEnumerator<Wait> _RunSetupGridAnimation(BlocksGameManager manager)
    {
        yield return Wait.Seconds(LayoutSeconds);
        yield return Wait.Until(() => UIManager.Instance.IsVisible(UIManager.Instance.GetScreen(_Store.GetCurrentExpectedGameScreen())));
        yield return Wait.Seconds(PlaceSeconds);
        AudioManager.PlaySFX(SFXKeysEnum.Board_Appear_Group_02);
        var (start, count) = (App.Clock.Time, _Wall!.Tiles.Count);
        for (var i = 0; i < count; i++)
        {
            while (App.Clock.Time < start + EntrySeconds * i / count)
                yield return Wait.Frame;
            var item = _GridItems[_Wall.Tiles[i]];
            item.PlayIntroParticles = i % (count > 36 ? 5 : 2) == 0;
            item.PlayAnimation(i == 0 || i == count - 1 ? LetterClips.LongerIntro : LetterClips.Intro);
            if (i == 0)
                AudioManager.PlaySFX(SFXKeysEnum.Board_Appear_Solo_01);
            if (i == count - 1)
                AudioManager.PlaySFX(SFXKeysEnum.Board_Appear_Solo_02);
            if (i != (count - 1) / 2)
                continue;
            _LineController.PlayIntroAnimation();
            Dispatcher.Dispatch(new InitializeBlocksBoardHalfWayEvent());
        }
        manager.ActiveGameState = GameState.Playing;
        _IsBoardInitialized = true;
        _Store.InputLocked = false;
        UpdateAdornments();
        UpdateTileHints();
        yield return Wait.Seconds(Constants.OnBoardingStartDelay);
        StartOnBoardingSteps();
        Dispatcher.Dispatch(new RequestBannerEvent());
    }

    /// <summary>Explains how words are traced here.</summary>
    private void StartOnBoardingSteps()
    {
        var step = _Store.InBlocksQuotesMode ? OnBoardingManager.STEP_V2.Blocks_Swipe_Short : OnBoardingManager.STEP_V2.Blocks_Swipe;
        if (_Store.GetCurrentLevelIndex() != 1 || !Tutorial.StartStepIfNotCompleted(step, Constants.OnBoardingFirstStepDelay))
            _Store.TryAskToSignIn();
    }

    private IEnumerator<Wait> _SmoothClear()
    {
        // This task stops all others, and must not be among them.
        ClearSelection(sendClearEvent: true);
        _IsBoardInitialized = false;
        _SetupHandle.Stop();
        var length = 0f;
        foreach (var item in GridItems)
        {
            item.HideAdornments();
            length = item.PlayAnimation(LetterClips.FastExit);
        }
        _LineController.PlayOutroAnimation();
        yield return Wait.Seconds(length);
        CleanupClean();
    }

    /// <summary>Fits the wall into the room that the screen leaves for it. As it gets smaller, its blocks keep their size.</summary>
    private void LayOut()
    {
        if (_Wall == null)
            return;
        var room = App.Own<BoardRoom>();
        var size = new GridSize(Math.Max(_Wall.Cols, _Wall.Level.initialCols), Math.Max(_Wall.Rows, _Wall.Level.initialRows));
        var layout = BoardLayout.Fit(size, Node.Size, room.Top, room.Bottom, room.Left, room.Right);
        var wall = _CellsContainer.Parent!;
        wall.Size = new Vector2(_Wall.Cols, _Wall.Rows) * BlocksWorldGridItem.CellSize;
        wall.Scale = new Vector2(layout.CellSize / BlocksWorldGridItem.CellSize);
        wall.Position = layout.Center + new Vector2(0, (_Wall.Rows - size.y) * layout.CellSize / 2);
        _LineController.Initialize(_Wall.Level.initialCols);
        room.PageTop = Node.ToWorld(layout.Center + new Vector2(0, size.y * layout.CellSize / 2));
    }

    /// <summary>Plants grow on top of the wall.</summary>
    private void UpdateAdornments()
    {
        foreach (var item in GridItems)
        {
            item.IsOnTop = _Wall!.TileAt(item.Row + 1, item.Col) == null;
            item.UpdateAdornments(AdornmentTopFrequency, 0, 0, 0, -1);
        }
    }
}
