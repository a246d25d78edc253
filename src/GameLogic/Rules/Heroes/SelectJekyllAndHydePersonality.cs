/*
 * Sets the personality of a player's Jekyll and Hyde hero to the value chosen in the answer. Both
 * this action and the swap action go through ChangePersonality, which takes a function from the
 * old personality to the new one: here it ignores its argument, there it flips it.
 */
namespace Orvane.Logic;

/// <summary>The personality that the doctor wears this turn; skipped, he stays who he is.</summary>
public sealed class SelectJekyllAndHydePersonalityEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class SelectJekyllAndHydePersonalityPAD(int ownerId, JekyllAndHydePersonality newPersonality)
    : PerformedActionData_core(ownerId)
{
    public JekyllAndHydePersonality NewPersonality { get; private set; } = newPersonality;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        NewPersonality = f.Value(nameof(NewPersonality), NewPersonality);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectJekyllAndHydePersonalityPAD(SelectJekyllAndHydePersonalityPAD pad) =>
        CheckChoice(pad.NewPersonality);

    internal ActionStatus_core performAction_SelectJekyllAndHydePersonalityPAD(SelectJekyllAndHydePersonalityPAD pad) =>
        ChangePersonality(pad.OwnerPlayerId, _ => pad.NewPersonality);

    private ActionStatus_core ChangePersonality(int playerID, Func<JekyllAndHydePersonality, JekyllAndHydePersonality> change)
    {
        if (GetPlayerWithId(playerID)?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is not { } ability)
            return ActionStatus_core.InvalidPlayerID;
        // Both values are taken before the component is written, because the result record needs
        // the old one. Choosing the personality already worn still adds a record, with both values
        // alike.
        var (old, now) = (ability.Personality, change(ability.Personality));
        Timeline.AddRADToCurrentAction(new ChangeJekyllAndHydePersonalityRAD(playerID, old, now));
        ability.Personality = now;
        return ActionStatus_core.Ok;
    }
}
