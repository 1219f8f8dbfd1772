using System.Numerics;

namespace Tallowmere;

// Whoever comes home from a won level sees the path as they left it, and then how it goes on. It is there already, and every button can be
// pressed: only its look comes later.
public sealed partial class PathGenerator
{
    private const float UntilLeavesPart = 0.45f;
    private const float LineSeconds = 0.45f;
    private const float TurnSeconds = 0.2f;
    private const float GrowSeconds = 0.4f;

    /// <summary>Too faint to be seen, and still to be pressed.</summary>
    private const float Unseen = 0.004f;

    private readonly RoutineSlot _lastStep = new();

    /// <summary>Buttons that show how others looked before.</summary>
    private readonly List<PathButton> _before = [];

    /// <summary>Plays the way from the last completed button to the open one.</summary>
    public void ShowLastStep()
    {
        if (State.Open > 1)
            Run(_lastStep, LastStep(State.Open), StartMode.Replace);
    }

    private void EndLastStep() => _lastStep.Stop();

    private IEnumerator<Wait> LastStep(int open)
    {
        var (now, before) = (State, new PathState(Layout));
        before.JumpTo(open - 1);
        var (walked, reached) = (now.Walked, now.Reached);
        try
        {
            var won = LookAsBefore(open - 1, PathPoolEnum.Button_Active);
            var next = LookAsBefore(open, PathPoolEnum.Button_Inactive);
            FindButton(open)?.Node.Opacity = Unseen;
            (now.Walked, now.Reached) = (before.Walked, before.Reached);
            FillAll();
            yield return Wait.Seconds(UntilLeavesPart);

            won?.HideBadge();
            won?.Node.ScaleTo(0.7f, TurnSeconds);
            won?.Node.FadeTo(0, TurnSeconds);
            AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_01);
            Spark(open - 1, PathPoolProvider.Instance._UnlockCompletedEffect);
            yield return Wait.For(Run(to => now.Walked = to, before.Walked, walked, TurnSeconds));
            yield return Wait.For(Run(to => now.Reached = to, Math.Max(before.Reached, walked), reached, LineSeconds));

            next?.Node.FadeTo(0, TurnSeconds);
            if (FindButton(open)?.Node is { } arrived)
            {
                arrived.Scale = new Vector2(0.6f);
                arrived.ScaleTo(1, GrowSeconds).Ease(Eases.OutBack);
                arrived.FadeTo(1, TurnSeconds / 2);
            }
            AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_02);
            Spark(open, PathPoolProvider.Instance._UnlockAvailableEffect);
            yield return Wait.Seconds(GrowSeconds);
        }
        finally
        {
            // In a game that has ended there is nothing left to put right.
            if (IsAlive)
                Arrive();
        }

        void Arrive()
        {
            _before.ForEach(PathSegment.Return);
            _before.Clear();
            if (State == now && now.Open == open)
                (now.Walked, now.Reached) = (walked, reached);
            if (FindButton(open)?.Node is { } button)
            {
                button.StopTweens();
                (button.Scale, button.Opacity) = (Vector2.One, 1);
            }
            FillAll();
        }
    }

    /// <summary>Lays the look that a button had over it. Presses go through.</summary>
    private PathButton? LookAsBefore(int level, PathPoolEnum look)
    {
        if (FindButton(level)?.Node is not { Parent: { } piece } now)
            return null;
        var before = PathPoolProvider.Instance.GetPoolObject<PathButton>(look, piece, now.Position);
        before.Setup(level, Layout.RewardOf(level) is var reward and not PathReward.None ? reward : ExtraReward(level), null);
        before.Node.Name = $"Before{level}";
        before.Node.CatchesPointer = false;
        _before.Add(before);
        return before;
    }
}
