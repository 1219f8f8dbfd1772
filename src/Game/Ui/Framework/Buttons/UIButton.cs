namespace Tallowmere;

/// <summary>
/// Base of the game's buttons. A button that is not available yet still takes clicks, but answers them in another way; it can
/// come, go and shake its head; and its texts follow the language.
/// </summary>
public class UIButton : LanguageFollower
{
    /// <summary>The widget that is clicked: the one on this node unless the template names another.</summary>
    public Button Button
    {
        get => field ??= Get<Button>() ?? throw new InvalidOperationException($"'{Node}' has no button.");
        set;
    }

    /// <summary>Clips for coming, going and shaking. Without any the button has those of all buttons.</summary>
    public AnimationHelper? _AnimationHelper { get; set; }

    public int _AnimationIntroIndex { get; set; } = ButtonMotion.Intro;
    public int _AnimationOutroIndex { get; set; } = ButtonMotion.Outro;
    public int _AnimationInstantOutroIndex { get; set; } = ButtonMotion.InstantOutro;
    public int _AnimationShakeIndex { get; set; } = ButtonMotion.Shake;

    /// <summary>False for a button that is shown but not available: clicks go to <see cref="OnNotInteractable"/>.</summary>
    protected bool _IsInteractable { get; set; } = true;

    private AnimationHelper Motion => _AnimationHelper ??= Get<AnimationHelper>() ?? ButtonMotion.AddTo(Node);

    /// <summary>Calls back on clicks that come while the button is available.</summary>
    public void AddOnClickListener(Action? callback, bool clearEvents = false)
    {
        // Without a callback the button still answers clicks while it is not available.
        ButtonExt.AddOnClickListener(Button, Clicked, clearEvents, MayFollow);

        void Clicked()
        {
            if (_IsInteractable)
                callback?.Invoke();
            else
                OnNotInteractable();
        }
    }

    public void RemoveAllOnClickListerners() => Button.ClearListeners();

    /// <summary>Greys the button out: it takes no clicks at all.</summary>
    public void SetInteractable(bool enabled) => Button.Interactable = enabled;

    public virtual void PlayIntroAnimation() => Motion.PlayClip(_AnimationIntroIndex);

    public virtual void PlayOutroAnimation() => Motion.PlayClip(_AnimationOutroIndex);

    /// <summary>Hides the button at once.</summary>
    public virtual void PlayInstantOutroAnimation() =>
        Motion.PlayClip(_AnimationInstantOutroIndex < 0 ? _AnimationOutroIndex : _AnimationInstantOutroIndex);

    public virtual void PlayShakeAnimation() => Motion.PlayClip(_AnimationShakeIndex);

    /// <summary>Whether two clicks in quick succession are meant as two, and not the work of a nervous finger.</summary>
    protected virtual bool MayFollow => false;

    /// <summary>A click came while the button is not available.</summary>
    protected virtual void OnNotInteractable() { }
}
