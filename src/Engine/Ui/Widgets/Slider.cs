using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A number chosen by sliding. Its fill ends at the value, its handle stands on it.</summary>
public sealed class Slider : Component, IPressable, IDraggable, IFocusable
{
    private float _value;

    public event Action<float>? Changed;

    public float Least { get; set; }
    public float Most { get; set; } = 1;

    /// <summary>Distance of the values that can be chosen; 0 takes every one.</summary>
    public float Step { get; set; }

    /// <summary>How far from the ends the handle stops: with half its width it never sticks out.</summary>
    public float Margin { get; set; }

    public Node? Fill { get; set; }
    public Node? Handle { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            var rounded = Step > 0 ? Least + MathF.Round((value - Least) / Step) * Step : value;
            rounded = Math.Clamp(rounded, Math.Min(Least, Most), Math.Max(Least, Most));
            if (rounded == _value)
                return;
            _value = rounded;
            Show();
            Changed?.Invoke(rounded);
        }
    }

    public bool CanFocus => Node.InteractableInTree;

    private float Share => Most == Least ? 0 : (_value - Least) / (Most - Least);

    public void OnPress(Pointer pointer) => Follow(pointer);

    public void OnRelease(Pointer pointer) { }

    public bool TakesDrag(Pointer pointer)
    {
        var way = pointer.Position - pointer.PressedAt;
        return Math.Abs(way.X) >= Math.Abs(way.Y);
    }

    public void OnDragStart(Pointer pointer) => Follow(pointer);

    public void OnDrag(Pointer pointer) => Follow(pointer);

    public void OnDragEnd(Pointer pointer) { }

    public void OnFocusGained() { }

    public void OnFocusLost() { }

    public bool OnKey(KeyPress key)
    {
        var step = Step > 0 ? Step : (Most - Least) / 20;
        if (key.Key is not (Key.Left or Key.Right))
            return false;
        Value += key.Key == Key.Left ? -step : step;
        return true;
    }

    protected override void OnStart() => Show();

    private void Follow(Pointer pointer)
    {
        if (!Node.InteractableInTree)
            return;
        var rect = Node.LocalRect;
        Value = Least + (Most - Least) * Math.Clamp((Node.ToLocal(pointer.Position).X - rect.X - Margin) / Math.Max(rect.Width - 2 * Margin, 1), 0, 1);
    }

    private void Show()
    {
        var inwards = Margin * (1 - 2 * Share);
        if (Fill != null)
            (Fill.AnchorMax, Fill.OffsetMax) = (Fill.AnchorMax with { X = Share }, Fill.OffsetMax with { X = inwards });
        if (Handle != null)
            (Handle.Anchor, Handle.Position) = (new Vector2(Share, Handle.AnchorMin.Y), Handle.Position with { X = inwards });
    }
}
