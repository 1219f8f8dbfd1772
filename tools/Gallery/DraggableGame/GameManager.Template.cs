using System.Numerics;

namespace Tallowmere.DraggableGame;

// The clue, the gaps and the words stand as they do in the game, with two hints below them.
public sealed partial class GameManager
{
    private const float HintsHeight = 240;

    private DragTable _Table = null!;
    private HintHeader _Clue = null!;
    private WinPanelController _WinPanelController = null!;

    public static GameManager Build(Node parent)
    {
        var node = new Node("DragScene", parent).Stretch();
        var table = DragTable.Build(node, "Table");
        table.Node.Stretch(0, 0, 0, HintsHeight);
        var clue = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.HintHeaderBase, table.Saying)!.Get<HintHeader>()!;
        var hints = new Node("Hints", node).At(0.5f, 0, 0, 30).Sized(1000, 180);
        hints.Add<Row>(row => row.Spacing = 34);
        var reveal = Kit.CommandButton(hints, "RevealButton", CommandButtonType.Hint, GenericIcons.Letter, ButtonColor.Blue);
        var eliminate = Kit.CommandButton(hints, "EliminateButton", CommandButtonType.DeleteDistractors, GenericIcons.Eraser, ButtonColor.Coral);
        reveal.Initialize(LocalizationKeyEnum.LETTER);
        eliminate.Initialize(LocalizationKeyEnum.DISTRACTOR_HINT);
        reveal.HideAllValues();
        eliminate.HideAllValues();
        var panel = WinPanelController.Build(node);
        return node.Add<GameManager>(it =>
        {
            (it._Table, it._Clue, it._WinPanelController) = (table, clue, panel);
            table.TryDrop = (chip, gap) => it.Words!.TryDrop(chip, gap);
            table.Dropped = it.CheckCompletion;
            reveal.AddOnClickListener(() => it.RevealLettersHint(RevealHintThreshold));
            eliminate.AddOnClickListener(() => it.EliminateDistractors(EliminateDistractorsThreshold));
        });
    }

    private void ShowLevel()
    {
        _Clue.ResetForPoolUse();
        _Clue.SetMainText(_quote!.Teaser);
        if (_quote.Author.Length > 0)
            _Clue.SetSecondaryText(_quote.Author);
        _Table.LayOut(Words!.Gaps, Words.Chips);
    }
}
