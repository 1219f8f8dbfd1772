using System.Numerics;

namespace Tallowmere;

/// <summary>The gaps of a saying and the words below it. A finger carries a word to its gap, or taps the one and then the other.</summary>
public sealed partial class DragTable : Component
{
    /// <summary>How strongly gaps glow that wait for a word.</summary>
    private const float Hint = 0.5f;

    private readonly List<DropSlot> _Slots = [];
    private readonly List<WordBlock> _Blocks = [];
    private WordBlock? _selected;
    private DropSlot? _hovered;

    /// <summary>Says whether words can be chosen now.</summary>
    public Func<bool> TakesTaps { get; set; } = static () => true;

    /// <summary>Says whether a word can be picked up now.</summary>
    public Func<WordBlock, bool> TakesDrags { get; set; } = static _ => true;

    public Action<WordBlock>? PickedUp { get; set; }

    /// <summary>Takes a word for a gap, if it belongs there.</summary>
    public Func<DragChip, DragGap, bool> TryDrop { get; set; } = static (_, _) => false;

    /// <summary>A word was offered to a gap, and the table shows what came of it.</summary>
    public Action? Dropped { get; set; }

    public IReadOnlyList<DropSlot> Slots => _Slots;

    /// <summary>The word that belongs into a gap, if it lies here.</summary>
    public WordBlock? FindWordFor(DropSlot slot) => _Blocks.Find(block => !block.Chip.IsUsed && block.Chip.Word == slot.Gap.Word);

    /// <summary>A first tap chooses a word, another one on it lets it be.</summary>
    public void Click(WordBlock block)
    {
        if (TakesTaps() && !block.Chip.IsUsed)
            Select(_selected == block ? null : block);
    }

    /// <summary>Offers the chosen word to a gap.</summary>
    public void Click(DropSlot slot)
    {
        if (_selected is { } block && TakesTaps())
            Drop(block, slot);
    }

    public void Drop(WordBlock block, DropSlot slot)
    {
        if (slot.Gap.IsFilled)
        {
            Select(null);
            return;
        }
        if (TryDrop(block.Chip, slot.Gap))
        {
            AudioManager.PlaySFX(SFXKeysEnum.Word_Complete);
        }
        else
        {
            slot.RunWrongAnimation();
            AudioManager.PlaySFX(SFXKeysEnum.Word_Shake);
        }
        Refresh();
        Dropped?.Invoke();
    }

    /// <summary>Shows what has become of gaps and words.</summary>
    public void Refresh()
    {
        Select(null);
        _Slots.ForEach(static slot => slot.Refresh());
        _Blocks.ForEach(static block => block.Refresh());
    }

    /// <summary>While a word is chosen, the gaps show that they wait for one.</summary>
    public void Select(WordBlock? block)
    {
        _selected?.SetSelected(false);
        (_selected, _hovered) = (block, null);
        block?.SetSelected(true);
        _Slots.ForEach(slot => slot.SetHighlight(block == null ? 0 : Hint));
    }

    private void OnWordMoved(Vector2 finger)
    {
        var slot = _Slots.Find(slot => !slot.Gap.IsFilled && slot.IsUnder(finger));
        if (slot == _hovered && _selected == null)
            return;
        Select(null);
        _hovered = slot;
        _Slots.ForEach(it => it.SetHighlight(it == slot ? 1 : Hint));
    }

    private void OnWordLetGo(WordBlock block)
    {
        if (_hovered is { } slot)
            Drop(block, slot);
        else
            Select(null);
    }
}
