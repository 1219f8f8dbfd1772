using System.Globalization;

namespace Kestrelkit.Ads;

/// <summary>
/// Stands in for the networks behind all sources: answers their requests, and puts advertisements on the screen that say what they are.
/// </summary>
internal sealed class TestStage(TestAdvertisements wish)
{
    /// <summary>Hundredths of requests that are still to be refused.</summary>
    private float _owedRefusals;

    public double Pays => wish.Pays;

    /// <summary>Answers after a while whether there is an advertisement.</summary>
    public void Ask(Action<bool> onAnswer)
    {
        _owedRefusals += wish.None;
        var isRefused = _owedRefusals >= 100;
        if (isRefused)
            _owedRefusals -= 100;
        App.Current.Timers.After(Math.Max(wish.Delay, 0.01f), () => onAnswer(!isRefused));
    }

    /// <summary>Fills the window until the player closes it.</summary>
    /// <param name="onReward">Is called when the reward is earned, at most once and before the end.</param>
    public TestAdPage Show(AdFormat format, string source, Action onReward, Action onClosed) =>
        TestAdPage.Open(format, Describe(source), !wish.Sticks, onReward, onClosed);

    public TestAdPlate Place(AdFormat format, string source, BannerPosition position, Action onClick) =>
        TestAdPlate.Build(format, Describe(source), position, onClick);

    private string Describe(string source) =>
        $"{source} · {(Pays > 0 ? string.Create(CultureInfo.InvariantCulture, $"pays ${Pays:0.######}") : "pays nothing")}";
}
