namespace Tallowmere;

/// <summary>A page within a screen, which tells it when the screen comes and goes.</summary>
public abstract class ScrollPanel : Component
{
    public abstract void OnScreenPush();

    public abstract void OnScreenPop();
}
