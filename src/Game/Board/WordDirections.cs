using static Quillfeather.ZozeVezari.Board;

namespace Quillfeather.ZozeVezari;

/// <summary>The steps from letter to letter of each <see cref="WordDirection"/>.</summary>
public static class WordDirections
{
    private static readonly int[] RowSteps = [-1, -1, 0, 1, 1, 1, 0, -1];
    private static readonly int[] ColumnSteps = [0, 1, 1, 1, 0, -1, -1, -1];

    public static int RowStep(this WordDirection direction) => RowSteps[(int)direction];

    public static int ColumnStep(this WordDirection direction) => ColumnSteps[(int)direction];

    /// <summary>The number of the direction with these steps, -1 for a word that goes nowhere.</summary>
    public static int Find(int rowStep, int columnStep)
    {
        for (var i = 0; i < RowSteps.Length; i++)
        {
            if (RowSteps[i] == rowStep && ColumnSteps[i] == columnStep)
                return i;
        }
        return -1;
    }
}
