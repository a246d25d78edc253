namespace Orvane.AI;

/// <summary>The answers that a computer player gives without thinking, because nothing is to be decided.</summary>
public static class AkcjeAutomatyczne
{
    /// <returns>Null where the player has a choice, or nothing is expected of him.</returns>
    public static PerformedActionData_core? AutomaticPAD(GameModel game, int playerID)
    {
        var expected = ExpectedOf(game, playerID);
        return AutomaticAnswers.For(game, expected, playerID) ?? Confirmation(game, expected);
    }

    /// <summary>What the player can do now, without the standing offer to let somebody else play for him.</summary>
    public static List<ExpectedActionData_core> ExpectedOf(GameModel game, int playerID)
    {
        var expected = game.GenerateExpectedActionsList(playerID);
        expected.RemoveAll(action => action is ChangePlayerTypeEAD_core);
        return expected;
    }

    private static PerformedActionData_core? Confirmation(GameModel game, List<ExpectedActionData_core> expected) => expected switch
    {
        [RemnantOfValorCardEAD or ConfirmCardToBoostManeuverEAD or ConfirmSidekickPlacementEAD or ConfirmAttackCardBoostEAD] =>
            OfferedAnswers.PickTo(expected[0], game, _ => 0),
        [SelectFighterToDealDamageEAD { Fighters: [] } damage] => new SkipPAD_Core(damage.OwnerPlayerId),
        [SelectOptionsFromListEAD list] when list.GetActionsToChooseFrom(game) is not { Count: > 0 } =>
            new SkipPAD_Core(list.OwnerPlayerId),
        _ => OfferedAnswers.OnlyAnswerTo(expected, game),
    };
}
