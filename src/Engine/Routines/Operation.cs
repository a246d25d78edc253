namespace Engine;

/// <summary>Something that takes a while and that routines can wait for. It is done also when it failed.</summary>
public class Operation
{
    public bool IsDone { get; protected internal set; }
    public string? Error { get; protected internal set; }
}
