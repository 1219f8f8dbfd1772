/*
 * Stretches the given node and adds the manager to it.
 */
namespace Tallowmere;

public sealed partial class UIManager
{
    internal static void Build(Node node) => node.Stretch().Add<UIManager>();
}
