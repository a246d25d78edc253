/*
 * Builds an hourglass image that turns by 180 degrees at the end of each 2.4 s period.
 */
namespace Client;

/// <summary>An hourglass that is turned over now and then.</summary>
internal sealed class Hourglass : Component
{
    private const float Period = 2.4f, TurnTime = 0.6f;

    private float _time;

    public static Image Build(SceneObject parent, float size)
    {
        var image = Ui.Icon(parent, "ic_hourglass", size);
        image.Object.Add<Hourglass>();
        return image;
    }

    protected override void BecameActive() => _time = 0;

    protected override void EveryFrame()
    {
        // Two half turns bring the image back upright, so wrapping after two periods shows no
        // jump.
        _time = (_time + Time.Delta) % (2 * Period);
        // At 2.1 s the share is (2.1 - 2.4 + 0.6) / 0.6 = 0.5, halfway through the turn.
        var turns = (int)(_time / Period) + Ease.InOutCubic.At((_time % Period - Period + TurnTime) / TurnTime);
        Place.Turn(-180 * turns);
    }
}
