namespace Tallowmere;

// How the requests run. A screen that is shown or gone at once ends its own request inside its OnPush or OnPop, and the next
// request then runs in there too. So after every call to a screen or a listener the stack may be another one.
public sealed partial class UIManager
{
    /// <summary>Seconds after which nobody waits any longer for a screen to have come or gone.</summary>
    private const float LongestWay = 10;

    /// <summary>A screen has come to the front and went without focus, because more requests waited.</summary>
    private bool _owesFocus;

    /// <summary>The screen that clicks and keys are for: the foremost one that isn't a mere overlay.</summary>
    public UIScreen? FocusOwner => _Stack.Find(screen => !screen.IgnoreFocusMethods) ?? GetTopScreen();

    private bool CanExecuteNextQueueItem => _State == State.Ready && _Queue.Count > 0;

    private void Add(QueuedScreen request)
    {
        _Queue.Enqueue(request);
        RunQueue();
    }

    private void RunQueue()
    {
        while (CanExecuteNextQueueItem)
        {
            var request = _Queue.Dequeue();
            if (request is QueuedScreenPush push)
                Push(push);
            else
                Pop((QueuedScreenPop)request);
        }
    }

    private void Push(QueuedScreenPush request)
    {
        _State = State.Push;
        // It may have been asked for twice before the first request had its turn.
        if (GetScreen(request.id) is { MultipleInstances: false } || TakeScreen(request) is not { } screen)
        {
            Refuse(request);
            PayFocus();
            return;
        }
        var isBehind = BelongsBehind(screen);
        var (covered, owner) = isBehind ? (null, null) : (GetTopScreen(), FocusOwner);
        if (covered != null)
            LoseFocus(covered, screen, leaves: false);
        if (owner != null && owner != covered && !screen.IgnoreFocusMethods)
            Unfocus(owner, screen);
        _Stack.Insert(isBehind ? _Stack.Count : 0, screen);
        TuneMusic();
        Remember(screen.id);

        var isFinished = false;
        var focusCallback = request.focusCallback;
        screen.onPushFinished += Finish;
        screen.SetInstantTransition(request.instant);
        if (request.instant)
            _State = State.Ready;
        if (!Try(screen, () => screen.OnPush(request.data)) && !isFinished)
        {
            _Stack.Remove(screen);
            TuneMusic();
            Discard(screen);
            Refuse(request);
            if (covered != null)
                GainFocus(covered, screen, arrives: false);
            return;
        }
        Watch(screen, push: true, () => isFinished, Finish);
        Tell(new ScreenPushedEvent(screen.id));
        if (isBehind && FocusOwner is { } front && front != screen)
            Unfocus(screen, front);
        GainFocus(screen, covered, arrives: true);
        if (_Queue.Count == 0)
            AnswerFocus();

        void Finish(UIScreen _)
        {
            isFinished = true;
            screen.onPushFinished -= Finish;
            _State = State.Ready;
            Try(this, () => request.callback?.Invoke(screen));
            AnswerFocus();
            Tell(new ScreenPushedFinishedEvent(screen.id));
            RunQueue();
        }

        void AnswerFocus()
        {
            var callback = focusCallback;
            focusCallback = null;
            Try(this, () => callback?.Invoke(screen));
        }
    }

    /// <summary>
    /// A window may open in the moment in which one page has gone and the next one hasn't come, such as a warning after "Play" was
    /// pressed. It stays in front of the page.
    /// </summary>
    private bool BelongsBehind(UIScreen screen) =>
        !IsPassing(screen) && _Stack.Exists(static shown => shown.IsWindow) && _Stack.TrueForAll(IsPassing);

    private static bool IsPassing(UIScreen screen) => screen.IsWindow || screen.IgnoreFocusMethods;

    /// <summary>The caller is answered without a screen, and the next request can run.</summary>
    private void Refuse(QueuedScreenPush request)
    {
        _State = State.Ready;
        Try(this, () => request.callback?.Invoke(null));
        Try(this, () => request.focusCallback?.Invoke(null));
    }

    private void Pop(QueuedScreenPop request)
    {
        if (FindPopTarget(request) is not { } screen)
        {
            // Behind a passing line it has kept the focus, and hears of nothing else.
            GetScreen(request.id)?.LetCloseAgain();
            PayFocus();
            return;
        }
        _State = State.Pop;
        _Stack.Remove(screen);
        TuneMusic();
        var top = GetTopScreen();
        LoseFocus(screen, top, leaves: true);
        if (top != null)
            GainFocus(top, screen, arrives: false);

        var (isFinished, isBroken) = (false, false);
        screen.onPopFinished += Finish;
        screen.SetInstantTransition(request.instant);
        if (request.instant)
            _State = State.Ready;
        if (!Try(screen, screen.OnPop) && !isFinished)
        {
            isBroken = true;
            Finish(screen);
        }
        Watch(screen, push: false, () => isFinished, Finish);
        Tell(new ScreenPoppedEvent(screen.id));

        void Finish(UIScreen _)
        {
            isFinished = true;
            screen.onPopFinished -= Finish;
            if (isBroken)
                Discard(screen);
            else
                PutAway(screen);
            _State = State.Ready;
            Try(this, () => request.callback?.Invoke(screen.id));
            RunQueue();
        }
    }

    private void TuneMusic()
    {
        if (AudioManager.Instantiated)
            AudioManager.LowerMusic(_Stack.Exists(static screen => screen.IsWindow));
    }

    /// <summary>A screen that never reports the end of its way is named in the log, and those behind it go on.</summary>
    private void Watch(UIScreen screen, bool push, Func<bool> isFinished, Action<UIScreen> finish)
    {
        if (!isFinished())
            App.Timers.After(LongestWay, EndWay, this);

        void EndWay()
        {
            if (isFinished())
                return;
            App.Log.Error($"[UIManager] {screen.id} has never reported the end of its {(push ? "push" : "pop")}.", screen);
            // One that was switched off on its way can't be in front of the others.
            var isLost = push && !screen.Node.ActiveInTree;
            Try(screen, () => screen.Arrive(push));
            if (!isFinished())
                finish(screen);
            if (isLost)
                QueuePop(screen, instant: true);
        }
    }

    /// <summary>
    /// Usually the screen in front. Another one can leave from its own place: one that was meant itself, an overlay, or a screen
    /// that has only overlays in front of it.
    /// </summary>
    private UIScreen? FindPopTarget(QueuedScreenPop request)
    {
        if (request.Screen is { } meant)
            return _Stack.Contains(meant) ? meant : null;
        if (IsTopScreen(request.id))
            return GetTopScreen();
        if (_Stack.Find(screen => screen.id == request.id && screen.ExcludeFromPopTo) is { } overlay)
            return overlay;
        var below = _Stack.Find(screen => !screen.ExcludeFromPopTo);
        return below?.id == request.id ? below : null;
    }

    /// <summary>An overlay that ignores focus doesn't take it from the screen that it covers.</summary>
    private void LoseFocus(UIScreen screen, UIScreen? other, bool leaves)
    {
        if (leaves || other is not { IgnoreFocusMethods: true })
            Unfocus(screen, other);
        Tell(new ScreenFocusLostEvent(screen.id));
    }

    /// <summary>Only the request that empties the queue hands out focus, and only to the screen that is in front by then.</summary>
    private void GainFocus(UIScreen screen, UIScreen? other, bool arrives)
    {
        _owesFocus = _Queue.Count > 0;
        if (_owesFocus || GetTopScreen() != screen)
            return;
        if (IsLoadingScreenVisible)
        {
            // It gives the focus itself when it leaves.
            if (AutoPopLoadingScreen)
                PopLoadingScreen();
            return;
        }
        if (arrives || other is not { IgnoreFocusMethods: true })
            Focus(screen, other);
        Tell(new ScreenFocusGainedEvent(screen.id));
        // What covered the screen under an overlay may have left without a word to it.
        if (FocusOwner is { HasFocus: false } uncovered)
            Focus(uncovered, other);
    }

    private void Focus(UIScreen screen, UIScreen? other)
    {
        screen.HasFocus = true;
        screen.Neighbour = other;
        Try(screen, () => screen.OnFocus(other?.id));
    }

    private void Unfocus(UIScreen screen, UIScreen? other)
    {
        screen.HasFocus = false;
        screen.Neighbour = other;
        Try(screen, () => screen.OnFocusLost(other?.id));
    }

    /// <summary>The last request came to nothing: the screen that went without focus for its sake gets it now.</summary>
    private void PayFocus()
    {
        if (_owesFocus && GetTopScreen() is { } top)
            GainFocus(top, null, arrives: false);
    }

    private void Tell<TEvent>(TEvent change) where TEvent : IFluxEvent => Try(this, () => Dispatcher.Dispatch(change));

    /// <summary>A mistake of a screen, a caller or a listener is logged and stops neither the queue nor the others. False when there was one.</summary>
    private bool Try(object owner, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            App.Log.Exception(error, owner);
            return false;
        }
    }
}
