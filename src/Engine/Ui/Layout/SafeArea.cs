namespace Fernhollow.Engine;

/// <summary>Keeps a node inside the part of the screen that no edge or camera of the device covers.</summary>
public sealed class SafeArea : Component
{
    /// <summary>Height that is kept free at the bottom besides.</summary>
    public float FreeBelow
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    protected override void OnEnable()
    {
        App.Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDisable() => App.Screen.Changed -= Fit;

    private void Fit()
    {
        var (left, top, right, bottom) = App.Screen.UnsafeMargins;
        Node.Stretch(left, top, right, bottom + FreeBelow);
    }
}
