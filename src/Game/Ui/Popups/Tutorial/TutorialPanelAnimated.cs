using System.Numerics;

namespace Tallowmere;

/// <summary>One direction after the other, each with its name beside it.</summary>
public sealed class TutorialPanelAnimated : TutorialPanel
{
    private const float DrawSeconds = 0.5f;
    private const float RestSeconds = 0.35f;

    private Sequence? _sequence;

    /// <summary>A line for each word.</summary>
    public List<Label> _InfoStrings { get; } = [];

    protected override void SetupStrings()
    {
        for (var i = 0; i < _SetupWords.Count; i++)
            _InfoStrings[i].Text = Describe(_SetupWords[i]);
    }

    /// <summary>The bars are drawn as a finger would draw them.</summary>
    protected override void OnEnable()
    {
        _sequence = App.Tweens.Sequence(this).Call(() => _WordCells.ForEach(static word => word.Bar.Opacity = 0));
        foreach (var word in _WordCells)
        {
            var bar = word.Bar;
            _sequence.Call(() => bar.Opacity = 1).Then(App.Tweens.Value(0.3f, 1, DrawSeconds, length => bar.Scale = new Vector2(length, 1)).With(this)).Wait(RestSeconds);
        }
        _sequence.Wait(3 * RestSeconds).Endless();
    }

    protected override void OnDisable() => _sequence?.Stop();
}
