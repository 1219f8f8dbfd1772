namespace Tallowmere;

/// <summary>The cloud that backups and messages go through. Its local stand-in is ready one frame after it was made.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    public enum STATUS
    {
        INITIALIZING = 0,
        OK = 1,
        ERROR = 2,
    }

    public static STATUS Status
    {
        get => Fernhollow.Engine.App.Current.Own<State>().Status;
        private set => Fernhollow.Engine.App.Current.Own<State>().Status = value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        App.Routines.Start(Check(), Node);
    }

    private static IEnumerator<Wait> Check()
    {
        yield return Wait.Frame;
        Status = STATUS.OK;
    }

    private sealed class State
    {
        public STATUS Status { get; set; }
    }
}
