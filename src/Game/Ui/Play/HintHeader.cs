namespace Tallowmere;

/// <summary>A line over a board that writes itself, such as the clue to a saying and who said it.</summary>
public sealed class HintHeader : Component
{
    private const int LongestLine = 35;
    private const float SecondsPerCharacter = 0.05f;
    private const float FadeSeconds = 0.2f;

    private Label _MainText = null!;
    private Label _SecondaryText = null!;
    private string _MainTextOriginal = "";
    private string _SecondaryTextOriginal = "";

    internal static void Build(Node node)
    {
        node.Sized(900, 0);
        node.Add<Column>(column => (column.Spacing, column.StretchAcross) = (6, true));
        node.Add<SizeFitter>(fitter => fitter.Height = true);
        var main = Kit.Text(node, "Main", "", 44, FontWeight.Bold);
        var secondary = Kit.Text(node, "Secondary", "", 36, ink: Palette.SecondInk);
        secondary.Node.Active = false;
        node.Add<HintHeader>(it => (it._MainText, it._SecondaryText) = (main, secondary));
    }

    /// <summary>Sayings and names are shown as they are: nothing in them acts as a tag.</summary>
    public void SetMainText(string text)
    {
        _MainTextOriginal = Utilities.AsPlainText(Utilities.InsertLineBreak(text, LongestLine));
        _MainText.Text = _MainTextOriginal;
    }

    public void SetSecondaryText(string text)
    {
        _SecondaryText.Node.Active = true;
        _SecondaryTextOriginal = Utilities.AsPlainText(text);
        _SecondaryText.Text = _SecondaryTextOriginal;
    }

    public void HideSecondaryText() => _SecondaryText.Node.Active = false;

    public void AnimateMainText() => TextWriter.AddWriter(_MainText, _MainTextOriginal, SecondsPerCharacter);

    public void AnimateSecondaryText() => TextWriter.AddWriter(_SecondaryText, _SecondaryTextOriginal, SecondsPerCharacter);

    public void FadeOut() => Node.FadeTo(0, FadeSeconds);

    /// <summary>Makes a header that comes from a pool as good as new.</summary>
    public void ResetForPoolUse()
    {
        Node.StopTweens();
        Node.Opacity = 1;
        HideSecondaryText();
    }
}
