namespace Orvane.AI;

/// <summary>Builds the simulated state of a game at any of its decisions, with every card where it really is.</summary>
public sealed class AIGameStateFactory(GameModel anyMoment)
{
    public AIBoard Board { get; } = new(anyMoment.Board);
    public AICardsHelper Cards { get; } = new(anyMoment);

    /// <param name="game">The game that the factory was made for, or a copy of it, at a question that has a phase.</param>
    /// <exception cref="GameFaultException">What the game expects is no such question.</exception>
    public AIGameState GenerateAIGameState(GameModel game)
    {
        var state = new AIGameState(Board, Cards, new Chance(game.Randomizer.TimeSeed));
        foreach (var player in game.Players)
            AddPlayer(state, player);
        for (var door = 0; door < Board.DoorCount; door++)
        {
            if (game.Board.Doors[door].BoardLinesWithDoor[0].DoorState == DoorState.Closed)
                state.DoorsKey |= (byte)(1 << door);
        }

        state.LastMovedFog = game.GetFogPlayer() is null ? (sbyte)InvalidID
            : (sbyte)game.GetFogMovedLast().Select(fog => fog.FieldId).LastOrDefault(InvalidID);
        state.Turn.turnOwner = (sbyte)game.TurnOwnerPlayerId;
        state.Turn.movesLeft = (sbyte)CalculateMovesLeft(game);
        state.Turn.HadCard = HadCard(game);
        state.Begun = BegunMove.None;

        // The rules discard a maneuver's boost when the movement ends; nothing can tell that from discarding it at once.
        foreach (var boost in game.CurrentMovementData?.CardsUsedToBoost ?? [])
            state.PutCardOnDiscard(Cards.IdOf(boost));
        AIBattleFactory.AddBattle(game, state);
        new AIGameStateManagerFactory(game, state).AddPhases();
        return state;
    }

    /// <summary>The actions left in this turn, the one under way included.</summary>
    public static int CalculateMovesLeft(GameModel game) => game.Timeline.ExpectedActions
        .TakeWhile(element => element.EAD is not EndYourTurnEAD).Count(element => element.EAD is EndActionEAD);

    private static bool HadCard(GameModel game)
    {
        var done = game.Timeline.DoneActions;
        for (var i = done.Count - 1; i >= 0 && done[i].PAD is not StartYourTurnPAD; i--)
        {
            if (done[i].PAD is StartFightWithCardPAD or StartSchemeWithCardPAD)
                return true;
        }

        return false;
    }

    /// <summary>Beowulf's rage, Alice's size or the doctor's personality; 0 for other heroes.</summary>
    public static int GetSpecialActionData(Player player)
    {
        var hero = player.Heroes[0];
        if (hero.GetFirstComponentOfType<RageComponent>() is { } rage)
            return rage.Rage;
        if (hero.GetFirstComponentOfType<AliceSizeComponent>() is { Size: AliceSize.Big })
            return AIPlayerState.Big;
        return player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is { Personality: JekyllAndHydePersonality.Hyde }
            ? AIPlayerState.Hyde
            : 0;
    }

    private static int FirstOf(IReadOnlyList<int> places) => places.Count > 0 ? places[0] : InvalidID;

    private static void AddFighter(AIGameState state, Fighter fighter)
    {
        var id = GetFighterPlayerIDFromModelID(fighter.fighterID);
        var health = (sbyte)Math.Max(0, fighter.HitPointsLeft);
        state.Fighter(id) = new AIFighter
        {
            hp = health,
            StartHP = health,
            maxHP = (sbyte)fighter.MaxHitPoints,
            currentFieldID = InvalidID,
            startFieldID = (sbyte)FirstOf(fighter.PositionAtTheBeginningOfTurn),
            IsRanged = fighter.AttackType == AttackType.Range,
        };
        state.Place(id, FirstOf(fighter.PlacesOnBoard));
    }

    private void AddPlayer(AIGameState state, Player player)
    {
        var hero = player.Heroes[0];
        var fighters = player.GetAllFighters();
        ref var simulated = ref state.Player(player.Id);
        simulated.Character = hero.FighterCharacter;
        simulated.FighterCount = (byte)fighters.Count;
        simulated.basicMovementRange = (byte)hero.PrintedMoveValue;
        simulated.SpecialActionData = (sbyte)GetSpecialActionData(player);
        simulated.HasVanished = hero.HasComponentOfType<InvisibleTag>();
        simulated.cardsInHand = Cards.MaskOf(player.cardInHand);
        foreach (var card in player.Deck.CardsOnDrawPile)
            simulated.cardsAtDraw.Push(Cards.IdOf(card));
        foreach (var card in player.Deck.CardsOnDiscard)
            simulated.cardsAtDiscard.Push(Cards.IdOf(card));
        foreach (var fighter in fighters)
            AddFighter(state, fighter);

        var fog = player.GetFirstComponentOfType<InvisibleManFogComponent>();
        for (var token = 0; token < LogicConst.FogTokenCount; token++)
            state.Fog(player.Id, token) = (sbyte)(fog?.GetCurrentFogById(token)?.FieldId ?? InvalidID);
    }
}
