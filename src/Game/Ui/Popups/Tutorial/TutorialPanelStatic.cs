namespace Tallowmere;

/// <summary>All directions at once, with a list of their names.</summary>
public sealed class TutorialPanelStatic : TutorialPanel
{
    public Label _InfoString { get; set; } = null!;

    protected override void SetupStrings() => _InfoString.Text = string.Join('\n', _SetupWords.ConvertAll(Describe));
}
