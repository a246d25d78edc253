/*
 * Prepares a movement: it turns a kind of fighter, such as YourSidekick, into a list of ids and
 * queues a StartMovementEAD if at least one of them has somewhere to go. GetFightersToMove picks
 * the candidates, performing the trigger marks where each one's move starts, and HasSpace asks
 * whether a fighter could leave its place. BringsSomething uses GetFightersToMove and HasAnySpace
 * as well, to judge an option before it is chosen, so these two must not change the game's state.
 */
namespace Orvane.Logic;

/// <summary>Works out which fighters may move, how many of them and how far.</summary>
public sealed class StartMovementTriggerEAD(
    int howManyCardsCanBeUsedToBoost, FighterTypeToMove typeToMove, HowManyMovePoints howManyMovePointsPerFighter,
    IReadOnlyList<FighterID> availableFightersIds, bool passThroughOccupation, HowManyFighters howManyFightersCanMakeMove,
    bool canUseDoors, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public int HowManyCardsCanBeUsedToBoost { get; private set; } = howManyCardsCanBeUsedToBoost;
    public FighterTypeToMove TypeToMove { get; private set; } = typeToMove;
    public HowManyMovePoints HowManyMovePointsPerFighter { get; private set; } = howManyMovePointsPerFighter;
    public bool PassThroughOccupation { get; private set; } = passThroughOccupation;
    public HowManyFighters HowManyFightersCanMakeMove { get; private set; } = howManyFightersCanMakeMove;

    /// <summary>Read when certain fighters are meant.</summary>
    public IReadOnlyList<FighterID> AvailableFightersIds { get; private set; } = availableFightersIds;

    public bool CanUseDoors { get; private set; } = canUseDoors;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardsCanBeUsedToBoost = f.Value(nameof(HowManyCardsCanBeUsedToBoost), HowManyCardsCanBeUsedToBoost);
        TypeToMove = f.Value(nameof(TypeToMove), TypeToMove);
        HowManyMovePointsPerFighter = f.Value(nameof(HowManyMovePointsPerFighter), HowManyMovePointsPerFighter);
        PassThroughOccupation = f.Value(nameof(PassThroughOccupation), PassThroughOccupation);
        HowManyFightersCanMakeMove = f.Value(nameof(HowManyFightersCanMakeMove), HowManyFightersCanMakeMove);
        AvailableFightersIds = f.List(nameof(AvailableFightersIds), AvailableFightersIds);
        CanUseDoors = f.Value(nameof(CanUseDoors), CanUseDoors);
    }
}

public sealed class StartMovementTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// CardOwnerCurrentBattleFighter is the one kind refused without a fight. AnyInCombat passes,
    /// gets an empty list and ends without a movement.
    /// </summary>
    internal ActionStatus_core isActionLegal_StartMovementTriggerPAD(StartMovementTriggerPAD pad) =>
        Expected<StartMovementTriggerEAD>(pad).TypeToMove == FighterTypeToMove.CardOwnerCurrentBattleFighter && CurrentFightInfo is null
            ? ActionStatus.CurrentFightNULL
            : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_StartMovementTriggerPAD(StartMovementTriggerPAD pad)
    {
        var trigger = Answered<StartMovementTriggerEAD>();
        var fighters = GetFightersToMove(trigger, Players[pad.OwnerPlayerId]);
        // The start is marked for all candidates before the list is narrowed, so it is also set
        // for fighters that turn out to be stuck. Ids that find no fighter are passed over.
        foreach (var id in fighters)
        {
            if (GetFighterOfId(id) is { } fighter)
                StartMoveHere(fighter);
        }

        // Where several may move, one who steps aside can set another free.
        if (!trigger.HowManyFightersCanMakeMove.AllowsMoreThan(1))
            fighters = [.. fighters.Where(fighter => HasSpace(trigger, fighter))];
        // If A is stuck and B is free, a limit of one leaves [B], while a limit of two keeps [A,
        // B]. If both are stuck, no movement is queued either way, and the trigger still counts as
        // done.
        if (!HasAnySpace(trigger, fighters))
            return ActionStatus_core.Ok;
        var movement = new StartMovementEAD(
            trigger.HowManyCardsCanBeUsedToBoost, trigger.HowManyFightersCanMakeMove, trigger.HowManyMovePointsPerFighter,
            fighters, trigger.PassThroughOccupation, trigger.CanUseDoors, pad.OwnerPlayerId);
        Timeline.AddEAD(WithAbilitySource(movement, trigger));
        return ActionStatus_core.Ok;
    }

    private bool HasAnySpace(StartMovementTriggerEAD trigger, IReadOnlyList<FighterID> fighters) =>
        fighters.Any(fighter => HasSpace(trigger, fighter));

    private bool HasSpace(StartMovementTriggerEAD trigger, FighterID fighter)
    {
        // A boost counts only if the trigger allows a card and its owner holds one: a limit of 1
        // with an empty hand gives false.
        var canBoost = trigger.HowManyCardsCanBeUsedToBoost > 0 && Players[trigger.OwnerPlayerId].cardInHand.Count > 0;
        return CanMoveAway(fighter, trigger.HowManyMovePointsPerFighter, trigger.PassThroughOccupation, trigger.CanUseDoors, canBoost);
    }

    private IReadOnlyList<FighterID> GetFightersToMove(StartMovementTriggerEAD trigger, Player player)
    {
        // This comes first, so a defeated player moves nobody, not even under Concrete or
        // AnyFighter, where the fighters could belong to others.
        if (isPlayerDefeated(player))
            return [];
        // Concrete hands its list on as it stands, without a look at life or board. A kind without
        // an arm gives an empty list, which ends in no movement.
        return trigger.TypeToMove switch
        {
            FighterTypeToMove.Concrete => trigger.AvailableFightersIds,
            FighterTypeToMove.AnyInCombat => GetLivingFightersInCombat(),
            FighterTypeToMove.CardOwnerCurrentBattleFighter => GetFighterInFight(player.Id) is { IsAlive: true } own ? [own.fighterID] : [],
            FighterTypeToMove.YourFighter => OnBoard([player], _ => true),
            FighterTypeToMove.YourSidekick => OnBoard([player], fighter => fighter.Type == FighterType.Sidekick),
            FighterTypeToMove.YourHero => OnBoard([player], fighter => fighter.Type == FighterType.Hero),
            FighterTypeToMove.AnyFighter => OnBoard(Players, _ => true),
            _ => [],
        };

        static List<FighterID> OnBoard(IEnumerable<Player> players, Func<Fighter, bool> isMeant) =>
            [.. players.SelectMany(owner => owner.GetAllFighterOnBoard()).Where(isMeant).Select(fighter => fighter.fighterID)];
    }

    private List<FighterID> GetLivingFightersInCombat()
    {
        var fighters = new List<FighterID>();
        if (CurrentFightInfo?.Attacker is { } attacker && IsAlive(attacker.FighterID))
            fighters.Add(attacker.FighterID);
        // Only the defender is tested for a defeat to come: a sidekick with 1 of 1 hit points and
        // DamageReceived 2 still counts as alive, yet is left out. With 2 of 2 points it would
        // stay in.
        if (CurrentFightInfo?.Defender is { } defender && IsAlive(defender.FighterID) && !IsDoomed(defender))
            fighters.Add(defender.FighterID);
        return fighters;
    }

    /// <summary>A sidekick with a single point of health that was hit is as good as defeated, though the defeat is still to come.</summary>
    private bool IsDoomed(PlayerFightInfo side) =>
        side.DamageReceived > 0 && GetFighterOfId(side.FighterID) is { Type: FighterType.Sidekick, MaxHitPoints: 1, HitPointsLeft: 1 };

    /// <summary>
    /// An id that finds no fighter gives false, so callers needn't look the fighter up first.
    /// </summary>
    private bool IsAlive(FighterID fighter) => GetFighterOfId(fighter) is { IsAlive: true };
}
