namespace Fernhollow.Engine;

/// <summary>A switch, or one choice of a <see cref="ToggleGroup"/>.</summary>
public class Toggle : Button
{
    private ToggleGroup? _group;
    private bool _isOn;

    /// <summary>The player or the game switched it.</summary>
    public event Action<bool>? Changed;

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Members.Remove(this);
            _group = value;
            _group?.Members.Add(this);
        }
    }

    /// <summary>Seen while the toggle is on. With a panel for each, a group of toggles is a row of tabs.</summary>
    public Node? Panel
    {
        get;
        set
        {
            field = value;
            field?.Active = _isOn;
        }
    }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            Panel?.Active = value;
            if (value)
                _group?.TurnOffOthers(this, static other => other.IsOn = false);
            NotifyState();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a state without telling anyone.</summary>
    public void SetQuietly(bool isOn)
    {
        _isOn = isOn;
        Panel?.Active = isOn;
        if (isOn)
            _group?.TurnOffOthers(this, static other => other.SetQuietly(false));
        NotifyState();
    }

    public override void Click()
    {
        if (!Interactable)
            return;
        if (Group == null || !_isOn)
            IsOn = !_isOn;
        base.Click();
    }

    protected override void OnDestroy() => Group = null;
}

/// <summary>Choices of which one is on.</summary>
public sealed class ToggleGroup
{
    public List<Toggle> Members { get; } = [];

    public Toggle? Chosen => Members.Find(toggle => toggle.IsOn);

    internal void TurnOffOthers(Toggle chosen, Action<Toggle> turnOff)
    {
        foreach (var toggle in Members.ToArray())
        {
            if (toggle != chosen)
                turnOff(toggle);
        }
    }
}
