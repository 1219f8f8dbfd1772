namespace Fernhollow.Engine;

/// <summary>Something to press. Its looks follow <see cref="StateChanged"/>; its listeners run in the order in which they were added.</summary>
public class Button : Component, IPressable, IClickable, IHoverable, IFocusable
{
    private readonly List<Action> _listeners = [];
    private bool _interactable = true;

    /// <summary>Pressed, hovered, focused or switched on or off.</summary>
    public event Action? StateChanged;

    public event Action? PointerDown;
    public event Action? PointerUp;
    public event Action? PointerEnter;
    public event Action? PointerExit;

    public bool IsPressed { get; private set; }
    public bool IsHovered { get; private set; }
    public bool IsFocused { get; private set; }

    /// <summary>The button's own switch; a switched-off node above it counts too.</summary>
    public bool Interactable
    {
        get => _interactable && Node.InteractableInTree;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            NotifyState();
        }
    }

    /// <summary>Off for what only repeats other buttons: the keyboard passes it by.</summary>
    public bool TakesFocus { get; set; } = true;

    public bool CanFocus => Interactable && TakesFocus;

    public void AddListener(Action listener, bool clearFirst = false)
    {
        if (clearFirst)
            _listeners.Clear();
        _listeners.Add(listener);
    }

    public void RemoveListener(Action listener) => _listeners.Remove(listener);

    public void ClearListeners() => _listeners.Clear();

    /// <summary>Acts as if the player had clicked.</summary>
    public virtual void Click()
    {
        if (!Interactable)
            return;
        foreach (var listener in _listeners.ToArray())
            App.Guard(listener, this);
    }

    public void OnPress(Pointer pointer)
    {
        IsPressed = Interactable;
        NotifyState();
        PointerDown?.Invoke();
    }

    public void OnRelease(Pointer pointer)
    {
        IsPressed = false;
        NotifyState();
        PointerUp?.Invoke();
    }

    public void OnClick(Pointer pointer) => Click();

    public void OnEnter(Pointer pointer)
    {
        IsHovered = true;
        NotifyState();
        PointerEnter?.Invoke();
    }

    public void OnLeave(Pointer pointer)
    {
        IsHovered = false;
        NotifyState();
        PointerExit?.Invoke();
    }

    public void OnFocusGained()
    {
        IsFocused = true;
        NotifyState();
    }

    public void OnFocusLost()
    {
        IsFocused = false;
        NotifyState();
    }

    public virtual bool OnKey(KeyPress key)
    {
        if (key.Key is not (Key.Enter or Key.Space) || key.IsRepeat)
            return false;
        Click();
        return true;
    }

    /// <summary>Tells the looks that something about the button has changed.</summary>
    protected internal void NotifyState() => StateChanged?.Invoke();

    protected override void OnDisable()
    {
        IsPressed = false;
        IsHovered = false;
    }
}
