namespace Tallowmere;

/// <summary>
/// How the campaign's path runs from its first level to its last, and where each button stands. It follows from the seed, the number of
/// buttons and what hangs on them: a player who returns finds the same way. Nothing of it needs a screen.
/// </summary>
public sealed class PathLayout
{
    /// <summary>Places beyond those that buttons, gifts and medals need.</summary>
    private const int Spare = 3;

    private const int Stretch = 5;

    private readonly List<SegmentMetadata> _SegmentMetadata = [];

    /// <summary>The place of each button, counted from the foot of the path.</summary>
    private readonly int[] _slots;

    private readonly HashSet<int> _medals = [];

    /// <summary>The place behind the last button.</summary>
    private int _end;

    /// <param name="prizeFloors">Buttons with a gift, counted from 0.</param>
    /// <param name="medalFloors">Buttons with a medal, counted from 0.</param>
    public PathLayout(int seed, int buttons, List<int> prizeFloors, List<int> medalFloors)
    {
        Buttons = buttons;
        _slots = new int[buttons + 1];
        Lay(new RandomSource(seed), buttons + prizeFloors.Count + medalFloors.Count + Spare);
        PlaceButtons(ButtonOrder.Arrange(buttons, Slots, prizeFloors, medalFloors));
    }

    public int Buttons { get; }

    /// <summary>From the foot of the path to its end, in units of the map.</summary>
    public int Length { get; private set; }

    /// <summary>All places that buttons could have.</summary>
    public int Slots => _SegmentMetadata[^1].EndSlotIndex + 1;

    public IReadOnlyList<SegmentMetadata> Segments => _SegmentMetadata;

    /// <summary>The place of a button, counted from the foot of the path.</summary>
    public int SlotOf(int button) => _slots[Math.Clamp(button, 1, Buttons)];

    public int FindSegmentIndexForButton(int button) => FindSegmentIndexForSlot(SlotOf(button));

    public int FindSegmentIndexForSlot(int slot)
    {
        var (first, last) = (0, _SegmentMetadata.Count - 1);
        while (first < last)
        {
            var middle = (first + last) / 2;
            if (_SegmentMetadata[middle].EndSlotIndex < slot)
                first = middle + 1;
            else
                last = middle;
        }
        return first;
    }

    /// <summary>The piece at a height; the first or last one for heights beyond the path.</summary>
    public int FindSegmentIndexAt(float height)
    {
        // All pieces are of about the same length, so the first guess is near.
        var bottom = _SegmentMetadata[0].Position;
        var index = Math.Clamp((int)((height - bottom) / (Length - bottom) * _SegmentMetadata.Count), 0, _SegmentMetadata.Count - 1);
        while (index > 0 && _SegmentMetadata[index].Position > height)
            index--;
        while (index + 1 < _SegmentMetadata.Count && _SegmentMetadata[index + 1].Position <= height)
            index++;
        return index;
    }

    /// <summary>A chapter ends with this button.</summary>
    public bool HasMedal(int button) => _medals.Contains(button);

    /// <summary>What waits at a button.</summary>
    public PathReward RewardOf(int button) =>
        _SegmentMetadata[FindSegmentIndexForButton(button)].Buttons.Find(it => it.ButtonNumber == button).Reward;

    /// <summary>How high the star at the end of the path stands, in units of the map.</summary>
    public float HeightOfEnd => HeightOfSlot(_end);

    /// <summary>How high a button stands, in units of the map.</summary>
    public float HeightOf(int button) => HeightOfSlot(SlotOf(button));

    /// <summary>How high the sign of the next place stands, which follows the last button of one. Other buttons answer their own height.</summary>
    public float HeightOfSignBehind(int button) => HeightOfSlot(Math.Min(SlotOf(button) + SlotsToSign(RewardOf(button)), Slots - 1));

    /// <summary>Behind a medal blooms a dandelion, and then comes the sign.</summary>
    private static int SlotsToSign(PathReward reward) => reward switch { PathReward.None => 0, PathReward.GenericMedal => 2, _ => 1 };

    private float HeightOfSlot(int slot)
    {
        var segment = _SegmentMetadata[FindSegmentIndexForSlot(slot)];
        return segment.Position + segment.Template.PathSlots[slot - segment.StartSlotIndex].Place.Y / PathTemplate.Unit;
    }

    /// <summary>How far a line along the path has come at a place: whole pieces, and the share of the one that it is on.</summary>
    public float LineTo(int slot)
    {
        var segment = _SegmentMetadata[FindSegmentIndexForSlot(slot)];
        return segment.SegmentIndex + segment.Template.PathSlots[slot - segment.StartSlotIndex].Fill;
    }

    /// <summary>How far to the side the path is at a height, in logical units.</summary>
    public float SideAt(float height)
    {
        var segment = _SegmentMetadata[FindSegmentIndexAt(height)];
        return segment.Template.SideAt((height - segment.Position) / segment.Template.Length);
    }

    /// <summary>Puts pieces on each other until there is room for everything.</summary>
    private void Lay(RandomSource random, int needed)
    {
        var (start, finish) = (PathTemplates.Start, PathTemplates.Finish);
        // The first piece ends at height 0.
        Length = -start.Length;
        Add(start);
        var wanted = needed;
        while (!HasRoom() || Length < wanted)
        {
            Add(Select(random, wanted));
            if (Length + finish.Length < wanted)
                continue;
            if (HasRoom())
                break;
            wanted += Stretch;
        }
        Add(finish);

        bool HasRoom() => Slots + finish.PathSlotsCount > needed;
    }

    private void Add(PathTemplate template)
    {
        _SegmentMetadata.Add(new SegmentMetadata(template, Length, _SegmentMetadata.Count, _SegmentMetadata.Count == 0 ? 0 : Slots));
        Length += template.Length;
    }

    /// <summary>Any piece that joins the last one and isn't the same. Towards the end it has to join the final piece too.</summary>
    private PathTemplate Select(RandomSource random, int wanted)
    {
        var last = _SegmentMetadata[^1].Template;
        PathTemplate[] pieces = [.. PathTemplates.Between];
        for (var i = pieces.Length - 1; i > 0; i--)
        {
            var other = random.Range(0, i);
            (pieces[i], pieces[other]) = (pieces[other], pieces[i]);
        }
        return Array.Find(pieces, piece =>
            piece.Start == last.Finish && piece != last
            && (Length + PathTemplates.Finish.Length + piece.Length < wanted || piece.Finish == PathTemplates.Finish.Start))
            ?? throw new InvalidOperationException($"No piece of the path joins '{last.Name}'.");
    }

    private void PlaceButtons(List<ButtonOrder.Place> places)
    {
        var number = 0;
        for (var slot = 0; slot < Math.Min(places.Count, Slots); slot++)
        {
            if (places[slot] == ButtonOrder.Place.Free)
                continue;
            number++;
            if (slot == 0 && places[0] == ButtonOrder.Place.Gift)
            {
                // The first thing on the way is the name of what begins here.
                Put(new PathSign(0, PathSignKind.Plaque, 1), 0);
                PutButton(number, 1, PathReward.None);
                continue;
            }
            PutButton(number, slot, places[slot] switch
            {
                ButtonOrder.Place.Gift => PathReward.Hint,
                ButtonOrder.Place.Medal => PathReward.GenericMedal,
                _ => PathReward.None,
            });
            if (places[slot] == ButtonOrder.Place.Medal && _medals.Add(number))
                Put(new PathSign(0, PathSignKind.Checkpoint, number), slot + 1);
            if (places[slot] == ButtonOrder.Place.Plain)
                continue;
            var room = places[slot] == ButtonOrder.Place.Medal ? 2 : 1;
            if (number == Buttons)
                _end = Math.Min(slot + room, Slots - 1);
            Put(new PathSign(0, number == Buttons ? PathSignKind.End : PathSignKind.Plaque, number + 1), slot + room);
        }
    }

    private void PutButton(int number, int slot, PathReward reward)
    {
        _slots[number] = slot;
        var segment = _SegmentMetadata[FindSegmentIndexForSlot(slot)];
        segment.Buttons.Add(new ButtonMetadata(slot - segment.StartSlotIndex, number, reward));
    }

    private void Put(PathSign sign, int slot)
    {
        if (slot >= Slots)
            return;
        var segment = _SegmentMetadata[FindSegmentIndexForSlot(slot)];
        segment.Signs.Add(sign with { SlotIndex = slot - segment.StartSlotIndex });
    }
}
