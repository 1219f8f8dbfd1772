/*
 * Shakes and scales the single node that holds the boards. Build puts an Animator with four shakes
 * on the rig and adds the controller with that rig as its container. The Play methods all go
 * through PlayAnimation, which leaves strength and speed in the animator, where the running shake
 * reads them and writes the rig's Sway. Depth changes go through MoveTo, which writes Scale
 * instead, so neither overwrites the other. Until OnStart has read the setting, no shake is let
 * through.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>Looks at the boards: lets them shake, and goes nearer or farther.</summary>
public sealed class CameraController : MonoObserverController
{
    private const float _HomeZPosition = -78;

    /// <summary>How far the strongest shake goes, in units.</summary>
    private const float Reach = 160;

    private bool _CameraShake;

    /// <summary>What the camera looks at. It moves against the camera.</summary>
    public Node _Container { get; set; } = null!;

    /// <summary>Knows the shakes by their triggers.</summary>
    public Animator _Animator { get; set; } = null!;

    /// <summary>Seconds of a way to another depth.</summary>
    public float _CameraSpeed { get; set; } = 0.5f;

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
        // The factor 1 - t lets the swings die away, so the rig is back at rest when the shake
        // ends.
        animator.AddState(Constants.TRIGGER_WIND, 0.9f, (_, t) => Sway(MathF.Sin(t * 2 * MathF.Tau) * (1 - t), 0.4f * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)));
        // Speed multiplies the number of swings, not the 0.4 seconds: at 1 there are five sideways
        // and four upright, at 2 twice as many.
        animator.AddState(Constants.TRIGGER_BOMB, 0.4f, (_, t) => Sway(
            MathF.Sin(t * 5 * MathF.Tau * Speed()) * (1 - t), MathF.Cos(t * 4 * MathF.Tau * Speed()) * (1 - t)));
        foreach (var trigger in new[] { Constants.TRIGGER_PLACE, Constants.TRIGGER_HINT, Constants.TRIGGER_WIND, Constants.TRIGGER_BOMB })
            animator.When(trigger, trigger);
        return rig.Add<CameraController>(it => (it._Container, it._Animator) = (rig, animator));

        float Speed() => animator.GetFloat(Constants.FLOAT_SPEED);

        // Intensity is a share of Reach: 0.05 gives at most 160 * 0.05 = 8 units, the wind's 0.1
        // gives 16 sideways.
        void Sway(float x, float y) => rig.Sway = new Vector2(x, y) * animator.GetFloat(Constants.FLOAT_INTENSITY) * Reach;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_Store == null)
            return;
        GenericPosition();
        _CameraShake = _Store.ConfigData.ScreenShakeOn;
        RegisterEvent<UIManager, ScreenPushedEvent>(OnScreenPushed);
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(OnScreenFocusGained);
        // The setting is kept in a field, so without this event a switch during play would go
        // unnoticed.
        RegisterEvent<GameStore, SwitchShakeScreenSettingEvent>(_ => _CameraShake = _Store.ConfigData.ScreenShakeOn);
        RegisterEvent<GameStore, SetCameraZEvent>(change => MoveTo(change.Value, _CameraSpeed));
    }

    private void GenericPosition() => MoveTo(_HomeZPosition, 0);

    private void OnScreenPushed(ScreenPushedEvent pushed)
    {
        if (pushed.Screen == ScreenIDs.HOME_SCREEN)
            GenericPosition();
    }

    private static void OnScreenFocusGained(ScreenFocusGainedEvent gained)
    {
        if (gained.Screen == ScreenIDs.HOME_SCREEN)
            Dispatcher.Dispatch(new EnableGyroEvent());
        else
            Dispatcher.Dispatch(new DisableGyroEvent());
    }

    /// <summary>What is twice as far away is seen half as large.</summary>
    private void MoveTo(float depth, float seconds)
    {
        // A zoom that is still running would go on pulling the scale towards its old goal.
        _Container.StopTweens();
        // At the home depth this is 1; at -156 it is -78 / -156 = 0.5. The depth has to be
        // negative, too, for the scale to stay positive.
        var scale = _HomeZPosition / depth;
        if (seconds > 0)
            _Container.ScaleTo(scale, seconds);
        else
            _Container.Scale = new Vector2(scale);
    }

    private void PlayAnimation(string trigger, float intensity, float speed)
    {
        if (!_CameraShake)
            return;
        // Both numbers are set before the trigger fires, since the shake reads them from its first
        // step on. All shakes share them.
        _Animator.Set(Constants.FLOAT_INTENSITY, intensity);
        _Animator.Set(Constants.FLOAT_SPEED, speed);
        _Animator.Fire(trigger);
    }
}
