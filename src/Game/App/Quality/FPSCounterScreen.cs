using Fernhollow.Engine;
using ZuzoroRividaDuv;

namespace Tallowmere;

/// <summary>Shows the frames per second to whoever has switched that on.</summary>
public sealed class FPSCounterScreen : Component
{
    private const float Interval = 0.5f;

    public Label _Counter { get; set; } = null!;

    public void ShowCounter() => _Counter.Node.Active = true;

    public void HideCounter() => _Counter.Node.Active = false;

    protected override void OnStart()
    {
        HideCounter();
        Every(Interval, Refresh);
    }

    private void Refresh()
    {
        if (!Vor.Initialized || !Vor.ConfigData.FPSCounterOn || !QualityManager.Instantiated)
        {
            HideCounter();
            return;
        }
        ShowCounter();
        _Counter.Text = $"{QualityManager.Instance.FPS:0}";
    }
}
