namespace Workbench;

/// <summary>
/// Late moments of real games, at which an answer would cost the person's own hero his last health: "own loss:StartManeuver,Sinbad,Medusa,
/// Sarpedon,1" goes on where that is a maneuver.
/// </summary>
public static class OwnLossScenes
{
    private const int Person = 0, PicksOfEach = 4;

    public static void Register()
    {
        Scenes.RegisterFamily("own loss", words => Build(words.Split(',', 2)[0], words.Split(',', 2)[^1]));
        Scenes.Register("own loss maneuver", () => Build("StartManeuver", "Sinbad,Medusa,Sarpedon,1"));
        Scenes.Register("own loss bite", () => Build("SelectFighterToDealDamage", "Dracula,Medusa,Sarpedon,1"));
    }

    private static void Build(string kind, string game) => FightScenes.PlayOn(game, model => model.GetFirstExpectedOwnerId() == Person
        && model.GenerateExpectedActionsList(Person).Exists(question => question.GetType().Name == kind + "EAD"
            && AutomaticAnswers.For(model, [question], Person) is null && CanDefeat(model, question)));

    private static bool CanDefeat(GameModel game, ExpectedActionData_core question)
    {
        var picks = Enumerable.Range(0, PicksOfEach).Select(pick => OfferedAnswers.PickTo(question, game, sides => pick % sides));
        return picks.OfType<PerformedActionData_core>().Any(answer => AnswerCost.Of(game, Person, answer).DefeatsHero);
    }
}
