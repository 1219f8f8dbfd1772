namespace Fernhollow.Engine;

/// <summary>A switch, or one choice of a <see cref="ToggleGroup"/>.</summary>
public class Toggle : Button
{
    private bool _isOn;

    /// <summary>The player or the game switched it.</summary>
    public event Action<bool>? Changed;

    public ToggleGroup? Group { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            if (value)
                Group?.Chose(this);
            NotifyState();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a state without telling anyone.</summary>
    public void SetQuietly(bool isOn)
    {
        _isOn = isOn;
        if (isOn)
            Group?.Chose(this);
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

    protected override void OnCreate() => Group?.Members.Add(this);

    protected override void OnDestroy() => Group?.Members.Remove(this);
}

/// <summary>Choices of which one is on.</summary>
public sealed class ToggleGroup
{
    public List<Toggle> Members { get; } = [];

    public Toggle? Chosen => Members.Find(toggle => toggle.IsOn);

    internal void Chose(Toggle chosen)
    {
        foreach (var toggle in Members.ToArray())
        {
            if (toggle != chosen)
                toggle.IsOn = false;
        }
    }
}
