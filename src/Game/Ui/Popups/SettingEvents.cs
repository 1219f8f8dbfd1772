namespace Tallowmere;

// Each of them turns a setting over. The new value is in the settings when the dispatch returns.

public readonly record struct SwitchMusicSettingEvent : IFluxEvent;

public readonly record struct SwitchSFXSettingEvent : IFluxEvent;

public readonly record struct SwitchAmbientSFXSettingEvent : IFluxEvent;

public readonly record struct SwitchNotificationSettingEvent : IFluxEvent;

public readonly record struct SwitchBatterySavingSettingEvent : IFluxEvent;

public readonly record struct SwitchShakeScreenSettingEvent : IFluxEvent;

/// <summary>The device has answered whether notifications are welcome.</summary>
public readonly record struct SetNotificationSettingEvent(bool On) : IFluxEvent;
