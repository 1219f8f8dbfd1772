using System.Numerics;

namespace Tallowmere;

/// <summary>A star at the end of the path. When everything is completed, it says so in letters as those of a board, one after the other.</summary>
public sealed class FinishMessage : Component
{
    private const float CellSize = 104;

    /// <summary>Its letters stay left of the buttons that stand over the map.</summary>
    private const float Widest = 640;

    private const float _AnimationDelay = 0.1f;

    /// <summary>So far its words reach above the middle of the star.</summary>
    internal const float Above = 430;

    private readonly List<AnimationHelper> _Cells = [];
    private Node _Row = null!;
    private Node _sign = null!;

    /// <summary>What it says; empty while there is still something to play.</summary>
    public string Message { get; private set; } = "";

    /// <param name="isCompleted">Nothing is left to play.</param>
    public void Setup(bool isCompleted)
    {
        _sign.Active = isCompleted;
        SetupMessage(isCompleted ? LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.COMPLETED) : "");
    }

    private void SetupMessage(string text)
    {
        if (Message == text)
            return;
        ResetMessage();
        Message = text;
        // Each letter has a tile of its own, and a space needs none.
        text = string.Concat(text.ToCapitals().Split((char[]?)null));
        for (var i = 0; i < text.Length; i++)
        {
            var cell = BuildCell(text[i]);
            cell.Node.Position = new Vector2((i - (text.Length - 1) / 2f) * CellSize, 10 * (i % 2));
            _Cells.Add(cell);
            cell.PlayClip(0);
            After(_AnimationDelay * i, () => cell.PlayClip(1));
        }
        _Row.Scale = new Vector2(Math.Min(1, Widest / Math.Max(1, text.Length * CellSize)));
    }

    private void ResetMessage()
    {
        _Cells.ForEach(static cell => cell.Node.Destroy());
        _Cells.Clear();
        Message = "";
    }

    internal static void Build(Node node)
    {
        node.Sized(180, 180).CatchesPointer = false;
        new Node("Light", node).Sized(480, 480).Add<Glow>().Color = "#FFF3C4";
        new Node("Star", node).Stretch().Add(new Picture("art/star"));
        var row = new Node("Message", node).At(0.5f, 1, 0, 150, new Vector2(0.5f)).Sized(1, 1);
        var sign = Kit.Slab(node, "Sign", 30).At(0.5f, 1, 0, 290, new Vector2(0.5f)).Sized(760, 92);
        Kit.Text(sign, "Text", LocalizationKeyEnum.CAMPAIGN_COMPLETED, 36, FontWeight.Bold).Node.Stretch(26, 10, 26, 10);
        node.Add<FinishMessage>(it => (it._Row, it._sign) = (row, sign));
    }

    private AnimationHelper BuildCell(char letter)
    {
        var cell = Kit.Slab(_Row, "Letter", 30).Sized(CellSize - 10, CellSize - 10);
        Kit.Title(cell, "Text", $"{letter}", 64).Node.Stretch();
        return cell.Add(new AnimationHelper(
            new Clip("Hidden", 0, static (it, _) => Grow(it, 0)),
            new Clip("Growing", 0.35f, static (it, t) => Grow(it, Eases.OutBack(t)))));

        static void Grow(Node cell, float size) => (cell.Opacity, cell.Scale) = (Math.Min(1, size * 2), new Vector2(size));
    }
}
