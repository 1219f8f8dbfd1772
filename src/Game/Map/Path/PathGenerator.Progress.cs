namespace Tallowmere;

// How the path answers a won level: a button is completed, and the line runs on to the next one. Each step changes the state of the path,
// so that it doesn't matter what is in view meanwhile.
public sealed partial class PathGenerator
{
    private const float FastStep = 0.1f;
    private const float SlowStep = 0.5f;

    /// <summary>Completes the selected button before the player's eyes, and answers it if it is in view.</summary>
    public PathButton? CompleteCurrentButton()
    {
        if (State.Selected > Layout.Buttons || State.Completed >= State.Selected)
            return FindButton(State.Selected);
        State.CompleteSelected();
        UpdateVisibleSegmentsButtons();
        AudioManager.PlaySFX(SFXKeysEnum.Word_Vanish_01);
        Spark(State.Selected, PathPoolProvider.Instance._UnlockCompletedEffect);
        return FindButton(State.Selected);
    }

    /// <summary>The line runs from the selected button to the next one, which opens.</summary>
    public IEnumerator<Wait> SmoothSelectNextSlot(bool fastSpeed)
    {
        CompleteCurrentButton();
        var next = State.Selected + 1;
        if (next > Layout.Buttons)
        {
            JumpToEnd();
            yield break;
        }
        for (var slot = State.CurrentFilledSlot + 1; slot <= Layout.SlotOf(next); slot++)
            yield return Wait.For(Run(to => State.Reached = to, State.Reached, Layout.LineTo(slot), fastSpeed ? FastStep : SlowStep));
        State.JumpTo(next);
        UpdateVisibleSegmentsButtons();
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_02);
        Spark(next, PathPoolProvider.Instance._UnlockAvailableEffect);
    }

    /// <summary>The line behind the player runs on to the place after the selected button, where a chapter's flower blooms.</summary>
    public IEnumerator<Wait> FillCheckpoint(bool fastSpeed)
    {
        _awaitedFlower = State.Selected;
        CompleteCurrentButton();
        if (State.CurrentFilledSlot + 1 < Layout.Slots)
            yield return Wait.For(Run(to => State.Walked = to, State.Walked, Layout.LineTo(State.CurrentFilledSlot + 1), fastSpeed ? FastStep : SlowStep));
    }

    /// <summary>The flower at a chapter's end opens before the player's eyes.</summary>
    public void BloomCheckpoint(int level)
    {
        _awaitedFlower = 0;
        foreach (var segment in _ActiveSegments.Values)
        {
            if (segment.FindSign<PathCheckpoint>(PathSignKind.Checkpoint, level) is not { } flower)
                continue;
            flower.Show(instant: false);
            PathPoolProvider.Instance.PlayEffect(PathPoolProvider.Instance._UnlockDandellionEffect, segment.Node, flower.Node.Position);
        }
    }

    /// <summary>The sign at a chapter's end says that the chapter is complete.</summary>
    public void PraiseCheckpoint(int level)
    {
        foreach (var segment in _ActiveSegments.Values)
            segment.FindSign<PathCheckpoint>(PathSignKind.Checkpoint, level)?.Praise();
    }

    private void JumpToEnd()
    {
        State.JumpTo(Layout.Buttons + 1);
        UpdateVisibleSegmentsButtons();
    }

    private IEnumerator<Wait> Run(Action<float> set, float from, float to, float seconds)
    {
        for (var passed = 0f; passed < seconds && from < to; passed += App.Clock.Delta)
        {
            Show(float.Lerp(from, to, passed / seconds));
            yield return Wait.Frame;
        }
        Show(Math.Max(from, to));

        void Show(float share)
        {
            set(share);
            FillAll();
        }
    }

    private void FillAll()
    {
        foreach (var segment in _ActiveSegments.Values)
            Fill(segment);
    }

    private void Spark(int level, ParticlePoolingEntry? effect)
    {
        if (FindButton(level) is { } button)
            PathPoolProvider.Instance.PlayEffect(effect, button.Node.Parent!, button.Node.Position);
    }
}
