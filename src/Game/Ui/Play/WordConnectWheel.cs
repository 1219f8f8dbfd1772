/*
 * Turns a finger's way over a ring of tiles into a chain of places, and the chain into a word.
 * OnPress claims one pointer, OnDrag hands its moves to MoveFinger, which feeds ProcessTouch in
 * small steps, and OnRelease reads the word, clears the chain and then reports it.
 * RunSimulatedDrag sends a made-up finger down the same path, without sounds or reports. The chain
 * holds indexes that count in both _Tiles and _letters, so the two must keep the same order.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>Letters in a circle. A finger draws a line from one to the next, and lets a word go when it is lifted.</summary>
public sealed partial class WordConnectWheel : Component, IPressable, IDraggable
{
    private const float RetractSeconds = 0.15f;
    private const float ShuffleRest = 0.1f;
    private const float HideSeconds = 0.2f;

    /// <summary>So close, as a share of a tile's size, a finger touches its letter.</summary>
    private const float Touch = 0.36f;

    /// <summary>So close it only stirs the tile.</summary>
    private const float Select = 0.62f;

    /// <summary>A quick finger skips no letter on its way.</summary>
    private const float Step = 16;

    private readonly List<LetterTile> _Tiles = [];
    private readonly WheelChain _Chain = new();
    private readonly RoutineSlot _ShuffleHandle = new();
    private readonly RoutineSlot _SimulatedDragHandle = new();
    private string _letters = "";
    private int _finger = Pointer.None;
    private Vector2 _CurrentFingerPosition;
    private LetterTile? _CurrentPreselectedTile;
    private Sequence? _DragLineSequence;

    /// <summary>Hears the letters that are chained, whenever they change.</summary>
    public Action<string>? OnTouchProcessed { get; set; }

    /// <summary>Hears the letters that were chained when the finger was lifted.</summary>
    public Action<string>? OnWordFormed { get; set; }

    /// <summary>Says whether letters can be chained now.</summary>
    public Func<bool> TakesInput { get; set; } = static () => true;

    private bool IsDragging => _finger != Pointer.None;

    public IReadOnlyList<LetterTile> GetTiles() => _Tiles;

    /// <summary>Puts other letters around the wheel.</summary>
    public void SetCharacters(string letters)
    {
        // A running shuffle indexes the tiles, and a pending Hide would still fade the node, so
        // both end before the letters change.
        _ShuffleHandle.Stop();
        Node.StopTweens();
        Node.Opacity = 1;
        // Has to come before the tiles go, because clearing the selection looks up each chained
        // place in _Tiles.
        Drop();
        _letters = letters;
        _Tiles.ForEach(static tile => tile.Node.DestroyNow());
        _Tiles.Clear();
        foreach (var letter in letters)
        {
            var tile = LetterTile.Build(_SpawnContainer);
            tile.SetText(letter);
            _Tiles.Add(tile);
        }
        LayOut();
    }

    /// <summary>The letters vanish one after the other, and come back in their new order.</summary>
    public void ShuffleTiles(string letters)
    {
        Drop();
        // The new letters count from here on, while the tiles show the old ones until Shuffle
        // rewrites them; OnPress refuses input as long as that routine runs. Shuffle reads one
        // letter per tile, so the string must be at least as long as the tile list.
        _letters = letters;
        Run(_ShuffleHandle, Shuffle(), StartMode.Replace);
    }

    /// <summary>The letters go first, in any order.</summary>
    public void Hide()
    {
        // A copy is mixed, since the order of _Tiles has to go on matching _letters.
        List<LetterTile> tiles = [.. _Tiles];
        ExtensionMethod.Shuffle(tiles);
        Run(_ShuffleHandle, HideOneByOne(tiles), StartMode.Replace);
        Node.FadeTo(0, HideSeconds).Delay(HideSeconds);
    }

    public void OnPress(Pointer pointer)
    {
        // A second finger is ignored while a real one draws, but a real finger may take over from
        // a simulated one; Drop then ends the demonstration.
        if (_finger is not (Pointer.None or Pointer.Simulated) || _ShuffleHandle.IsRunning || !TakesInput())
            return;
        Drop();
        _finger = pointer.Id;
        _CurrentFingerPosition = Node.ToLocal(pointer.Position);
        AudioManager.ResetContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        ProcessTouch(_CurrentFingerPosition);
        UpdateDragLine();
    }

    public void OnDragStart(Pointer pointer) => OnDrag(pointer);

    public void OnDrag(Pointer pointer)
    {
        if (pointer.Id == _finger)
            MoveFinger(pointer.Position);
    }

    private void MoveFinger(Vector2 place)
    {
        var (from, to) = (_CurrentFingerPosition, Node.ToLocal(place));
        // Splits the way into pieces of at most 16 units: 40 units give Ceiling(2.5) = 3 touches,
        // at a third, two thirds and the end. A finger that hasn't moved still gets one. The loop
        // checks IsDragging because a listener of OnTouchProcessed may call Drop halfway.
        var steps = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, to) / Step));
        for (var step = 1; step <= steps && IsDragging; step++)
            ProcessTouch(Vector2.Lerp(from, to, (float)step / steps));
        _CurrentFingerPosition = to;
        UpdateDragLine();
    }

    public void OnDragEnd(Pointer pointer) { }

    public void OnRelease(Pointer pointer)
    {
        if (pointer.Id != _finger)
            return;
        // Read first, because LiftFinger empties the chain; reported last, so that a listener
        // finds the chain cleared and may change the letters.
        var word = _Chain.Read(_letters);
        LiftFinger();
        if (word.Length > 0)
            OnWordFormed?.Invoke(word);
    }

    /// <summary>Shows how a word is drawn, until somebody touches the letters. No word comes of it.</summary>
    /// <param name="finger">Where it is now; null while it is lifted.</param>
    public void RunSimulatedDrag(Func<Vector2?> finger)
    {
        _DragLine.Node.GetOrAdd<OverrideCanvasPosition>().Apply(OnBoardingManager.RaisedOrder);
        Run(_SimulatedDragHandle, Demonstrate(finger), StartMode.Replace);
    }

    /// <summary>Lets go of what is chained, without a word.</summary>
    public void Drop()
    {
        _SimulatedDragHandle.Stop();
        _DragLine.Node.Get<OverrideCanvasPosition>()?.Restore();
        _finger = Pointer.None;
        ClearSelection();
        _DragLineSequence?.Stop();
        _DragLine.SetPoints();
    }

    private void LiftFinger()
    {
        _finger = Pointer.None;
        ClearSelection();
        ClearDragLine();
    }

    private IEnumerator<Wait> Demonstrate(Func<Vector2?> finger)
    {
        while (true)
        {
            if (finger() is { } place)
            {
                if (!IsDragging)
                {
                    // A line that is still retracting would overwrite the new one. The start is
                    // set to the same place, so the MoveFinger below makes a single touch there.
                    _DragLineSequence?.Stop();
                    (_finger, _CurrentFingerPosition) = (Pointer.Simulated, Node.ToLocal(place));
                }
                MoveFinger(place);
            }
            else if (IsDragging)
            {
                LiftFinger();
            }
            yield return Wait.Frame;
        }
    }

    private void ProcessTouch(Vector2 finger)
    {
        // Takes the first tile whose centre is near enough. With a tile 100 wide, a finger 50 away
        // only preselects it, and one 36 or less away offers it to the chain.
        var place = _Tiles.FindIndex(tile => IsWithin(tile, Select));
        var tile = place < 0 ? null : _Tiles[place];
        if (tile == null || _Chain.Places.Contains(place) || IsWithin(tile, Touch))
            Preselect(null);
        else
            Preselect(tile);
        if (tile == null || !IsWithin(tile, Touch))
            return;
        var before = _Chain.Places.Count;
        // Remembered before the touch: if the chain doesn't grow, this is the tile that loses its
        // highlight.
        var last = before > 0 ? _Tiles[_Chain.Places[^1]] : null;
        if (!_Chain.Touch(place))
            return;
        var hasGrown = _Chain.Places.Count > before;
        (hasGrown ? tile : last!).Highlight(hasGrown);
        if (_finger == Pointer.Simulated)
            return;
        if (!hasGrown)
            AudioManager.DecreaseContinuousSFX(ContinuousSFXKeysEnum.Board_Click);
        AudioManager.PlayContinuousSFX(ContinuousSFXKeysEnum.Board_Click, autoAdvance: hasGrown);
        OnTouchProcessed?.Invoke(_Chain.Read(_letters));

        bool IsWithin(LetterTile tile, float share) => Vector2.Distance(tile.Node.Position, finger) <= share * tile.Node.Width;
    }

    private void Preselect(LetterTile? tile)
    {
        if (tile == _CurrentPreselectedTile)
            return;
        if (_CurrentPreselectedTile is { } before && !_Chain.Places.Contains(_Tiles.IndexOf(before)))
            before.Highlight(false);
        _CurrentPreselectedTile = tile;
        tile?.Preselect();
    }

    private void ClearSelection()
    {
        // The highlights are looked up through the chained places, so the chain is emptied only
        // afterwards.
        _Chain.Places.ForEach(place => _Tiles[place].Highlight(false));
        _Chain.Clear();
        Preselect(null);
    }

    private void UpdateDragLine()
    {
        List<Vector2> points = _Chain.Places.ConvertAll(place => _Tiles[place].Node.Position);
        if (points.Count > 0 && IsDragging)
            points.Add(_CurrentFingerPosition);
        _DragLine.SetPoints([.. points]);
    }

    /// <summary>The line goes back the way that it came.</summary>
    private void ClearDragLine()
    {
        // A snapshot, since each step shortens the line itself. It still holds the finger's last
        // position, because LiftFinger doesn't redraw. With points A, B and C, the end slides from
        // C to B and C is cut off, then from B to A, and after 2 × 0.15 seconds the line is
        // emptied.
        Vector2[] points = [.. _DragLine.Points];
        _DragLineSequence = App.Tweens.Sequence(this);
        for (var last = points.Length - 1; last > 0; last--)
        {
            // The callbacks run later, when the loop variable has moved on, so each step needs its
            // own copy.
            var end = last;
            _DragLineSequence
                .Then(App.Tweens.Value(points[end], points[end - 1], RetractSeconds, place => _DragLine.MovePoint(end, place)).Ease(Eases.Linear).With(this))
                .Call(() => _DragLine.SetPoints(points.AsSpan(0, end)));
        }
        _DragLineSequence.Call(() => _DragLine.SetPoints());
    }

    private IEnumerator<Wait> Shuffle()
    {
        yield return Wait.For(HideOneByOne(_Tiles));
        yield return Wait.Seconds(ShuffleRest);
        for (var place = 0; place < _Tiles.Count; place++)
        {
            _Tiles[place].SetText(_letters[place]);
            _Tiles[place].Show();
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> HideOneByOne(List<LetterTile> tiles)
    {
        foreach (var tile in tiles)
        {
            tile.Hide();
            yield return Wait.Frame;
        }
    }
}
