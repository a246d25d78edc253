namespace Orvane.Logic;

// Marks that go over from an action to the one that follows from it.
public sealed partial class GameModel
{
    /// <summary>What a hero's ability gives keeps the mark of that ability on all its steps.</summary>
    private static T WithAbilitySource<T>(T action, ExpectedActionData_core source) where T : ExpectedActionData_core
    {
        CopyComponentIfNeeded<SpecialAbilitySourceTag>(source, action);
        return action;
    }

    /// <summary>What follows from a card's effect still names the card.</summary>
    private static T WithCardSource<T>(T action, ExpectedActionData_core source) where T : ExpectedActionData_core
    {
        CopyComponentIfNeeded<CardSource>(source, action);
        return action;
    }

    private static void CopyComponentIfNeeded<T>(ExpectedActionData_core from, ExpectedActionData_core to) where T : Component_core
    {
        if (from.GetFirstComponentOfType<T>() is { } component)
            to.AddComponent(component.GetCopy());
    }
}
