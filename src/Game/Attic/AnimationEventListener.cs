namespace Tallowmere;

/// <summary>Does what a clip asks for by number. A number that nothing stands for is ignored.</summary>
public sealed class AnimationEventListener : Component
{
    public Action?[] Actions { get; set; } = [];

    public void ExecuteAction(int i)
    {
        if (i < Actions.Length)
            Actions[i]?.Invoke();
    }
}
