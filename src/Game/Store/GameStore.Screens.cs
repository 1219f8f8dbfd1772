/*
 * Registers the events of transitions, backgrounds, screenshots, overlay notices, the banner's
 * size and the start and end of a game. None is given a handler here, unlike the events of the
 * settings.
 */
namespace Tallowmere.ZozeVezari;

// What passes through the store on its way to those who change what is seen: covers, backgrounds, still pictures, banners.
public sealed partial class GameStore
{
    /// <summary>
    /// An event that needs work in the store is registered with a handler instead, as
    /// RegisterSettingEvents does, and that handler calls Emit itself where listeners should hear
    /// of it. Registration goes by type, so a new event needs its own line.
    /// </summary>
    private void RegisterScreenEvents()
    {
        RegisterEvent<ShowTransitionEvent>();
        RegisterEvent<HideTransitionEvent>();
        RegisterEvent<SendTransitionToForegroundEvent>();
        RegisterEvent<SendTransitionToCustomForegroundEvent>();
        RegisterEvent<SendTransitionToBackgroundEvent>();
        RegisterEvent<ShowFinishTransitionEvent>();
        RegisterEvent<HideFinishTransitionEvent>();
        RegisterEvent<ShowMenuTransitionEvent>();
        RegisterEvent<HideMenuTransitionEvent>();
        RegisterEvent<ChangeBackgroundEvent>();
        RegisterEvent<ForceDailyBackgroundEvent>();
        RegisterEvent<ScreenshotShowEvent>();
        RegisterEvent<ScreenshotHideEvent>();
        RegisterEvent<ScreenshotTextureCreatedEvent>();
        RegisterEvent<ShowOverlayNotificationEvent>();
        RegisterEvent<CloseOverlayNotificationEvent>();
        RegisterEvent<BannerSizeUpdatedEvent>();
        RegisterEvent<InitializeGameEvent>();
        RegisterEvent<InitializeBoardBackgroundEvent>();
        RegisterEvent<InitializeShuffleGameEvent>();
        RegisterEvent<GameFinishEvent>();
        RegisterEvent<GameCancelEvent>();
    }
}
