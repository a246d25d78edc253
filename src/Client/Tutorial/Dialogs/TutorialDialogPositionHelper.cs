using Direction = Client.TutorialCharacterDialog.DirectionOfFrame;

namespace Client;

/// <summary>Keeps the dialog on its object at its speaker, on the side where it hides least.</summary>
public sealed class TutorialDialogPositionHelper : Component
{
    /// <summary>A plate changes sides only for a clear gain, so that the eye finds it again: a share, and so many plates.</summary>
    private const float Loyalty = 0.75f, CostOfChange = 0.4f;

    /// <summary>From the crown of the head, in units of the board: the plate above it leaves hats and bows free.</summary>
    private static readonly Vector3 AliceBigPosition = new(1.2f, 0, -0.4f), AliceSmallPosition = new(0.8f, 0, 0),
        OthersPosition = new(0.95f, 0, -0.4f);

    private static readonly Direction[] Directions = Enum.GetValues<Direction>();

    private readonly BoardUIElement _leftDialogPosition = new() { scaleContent = false },
        _rightDialogPosition = new() { scaleContent = false };
    private readonly BoardUIElement _foot = new() { scaleContent = false, offsetInWorldSpace = new Vector3(0, 0, -1.1f) };
    private TutorialCharacterDialog _dialog = null!;
    private FighterController _speaker = null!;
    private TutorialSight _sight = null!;

    internal static void AddTo(TutorialCharacterDialog dialog, FighterController speaker, TutorialSight sight) =>
        dialog.Object.Add<TutorialDialogPositionHelper>(helper =>
        {
            helper._dialog = dialog;
            helper._speaker = speaker;
            helper._sight = sight;
            helper.SetOffset(OthersPosition);
        });

    public void Refresh(Fighter fighter)
    {
        if (fighter is { FighterCharacter: FighterCharacterType.Alice, Type: FighterType.Hero })
            SetOffset(fighter.GetFirstComponentOfType<AliceSizeComponent>()?.Size == AliceSize.Big ? AliceBigPosition : AliceSmallPosition);
    }

    protected override void AfterUpdates()
    {
        if (!_dialog.IsOpen)
            return;
        Refresh(_speaker.FighterModel);
        _sight.Look();
        _dialog.SetDirectionOfFrame(ChooseDirection());
        PutAt(_dialog.currentDirectionOfFrame);
        _dialog.GiveWay(_sight);
    }

    private void SetOffset(Vector3 right)
    {
        _rightDialogPosition.offsetInWorldSpace = right;
        _leftDialogPosition.offsetInWorldSpace = right with { X = -right.X };
    }

    private Direction ChooseDirection()
    {
        var best = _dialog.currentDirectionOfFrame;
        var least = CostOf(best) * Loyalty - CostOfChange * _dialog.Box.Width * _dialog.Box.Height;
        foreach (var direction in Directions)
        {
            if (CostOf(direction) is var cost && cost < least)
                (best, least) = (direction, cost);
        }

        return best;
    }

    private float CostOf(Direction direction)
    {
        PutAt(direction);
        return _sight.CostOfCovering(_dialog.BoxAt(Place.Position.AsVector2(), direction));
    }

    // From below the tail ends at the foot, so that the plate leaves the figure free.
    private void PutAt(Direction direction)
    {
        if (direction is Direction.bottomLeft or Direction.bottomRight)
            _foot.UpdatePosition(_speaker.Place.Position, _sight.Camera, Place, Place);
        else
            (direction == Direction.topLeft ? _leftDialogPosition : _rightDialogPosition)
                .UpdatePosition(ScreenBoxes.TopOf(_speaker), _sight.Camera, Place, Place);
    }
}
