namespace Orvane.Logic;

/// <summary>A condition on an expected action. It only asks; a missing fight, player or fighter fails it.</summary>
public abstract class GameCondition : ConditionComponent_core
{
    public sealed override bool IsConditionFulfilled(GameModel_core gameModel) => gameModel is GameModel game && IsConditionFulfilled(game);

    protected abstract bool IsConditionFulfilled(GameModel game);

    /// <summary>Whether a fighter stands on a space joined to the given one by a line without a closed door.</summary>
    protected static bool IsNextTo(GameModel game, int fieldId, FighterID fighter) =>
        game.GetNeighboursOf(fieldId).Exists(field => field.fighterId == fighter);
}

/// <summary>A condition that concerns the owner of the card or ability.</summary>
public abstract class OwnerCondition(int conditionOwner) : GameCondition
{
    public int ConditionOwner { get; private set; } = conditionOwner;

    public override void Describe(StateFields f) => ConditionOwner = f.Value(nameof(ConditionOwner), ConditionOwner);
}
