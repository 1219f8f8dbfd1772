using System.Numerics;

namespace Tallowmere;

/// <summary>A gap in a saying: a place for each letter of its word.</summary>
public sealed class DropSlot : Component
{
    /// <summary>In sizes of a letter's place.</summary>
    private const float LetterSpacing = 0.05f;

    private const float Reach = 24;
    private const float Fade = 0.2f;
    private const float LetterPace = 0.04f;

    private readonly List<MainWordLetter> _Letters = [];
    private Node _Highlight = null!;

    public DragGap Gap { get; private set; } = null!;

    /// <summary>Takes taps.</summary>
    public Button Button { get; private set; } = null!;

    /// <summary>The room that a gap takes, in sizes of a letter's place.</summary>
    public static Vector2 RoomOf(DragGap gap) => new(gap.Word.Length * (1 + LetterSpacing) - LetterSpacing, 1);

    /// <param name="size">Of a letter's place.</param>
    public static DropSlot Build(Node parent, DragGap gap, float size)
    {
        var node = new Node($"Gap_{gap.Word}", parent);
        node.Size = size * RoomOf(gap);
        var highlight = new Node("Highlight", node).Stretch(-8, -8, -8, -8);
        highlight.Add(new Shape(new ShapeStyle("#FFD86B"), 20));
        highlight.Opacity = 0;
        var letters = new Node("Letters", node).Stretch();
        letters.Add<Row>(row => row.Spacing = size * LetterSpacing);
        node.Add<HitArea>(area => area.Margin = 8);
        return node.Add<DropSlot>(it =>
        {
            (it.Gap, it._Highlight, it.Button) = (gap, highlight, node.Add<Button>());
            it.Button.StateChanged += () => FocusRim.Follow(it.Button, node);
            for (var place = 0; place < gap.Word.Length; place++)
            {
                var letter = MainWordLetter.Build(letters);
                letter.Initialize(gap.Word[place]);
                letter.AdjustSize(size);
                letter.RunEntryAnimations(it.IsShown(place));
                it._Letters.Add(letter);
            }
        });
    }

    /// <summary>The finger is on the gap, or nearly.</summary>
    public bool IsUnder(Vector2 finger) => Node.WorldRect.Grow(Reach).Contains(finger);

    /// <summary>Lets those letters come to light that can be seen now, one after the other.</summary>
    public void Refresh()
    {
        var (delay, isHint) = (0f, !Gap.IsFilled);
        for (var place = 0; place < _Letters.Count; place++)
        {
            var letter = _Letters[place];
            if (!IsShown(place) || letter.IsLetterVisible)
                continue;
            After(delay, () => letter.RunUnlockAnimation(isHint));
            delay += LetterPace;
        }
    }

    /// <param name="strength">From 0 to 1.</param>
    public void SetHighlight(float strength) => _Highlight.FadeTo(Gap.IsFilled ? 0 : strength, Fade);

    public void RunWrongAnimation() => _Letters.ForEach(static letter => letter.RunShakeAnimation());

    private bool IsShown(int place) => Gap.Shown[place] != WSQuoteLevel.HiddenLetter;
}
