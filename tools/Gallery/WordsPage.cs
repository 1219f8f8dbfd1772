/*
 * Builds a sample page of words in several states. The upper panel holds a header and four lines
 * of three words, and a local function gives them their states by index. Below it come a panel
 * with a pooled hint header and six separate selected words in two lines. One list of random
 * colour profiles serves both groups, so the first six found words share their profiles with the
 * selected words.
 */
using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>Words around a board: to find, found, half hidden, traced, and the lines that tell of a level.</summary>
internal static class WordsPage
{
    public static void Build(Node parent)
    {
        var list = Kit.Panel(parent, "List").At(0.5f, 1).Sized(1000, 520);
        list.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(30), 12, true));
        var header = InfoHeader.Build(list, 62);
        header.SetupTitle("24", "Garden birds");
        var colors = new List<ColorProfile>();
        for (var i = 0; i < 12; i++)
            colors.Add(MiscellaneousProvider.Instance.GetRandomColorProfile());
        for (var line = 0; line < 4; line++)
        {
            var row = new Node("Line", list).Sized(900, 60);
            row.Add<Row>(it => it.Spacing = 46);
            row.Add<LayoutElement>(element => element.PreferredHeight = 60);
            for (var i = 0; i < 3; i++)
                Word(row, line * 3 + i);
        }
        var clue = Kit.Panel(parent, "Clue").At(0.5f, 1, 0, -560).Sized(1000, 260);
        clue.Add<Column>(column => column.Padding = new Padding(40));
        var hint = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.HintHeaderBase, clue)!.Get<HintHeader>()!;
        hint.SetMainText("Who plants a tree in whose shade he will never sit has begun to understand life");
        hint.SetSecondaryText("A gardener");
        for (var i = 0; i < 6; i++)
        {
            var word = SelectedWord.Build(parent);
            // The remainder picks the column and the quotient the line: i = 4 gives x = -330 + 1 *
            // 330 = 0 and y = -880 - 1 * 140 = -1020.
            word.Node.At(0.5f, 1, -330 + i % 3 * 330, -880 - i / 3 * 140, new Vector2(0.5f));
            word.UpdateWord(new[] { "FERN", "O", "MAGPIE", "WREN", "STARLING", "OWL" }[i], false, false, Color.Lerp(colors[i].Pattern, colors[i].Outline, 0.2f));
        }

        void Word(Node row, int index)
        {
            // Indices 0 to 7 become found words, 8 stays plain, 9 passes the positions 1 and 3
            // along with its text, 10 gets a reward marker and 11 turns into a mystery. Another
            // line of words would need more names here and more colours if they are to be found.
            var word = parent.App.Templates.Make<GameWord>(GameWord.Template, row);
            word.SetText(new[] { "WREN", "OWL", "MAGPIE", "FINCH", "DOVE", "THRUSH", "SWIFT", "LAPWING", "ROBIN", "RAVEN", "CRANE", "HERON" }[index],
                index == 9 ? [1, 3] : null);
            if (index < 8)
                word.SetFoundWord(colors[index], isFoundNow: false);
            else if (index == 10)
                word.AddRewardMarker();
            else if (index == 11)
                word.SetMystery();
        }
    }
}
