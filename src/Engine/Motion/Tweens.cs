using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>Makes and moves the app's tweens.</summary>
public sealed class Tweens(App app)
{
    private readonly List<Tween> _tweens = [];

    public Tween Value(float from, float to, float seconds, Action<float> set) => Add(seconds, t => set(from + (to - from) * t));

    public Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) => Add(seconds, t => set(from + (to - from) * t));

    public Tween Value(Color from, Color to, float seconds, Action<Color> set) => Add(seconds, t => set(Color.Lerp(from, to, t)));

    /// <summary>Starts from the value that is there when the movement begins, after its delay.</summary>
    public Tween To(Func<float> get, float to, float seconds, Action<float> set)
    {
        var from = 0f;
        return Add(seconds, t => set(from + (to - from) * t), () => from = get());
    }

    public Tween To(Func<Vector2> get, Vector2 to, float seconds, Action<Vector2> set)
    {
        var from = Vector2.Zero;
        return Add(seconds, t => set(from + (to - from) * t), () => from = get());
    }

    public Tween To(Func<Color> get, Color to, float seconds, Action<Color> set)
    {
        var from = Color.White;
        return Add(seconds, t => set(Color.Lerp(from, to, t)), () => from = get());
    }

    /// <summary>Stops all that moves a target, without completing it.</summary>
    public void Stop(object target, string? property = null)
    {
        foreach (var tween in _tweens)
        {
            if (tween.Target == target && (property == null || tween.Property == property))
                tween.Stop();
        }
    }

    public bool IsMoving(object target, string? property = null) =>
        _tweens.Exists(tween => tween.IsRunning && tween.Target == target && (property == null || tween.Property == property));

    /// <summary>Something moves that will arrive, and is looked at.</summary>
    internal bool AreOnTheirWay => _tweens.Exists(static tween => tween.IsOnItsWay);

    internal bool AreLeftAlone => app.IsLeftAlone;

    /// <summary>Runs movements one after the other. It ends without completion when its owner is destroyed.</summary>
    public Sequence Sequence(ILiving? owner = null) => new(app, owner);

    /// <summary>What moves the property now goes on until the new movement begins.</summary>
    internal void Replace(object target, string property, Tween successor)
    {
        foreach (var tween in _tweens)
        {
            if (tween != successor && tween.Target == target && tween.Property == property)
                tween.GiveWayTo(successor);
        }
    }

    internal void Enter(Tween tween)
    {
        if (!_tweens.Contains(tween))
            _tweens.Add(tween);
    }

    internal void Run()
    {
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = _tweens[i];
            try
            {
                tween.Advance(app.Clock);
            }
            catch (Exception error)
            {
                tween.Stop();
                app.Log.Exception(error, tween.Target);
            }
        }
        _tweens.RemoveAll(static tween => !tween.IsRunning);
    }

    internal void Clear()
    {
        foreach (var tween in _tweens)
            tween.Stop();
    }

    private Tween Add(float seconds, Action<float> apply, Action? begin = null)
    {
        var tween = new Tween(this, seconds, apply, begin);
        _tweens.Add(tween);
        return tween;
    }
}
