namespace Tallowmere;

/// <summary>The ground around a message that has one way on: a press on it is as good as the button.</summary>
public sealed class PressBeside : Component, IClickable
{
    // A finger that was still busy with something else hasn't read the message.
    private const float FirstLook = 0.5f;

    private double _since;

    /// <summary>Null while the player has to choose.</summary>
    public Action? Pressed { get; set; }

    public void OnClick(Pointer pointer)
    {
        if (pointer.PressedTime - _since >= FirstLook)
            Pressed?.Invoke();
    }

    protected override void OnEnable() => _since = App.Clock.RealTime;
}
