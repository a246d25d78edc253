namespace Core;

/// <summary>Turns its picture clockwise for as long as it is shown.</summary>
public sealed class Spinner : Component
{
    private const float SecondsForTurn = 0.9f;

    protected override void BecameActive()
    {
        if (ValueTween.Any(Object))
            ValueTween.Resume(Object);
        else
            ValueTween.RotateBy(Object, -Vector3.UnitZ, SecondsForTurn, Ease.Linear, endless: true);
    }

    protected override void BecameInactive() => ValueTween.Pause(Object);
}
