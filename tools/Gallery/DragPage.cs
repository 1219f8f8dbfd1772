using Tallowmere.DraggableGame;

namespace Fernhollow.Gallery;

/// <summary>Words to drag without a game around them.</summary>
internal static class DragPage
{
    public static void Build(Node parent)
    {
        var kinds = new Node("Kinds", parent).At(0.5f, 1).Sized(1000, 100);
        kinds.Add<Row>(row => row.Spacing = 24);
        var scene = GameManager.Build(new Node("Scene", parent).Stretch(0, 120, 0, 0));
        AddKind("Sayings", ContentType.FamousQuotes);
        AddKind("Proverbs", ContentType.Idioms);
        scene.Initialize(ContentType.FamousQuotes);

        void AddKind(string name, ContentType type)
        {
            var button = Kit.TextButton(kinds, name, name, ButtonColor.Green, 40);
            button.Node.Sized(300, 90);
            button.AddOnClickListener(() => scene.Initialize(type));
        }
    }
}
