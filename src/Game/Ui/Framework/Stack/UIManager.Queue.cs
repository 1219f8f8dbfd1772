namespace Tallowmere;

// How the requests run. A screen that is shown or gone at once ends its own request inside its OnPush or OnPop, and the next
// request then runs in there too. So after every call to a screen or a listener the stack may be another one.
public sealed partial class UIManager
{
    /// <summary>A screen has come to the front and went without focus, because more requests waited.</summary>
    private bool _owesFocus;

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
        if (TakeScreen(request) is not { } screen)
        {
            Refuse(request);
            PayFocus();
            return;
        }
        var covered = GetTopScreen();
        if (covered != null)
            LoseFocus(covered, screen);
        // Under an overlay another screen may still have the keyboard.
        if (!screen.IgnoreFocusMethods)
            App.Input.Focus.Move(null);
        _Stack.Insert(0, screen);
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
            Discard(screen);
            Refuse(request);
            if (covered != null)
                GainFocus(covered, screen);
            return;
        }
        Tell(new ScreenPushedEvent(screen.id));
        GainFocus(screen, covered);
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

    /// <summary>The caller is answered without a screen, and the next request can run.</summary>
    private void Refuse(QueuedScreenPush request)
    {
        _State = State.Ready;
        Try(this, () => request.callback?.Invoke(null));
        Try(this, () => request.focusCallback?.Invoke(null));
    }

    private void Pop(QueuedScreenPop request)
    {
        if (FindPopTarget(request.id) is not { } screen)
        {
            PayFocus();
            return;
        }
        _State = State.Pop;
        _Stack.Remove(screen);
        var top = GetTopScreen();
        LoseFocus(screen, top);
        if (top != null)
            GainFocus(top, screen);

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

    /// <summary>
    /// Usually the screen in front. Another one can leave from its own place: an overlay, or a screen that has only overlays
    /// in front of it.
    /// </summary>
    private UIScreen? FindPopTarget(UIScreen.ID id)
    {
        if (IsTopScreen(id))
            return GetTopScreen();
        if (_Stack.Find(screen => screen.id == id && screen.ExcludeFromPopTo) is { } overlay)
            return overlay;
        var below = _Stack.Find(screen => !screen.ExcludeFromPopTo);
        return below?.id == id ? below : null;
    }

    /// <summary>A screen that ignores focus neither takes it from the one that it covers nor hands it back.</summary>
    private void LoseFocus(UIScreen screen, UIScreen? other)
    {
        if (other is not { IgnoreFocusMethods: true })
            Try(screen, () => screen.OnFocusLost(other?.id));
        Tell(new ScreenFocusLostEvent(screen.id));
    }

    /// <summary>Only the request that empties the queue hands out focus, and only to the screen that is in front by then.</summary>
    private void GainFocus(UIScreen screen, UIScreen? other)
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
        if (other is not { IgnoreFocusMethods: true })
            Try(screen, () => screen.OnFocus(other?.id));
        Tell(new ScreenFocusGainedEvent(screen.id));
    }

    /// <summary>The last request came to nothing: the screen that went without focus for its sake gets it now.</summary>
    private void PayFocus()
    {
        if (_owesFocus && GetTopScreen() is { } top)
            GainFocus(top, null);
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
