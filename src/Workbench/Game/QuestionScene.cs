/*
 * Opens a game at the moment when player 0 must answer a given kind of question. Register offers
 * this for free input and for each entry of OfHeroes, and both ways lead to Build. Build lets Find
 * search for the moment, plays the game up to it and puts the game screen up. Find accepts a
 * question only if no automatic answer exists for it and a first choice can be picked. The
 * component itself stays in the scene to confirm the replay state whenever the game is in it.
 */
namespace Workbench;

/// <summary>
/// A real game, continued where the person is first asked for an action of some kind: "question:VanishTrigger,InvisibleMan,Alice,Soho,1".
/// </summary>
public sealed class QuestionScene : Component
{
    /// <summary>The questions that only some heroes ask, each with a game in which it comes.</summary>
    public static readonly IReadOnlyList<(string Kind, string Game)> OfHeroes =
    [
        ("SetAliceSize", "Alice,Medusa,Marmoreal"),
        ("SelectCardAsFightExtraBoost", "KingArthur,Medusa,Sarpedon"),
        ("DrawCardFromReveal", "KingArthur,Medusa,Sarpedon"),
        ("SelectCardFromRevealToPutBack", "KingArthur,Medusa,Sarpedon"),
        ("RestlessSpiritsSelectAdjacentSpace", "KingArthur,Medusa,Sarpedon"),
        ("SelectFighterToDealDamage", "Medusa,Sinbad,Sarpedon"),
        ("RespawnSidekick", "Medusa,Sinbad,Sarpedon"),
        ("SwapFighters", "Beowulf,Medusa,Zovevu"),
        ("RemnantOfValorCard", "Beowulf,Medusa,Zovevu"),
        ("SelectOponentToDiscardCardVigorAndCourage", "Beowulf,Medusa,Alice,SherlockHolmes,Soho"),
        ("SelectOptionsFromList", "LittleRed,Medusa,Sherwood"),
        ("BigFootMakeChoiceToDrawCardAtEndOfTheTurn", "Bigfoot,Medusa,Yukon"),
        ("MakeChoiceForStealFromTheRichCard", "Bigfoot,RobinHood,Sherwood"),
        ("ConfirmSuspicionCard", "SherlockHolmes,Dracula,BaskervilleManor"),
        ("FinishMarkOpponentHandAsSeen", "SherlockHolmes,Dracula,BaskervilleManor"),
        ("MasterOfDisguiseCard", "SherlockHolmes,Dracula,BaskervilleManor"),
        ("MakeOpponentAttackCardPrintedValuePrediction", "SherlockHolmes,Dracula,BaskervilleManor"),
        ("MakeChoiceToSwapOpponentsCardPrintedAndBoostValues", "SherlockHolmes,Dracula,BaskervilleManor"),
        ("DiscardCardsToIncreaseFightValue", "Dracula,Alice,Soho"),
        ("SelectNewAttackCardForOpponent", "Dracula,Alice,Soho"),
        ("SelectTargetForRaveningSeduction", "Dracula,Alice,Soho"),
        ("SelectJekyllAndHydePersonality", "JekyllHyde,Alice,Soho"),
        ("ChooseHowManyCardsDrawToTakeAndPutBack", "JekyllHyde,Alice,Soho"),
        ("MoveFog", "InvisibleMan,Alice,Soho"),
        ("MakeChoiceMoveFogOrInvisibleMan", "InvisibleMan,Alice,Soho"),
        ("MakeChoiceDiscardOrLetMoveFogs", "Alice,InvisibleMan,Soho"),
        ("SelectCardFromHandToPutBack", "InvisibleMan,Alice,Soho"),
        ("SelectNewPosition", "InvisibleMan,Alice,Soho"),
        ("ConfirmSurrenderOrSpectate", "Alice,Medusa,Sinbad,Dracula,Sarpedon"),
    ];

    /// <summary>
    /// Entries of OfHeroes carry no seed, since ",1" is appended here; an entry with its own seed
    /// would get one part too many.
    /// </summary>
    public static void Register()
    {
        // Only the first comma splits: "MoveFog,InvisibleMan,Alice,Soho,1" gives the kind
        // "MoveFog" and the game "InvisibleMan,Alice,Soho,1".
        Scenes.RegisterFamily("question", words => Build(words.Split(',', 2)[0], words.Split(',', 2)[^1]));
        foreach (var (kind, game) in OfHeroes)
            Scenes.Register($"asks {kind}", () => Build(kind, $"{game},1"));
    }

    /// <param name="kind">Of the expected action, without its ending.</param>
    /// <param name="game">As <see cref="GameMoment.Find"/> takes it.</param>
    public static GameMoment Find(string kind, string game) => GameMoment.Find(game, (model, _) =>
        model.GenerateExpectedActionsList(0).Exists(action => action.GetType().Name == kind + "EAD"
            && AutomaticAnswers.For(model, [action], 0) is null && OfferedAnswers.PickTo(action, model, _ => 0) is not null));

    /// <summary>
    /// Runs in each frame, so a replay state is confirmed as soon as it is current. The cast gives
    /// null for any other state, and a helper or controller that is not there yet is passed over
    /// too.
    /// </summary>
    protected override void EveryFrame() => (GameplayHelper.Instance?.Controller?.currentState as ReplayState)?.OnConfirmButtonClicked();

    /// <summary>
    /// GameplayScene.Build is handed no game, so the moment has to be played up to before that
    /// call. All answers are played, which leaves the question found as the next thing to decide.
    /// </summary>
    private static void Build(string kind, string game)
    {
        var moment = Find(kind, game);
        moment.PlayUpTo(moment.Answers.Count);
        GameplayScene.Build();
        SceneObject.New<QuestionScene>("Question");
    }
}
