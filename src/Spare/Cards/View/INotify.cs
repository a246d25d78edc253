namespace Spare;

/// <summary>Follows a rectangle, and places itself again when it is told that this has another size.</summary>
public interface INotify
{
    void Notify();
}
