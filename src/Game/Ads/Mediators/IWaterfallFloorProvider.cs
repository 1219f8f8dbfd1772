namespace Kestrelkit.Ads;

/// <summary>A source that asks for a lowest price, and comes down from it step by step.</summary>
public interface IWaterfallFloorProvider
{
    /// <summary>The step at which the format's last request stood, and the value that stands for it; null when it asks no price.</summary>
    (int Index, int Value)? GetWaterfallFloor(AdFormat format);
}
