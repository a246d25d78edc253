namespace Engine;

public enum PadButton
{
    A, B, X, Y, Up, Down, Left, Right, LeftShoulder, RightShoulder, LeftTrigger, RightTrigger, LeftStick, RightStick, Back, Start, Guide
}

public enum Side { Left, Right }

/// <summary>What a gamepad shows at one moment.</summary>
public struct PadState
{
    /// <summary>
    /// How far sticks and triggers may stand from their rest although nobody touches them. The values of this state begin behind it.
    /// </summary>
    public const float StickRest = 0.25f, TriggerRest = 0.12f;

    /// <summary>From here on a trigger counts as a pressed button.</summary>
    private const float TriggerPressed = 0.5f;

    private uint _buttons;

    public bool IsConnected;
    public Vector2 LeftStick;
    public Vector2 RightStick;
    public float LeftTrigger;
    public float RightTrigger;

    public bool this[PadButton button]
    {
        readonly get => button switch
        {
            PadButton.LeftTrigger => LeftTrigger >= TriggerPressed,
            PadButton.RightTrigger => RightTrigger >= TriggerPressed,
            _ => (_buttons & 1u << (int)button) != 0,
        };
        set
        {
            if (button == PadButton.LeftTrigger)
                LeftTrigger = value ? 1 : 0;
            else if (button == PadButton.RightTrigger)
                RightTrigger = value ? 1 : 0;
            else if (value)
                _buttons |= 1u << (int)button;
            else
                _buttons &= ~(1u << (int)button);
        }
    }
}

/// <summary>A connected gamepad. What its buttons do is told by <see cref="Actions"/>.</summary>
public sealed class Pad(int id)
{
    public int Id { get; } = id;
}
