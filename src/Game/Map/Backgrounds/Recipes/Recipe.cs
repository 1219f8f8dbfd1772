namespace Tallowmere.Backgrounds;

/// <summary>Everything that makes one picture: its colours, and its parts from the farthest to the nearest.</summary>
internal sealed record Recipe(string Name, string Title, SceneColors Colors, IReadOnlyList<ScenePart> Parts);
