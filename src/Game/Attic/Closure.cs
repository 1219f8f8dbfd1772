namespace Kestrelkit.Essentials;

/// <summary>A callback with the one value that it works on, without an object made for the two.</summary>
public readonly struct Closure<TContext>
{
    private readonly Delegate _Delegate;
    private readonly TContext? _Context;

    private Closure(Delegate callback, TContext? context)
    {
        _Delegate = callback;
        _Context = context;
    }

    public static Closure<TContext> Create(Action action) => new(action, default);

    public static Closure<TContext> Create(Action<TContext> action, TContext context) => new(action, context);

    public static Closure<TContext> Create<TResult>(Func<TResult> function) => new(function, default);

    public static Closure<TContext> Create<TResult>(Func<TContext, TResult> function, TContext context) => new(function, context);

    public void Invoke()
    {
        switch (_Delegate)
        {
            case Action action: action(); break;
            case Action<TContext> action: action(_Context!); break;
            default: throw new InvalidOperationException("Unsupported delegate type for Invoke.");
        }
    }

    public TResult Invoke<TResult>() => _Delegate switch
    {
        Func<TResult> function => function(),
        Func<TContext, TResult> function => function(_Context!),
        _ => throw new InvalidOperationException("Unsupported delegate type for Invoke<TResult>."),
    };
}
