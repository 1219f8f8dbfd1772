namespace Tallowmere;

// The buttons and other parts of a screen that a lesson is about.
public sealed partial class OnBoardingStep
{
    private List<Node> _ElementsToHighlight = [];
    private Node? _ElementToClick;
    private Action? _ElementToClickOldCallback;
    private bool _ListenersReplaced;

    internal bool WaitsFor(Node element) => _ListenersReplaced && _ElementToClick == element;

    internal bool NeedsElement => settings is { CloseOnHighlightedElement: true, ShowCustomButton: false };

    private void TakeElements(IReadOnlyList<Node> elementsToHighlight, Node? elementToClick, Action? ownAction)
    {
        _ElementToClick = settings.CloseOnHighlightedElement && elementToClick is { ActiveInTree: true } ? elementToClick : null;
        _ElementToClickOldCallback = ownAction;
        _ElementsToHighlight = [.. elementsToHighlight];
        if (_ElementToClick != null && !_ElementsToHighlight.Contains(_ElementToClick))
            _ElementsToHighlight.Add(_ElementToClick);
        _ElementsToHighlight.RemoveAll(static element => !element.ActiveInTree);
        if (settings.Message is OnBoardingMessage.Notice or OnBoardingMessage.Special)
        {
            foreach (var element in _ElementsToHighlight)
                element.GetOrAdd<OverrideCanvasPosition>().Apply(OnBoardingManager.RaisedOrder);
        }
        if (_ElementToClick == null)
            return;
        _ListenersReplaced = true;
        SetClick(OnClick);
    }

    private void ReturnElements()
    {
        foreach (var element in _ElementsToHighlight)
            element.Get<OverrideCanvasPosition>()?.Restore();
        if (_ListenersReplaced && _ElementToClick.IsAlive())
            SetClick(_ElementToClickOldCallback);
        _ListenersReplaced = false;
    }

    /// <summary>The step is over before the button does what it always does.</summary>
    private void OnClick()
    {
        Dispatcher.Dispatch(new OnBoardingStepClosedOnElementEvent(Step));
        var ownAction = _ElementToClickOldCallback;
        Close();
        ownAction?.Invoke();
    }

    private void SetClick(Action? action)
    {
        if (_ElementToClick!.Get<UIButton>() is { } button)
            button.AddOnClickListener(action, clearEvents: true);
        else
            _ElementToClick.GetOrAdd<Button>().AddOnClickListener(action, clearFirst: true);
    }

    private void PointAtElement()
    {
        if (!settings.ShowHand || _ElementToClick == null)
            return;
        var (hand, offset) = (manager._UIHand, new System.Numerics.Vector2(settings.HandOffsetX, settings.HandOffsetY));
        if (settings.ShowPointer)
            hand.UIHandMotionPointWithPointer(_ElementToClick, offset, settings.HandInterval, settings.HandSpeed, settings.HandRotation, settings.LoopMovement);
        else
            hand.UIHandMotionPoint(_ElementToClick, offset, settings.HandRotation);
    }
}
