namespace Client;

/// <summary>Lets a list scroll slowly from its top to its end. It waits a moment first, and whenever the player has moved it.</summary>
public sealed class ScrollRectAutoScroll : Component
{
    private const float Delay = 1, UnitsASecond = 40;

    private float _waited;

    private ScrollView List => Object.Get<ScrollView>()!;

    protected override void BecameActive()
    {
        List.Normalized = Vector2.UnitY;
        _waited = 0;
    }

    protected override void EveryFrame()
    {
        var isTouched = Input.Held(MouseButton.Left) || Input.Wheel != default || OrvaneInputManager.Instance.RightStick != default;
        _waited = isTouched ? 0 : _waited + Time.Delta;
        var hidden = List.Content!.Size.Y - List.Viewport!.Size.Y;
        if (_waited <= Delay || hidden <= 0 || List.Normalized.Y <= 0)
            return;
        List.Normalized = new Vector2(0, Math.Max(0, List.Normalized.Y - UnitsASecond * Time.Delta / hidden));
        Calm.Interrupt();
    }
}
