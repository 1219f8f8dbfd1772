/*
 * Registers the managers and screen-wide controllers as templates, handing over build methods
 * instead of building anything itself.
 */
namespace Tallowmere;

internal static class AppTemplates
{
    public static void Register(Templates templates)
    {
        templates.AddManager<AssetPackManager>();
        templates.AddManager<LocalizationManager>();
        // The callback sets the lowest quality level for each group of effects: Low for the first
        // four, Medium for the next three, High for the last.
        templates.AddManager<QualityManager>(static quality =>
        {
            quality._MinimumCellLevel = QualityLevel.Low;
            quality._MinimumParticlesLevel = QualityLevel.Low;
            quality._MinimumScreenAnimationsLevel = QualityLevel.Low;
            quality._MinimumTransitionLevel = QualityLevel.Low;
            quality._MinimumIntroParticlesLevel = QualityLevel.Medium;
            quality._MinimumAdornmentsLevel = QualityLevel.Medium;
            quality._MinimumCategoryTweenLevel = QualityLevel.Medium;
            quality._MinimumNoCacheAllScreensLevel = QualityLevel.High;
        });
        CoinAnimationControllerV2.Register(templates);
        // The class name is the key, so renaming the class also changes the name under which the
        // template is registered.
        templates.Add(nameof(TransitionController), TransitionController.Build);
        templates.Add(nameof(OverlayNotificationsController), OverlayNotificationsController.Build);
    }
}
