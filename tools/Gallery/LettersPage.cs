namespace Fernhollow.Gallery;

/// <summary>The looks that the code asks for by name, as the current language has them.</summary>
internal static class LettersPage
{
    public static void Build(Node parent)
    {
        // Light and dark letters can both be read on it.
        var ground = new Node("Ground", parent).At(0.5f, 1).Sized(1000, 1590);
        ground.Add(new Shape(new ShapeStyle("#8CC5A6"), 64));
        var looks = Enum.GetValues<FontKeyEnum>()[1..];
        for (var i = 0; i < looks.Length; i++)
        {
            var row = new Node(looks[i].ToString(), ground).At(0.5f, 1, 0, -20 - i * 130).Sized(960, 120);
            var letters = Kit.Caption(row, "Letters", "Fernhollow", 70, Color.White);
            letters.Node.At(0.5f, 1).Sized(960, 84);
            letters.UpdateLocalizedFont(looks[i]);
            Kit.Text(row, "Name", looks[i].ToString(), 28).Node.At(0.5f, 0).Sized(960, 34);
        }
    }
}
