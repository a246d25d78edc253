namespace Orvane.Logic;

/// <summary>The owner won the fight. The victory of a partner is not his.</summary>
public sealed class IsWinnerOfCurrentFight(int conditionOwner) : OwnerCondition(conditionOwner)
{
    protected override bool IsConditionFulfilled(GameModel game) => game.CurrentFightInfo?.WinnerID == ConditionOwner;
}

/// <summary>The owner didn't win the fight, or nobody has yet.</summary>
public sealed class IsLoserOfCurrentFight(int conditionOwner) : OwnerCondition(conditionOwner)
{
    protected override bool IsConditionFulfilled(GameModel game) => game.CurrentFightInfo?.WinnerID != ConditionOwner;
}

/// <summary>A hero is attacked.</summary>
public class IsCurrentCombatDefenderAHero : GameCondition
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.CurrentFightInfo?.Defender is { } defender && game.GetFighterOfId(defender.FighterID)?.Type == FighterType.Hero;
}

/// <summary>The defender is no hero, and has not fallen yet.</summary>
public sealed class IsCurrentCombatDefenderASidekick : IsCurrentCombatDefenderAHero
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        !base.IsConditionFulfilled(game)
        && game.GetFighterOfId(game.CurrentFightInfo?.Defender?.FighterID ?? FighterID.Invalid) is not { IsAlive: false };
}

/// <summary>The two fighters stand next to each other, with no closed door between them.</summary>
public sealed class AreCurrentCombatFightersInMeleeRange : GameCondition
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender }
        && game.GetFighterOfId(attacker.FighterID) is { } fighter
        && fighter.PlacesOnBoard.Any(place => IsNextTo(game, place, defender.FighterID));
}

/// <summary>The owner's fighter lives.</summary>
public sealed class IsFighterAlive(int conditionOwner) : OwnerCondition(conditionOwner)
{
    protected override bool IsConditionFulfilled(GameModel game) => game.GetFighterInFight(ConditionOwner)?.IsAlive == true;
}

/// <summary>The health of the owner's fighter lies within the bounds, both included.</summary>
public sealed class HasFighterHealthInRange(int conditionOwner, int min, int max) : OwnerCondition(conditionOwner)
{
    public int Min { get; private set; } = min;
    public int Max { get; private set; } = max;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Min = f.Value(nameof(Min), Min);
        Max = f.Value(nameof(Max), Max);
    }

    protected override bool IsConditionFulfilled(GameModel game) =>
        game.GetFighterInFight(ConditionOwner) is { } fighter && fighter.HitPointsLeft >= Min && fighter.HitPointsLeft <= Max;
}

/// <summary>
/// The owner's fighter stands elsewhere than when the turn began; the way between does not matter. Nowhere is no other place.
/// </summary>
public sealed class IsFighterStartPositionDifferentThanCurrentOne(int conditionOwner) : OwnerCondition(conditionOwner)
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.GetFighterInFight(ConditionOwner) is { PositionAtTheBeginningOfTurn: [var start], PlacesOnBoard: [var place] }
        && start != place;
}

/// <summary>The defender guessed the value of the attack card.</summary>
public sealed class HasAttackCardValuePredictionSucceded : GameCondition
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.CurrentFightInfo?.Defender?.GetFirstComponentOfType<AttackCardPrintedValuePredictionComponent>()?.PredictionSucceded == true;
}
