namespace GameLogic.Tests;

public sealed class StateTypesTests
{
    [Fact]
    public void Every_class_that_a_game_may_hold_can_be_saved()
    {
        var missing = typeof(GameModel).Assembly.GetTypes()
            .Where(type =>
                type.IsAssignableTo(typeof(IDescribed)) && type is { IsAbstract: false, IsInterface: false } && !CanBeSaved(type));

        Assert.Empty(missing);
    }

    private static bool CanBeSaved(Type type)
    {
        try
        {
            return StateTypes.All.IdOf(type) > 0;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }
}
