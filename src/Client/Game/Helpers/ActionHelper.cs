namespace Client;

/// <summary>Answers that need no decision, and the playing of cards from the hand.</summary>
public sealed class ActionHelper(GameModel gameModel)
{
    /// <summary>Finds the first action of exactly this kind; derived kinds don't count.</summary>
    public static bool ExpectedListsContains<T>(IReadOnlyList<ExpectedActionData_core>? expected, [NotNullWhen(true)] out T? found)
        where T : ExpectedActionData_core
    {
        found = null;
        for (var i = 0; found is null && i < expected?.Count; i++)
        {
            if (expected[i].GetType() == typeof(T))
                found = (T)expected[i];
        }

        return found is not null;
    }

    public static bool IsActionFromSpecialAbility(ExpectedActionData_core? ead, PlayerCharacterType hero) =>
        ead?.GetFirstComponentOfType<SpecialAbilitySourceTag>()?.PlayerCharacterType == hero;

    public bool IsCurrentActionAutomatic(GameplayController controller) =>
        AutomaticAnswers.For(gameModel, controller.ExpectedActionsForLocalPlayer, -1) is not null;
}
