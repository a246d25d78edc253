namespace Spare;

/// <summary>Questions that the screens may ask about the game in progress.</summary>
public static class ScreenQuestions
{
    extension(GameplayController controller)
    {
        /// <summary>Whether the local player may answer an action of exactly this kind.</summary>
        public bool CurrentExpectedActionsForLocalPlayerContains<T>() where T : ExpectedActionData_core =>
            controller.CurrentExpectedActionsForLocalPlayerContains<T>(out _);

        public bool AnyExpectedForLocalPlayerContainsComponent<T>() where T : Component_core =>
            controller.ExpectedActionsForLocalPlayer.Any(action => action.HasComponentOfType<T>());
    }

    extension(GameplayHelper helper)
    {
        public AliceSize GetFighterSize(FighterID fighter) =>
            helper.GameModel.GetFighterOfId(fighter)?.GetFirstComponentOfType<AliceSizeComponent>()?.Size ?? AliceSize.NoType;
    }

    extension(FightHelper fight)
    {
        public void GetPlayerCharacterTypeAndFighterTypeForFighterId(FighterID id, out PlayerCharacterType hero, out FighterType type)
        {
            fight.GetPlayerAndFighterTypeForFighterId(id, out var player, out type);
            hero = player is null || type == FighterType.Invalid ? PlayerCharacterType.Invalid : player.PlayerCharacterType;
        }

        /// <summary>0 for a player who doesn't fight.</summary>
        public int GetFightBoostValue(int playerId) => fight.GetFightBoostValue(GameModel.Instance?.GetFightSideOf(playerId));
    }
}
