namespace Quillfeather.RozaVodiru;

/// <summary>One block of the wall, wherever it has fallen. A shuffle gives it another letter and another place.</summary>
public sealed class BlocksTile
{
    public char Letter { get; internal set; }

    public int Row { get; internal set; }

    public int Col { get; internal set; }

    public override string ToString() => $"{Letter} ({Col}, {Row})";
}
