/*
 * Compares the current platform type with a list each time an object becomes active; an empty list
 * matches no platform.
 */
namespace Spare;

/// <summary>Gives its rectangle another width, or another size, on some platforms.</summary>
public sealed class ResizeElementOnPlatform_core : Component
{
    public List<PlatformVerifier.PlatformType> platformsToResizeOn = [];
    public ResizeType resizeType;
    public float width, height;

    public enum ResizeType { WIDTH = 0, HEIGHT = 1 }

    protected override void BecameActive()
    {
        // WIDTH keeps the current height, while HEIGHT sets both the width and the height.
        if (platformsToResizeOn.Contains(PlatformVerifier.CurrentPlatformType))
            Rect?.SetSize(new Vector2(width, resizeType == ResizeType.HEIGHT ? height : Rect.Size.Y));
    }
}

/// <summary>Hides its object on some platforms.</summary>
public sealed class DisableGameObjectOnPlatform_core : Component
{
    public List<PlatformVerifier.PlatformType> platformsToDisableOn = [];

    /// <summary>
    /// A platform that is not listed gets an explicit SetActive(true).
    /// </summary>
    protected override void BecameActive() => Object.SetActive(!platformsToDisableOn.Contains(PlatformVerifier.CurrentPlatformType));
}
