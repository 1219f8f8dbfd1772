namespace Tallowmere;

/// <summary>A language to be chosen, by the name that it gives itself. The whole game speaks it at once.</summary>
public sealed class LanguageCellView : Component, IFluxObserver
{
    private RadioButton _Button = null!;
    private string _Code = "";

    internal static LanguageCellView Build(Node parent, string name)
    {
        var button = Kit.Radio(parent, name);
        return button.Node.Add<LanguageCellView>(cell => cell._Button = button);
    }

    public void SetData(string code, string language)
    {
        _Code = code;
        _Button.SetKey(code);
        _Button.InitializeLiteral(language, GameStore.GetCurrentLanguage() == code);
        _Button.AddOnClickListener(() => Dispatcher.Dispatch(new LanguageChangedEvent(code)), clearEvents: true);
    }

    protected override void OnCreate() =>
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, change => _Button.SetToggle(change.Code == _Code));

    protected override void OnDestroy() => Dispatcher.ClearObserverBindings(this);
}
