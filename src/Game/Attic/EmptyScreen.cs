namespace Tallowmere;

/// <summary>A screen without any behaviour of its own.</summary>
public sealed class EmptyScreen : UIScreen
{
    public override void OnPush(Data? data) => PushFinished();

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup() { }
}
