namespace Spare;

/// <summary>Questions about a game that no screen and no rule asks at present.</summary>
public static class GameQuestions
{
    extension(GameModel_core game)
    {
        public bool IsGameSinglePlayer => game.Players.Count(player => player.PlayerType == PlayerType.Human) == 1;

        public ActionStatus_core IsActionExpected(PerformedActionData_core pad) => game.IsActionExpected(pad, out _);

        public ActionStatus_core IsCurrentActionSkippable() => game.IsCurrentActionSkippable(game.TurnOwnerPlayerId);

        public static int GetSourceTypeId(ExpectedActionData_core? ead) =>
            ead?.GetFirstComponentOfType<ExpectedActionDataSource_core>()?.SourceTypeId ?? LogicConsts_core.InvalidId;
    }

    extension(GameModel game)
    {
        /// <summary>The done step that was for the player and stands <paramref name="offset"/> such steps back from the newest.</summary>
        public TimelineElement_core? GetLastDoneTimelineElement(int playerID, int offset) =>
            offset < 0 ? null : game.Timeline.DoneActions.Reverse().Where(done => GameModel.GetEffectTargetPlayerID(done.EAD) == playerID)
                .ElementAtOrDefault(offset);

        public static int GetEnemyTeamIDToPlayer(int playerID) => ~playerID & 1;

        public static MovementData? GetMovementDataCopyFromFinishMovementRAD(FinishMovementRAD? rad) => rad?.FullMovementData.GetCopy();

        public static FogMovementData? GetFogMovementDataCopyFromFinishFogMovementRAD(FinishFogMovementRAD? rad) =>
            rad?.FullMovementData.GetCopy();

        public static FighterID GetFighterIDFromChangedFighterPositionRAD(ChangedFighterPositionRAD? rad) =>
            rad?.Fighter ?? FighterID.Invalid;

        public static Fog? GetFogFromChangedFogPositionRAD(ChangedFogPositionRAD? rad) => rad?.Fog;

        /// <summary>Attaches an unlocked achievement or a changed statistic to an action; other components are not taken.</summary>
        public static void AddStatOrAchievementComponentToPAD(PerformedActionData_core? pad, Component_core? component)
        {
            if (component is AchievementUnlockedComponent or StatisticsChangeComponent)
                pad?.AddComponent(component);
        }
    }

    extension(Timeline_core timeline)
    {
        /// <summary>What a player is expected to do of kind T, up to the first U of any owner.</summary>
        public List<TimelineElement_core> GetExpectedTimelineElementOfExpectedTypeUntilU<T, U>(int ownerId)
        {
            var end = timeline.ExpectedActions.ToList().FindIndex(element => element.EAD is U);
            return [.. timeline.ExpectedActions.Take(end < 0 ? int.MaxValue : end + 1)
                .Where(element => element.EAD is T && element.EAD.OwnerPlayerId == ownerId)];
        }

        /// <summary>Takes back the newest done element of a player, or of the system.</summary>
        public ActionStatus_core MoveLastDoneActionToCurrent(int playerId) => timeline.MoveActionFromDoneToCurrent(
            timeline.GetLastDoneTimelineElementFromDoneActions(playerId, includeControllerActionPlayerID: true));
    }

    public static T? GetFirstComponentOfInterfaceType<T>(this Entity_core entity) where T : class => entity.GetFirstComponentOfType<T>();

    public static int GetTotalGoodsCount(this GoodsStorehouse_core store) => store.Goods.Sum();

    public static List<FighterID> ListOfAllFighterIDs(this Player player) =>
        [.. player.GetAllFighters().Select(fighter => fighter.fighterID)];

    /// <summary>Whether the card is of one of the other's types now.</summary>
    public static bool IsTypeOf(this Card card, Card other, GameModel? game) => card.IsTypeOf(other.GetCardType(game), game);

    /// <summary>Whether both cards are of exactly the same types now.</summary>
    public static bool IsEqualType(this Card card, Card other, GameModel? game) => card.IsEqualType(other.GetCardType(game), game);

    public static bool IsEqualType(this Card card, CardType type, GameModel? game) => card.GetCardType(game) == type;

    /// <summary>Whether a zone is printed on both spaces.</summary>
    public static bool IsFieldSameType(this BoardField space, BoardField other) => space.HasSameType(other.defaultType);

    /// <summary>Whether one of these zones is printed on the space, whatever the doors do.</summary>
    public static bool HasSameType(this BoardField space, TerrainType type) => (space.defaultType & type) != 0;

    extension(MovementData movement)
    {
        public int MaxMovesForCurrentFighter =>
            movement.CurrentFighterData is { } current ? current.Boost + movement.HowManyMovePoints.value : 0;
    }

    public static ScriptableFighter? GetScriptableFighterSidekick(this FightersDataProvider fighters, FighterCharacterType hero) =>
        fighters.GetScriptableFighter(hero, FighterType.Sidekick);
}
