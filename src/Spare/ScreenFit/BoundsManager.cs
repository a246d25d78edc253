/*
 * Computes the free rectangle between four optional edge panels and tells listeners when to lay
 * themselves out again. EveryFrame recalculates at once when the screen size changes, and
 * otherwise at a steady interval, which also catches panels that have moved or resized.
 */
namespace Spare;

/// <summary>Knows the room that the panels at the four edges of the screen leave free.</summary>
public sealed class BoundsManager : Component
{
    private const int FramesBetweenChecks = 30;

    /// <summary>
    /// A panel that is unset or no longer exists counts as the screen's own edge on that side.
    /// </summary>
    public Rectangle? upperBound, lowerBound, leftBound, rightBound;

    private Vector2 _resolution;

    /// <summary>
    /// Also raised by the regular checks when nothing has changed, so handlers must bear being
    /// called repeatedly.
    /// </summary>
    public event Action? OnScreenSizeChanged;

    public bool CaluclatedOnce { get; private set; }

    /// <summary>In canvas units. Its X and Y are the centre of the free room, not a corner.</summary>
    public Box SafeArea { get; private set; }

    private static Vector2 ScreenSize => new(Screen.Width, Screen.Height);

    public void CaluclateSafeArea()
    {
        // Pixels become canvas units: 1920 by 1080 with a factor of 1.5 gives 1280 by 720.
        var screen = ScreenSize / (Object.GetInParents<Canvas>(inactive: true)?.Factor ?? 1);
        var top = EdgesOf(upperBound)?.Y ?? screen.Y;
        var bottom = EdgesOf(lowerBound)?.Top ?? 0;
        var left = EdgesOf(leftBound)?.Right ?? 0;
        var right = EdgesOf(rightBound)?.X ?? screen.X;
        // With a height of 720, an upper panel reaching down to 660 and a lower one reaching up to
        // 40, the centre is at 350 and the height is 620.
        SafeArea = new Box((left + right) / 2, (bottom + top) / 2, right - left, top - bottom);
    }

    protected override void Created() => CalculateAndTell();

    protected override void BecameActive() => CaluclateSafeArea();

    protected override void EveryFrame()
    {
        if (_resolution != ScreenSize)
        {
            CalculateAndTell();
        }
        else if (Time.Frame % FramesBetweenChecks == 0)
        {
            CalculateAndTell();
            CaluclatedOnce = true;
        }
    }

    private static Box? EdgesOf(Rectangle? panel)
    {
        if (!Objects.Exists(panel))
            return null;
        // The local rectangle is relative to the pivot, so adding the pivot's position gives the
        // edges: a pivot at 100 and a local X of -50 put the left edge at 50.
        var (pivot, local) = (panel.Position / panel.WorldScale, panel.Local);
        return new Box(pivot.X + local.X, pivot.Y + local.Y, local.Width, local.Height);
    }

    private void CalculateAndTell()
    {
        _resolution = ScreenSize;
        CaluclateSafeArea();
        OnScreenSizeChanged?.Invoke();
    }
}
