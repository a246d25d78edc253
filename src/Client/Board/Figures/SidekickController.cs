/*
 * Builds a sidekick's figure and drops it onto its space. PlayPlaceAnimation starts Drop, and
 * landing, a restart and deactivation all end in OnPlaceAnimationFinished, which hands out the
 * waiting callback once.
 */
namespace Client;

/// <summary>The figure of a sidekick: a small carving on a small foot.</summary>
public sealed class SidekickController : FighterController
{
    private const float Lean = 12.6f, FootScale = 0.8f, Scale = 1.12f, PlaceTime = 0.45f, PlaceHeight = 3;

    private Action? _onPlaceAnimationFinishedEvent;
    private RoutineHandle _placing;

    public override FighterType FighterType => FighterType.Sidekick;

    /// <summary>The figure drops onto its space: at the start, and when it comes back.</summary>
    public void PlayPlaceAnimation(Action? callback = null)
    {
        // Ends an earlier drop first, so that its callback is still called before the new one
        // replaces it.
        OnPlaceAnimationFinished();
        _onPlaceAnimationFinishedEvent = callback;
        // An inactive figure doesn't fall; its callback is called at once.
        IsModelAnimating = Object.ActiveInHierarchy;
        if (IsModelAnimating)
            _placing = Start(Drop());
        else
            OnPlaceAnimationFinished();
    }

    private void OnPlaceAnimationFinished()
    {
        // With no drop running, the flag is left as it is.
        if (_placing.IsRunning)
            IsModelAnimating = false;
        Stop(_placing);
        var callback = _onPlaceAnimationFinishedEvent;
        // Cleared before the call, since the callback may itself start a new placement and store
        // another one.
        _onPlaceAnimationFinishedEvent = null;
        callback?.Invoke();
    }

    protected override void BecameInactive()
    {
        OnPlaceAnimationFinished();
        base.BecameInactive();
    }

    protected override FigureBody LoadFighterModel(bool isFoe)
    {
        Object.Name = $"Sidekick {FighterCharacterType}";
        var color = Colors.GetSidekickColor(FighterCharacterType);
        // The sisters of Dracula have a picture each.
        var format = FighterCharacterType == FighterCharacterType.Dracula
            ? $"{{0}} Model {FighterModel.fighterID.FighterIndex - 1}"
            : "{0} Model";
        var wood = FigureModels.GetBase(Sides.ColorOf(isFoe), isFoe);
        // Dracula with FighterIndex 2 gives "{0} Model 1"; the doubled braces keep the
        // placeholder. If no model is found, a coin in the sidekick's color stands in.
        var model = FigureModels.FindBoth(string.Format(FightersModelsPathFormat, "Sidekicks", format), $"{FighterCharacterType}",
            (path, _) => FigureModels.FindBright(path));
        return FigureBody.Build(Object, new FigureBody.Design(
            new Carving(wood, wood), FootScale, model ?? new Carving(FigureModels.GetCoin(color), FigureModels.GetCoin(color)), Scale, Lean,
            color, 1.8f));
    }

    private Routine Drop()
    {
        // Only the height: the piece may be given another space while it falls.
        for (var t = 0f; t < PlaceTime; t += Time.Delta)
        {
            // Falls faster and faster: 3 at the start, 2.25 at half time.
            SetPosition(Place.Position with { Y = PlaceHeight * (1 - t / PlaceTime * (t / PlaceTime)) });
            yield return Wait.NextFrame;
        }

        // The loop stops short of the end, so the ground height is set exactly before the dust
        // rises there.
        SetPosition(Place.Position with { Y = 0 });
        BoardDust.At(Place.Position);
        OnPlaceAnimationFinished();
    }
}
