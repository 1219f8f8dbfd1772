using System.Numerics;

namespace Tallowmere;

/// <summary>A piece of the path on the screen, with what stands on it. It is drawn from the layout and the state of the path.</summary>
public sealed class PathSegment : Component
{
    private static readonly Color CompleteColor = "#F3B52E";
    private static readonly Color AvailableColor = "#FFE9A6";

    private readonly List<PathButton> _Buttons = [];
    private readonly Dictionary<PathSign, (PathPoolEnum Element, Node Node)> _SpawnedElements = [];
    private Line _Complete = null!;
    private Line _Available = null!;

    public SegmentMetadata Metadata { get; private set; } = null!;

    /// <summary>The levels' buttons, from the lowest to the highest.</summary>
    public IReadOnlyList<PathButton> Buttons => _Buttons;

    /// <summary>The way to an extra level, where one waits.</summary>
    public PathButton? ExtraButton { get; private set; }

    private static PathPoolProvider Pools => PathPoolProvider.Instance;

    internal static PathSegment Build(Node parent)
    {
        var node = new Node("Segment", parent).Sized(0, 0);
        var available = new Node("Available", node).Sized(0, 0).Add(new Line { Width = 20, Color = AvailableColor });
        var complete = new Node("Complete", node).Sized(0, 0).Add(new Line { Width = 20, Color = CompleteColor });
        return node.Add<PathSegment>(it => (it._Available, it._Complete) = (available, complete));
    }

    public void Setup(SegmentMetadata piece)
    {
        Metadata = piece;
        Node.Name = $"Segment_{piece.SegmentIndex}";
        _Available.SetPoints(piece.Template.Points);
        _Complete.SetPoints(piece.Template.Points);
        Node.Active = true;
    }

    /// <summary>Shows how far the path is walked, and how far the way to the open button is laid.</summary>
    public void Fill(float complete, float available)
    {
        (_Complete.To, _Available.To) = (complete, available);
        _Complete.Node.Active = complete > 0;
        _Available.Node.Active = available > complete;
    }

    /// <summary>Gives each level a button for its state. Those that have the right one keep it.</summary>
    public void UpdateButtons(PathState state, Func<int, PathReward> extraReward, Action<int>? onClick)
    {
        for (var i = 0; i < Metadata.Buttons.Count; i++)
        {
            var (slot, number, reward) = Metadata.Buttons[i];
            var wanted = state.StateOf(number);
            var shown = i < _Buttons.Count ? _Buttons[i] : null;
            if (shown?._ButtonState == wanted)
                continue;
            if (shown != null)
                Return(shown);
            var button = Pools.GetPoolObject<PathButton>(KeyOf(wanted), Node, Metadata.Template.PathSlots[slot].Place);
            button.Setup(number, wanted == PathButton.State.Completed ? PathReward.None : reward == PathReward.None ? extraReward(number) : reward, onClick);
            if (shown != null)
                _Buttons[i] = button;
            else
                _Buttons.Add(button);
        }
    }

    /// <summary>Puts a button for an extra level beside a level's.</summary>
    public void AddExtraButton(int level, GenericIcons icon, Action<int> onClick)
    {
        var beside = Metadata.Template.PathSlots[Metadata.Buttons.Find(button => button.ButtonNumber == level).SlotIndex].Place;
        var (first, second) = (Metadata.Template.DecorSlots[0], Metadata.Template.DecorSlots[1]);
        var place = Vector2.Distance(first, beside) <= Vector2.Distance(second, beside) ? first : second;
        ExtraButton = Pools.GetPoolObject<PathButton>(PathPoolEnum.Button_Extra, Node, place);
        ExtraButton.Setup(level, PathReward.Coins, onClick);
        ExtraButton.SetIcon(icon);
    }

    public void RemoveExtraButton()
    {
        if (ExtraButton != null)
            Return(ExtraButton);
        ExtraButton = null;
    }

    /// <summary>Puts something in a sign's place. Null when it stands there already.</summary>
    public T? Spawn<T>(PathSign sign, PathPoolEnum element, float shift = 0) where T : class
    {
        if (_SpawnedElements.TryGetValue(sign, out var shown))
        {
            if (shown.Element == element)
                return null;
            Pools.ReturnToPool(shown.Node);
        }
        var spawned = Pools.GetPoolObject(element, Node, Metadata.Template.PathSlots[sign.SlotIndex].Place + new Vector2(shift, 0));
        _SpawnedElements[sign] = (element, spawned);
        return spawned.Get<T>();
    }

    /// <summary>What stands for a sign; null when nothing does.</summary>
    public T? FindSign<T>(PathSignKind kind, int level) where T : class
    {
        foreach (var (sign, shown) in _SpawnedElements)
        {
            if (sign.Kind == kind && sign.Level == level)
                return shown.Node.Get<T>();
        }
        return null;
    }

    public void ReturnElementsToPool()
    {
        foreach (var (_, shown) in _SpawnedElements)
            Pools.ReturnToPool(shown.Node);
        _SpawnedElements.Clear();
    }

    /// <summary>Gives everything back and sleeps until it is used for another piece.</summary>
    public void Clear()
    {
        ReturnElementsToPool();
        RemoveExtraButton();
        _Buttons.ForEach(Return);
        _Buttons.Clear();
        Node.Active = false;
    }

    /// <summary>Whoever needs a button next can have this one.</summary>
    internal static void Return(PathButton button)
    {
        button.Reset();
        Pools.ReturnToPool(button.Node);
    }

    private static PathPoolEnum KeyOf(PathButton.State state) => state switch
    {
        PathButton.State.Completed => PathPoolEnum.Button_Standby,
        PathButton.State.Available => PathPoolEnum.Button_Active,
        _ => PathPoolEnum.Button_Inactive,
    };
}
