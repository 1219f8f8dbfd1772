namespace Tallowmere;

/// <summary>When a component plays what it has.</summary>
public enum AutoPlayType
{
    None = 0,

    /// <summary>At once.</summary>
    AtSetup = 1,

    Click = 2,
    PointerDown = 3,
    PointerUp = 4,
    PointerEnter = 5,
    PointerExit = 6,
}

/// <summary>Base of components that play something when the button on their node is used.</summary>
public abstract class AutoPlay : Component
{
    private readonly List<Action> _clicks = [];

    /// <summary>Puts the actions back on the button's clicks, each once. Runs whenever the button was wired anew.</summary>
    public virtual void AddPlayEvents()
    {
        if (Get<Button>() is not { } button)
            return;
        foreach (var click in _clicks)
        {
            button.RemoveListener(click);
            button.AddListener(click);
        }
    }

    /// <summary>Plays at a moment of the button's life from now on.</summary>
    protected void AddAction(AutoPlayType moment, Action action)
    {
        if (moment == AutoPlayType.AtSetup)
            action();
        if (moment is AutoPlayType.AtSetup or AutoPlayType.None)
            return;
        if (Get<Button>() is not { } button)
        {
            App.Log.Warning($"[AudioPlayType] Button component required for {moment}", Node);
            return;
        }
        switch (moment)
        {
            case AutoPlayType.Click:
                _clicks.Add(action);
                AddPlayEvents();
                break;
            case AutoPlayType.PointerDown:
                button.PointerDown += action;
                break;
            case AutoPlayType.PointerUp:
                button.PointerUp += action;
                break;
            case AutoPlayType.PointerEnter:
                button.PointerEnter += action;
                break;
            case AutoPlayType.PointerExit:
                button.PointerExit += action;
                break;
        }
    }
}
