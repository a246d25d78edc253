namespace Core;

/// <summary>Something whose motion others wait for.</summary>
public interface IAnimatable
{
    bool IsAnimating { get; }
}
