namespace Tallowmere.Backgrounds;

/// <summary>Says what is wrong with a recipe, and where.</summary>
internal sealed class RecipeException(string file, int line, string reason) : Exception($"{file}, line {line}: {reason}.");
