namespace Tallowmere;

/// <summary>What an object wears in one theme where its usual surface costs too much.</summary>
public sealed class ThemeAlternative
{
    /// <summary>From this level on the usual surface is worn.</summary>
    public QualityLevel MinimumQualityLevel { get; set; }

    /// <summary>Also worn while the player saves battery.</summary>
    public bool SwitchMaterialOnBatterySaving { get; set; }

    public ShapeStyle? MaterialBG { get; set; }
    public ShapeStyle? MaterialNoBG { get; set; }
}

/// <summary>A theme element with simpler surfaces for weak machines and for whoever saves battery.</summary>
public sealed class QualityThemeElement : ThemeElement
{
    private readonly ThemeAlternative[] _alternatives = [new(), new(), new()];
    private bool _BatterySavingMode;

    public ThemeAlternative AlternativeOf(Theme theme) => _alternatives[(int)theme];

    protected override void OnCreate()
    {
        _BatterySavingMode = Vor.Initialized && Vor.ConfigData.BatterySavingOn;
        base.OnCreate();
    }

    protected override void RegisterAdditionalThemeEvents()
    {
        RegisterEvent<GameStore, QualityLevelChangedEvent>(_ => UpdateElement());
        RegisterEvent<GameStore, SwitchBatterySavingSettingEvent>(_ =>
        {
            _BatterySavingMode = Vor.ConfigData.BatterySavingOn;
            UpdateElement();
        });
    }

    protected override ShapeStyle? ChooseMaterial(ThemeLook look)
    {
        var alternative = AlternativeOf(CurrentTheme);
        var isStrong = !QualityManager.Instantiated || QualityManager.Instance.IsAtLeastQuality(alternative.MinimumQualityLevel);
        if (isStrong && !(alternative.SwitchMaterialOnBatterySaving && _BatterySavingMode))
            return base.ChooseMaterial(look);
        return BackgroundVisible ? alternative.MaterialBG : alternative.MaterialNoBG ?? alternative.MaterialBG;
    }
}
