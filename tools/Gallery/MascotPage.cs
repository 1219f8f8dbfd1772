namespace Fernhollow.Gallery;

/// <summary>The mascot in each of its moods, and what else it can do.</summary>
internal static class MascotPage
{
    public static void Build(Node parent)
    {
        var grid = new Node("Grid", parent).Stretch(0, 0, 0, 160);
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing, it.Align) = (2, new(380, 380), 60, new(0.5f, 1)));
        var mascots = new List<UIBrain>();
        for (var mood = BrainData.MinBrainScore; mood <= BrainData.MaxBrainScore; mood++)
        {
            var mascot = UIBrain.Build(grid, $"Mood{mood}");
            mascot.Setup(mood);
            mascot.Show();
            mascots.Add(mascot);
        }
        var row = new Node("Poses", parent).At(0.5f, 0).Sized(1000, 120);
        row.Add<Row>(it => it.Spacing = 16);
        Button("Rest", it => it.ApplyAnimatorSet(BrainPoses.Rest));
        Button("Cheer", it => it.ApplyAnimatorSet(BrainPoses.Cheer));
        Button("Console", it => it.ApplyAnimatorSet(BrainPoses.Console));
        Button("Look", it => it.ApplyAnimatorSet(BrainPoses.LookAbout));
        Button("Glow", it => it.RunGlow());

        void Button(string name, Action<UIBrain> act)
        {
            var button = Kit.TextButton(row, name, name, ButtonColor.Green, 40);
            button.Node.Sized(186, 110);
            button.AddOnClickListener(() => mascots.ForEach(act));
        }
    }
}
