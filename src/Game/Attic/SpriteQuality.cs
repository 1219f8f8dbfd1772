namespace Tallowmere;

/// <summary>Hides the picture on its node on weak machines, or shows a simpler one.</summary>
public sealed class SpriteQuality : BaseQuality
{
    public bool _SwitchSpriteInstead { get; set; }
    public string _DefaultSprite { get; set; } = "";
    public string _FallbackSprite { get; set; } = "";

    protected override void UpdateElements(bool valid)
    {
        if (Get<Picture>() is not { } picture)
            return;
        if (_SwitchSpriteInstead)
            picture.Name = valid ? _DefaultSprite : _FallbackSprite;
        else
            picture.Enabled = valid;
    }
}
