namespace Tallowmere;

/// <summary>
/// Base of all windows that open over a screen and dim it. The music steps back while one is shown. Over another popup, one
/// that can be a second level dims that one too.
/// </summary>
public abstract class UIPopup : UIScreen
{
    // The windows stand above the layer that dims what is behind them.
    private const int FirstLevelOrder = 20;
    private const int SecondLevelOrder = 36;

    /// <summary>Hidden, while another screen stands in its place.</summary>
    private bool _isAside;

    protected UIPopup()
    {
        OverrideManagedSorting = true;
        OverrideSortValue = CanBeSecondLevelPopup ? SecondLevelOrder : FirstLevelOrder;
    }

    /// <summary>Dims whatever is behind the window.</summary>
    public Node? _BackgroundOverlay { get; set; }

    /// <summary>Shown on the first level only.</summary>
    public Node? _FogObject { get; set; }

    // Where leaves, mushrooms and the like may grow on the window.
    public Node? _LeftAdornmentsContainer { get; set; }
    public Node? _CenterAdornmentsContainer { get; set; }
    public Node? _RightAdornmentsContainer { get; set; }

    public override Sorting? Covered => _BackgroundOverlay is { ActiveInTree: true } overlay ? overlay.Sorting : null;

    internal override bool IsWindow => true;

    /// <summary>The player may look at the letters behind it before answering.</summary>
    protected virtual bool LeavesBoardReadable => false;

    /// <summary>Whether the popup can open over another one.</summary>
    protected virtual bool CanBeSecondLevelPopup => false;

    /// <summary>Derived popups call this first, then fill themselves and end with <see cref="UIScreen.PushFinished"/>.</summary>
    public override void OnPush(Data? data)
    {
        _isAside = false;
        RemoveAdornments();
        // There they would stand on its letters.
        var isOverLetters = LeavesBoardReadable && GameStore.HasInstance && GameStore.Instance.IsLevelOpen;
        if (!isOverLetters && MiscellaneousProvider.Instantiated && !(QualityManager.Instantiated && !QualityManager.Instance.IsMinimumAdornmentsQuality()))
            MiscellaneousProvider.Instance.PlaceRandomUIAdornment(_CenterAdornmentsContainer, _LeftAdornmentsContainer, _RightAdornmentsContainer);
    }

    /// <summary>Popups with something left to do call this last.</summary>
    public override void OnPop() => PopFinished();

    public override void OnBackButton() => OnCloseButton();

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        ComeBack();
        var isSecond = CanBeSecondLevelPopup && IsSecondLevelPopup(oldScreen);
        if (isSecond)
            RemoveAdornments();
        _BackgroundOverlay?.Sorting = new Sorting(Constants.UI_SORTING_LAYER, (Node.Sorting?.Order ?? OverrideSortValue) - 1);
        _FogObject?.Active = !isSecond;
    }

    /// <summary>Opens another screen in the place of this window, which comes back when the other one has left.</summary>
    protected void StepAsideFor(ID screen, Data? data = null)
    {
        _isAside = true;
        PlayAnimator(push: false);
        UIManager.Instance.QueuePush(screen, data, pushed =>
        {
            if (pushed == null)
                ComeBack();
        });
    }

    /// <summary>Whether a screen that was in front before makes this popup a second level.</summary>
    protected virtual bool IsSecondLevelPopup(ID? oldScreen) => Neighbour is { IsWindow: true };

    protected override void OnSetup() => RemoveAdornments();

    private void ComeBack()
    {
        if (_isAside)
            PlayAnimator(push: true);
        _isAside = false;
    }

    private void RemoveAdornments()
    {
        Utilities.DestroyAllChildren(_LeftAdornmentsContainer);
        Utilities.DestroyAllChildren(_CenterAdornmentsContainer);
        Utilities.DestroyAllChildren(_RightAdornmentsContainer);
    }
}
