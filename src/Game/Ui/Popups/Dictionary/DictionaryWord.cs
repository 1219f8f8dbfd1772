/*
 * Builds a button that is as wide as its word and can be shown as chosen. The word is written
 * twice, on the plain face and on a green layer above it, and Choose only fades that layer in or
 * out.
 */
namespace Tallowmere;

/// <summary>A found word in the dictionary, to be chosen.</summary>
public sealed class DictionaryWord : Component
{
    private const float _FadeSpeed = 0.25f;
    private const float Height = 84;
    private const float SidePadding = 34;

    private Button _Button = null!;
    private Label _MainText = null!;
    private Label _SelectedText = null!;
    private Node _SelectionContainer = null!;

    public string Word { get; private set; } = "";

    public static DictionaryWord Build(Node parent, string word, Action onClick)
    {
        var (node, face) = Kit.Body(parent, word, ButtonColor.White, Shape.Round);
        var main = Kit.Caption(face, "Main", "", 38, Palette.DarkInk);
        main.Node.Stretch(SidePadding, 8, SidePadding, 8);
        var selection = new Node("Selection", face) { Opacity = 0 }.Stretch();
        selection.Add(new Shape(Palette.Button(ButtonColor.Green)));
        var selected = Kit.Words(selection, "Label", "", 38, ButtonColor.Green);
        selected.Node.Stretch(SidePadding, 8, SidePadding, 8);
        var entry = node.Add<DictionaryWord>(it =>
        {
            (it._Button, it._MainText, it._SelectedText, it._SelectionContainer) = (node.Get<Button>()!, main, selected, selection);
        });
        entry.Setup(word, onClick);
        return entry;
    }

    public void Setup(string word, Action onClick)
    {
        (Word, _MainText.Text, _SelectedText.Text) = (word, word, word);
        // The width is measured from the main label, so the text has to be set first. A word that
        // wishes for 120 gets 120 + 2 × 34 = 188.
        Node.Sized(_MainText.Wish(Axis.Horizontal).Preferred + 2 * SidePadding, Height);
        // Setup may run again for another word; clearing first keeps the earlier listener from
        // firing too.
        _Button.AddOnClickListener(onClick, clearFirst: true);
    }

    public void Choose(bool isChosen) => _SelectionContainer.FadeTo(isChosen ? 1 : 0, _FadeSpeed);
}
