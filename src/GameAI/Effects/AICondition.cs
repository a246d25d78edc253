/*
 * Reduces the condition components of an action to a small value that can be tested against any
 * simulated state. `Of` chooses a `Kind` and up to two numbers from the component's type, and
 * `IsMet` later reads them together with the state and the card's player. The two switches belong
 * together: a new kind needs an arm in both, since `IsMet` treats a kind without one as not met.
 */
namespace Orvane.AI;

/// <summary>A printed condition of an effect in the simulation.</summary>
public readonly struct AICondition
{
    private readonly Kind _kind;
    /// <summary>
    /// Depends on `_kind`: the lowest health, the rage needed, or the basket bits to look for. The
    /// other kinds leave it at zero and don't read it.
    /// </summary>
    private readonly int _least;
    /// <summary>
    /// Inclusive upper bound, read only for `Kind.Health`. Being alive is stored as health from 1
    /// to `int.MaxValue`.
    /// </summary>
    private readonly int _most;

    private AICondition(Kind kind, int least = 0, int most = 0)
    {
        _kind = kind;
        _least = least;
        _most = most;
    }

    /// <summary>
    /// `Never` stands first and is therefore zero, so a `default` condition is one that is not met.
    /// </summary>
    private enum Kind
    {
        Never, Won, Lost, DefenderIsHero, DefenderIsSidekick, FightersAreNeighbours, Health, HasMoved, GuessedRight, Rage, InBasket,
        NotInBasket, HeroBesideSidekick, TrueToNature, OnFog, NotOnFog, BeganOnFog,
    }

    /// <summary>
    /// An unknown component becomes `Never`, so it fails instead of passing unnoticed.
    /// </summary>
    public static AICondition Of(ConditionComponent_core condition) => condition switch
    {
        IsWinnerOfCurrentFight => new(Kind.Won),
        IsLoserOfCurrentFight => new(Kind.Lost),
        IsCurrentCombatDefenderASidekick => new(Kind.DefenderIsSidekick),
        IsCurrentCombatDefenderAHero => new(Kind.DefenderIsHero),
        AreCurrentCombatFightersInMeleeRange => new(Kind.FightersAreNeighbours),
        IsFighterAlive => new(Kind.Health, 1, int.MaxValue),
        HasFighterHealthInRange range => new(Kind.Health, range.Min, range.Max),
        IsFighterStartPositionDifferentThanCurrentOne => new(Kind.HasMoved),
        HasAttackCardValuePredictionSucceded => new(Kind.GuessedRight),
        HasRage rage => new(Kind.Rage, rage.Rage),
        CurrentLittleRedBasketEquals basket => new(Kind.InBasket, (int)basket.requiredBasket),
        CurrentLittleRedBasketDoesNotEqual basket => new(Kind.NotInBasket, (int)basket.forbiddenBasket),
        AreHeroAndSidekickInMeeleRange => new(Kind.HeroBesideSidekick),
        IsJekyllDefenderOrHydeAttacker => new(Kind.TrueToNature),
        InvisibleManIsOnTheFog => new(Kind.OnFog),
        InvisibleManIsNotOnTheFog => new(Kind.NotOnFog),
        InvisibleManStartedTurnOnTheFog => new(Kind.BeganOnFog),
        _ => new(Kind.Never),
    };

    /// <summary>
    /// The basket kinds compare bits: a required 3 is met by a basket of 3 but not by 1, and
    /// `NotInBasket` is the exact opposite. `HasMoved` needs two valid spaces, so a fighter off the
    /// board doesn't count as moved.
    /// </summary>
    public bool IsMet(AIGameState state, int player)
    {
        ref var battle = ref state.Battle;
        return _kind switch
        {
            Kind.Won => battle.winnerID == player,
            Kind.Lost => battle.winnerID != player,
            Kind.DefenderIsHero => IsHero(battle.Defender.Fighter),
            Kind.DefenderIsSidekick => !IsHero(battle.Defender.Fighter) && state.Fighter(battle.Defender.Fighter).IsAlive,
            Kind.FightersAreNeighbours => state.AreNeighbours(battle.Attacker.Fighter, battle.Defender.Fighter),
            Kind.Health => OwnFighter(state, player).hp is var health && health >= _least && health <= _most,
            Kind.HasMoved => OwnFighter(state, player) is var fighter
                && fighter is { currentFieldID: >= 0, startFieldID: >= 0 } && fighter.currentFieldID != fighter.startFieldID,
            Kind.GuessedRight => battle.Guess == state.Cards[battle.Attacker.Card].atkDefValue,
            Kind.Rage => state.RageOf(player) >= _least,
            Kind.InBasket => ((int)state.Basket & _least) == _least,
            Kind.NotInBasket => ((int)state.Basket & _least) != _least,
            Kind.HeroBesideSidekick => (state.Beside(HeroOf(player)) & state.SpacesOf(state.StandingSidekicks(player))) != 0,
            Kind.TrueToNature =>
                Is(state, battle.Attacker.Player, AIPlayerState.Hyde) || Is(state, battle.Defender.Player, AIPlayerState.Jekyll),
            Kind.OnFog => IsOnFog(state, player),
            Kind.NotOnFog => !IsOnFog(state, player),
            Kind.BeganOnFog => (state.FogOf(player) & Bits.Of(state.Hero(player).startFieldID)) != 0,
            _ => false,
        };
    }

    /// <summary>
    /// Shared with `StepLightlyEffect`, which picks its damage by it.
    /// </summary>
    internal static bool IsOnFog(AIGameState state, int player) => (state.FogOf(player) & Bits.Of(state.Hero(player).currentFieldID)) != 0;

    /// <summary>
    /// The fighter on the player's side of the battle, which may be a sidekick, so health and
    /// movement aren't necessarily the hero's.
    /// </summary>
    private static AIFighter OwnFighter(AIGameState state, int player) => state.Fighter(state.SideOf(player).Fighter);

    /// <summary>
    /// The character is compared too, because `SpecialActionData` also holds other heroes' data,
    /// such as Alice's size.
    /// </summary>
    private static bool Is(AIGameState state, int player, int personality) =>
        state.Player(player).Character == FighterCharacterType.JekyllHyde && state.Player(player).SpecialActionData == personality;
}
