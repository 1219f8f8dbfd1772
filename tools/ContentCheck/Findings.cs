namespace Fernhollow.ContentCheck;

/// <summary>One fault: where it stands and what is wrong.</summary>
public sealed record Finding(string File, int Line, string Reason)
{
    public override string ToString() => $"{File}:{Line}: {Reason}";
}
