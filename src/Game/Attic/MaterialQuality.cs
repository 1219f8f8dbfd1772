/*
 * Gives all listed surfaces the normal material when the flag is true and the fallback when it is
 * false. A material left unset is assigned as null.
 */
namespace Tallowmere;

/// <summary>Paints surfaces with a simpler material on weak machines.</summary>
public sealed class MaterialQuality : BaseQuality
{
    public List<Surface> _Renderers { get; } = [];
    public Material? _NormalMaterial { get; set; }
    public Material? _FallbackMaterial { get; set; }

    protected override void UpdateElements(bool valid)
    {
        foreach (var surface in _Renderers)
            surface.Material = valid ? _NormalMaterial : _FallbackMaterial;
    }
}
