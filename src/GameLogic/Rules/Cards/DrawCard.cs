namespace Orvane.Logic;

/// <summary>Draws one card; with an empty draw pile the fighters are exhausted and take damage.</summary>
public sealed class DrawCardEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.ItDepends);

public sealed class DrawCardPAD : PerformedActionData_core
{
    /// <param name="actionOwner">Who answers, which is the game itself as a rule.</param>
    /// <param name="drawCardOwner">Who draws.</param>
    public DrawCardPAD(int actionOwner, int drawCardOwner) : base(actionOwner) =>
        AddComponent(new EffectTargetPlayerIDComponent(drawCardOwner));
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_DrawCardPAD(DrawCardPAD pad) =>
        GetEffectTargetPlayerID(pad) == GetEffectTargetPlayerID(Expected<DrawCardEAD>(pad))
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_DrawCardPAD(DrawCardPAD pad)
    {
        var player = Players[GetEffectTargetPlayerID(pad)];
        if (player.Deck.GetCardFromDrawPileTop(out var card))
        {
            MarkAsSeenByTeamAndAddRADToCurrentAction(card, player.Id);
            MoveCardWithRAD(card, player.Id, CardHolderType.DrawPile, CardHolderType.Hand);
            return ActionStatus_core.Ok;
        }

        // Nothing is left to draw: the fighters are exhausted.
        var exhausted = player.GetAllFighterOnBoard();
        Timeline.AddListOfEAD(exhausted.ConvertAll(fighter => DamageByTheGame(LogicConst.DamageWhenExhausted, fighter, player.Id)));
        return ActionStatus_core.Ok;
    }

    /// <summary>A card that was hidden stays drawn, unless there was nothing else to draw.</summary>
    internal ActionStatus_core canActionBeUndo_DrawCardPAD(DrawCardPAD pad) => CanUndoDrawBy(GetEffectTargetPlayerID(pad));

    private ActionStatus_core CanUndoDrawBy(int playerID) =>
        Players[playerID].Deck.CardsOnDrawPile.Count == 0 ? ActionStatus_core.Ok : ActionStatus_core.ActionCannotBeUndo;

    private static ExpectedActionData_core DamageByTheGame(int damage, Fighter fighter, int effectTargetPlayerID) =>
        new DealDamageEAD(damage, fighter.fighterID, new(DamageSource.DamageSourceType.Game, FighterID.Invalid), effectTargetPlayerID);
}
