namespace Tallowmere;

/// <summary>Reads and changes only those values that a material has.</summary>
public static class MaterialExt
{
    public static float GetShaderProperty(this Material material, string parameter) => material.Number(parameter);

    public static Color GetShaderPropertyColor(this Material material, string parameter) => material.Color(parameter);

    public static void SetShaderProperty(this Material material, string parameter, float value)
    {
        if (material.Has(parameter))
            material.Set(parameter, value);
    }

    public static void SetShaderProperty(this Material material, string parameter, Color value)
    {
        if (material.Has(parameter))
            material.Set(parameter, value);
    }

    public static void SetShaderProperty(this Material material, string parameter, string picture)
    {
        if (material.Has(parameter))
            material.SetPicture(parameter, picture);
    }
}
