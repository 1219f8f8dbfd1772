using System.Numerics;

namespace Tallowmere;

/// <summary>Looks at the boards, and lets them shake.</summary>
public sealed class CameraController : MonoObserverController
{
    /// <summary>How far the strongest shake goes, in units.</summary>
    private const float Reach = 160;

    private bool _CameraShake;

    /// <summary>Knows the shakes by their triggers.</summary>
    public Animator _Animator { get; set; } = null!;

    /// <summary>A word was found, or the board has come.</summary>
    public void PlayPlaceAnimation() => PlayAnimation(Constants.TRIGGER_PLACE, 0.05f, 1);

    public void PlayHintAnimation() => PlayAnimation(Constants.TRIGGER_HINT, 0.05f, 1);

    public void PlayWindAnimation() => PlayAnimation(Constants.TRIGGER_WIND, 0.1f, 1);

    public void PlayBombAnimation(float intensity, float speed) => PlayAnimation(Constants.TRIGGER_BOMB, intensity, speed);

    internal static CameraController Build(Node rig)
    {
        var animator = rig.Add<Animator>();
        animator.AddState(Constants.TRIGGER_PLACE, 0.22f, (_, t) => Sway(0, -MathF.Sin(t * MathF.PI)));
        animator.AddState(Constants.TRIGGER_HINT, 0.3f, (_, t) => Sway(0, MathF.Sin(t * MathF.PI)));
        animator.AddState(Constants.TRIGGER_WIND, 0.9f, (_, t) => Sway(MathF.Sin(t * 2 * MathF.Tau) * (1 - t), 0.4f * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)));
        animator.AddState(Constants.TRIGGER_BOMB, 0.4f, (_, t) => Sway(
            MathF.Sin(t * 5 * MathF.Tau * Speed()) * (1 - t), MathF.Cos(t * 4 * MathF.Tau * Speed()) * (1 - t)));
        foreach (var trigger in new[] { Constants.TRIGGER_PLACE, Constants.TRIGGER_HINT, Constants.TRIGGER_WIND, Constants.TRIGGER_BOMB })
            animator.When(trigger, trigger);
        return rig.Add<CameraController>(it => it._Animator = animator);

        float Speed() => animator.GetFloat(Constants.FLOAT_SPEED);

        void Sway(float x, float y) => rig.Sway = new Vector2(x, y) * animator.GetFloat(Constants.FLOAT_INTENSITY) * Reach;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_Store == null)
            return;
        _CameraShake = _Store.ConfigData.ScreenShakeOn;
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(OnScreenFocusGained);
        RegisterEvent<GameStore, SwitchShakeScreenSettingEvent>(_ => _CameraShake = _Store.ConfigData.ScreenShakeOn);
    }

    private static void OnScreenFocusGained(ScreenFocusGainedEvent gained)
    {
        if (gained.Screen == ScreenIDs.HOME_SCREEN)
            Dispatcher.Dispatch(new EnableGyroEvent());
        else
            Dispatcher.Dispatch(new DisableGyroEvent());
    }

    private void PlayAnimation(string trigger, float intensity, float speed)
    {
        if (!_CameraShake)
            return;
        _Animator.Set(Constants.FLOAT_INTENSITY, intensity);
        _Animator.Set(Constants.FLOAT_SPEED, speed);
        _Animator.Fire(trigger);
    }
}
