/*
 * Lets the player pick which of the still available fog tokens moves next. The offer appears in
 * the menu only while no token is in hand. Performing puts the token in hand as CurrentFogData,
 * takes it off StillAvailableFogs and opens the menu again, which then offers steps for it. Undo
 * empties the hand and restores the list from the answered offer.
 */
namespace Orvane.Logic;

/// <summary>The fog token that moves next.</summary>
public sealed class SelectFogToMoveEAD(IReadOnlyList<Fog> fogs, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<Fog> Fogs { get; private set; } = fogs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fogs = f.List(nameof(Fogs), Fogs);
    }
}

public sealed class SelectFogToMovePAD(Fog fog, int ownerId) : PerformedActionData_core(ownerId)
{
    public Fog Fog { get; private set; } = fog;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fog = f.Value(nameof(Fog), Fog);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_SelectFogToMoveEAD(List<ExpectedActionData_core> list)
    {
        if (CurrentFogMovementData is not { CurrentFogData: null } movement
            || !list.ListHasAnyEADOfType<ContinueFogMovementEAD>() || list.ListHasAnyEADOfType<SelectFogToMoveEAD>())
        {
            return false;
        }

        list.Add(new SelectFogToMoveEAD(movement.StillAvailableFogs, movement.PlayerID));
        return true;
    }

    internal ActionStatus_core isActionLegal_SelectFogToMovePAD(SelectFogToMovePAD pad)
    {
        var offered = CurrentFogMovementData!.StillAvailableFogs;
        if (!offered.Contains(pad.Fog) || FindToken(pad.Fog) is not { } token)
            return ActionStatus.FighterNotInList;
        // The answer may name the token's present space or the space it had when it was offered;
        // any other space is refused.
        var isPlaceTrue = pad.Fog.FieldId == token.FieldId || pad.Fog.FieldId == offered.First(fog => fog == pad.Fog).FieldId;
        return isPlaceTrue ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_SelectFogToMovePAD(SelectFogToMovePAD pad)
    {
        var movement = CurrentFogMovementData!;
        // The move starts from the token as it lies now, with the full points of the movement,
        // since each token has its own MovesLeft.
        movement.CurrentFogData = new SingleFogMovementData(FindToken(pad.Fog) ?? pad.Fog, movement.HowManyMovePoints.value);
        // Builds a new list and leaves the old one alone. The offer holds that old list, and undo
        // relies on finding it complete there.
        movement.StillAvailableFogs = [.. movement.StillAvailableFogs.Where(fog => fog != pad.Fog)];
        Timeline.AddEAD(WithAbilitySource(new ContinueFogMovementEAD(pad.OwnerPlayerId), Timeline.CurrentAction!.EAD));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectFogToMovePAD(SelectFogToMovePAD pad)
    {
        CurrentFogMovementData!.CurrentFogData = null;
        CurrentFogMovementData.StillAvailableFogs = Answered<SelectFogToMoveEAD>().Fogs;
        return ActionStatus_core.Ok;
    }
}
