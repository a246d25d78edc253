/*
 * Turns the position of a stick, read from the first player or handed in as two numbers, into
 * single pulses of direction. A direction that differs from the last one is reported at once, and
 * one that stays is reported again after a delay that shrinks down to a floor. In the calls
 * between, CurrentDirection is NoType, so a reader has to look at it after each call.
 */
namespace Spare;

/// <summary>Turns two axes into pulses of direction that repeat faster while the stick is held. Its owner calls it once a frame.</summary>
public sealed class AnalogStickInputManager_Core(string horizontalAxisName, string verticalAxisName, float inputThreshold = 0.1f,
    float defaultNavigationDelay = 0.3f, float minNavigationDelay = 0.1f, float navigationDelayDecrementationSpeed = 0.05f)
{
    private NavigationDirection _previousNavigationDirection;
    private float _navigationCounter, _navigationDelay;

    public enum NavigationDirection { NoType = 0, Up = 1, Down = 2, Left = 3, Right = 4 }

    /// <summary>The pulse of the last call, if there was one.</summary>
    public NavigationDirection CurrentDirection { get; private set; }
    public Vector2 StickValue { get; private set; }

    public void CalculateCurrentNavigationDirection()
    {
        var stick = Actions.Player(0)?.Axes(horizontalAxisName, verticalAxisName) ?? default;
        CalculateCurrentNavigationDirection(stick.X, stick.Y);
    }

    public void CalculateCurrentNavigationDirection(float x, float y)
    {
        StickValue = new Vector2(x, y);
        // The axis that is pushed further decides, and a tie goes to the vertical one: (0.5, 0.5)
        // gives Up.
        var direction = Math.Max(Math.Abs(x), Math.Abs(y)) < inputThreshold ? NavigationDirection.NoType
            : Math.Abs(x) > Math.Abs(y) ? x > 0 ? NavigationDirection.Right : NavigationDirection.Left
            : y > 0 ? NavigationDirection.Up : NavigationDirection.Down;
        var isNew = direction != _previousNavigationDirection;
        if (!isNew && (_navigationCounter += Time.Delta) < _navigationDelay)
        {
            CurrentDirection = NavigationDirection.NoType;
            return;
        }

        CurrentDirection = _previousNavigationDirection = direction;
        _navigationCounter = 0;
        // With the default values the pulses of a held stick come 0.3, 0.25, 0.2, 0.15 and then
        // 0.1 seconds apart. Any change of direction, letting go included, starts again at the
        // first delay.
        _navigationDelay = isNew
            ? defaultNavigationDelay
            : Math.Max(_navigationDelay - navigationDelayDecrementationSpeed, minNavigationDelay > 0 ? minNavigationDelay : 0.1f);
    }
}
