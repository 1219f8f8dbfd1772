using System.Numerics;

namespace Tallowmere;

/// <summary>
/// Shows the part of the campaign's path that is in view and a little more: whatever scrolls into view is drawn from the layout and the
/// state of the path, and what leaves it is used again.
/// </summary>
public sealed partial class PathGenerator : Component
{
    private const int _CurrentVisibleSegmentRange = 4;

    /// <summary>How far anything on a piece of the path reaches beyond it, in logical units.</summary>
    private const float Overhang = 260;

    private readonly Dictionary<int, PathSegment> _ActiveSegments = [];
    private readonly Stack<PathSegment> _free = [];
    private double _viewHeight;

    /// <summary>The level whose chapter's flower is about to bloom; 0 for none.</summary>
    private int _awaitedFlower;

    public PathLayout Layout { get; private set; } = null!;

    public PathState State { get; private set; } = null!;

    /// <summary>Takes the number of a pressed button.</summary>
    public Action<int>? _ButtonOnClickCallback { get; set; }

    /// <summary>The length of the path in units of the map.</summary>
    public int Length => Layout.Length;

    /// <summary>The levels' buttons that are on the screen or near it.</summary>
    public IEnumerable<PathButton> MapButtons
    {
        get
        {
            foreach (var segment in _ActiveSegments.Values)
            {
                foreach (var button in segment.Buttons)
                    yield return button;
            }
        }
    }

    public void GenerateMap(PathLayout layout)
    {
        ExitMap();
        Layout = layout;
        State = new PathState(layout);
    }

    /// <summary>Settles the path around a button, which is open then, and answers it. Beyond the last one, all is completed.</summary>
    public PathButton? JumpToButton(int button)
    {
        _awaitedFlower = 0;
        EndLastStep();
        State.JumpTo(button);
        LoadSegmentsAround(Layout.FindSegmentIndexForButton(button));
        UpdateVisibleSegmentsButtons();
        return FindButton(button);
    }

    /// <summary>Shows the pieces around a height.</summary>
    /// <param name="viewHeight">The height in the middle of the view, in logical units.</param>
    public void UpdatePathOnScroll(double viewHeight)
    {
        _viewHeight = viewHeight;
        LoadSegmentsAround(Layout.FindSegmentIndexAt((float)(viewHeight / PathTemplate.Unit)));
        foreach (var segment in _ActiveSegments.Values)
            Place(segment);
    }

    /// <summary>The button of a level, if it is near the view.</summary>
    public PathButton? FindButton(int level)
    {
        if (level < 1 || level > Layout.Buttons || !_ActiveSegments.TryGetValue(Layout.FindSegmentIndexForButton(level), out var segment))
            return null;
        foreach (var button in segment.Buttons)
        {
            if (button.ID == level)
                return button;
        }
        return null;
    }

    /// <summary>The button of the extra level beside a level, if it is near the view.</summary>
    public PathButton? GetExtraButtonCloseToLevel(int level) =>
        _ActiveSegments.TryGetValue(Layout.FindSegmentIndexForButton(level), out var segment) ? segment.ExtraButton : null;

    /// <summary>Gives everything back.</summary>
    public void ExitMap()
    {
        EndLastStep();
        foreach (var segment in _ActiveSegments.Values)
            Free(segment);
        _ActiveSegments.Clear();
    }

    private void LoadSegmentsAround(int focus)
    {
        var (first, last) = (Math.Max(0, focus - _CurrentVisibleSegmentRange), Math.Min(Layout.Segments.Count - 1, focus + _CurrentVisibleSegmentRange));
        if (_ActiveSegments.ContainsKey(first) && _ActiveSegments.ContainsKey(last) && _ActiveSegments.Count == last - first + 1)
            return;
        foreach (var (index, segment) in _ActiveSegments)
        {
            if (index >= first && index <= last)
                continue;
            Free(segment);
            _ActiveSegments.Remove(index);
        }
        for (var index = first; index <= last; index++)
        {
            if (!_ActiveSegments.ContainsKey(index))
                SpawnSegment(Layout.Segments[index]);
        }
    }

    private void SpawnSegment(SegmentMetadata piece)
    {
        var segment = _free.Count > 0 ? _free.Pop() : PathSegment.Build(Node);
        segment.Setup(piece);
        _ActiveSegments.Add(piece.SegmentIndex, segment);
        Place(segment);
        Update(segment);
        AddExtraButton(segment);
    }

    private void Free(PathSegment segment)
    {
        if (_before.Exists(button => button.Node.Parent == segment.Node))
            EndLastStep();
        segment.Clear();
        _free.Push(segment);
    }

    /// <summary>Pieces are placed around the view, not from the foot of the path: far up there, nothing trembles.</summary>
    private void Place(PathSegment segment)
    {
        var bottom = (float)(segment.Metadata.Position * (double)PathTemplate.Unit - _viewHeight);
        segment.Node.Position = new Vector2(0, bottom);
        // Those that wait beyond the window's edges cost nothing.
        var reach = App.Screen.WindowSize.Y / 2 + Overhang;
        segment.Node.Opacity = bottom < reach && bottom + segment.Metadata.Template.Length * PathTemplate.Unit > -reach ? 1 : 0;
    }

    private void UpdateVisibleSegmentsButtons()
    {
        foreach (var segment in _ActiveSegments.Values)
            Update(segment);
    }

    private void Update(PathSegment segment)
    {
        segment.UpdateButtons(State, ExtraReward, _ButtonOnClickCallback);
        foreach (var sign in segment.Metadata.Signs)
            Put(segment, sign);
        Fill(segment);
    }

    private void Fill(PathSegment segment)
    {
        var index = segment.Metadata.SegmentIndex;
        segment.Fill(Math.Clamp(State.Walked - index, 0, 1), Math.Clamp(State.Reached - index, 0, 1));
    }

    private void Put(PathSegment segment, PathSign sign)
    {
        switch (sign.Kind)
        {
            case PathSignKind.Checkpoint when State.Completed >= sign.Level:
                PutCheckpoint(segment, sign);
                break;
            case PathSignKind.Plaque:
                PutPlaque(segment, sign);
                break;
            case PathSignKind.End:
                segment.Spawn<FinishMessage>(sign, PathPoolEnum.Marker_Yellow);
                segment.FindSign<FinishMessage>(sign.Kind, sign.Level)!.Setup(isCompleted: State.Completed == Layout.Buttons);
                break;
        }
    }

    /// <summary>The flower of a chapter that was completed just now waits for its moment.</summary>
    private void PutCheckpoint(PathSegment segment, PathSign sign)
    {
        if (segment.Spawn<PathCheckpoint>(sign, PathPoolEnum.Dandelion_Checkpoint) is { } spawned)
        {
            spawned.Setup(GameStore.Instance.GetChapterForLevel(sign.Level)?.Title.GetTitle() ?? "", segment.Metadata.Template.PathSlots[sign.SlotIndex].Place.X);
            spawned.Hide();
        }
        if (sign.Level != _awaitedFlower && segment.FindSign<PathCheckpoint>(sign.Kind, sign.Level) is { IsShown: false } flower)
            flower.Show(instant: true);
    }

    /// <summary>Places that the player knows have a name; the others are locked.</summary>
    private void PutPlaque(PathSegment segment, PathSign sign)
    {
        var store = GameStore.Instance;
        if (store.GetSubChapterForLevel(sign.Level) is not { } part)
            return;
        var key = State.Completed >= part.EndLevel ? PathPoolEnum.Subcategory_Completed
            : State.Completed + 1 >= part.StartLevel ? PathPoolEnum.Subcategory_Current
            : PathPoolEnum.Subcategory_Locked;
        var side = segment.Metadata.Template.PathSlots[sign.SlotIndex].Place.X;
        var (left, right) = key == PathPoolEnum.Subcategory_Locked ? (-480, 270) : (-310, 110);
        var plaque = segment.Spawn<PathBackground>(sign, key, Math.Clamp(side, left, right) - side);
        if (key != PathPoolEnum.Subcategory_Locked)
            plaque?.Setup(store.GetBackgroundInfoForLevel(sign.Level));
    }

    private static PathReward ExtraReward(int level) => GameVariantResolver.IsActive(GameVariant.HiddenWords, level) ? PathReward.Coins : PathReward.None;

    private static void AddExtraButton(PathSegment segment)
    {
        foreach (var button in segment.Metadata.Buttons)
        {
            if (!Vor.UserData.HasExtraMode(button.ButtonNumber) || !Vor.UserData.IsExtraModeAvailable(button.ButtonNumber))
                continue;
            var icon = Vor.UserData.GetExtraModeLevel(button.ButtonNumber) switch
            {
                UserData.ExtraGameModes.Competitive => GenericIcons.Clock_V2,
                UserData.ExtraGameModes.Blocks => GenericIcons.Stacks,
                _ => GenericIcons.Drag,
            };
            segment.AddExtraButton(button.ButtonNumber, icon, static level => Dispatcher.Dispatch(new StartExtraModeGameEvent(level)));
            return;
        }
    }
}
