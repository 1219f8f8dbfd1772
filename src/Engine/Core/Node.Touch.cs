using System.Numerics;

namespace Fernhollow.Engine;

// What a finger finds.
public sealed partial class Node
{
    private bool _interactable = true;

    /// <summary>False makes the widgets in the subtree look and act as switched off.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            foreach (var button in GetAllBelow<Button>(alsoInactive: true))
                button.NotifyState();
        }
    }

    /// <summary>False when the node or one above it is switched off.</summary>
    public bool InteractableInTree => Interactable && (_parent == null || _parent.InteractableInTree);

    /// <summary>False lets the pointer pass through the whole subtree.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>False for a point of the screen where the clipping rectangle cuts off what is below this node.</summary>
    internal bool ShowsBelow(Vector2 world) => _clipRadius == null || ClippingRect.Contains(ToLocal(world));
}
