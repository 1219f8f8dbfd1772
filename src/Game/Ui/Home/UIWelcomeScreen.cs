namespace Tallowmere;

/// <summary>The way in until the campaign map is there: the game's name over the woods, and doors to what can be visited.</summary>
public sealed partial class UIWelcomeScreen : UIScreen
{
    public override void OnPush(Data? data) => PushFinished();

    public override void OnPop() => PopFinished();

    public override void OnBackButton() { }

    protected override void OnSetup() { }
}
