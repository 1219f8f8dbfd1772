namespace Fernhollow.Game.Tests.Ui;

/// <summary>A game with a screen stack and some small screens A to E, which writes down what happens to them.</summary>
public abstract class ScreenTest : GameTest, IFluxObserver
{
    protected ScreenTest()
    {
        Vor.Initialize(autoRemoteFetch: false);
        new Node("GameStore").Add<GameStore>();
        UiTemplates.Register(App.Templates);
        App.Templates.Make("Managers/UIManager");
        foreach (var name in "ABCDE")
            Add($"{name}");
        Dispatcher.RegisterObserver<UIManager, ScreenPushedEvent>(this, it => Happened.Add($"pushed {it.Screen}"));
        Dispatcher.RegisterObserver<UIManager, ScreenPushedFinishedEvent>(this, it => Happened.Add($"arrived {it.Screen}"));
        Dispatcher.RegisterObserver<UIManager, ScreenPoppedEvent>(this, it => Happened.Add($"popped {it.Screen}"));
        Dispatcher.RegisterObserver<UIManager, ScreenFocusLostEvent>(this, it => Happened.Add($"lost {it.Screen}"));
        Dispatcher.RegisterObserver<UIManager, ScreenFocusGainedEvent>(this, it => Happened.Add($"gained {it.Screen}"));
    }

    protected List<string> Happened { get; } = [];

    protected static UIManager Stack => UIManager.Instance;

    /// <summary>The shown screens from the top, in one word.</summary>
    protected string Shown
    {
        get
        {
            var names = new List<(int Order, string Name)>();
            foreach (var node in Stack.AdjustmentContainer.Children)
            {
                if (node.ActiveInTree && node.Get<UIScreen>() is { } screen && Stack.GetScreen(screen.id) != null)
                    names.Add((-node.Sorting!.Value.Order, screen.id.name));
            }
            names.Sort();
            return string.Concat(names.ConvertAll(it => it.Name));
        }
    }

    protected static UIScreen.ID Id(string name) => new(name);

    protected void Add(string name, Action<ProbeScreen>? set = null) => App.Templates.AddScreen(Id(name), node => node.Add(new ProbeScreen(), set));

    /// <summary>What happened since the last question, in one line.</summary>
    protected string TakeHappened()
    {
        var text = string.Join(", ", Happened);
        Happened.Clear();
        return text;
    }

    protected ProbeScreen Push(string name, bool instant = false)
    {
        Stack.QueuePush(Id(name), instant: instant);
        Wait();
        return Stack.GetScreen<ProbeScreen>(Id(name))!;
    }
}

/// <summary>A screen that does what a test tells it.</summary>
public sealed class ProbeScreen : UIScreen
{
    public Action<Data?>? Pushing { get; set; }
    public Action? Popping { get; set; }

    /// <summary>There is no way back from it, as from the home screen.</summary>
    public bool IsFirst { get; set; }

    public int Setups { get; private set; }
    public bool HasFocus { get; private set; }

    public override void OnPush(Data? data)
    {
        Pushing?.Invoke(data);
        PushFinished();
    }

    public override void OnPop()
    {
        Popping?.Invoke();
        PopFinished();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        HasFocus = true;
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        HasFocus = false;
    }

    public override void OnBackButton()
    {
        if (!IsFirst)
            OnCloseButton();
    }

    protected override void OnSetup() => Setups++;
}
