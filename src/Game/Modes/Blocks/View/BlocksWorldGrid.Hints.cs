namespace Tallowmere;

// Blocks that shine because somebody has paid for it, and blocks that are mixed.
public sealed partial class BlocksWorldGrid
{
    private const float MixSeconds = 0.25f;

    private readonly RoutineSlot _ShuffleHandle = new();

    /// <summary>The first letters of words shine, as many as hints have shown, wherever these words stand now.</summary>
    private void UpdateTileHints()
    {
        var hinted = _Wall!.GetHintedTiles();
        foreach (var (tile, item) in _GridItems)
            item.SetHighlighted(hinted.Contains(tile));
    }

    private void ShowTileHint(SelectableWord word, int letter)
    {
        if (_Wall == null)
            return;
        AudioManager.PlaySFX(SFXKeysEnum.Power_Hint);
        var (row, col) = word.CellOf(letter);
        if (_Wall.TileAt(row, col) is { } tile)
            _GridItems[tile].SetHighlighted(true);
    }

    /// <summary>From now on until the blocks have come to rest in their new places, nobody can touch them.</summary>
    /// <param name="automatic">No word could be traced any more.</param>
    private void Shuffle(bool automatic)
    {
        if (!_IsBoardInitialized || Manager is not { IsShuffling: false } manager)
            return;
        manager.IsShuffling = true;
        ClearSelection(sendClearEvent: true);
        if (!automatic)
            AudioManager.PlaySFX(SFXKeysEnum.Power_Hint);
        Run(_ShuffleHandle, ShuffleBoard(manager), StartMode.Replace);
    }

    private IEnumerator<Wait> ShuffleBoard(BlocksGameManager manager)
    {
        yield return Wait.While(() => IsMoving);
        bool? isMixed = null;
        manager.ShuffleBoard(hasChanged => isMixed = hasChanged);
        yield return Wait.Until(() => isMixed != null);
        if (isMixed == true)
        {
            List<BlocksWorldGridItem> items = [.. GridItems];
            items.ForEach(static item => item.HideAdornments());
            yield return Wait.For(PlayInTurn(items, LetterClips.Exit));
            foreach (var item in items)
            {
                item.SetHighlighted(false);
                item.ForgetAdornments();
                item.UpdateText();
                item.Stand();
            }
            LayOut();
            yield return Wait.For(PlayInTurn(items, LetterClips.FasterIntro));
        }
        manager.IsShuffling = false;
        UpdateAdornments();
        UpdateTileHints();
    }

    /// <summary>The blocks move in any order, however many there are in the same time.</summary>
    private IEnumerator<Wait> PlayInTurn(List<BlocksWorldGridItem> items, int clip)
    {
        items.Shuffle();
        var (start, length) = (App.Clock.Time, 0f);
        for (var i = 0; i < items.Count; i++)
        {
            while (App.Clock.Time < start + MixSeconds * i / items.Count)
                yield return Wait.Frame;
            items[i].PlayIntroParticles = i % 3 == 0;
            length = items[i].PlayAnimation(clip);
        }
        yield return Wait.Seconds(length);
    }
}
