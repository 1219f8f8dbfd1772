namespace Quillfeather.ZozeVezari;

/// <summary>The size of a letter grid: <paramref name="x"/> columns and <paramref name="y"/> rows.</summary>
public readonly record struct GridSize(int x, int y)
{
    public int Longest => Math.Max(x, y);
}
