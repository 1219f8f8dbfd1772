namespace Tallowmere;

/// <summary>Plays the clips on its node in random order with pauses between them: each once, then all anew. For things that live by themselves.</summary>
public sealed class AnimationRandomPlayer : Component
{
    private readonly RoutineSlot _loop = new();

    /// <summary>Shortest and longest pause in seconds.</summary>
    public (float Min, float Max) _PlayInterval { get; set; } = (1, 3);

    /// <summary>Clips to play before it stops; −1 is without end.</summary>
    public int _MaxIterations { get; set; } = -1;

    public bool _PlayOnStart { get; set; } = true;

    /// <summary>The pause before the first clip.</summary>
    public (float Min, float Max) _OnStartDelay { get; set; }

    /// <summary>Does nothing while it already runs.</summary>
    public void LoopRandomPlay(float delay = 0) => Run(_loop, Play(delay));

    public void StopRandomPlay() => _loop.Stop();

    /// <summary>Whether anybody could see it now. What is hidden stops.</summary>
    public bool PauseWithCheck() => Get<Visual>() is not { Enabled: false };

    protected override void OnStart()
    {
        if (_PlayOnStart)
            LoopRandomPlay(App.Random.Range(_OnStartDelay.Min, _OnStartDelay.Max));
    }

    private IEnumerator<Wait> Play(float delay)
    {
        if (Get<AnimationHelper>() is not { Clips.Count: > 0 } helper || _PlayInterval is { Min: < 0 } or { Max: <= 0 })
            yield break;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var order = new List<int>();
        for (var plays = 0; (_MaxIterations < 0 || plays < Math.Max(1, _MaxIterations)) && PauseWithCheck(); plays++)
        {
            if (order.Count == 0)
            {
                for (var i = 0; i < helper.Clips.Count; i++)
                    order.Add(i);
                ListExtensions.Shuffle(order);
            }
            helper.PlayClip(order[^1]);
            order.RemoveAt(order.Count - 1);
            yield return Wait.While(helper.IsCurrentClipPlaying);
            yield return Wait.Seconds(App.Random.Range(_PlayInterval.Min, _PlayInterval.Max));
        }
    }
}
