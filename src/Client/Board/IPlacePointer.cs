namespace Client;

/// <summary>Shows on the screen which space the pointer is on.</summary>
public interface IPlacePointer
{
    /// <summary>The space that it points at; -1 for none.</summary>
    int PlaceIndex { get; }
    void Enable(bool animated);
    void Disable(bool animated);
    void SetPlace(int spaceId);
}
