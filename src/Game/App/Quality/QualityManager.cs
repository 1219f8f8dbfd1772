namespace Tallowmere;

/// <summary>
/// Decides at the first start how much splendour the machine can carry, and tells everyone who asks whether an effect is worth
/// its cost. The player can choose another level in the settings.
/// </summary>
public sealed partial class QualityManager : Manager<QualityManager>
{
    internal const int FullFrameRate = 60;

    private const int SavingFrameRate = 30;
    private const string FileName = "quality_data";

    // Share of the particles that an effect asks for, by level.
    private static readonly float[] Presets = [0.3f, 0.5f, 0.75f, 1, 1];

    private QualityData? _Data;
    private bool _IsInit;

    /// <summary>Apply the level to the engine too.</summary>
    public bool _UpdateEngineSettings { get; set; } = true;

    /// <summary><see cref="QualityLevel.None"/> before the manager is initialised.</summary>
    public QualityLevel QualityLevel => _IsInit ? _Data!.QualityLevel : QualityLevel.None;

    /// <summary>What was right for the machine at the first start.</summary>
    public QualityLevel DefaultLevel => _IsInit ? _Data!.DefaultLevel : QualityLevel.None;

    public override void Initialize()
    {
        base.Initialize();
        _Data = QualityData.Load(FileName);
        if (_Data.QualityLevel == QualityLevel.None)
        {
            _Data.QualityLevel = _Data.DefaultLevel = DecideLevel(App.Device);
            AnalyticsManager.LogQuality(_Data.DefaultLevel);
        }
        _IsInit = true;
        UpdateEngineQualityLevel();
        UpdateFrameRate();
        Dispatcher.Dispatch(new QualityLevelChangedEvent(QualityLevel));
    }

    public void SetQualityLevel(QualityLevel qualityLevel)
    {
        AnalyticsManager.LogQualityChange(QualityLevel, qualityLevel);
        _Data!.QualityLevel = qualityLevel;
        UpdateEngineQualityLevel();
        SaveData();
        Dispatcher.Dispatch(new QualityLevelChangedEvent(qualityLevel));
    }

    /// <summary>Half the frames are enough for the weakest machines, and for whoever wants to save battery.</summary>
    public void UpdateFrameRate()
    {
        var saves = DefaultLevel == QualityLevel.Very_Low || (Vor.Initialized && Vor.ConfigData.BatterySavingOn);
        App.TargetFrameRate = saves ? SavingFrameRate : FullFrameRate;
    }

    protected override void SaveData() => _Data?.Save(false);

    private void UpdateEngineQualityLevel()
    {
        if (_UpdateEngineSettings && QualityLevel is >= QualityLevel.Very_Low and <= QualityLevel.Very_High)
            App.Renderer.ParticleShare = Presets[(int)QualityLevel - 1];
    }
}
