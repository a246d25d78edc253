namespace Engine;

/// <summary>An asset that can be let go of while something still refers to it.</summary>
internal interface IReleasable
{
    bool IsReleased { get; }
}
