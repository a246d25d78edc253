namespace Core;

/// <summary>An hourglass that turns over, rests, and turns again for as long as it is shown.</summary>
public sealed class HourglassRotor : Component
{
    public float rotationDuration = 0.5f, rotationAngle = -180, breakBetweenRotations = 0.5f;

    public Ease Ease { get; set; } = Ease.InOutQuad;

    public static HourglassRotor Build(SceneObject parent, float height, float seconds, float rest) =>
        Ui.Picture(parent, "Hourglass", Resources.Sprite("Menu", "hourglass"))
            .InLine(height / 1.3f, height).Object.Add<HourglassRotor>(rotor =>
        {
            rotor.rotationDuration = seconds;
            rotor.breakBetweenRotations = rest;
        });

    protected override void BecameActive() => Start(RotationInterval());

    private Routine RotationInterval()
    {
        for (var from = 0f; ; from = (from + rotationAngle) % 360)
        {
            for (var time = 0f; time < rotationDuration; time += Time.Delta)
            {
                Place.LocalAngles = new Vector3(0, 0, from + rotationAngle * Ease.At(time / rotationDuration));
                yield return Wait.NextFrame;
            }

            Place.LocalAngles = new Vector3(0, 0, from + rotationAngle);
            yield return Wait.Seconds(breakBetweenRotations);
        }
    }
}
