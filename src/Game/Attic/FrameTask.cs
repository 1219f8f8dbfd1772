namespace Kestrelkit.Essentials;

/// <summary>A task on the frame loop that ends with a result: the first value of the type that its steps yield.</summary>
public sealed class FrameTask<T>
{
    private T? returnVal;
    private Exception? e;

    /// <summary>The running task, for others to wait for.</summary>
    public Routine? frameTask { get; internal set; }

    /// <summary>The result once the task has ended. Throws what ended it, if that was a failure.</summary>
    public T? Value => e == null ? returnVal : throw e;

    /// <summary>Takes the steps of a routine that yields waits (null is the next frame) until it yields a result.</summary>
    internal IEnumerator<Wait> InternalRoutine(IEnumerator<object?> routine)
    {
        while (TryStep(routine))
        {
            if (routine.Current is T result)
            {
                returnVal = result;
                yield break;
            }
            yield return routine.Current is Wait wait ? wait : Wait.Frame;
        }
    }

    private bool TryStep(IEnumerator<object?> routine)
    {
        try
        {
            return routine.MoveNext();
        }
        catch (Exception error)
        {
            App.Current.Log.Exception(error);
            e = error;
            return false;
        }
    }
}
