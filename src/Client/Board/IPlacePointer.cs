namespace Client;

/// <summary>Shows on the screen which space the pointer is on.</summary>
public interface IPlacePointer
{
    /// <summary>-1: none.</summary>
    int PlaceIndex { get; }
    void Enable(bool animated);
    void Disable(bool animated);
    void SetPlace(int spaceId);
}
