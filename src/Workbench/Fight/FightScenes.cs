/*
 * Registers named scenes, each of which searches a real game for the first moment that fits a
 * condition and shows it. Asked and the "asked" family go through PlayOn, which plays the answers
 * up to that moment and then builds the real game screen. Shown, Alone and the "moment" family
 * hand the moment to MomentStage, with the number of the answer from which to show it. Register
 * has to run before the names are known; the searches stand in delegates, so registering alone
 * plays no game.
 */
namespace Workbench;

/// <summary>
/// Fights and the windows that ask, at moments of real games. "asked:Sinbad,Medusa,Sarpedon,1,FinishFight" goes on where the person is
/// first asked for that; "moment:Sinbad,Medusa,Sarpedon,1,ShowFightSummary" shows a whole action up to the first answer of that kind.
/// </summary>
public static class FightScenes
{
    /// <summary>
    /// "choice player" sets up its window with players 1 and 3, so it needs a game of four.
    /// </summary>
    private const string FourHeroes = "Sinbad,RobinHood,Bigfoot,SherlockHolmes,Sarpedon,1";

    public static void Register()
    {
        Scenes.RegisterFamily("moment", words =>
        {
            var (game, kind) = Split(words);
            // The type's name must match exactly: "ShowFightSummary" finds ShowFightSummaryPAD,
            // but no type derived from it. The stage starts at the beginning of the action,
            // whereas Shown starts at the last answer.
            var moment = GameMoment.Find(game, (_, answer) => answer.GetType().Name == kind + "PAD");
            MomentStage.Build(moment, moment.ActionStart);
        });
        Scenes.RegisterFamily("asked", words =>
        {
            var (game, kind) = Split(words);
            // Goes through the overload that looks only at what player 0 is asked, so the same
            // question to another player doesn't count.
            PlayOn(game, (next, _) => next.GetType().Name == kind + "EAD");
        });
        RegisterFights();
        RegisterChoices();
        RegisterHeroes();
    }

    /// <summary>
    /// Players are numbered in the order of the heroes in the game's name: in
    /// "Sinbad,Medusa,Sarpedon,1" Sinbad is 0, the person, and Medusa is 1.
    /// </summary>
    private static void RegisterFights()
    {
        // The defender's card must belong to player 1, so the person is the attacker and there is
        // a card against him.
        Asked<SelectCardAsFightExtraBoostEAD>("fight", "KingArthur,Medusa,Sarpedon,2",
            (_, game) => game.CurrentFightInfo is { CurrentPhase: TimingType.FightDurning, Defender.SelectedCardID.PlayerID: 1 });
        // With an empty deck he might be asked whether he means it.
        Asked<SelectCardForDefenceEAD>("fight defence", "Sinbad,KingArthur,Sarpedon,1",
            (defence, game) => defence.Cards.Count > 0 && game.CurrentFightInfo!.Attacker!.CombatValueChangers.Count > 0
                && game.Players[0].Deck.CardsOnDrawPile.Count > 3);
        // A fighter without a size gives null here, which fails the pattern, so this waits until
        // the defender is Alice while she is small.
        Asked<SelectCardForDefenceEAD>("fight defence boosted", "Alice,Medusa,Marmoreal,1", (defence, game) => defence.Cards.Count > 0
            && game.GetFighterOfId(game.CurrentFightInfo!.Defender!.FighterID)?.GetFirstComponentOfType<AliceSizeComponent>()
                is { Size: AliceSize.Small });
        // The question comes even when there is no card to choose, and that is the case wanted
        // here.
        Asked<SelectCardForDefenceEAD>("fight defenceless", "SherlockHolmes,InvisibleMan,Soho,1", (defence, _) => defence.Cards.Count == 0);
        Asked<FinishFightEAD>("fight summary", "LittleRed,JekyllHyde,Marmoreal,1");
        // Player 1's card must count for less than is printed on it, such as a printed 4 that
        // counts as 2.
        Asked<FinishFightEAD>("fight lowered", "SherlockHolmes,Sinbad,Soho,1", (_, game) =>
            game.CalculateBattlePoints(game.GetFightSideOf(1)) is var points && points.CardValue < points.UsedCardPrintedValue);
        // The defender has won, yet the attacker has taken damage.
        Asked<FinishFightEAD>("fight losses", "SherlockHolmes,Sinbad,Soho,1",
            (_, game) => game.CurrentFightInfo is { } fight && fight.WinnerID == fight.Defender!.FighterID.PlayerID
                && fight.Attacker!.DamageReceived > 0);
        Asked<FinishFightEAD>("fight many losses", "Bigfoot,Medusa,Soho,1",
            (_, game) => new FightResult(game).TellLosses().Count() > 1);
        // Registered without Asked, which would accept only a question to player 0. Here the
        // game's first expected action counts, whoever has to answer it.
        Scenes.Register("fight last", () => PlayOn("Sinbad,Medusa,Sarpedon,1",
            game => game is { CurrentFightInfo.WinnerID: >= 0 } && game.GetFirstExpected() is EndGameEAD));
        Asked<MakeOpponentAttackCardPrintedValuePredictionEAD>("fight prediction", "SherlockHolmes,Dracula,Soho,1");
        // With equal values, such as 3 and 3, a swap would change nothing to look at. No card on
        // the other side fails the condition too.
        Asked<MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD>("fight value", "SherlockHolmes,Beowulf,Yukon,1", (_, game) =>
            game.CardManager.GetCardWithIdOrNULL(game.GetFightSideAgainst(0)!.SelectedCardID) is { } card
            && card.PrintedValue != card.PrintedBoostValue);
        Asked<MakeChoiceMoveFogOrInvisibleManEAD>("fight one effect", "InvisibleMan,Alice,Sherwood,1");
        // This kind of question isn't bound to fights, so the condition leaves out those asked
        // elsewhere.
        Asked<SelectOptionsFromListEAD>("fight options", "Alice,Dracula,Marmoreal,1", (_, game) => game.CurrentFightInfo is not null);
        Asked<SelectOptionsFromListEAD>("fight take back", "LittleRed,Medusa,Sherwood,1", (list, _) => CardChoice.TakesCardBack(list));
        Asked<SelectFighterToStartMoveEAD>("fight aside", "RobinHood,Bigfoot,Sherwood,1", (_, game) => game.CurrentFightInfo is not null);
        // The person, player 0, moves a fighter during a fight in the turn of player 3, the last
        // of the four heroes.
        Asked<MoveFighterEAD>("fight aside four", "InvisibleMan,Sinbad,LittleRed,SherlockHolmes,Marmoreal,1",
            (_, game) => game is { CurrentFightInfo: not null, TurnOwnerPlayerId: 3 });
    }

    private static void RegisterChoices()
    {
        Asked<MakeChoiceForStealFromTheRichCardEAD>("choice scheme", "Sinbad,RobinHood,Sarpedon,1");
        Asked<BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD>("choice ability", "Bigfoot,Medusa,Yukon,1");
        Asked<SetAliceSizeEAD>("choice size", "Alice,Medusa,Marmoreal,1");
        Asked<SelectJekyllAndHydePersonalityEAD>("choice personality", "JekyllHyde,Dracula,Soho,1");
        Asked<SelectOpponentForConfirmSuspicionsEAD>("choice opponent", "SherlockHolmes,Alice,JekyllHyde,Beowulf,Marmoreal,1");
        Alone<SelectPlayerWindow>("choice player", FourHeroes, (window, _) =>
            window.Setup(GameModel.Instance!.Players[1], GameModel.Instance.Players[3]));
        Alone<HydeSuidiceWarningWindow>("choice warning", "JekyllHyde,Dracula,Soho,1");
        // The board must have doors: the window is set up with the place of the first one.
        Alone<CloseOrOpenDoorWindow>("choice door", "Alice,Bigfoot,Zovevu,1", (window, views) =>
            window.Setup(views.BoardController.DoorsController!.Doors[0].Place.Position));
    }

    private static void RegisterHeroes()
    {
        // Scripts can have any two announced: "call announce SherlockHolmes Sidekick LittleRed Hero".
        Shown<SelectCardForDefenceTriggerPAD>("fight intro", "SherlockHolmes,InvisibleMan,Soho,1", then: views =>
            InputScript.Offer("announce", fighters => Announce(views.FightIntroPanel, fighters.Split(' '))));
        Shown<MoveFighterPAD>("fight another moves", "Sinbad,Medusa,Sarpedon,1",
            (answer, game) => answer.OwnerPlayerId == 1 && game.CurrentFightInfo?.CurrentPhase == TimingType.FightAfter);
        // Player 2 moves after a fight in his own turn; the phase window and the heroes' panel are
        // then put away.
        Shown<MoveFighterPAD>("fight aside partner", "Sinbad,Medusa,KingArthur,Beowulf,Sarpedon,1",
            (answer, game) => answer.OwnerPlayerId == 2
                && game is { CurrentFightInfo.CurrentPhase: TimingType.FightAfter, TurnOwnerPlayerId: 2 },
            views =>
            {
                views.FightPhaseWindowController.Close(false);
                views.HeroesPanelController.Show(false);
            });
        // A sidekick's fall gives the same answer, so the hero of player 1 or 3 must be down as
        // well.
        Shown<DefeatFighterPAD>("hero falls", "Medusa,RobinHood,Alice,Beowulf,Sarpedon,1",
            (_, game) => game.Players[1].AreHeroesDefeated() || game.Players[3].AreHeroesDefeated());
        // Only a discard by player 1 while a scheme is being carried out; others give the same
        // answer.
        Shown<SelectCardToDiscardPAD>("card taken", "JekyllHyde,SherlockHolmes,Soho,1",
            (answer, game) => answer.OwnerPlayerId == 1 && game.CurrentSchemeInfo is not null);
        Shown<RespawnSidekickPAD>("sidekick returns", "Sinbad,RobinHood,Sherwood,1", (answer, _) => answer.OwnerPlayerId == 1);
        Shown<RevealCardsUsedToFightPAD>("partner boosts", "Sinbad,Medusa,KingArthur,Beowulf,Sarpedon,1",
            (_, game) => game.CurrentFightInfo!.Attacker is { FighterID.PlayerID: 2, CombatValueChangers.Count: > 0 });
        // A skip doesn't tell what was declined. The timeline does: it finds the done action that
        // holds this answer, and its EAD is the question.
        Shown<SkipPAD_Core>("scheme declined", "Sinbad,Beowulf,Yukon,1", (answer, game) => answer.OwnerPlayerId == 1
            && game.CurrentSchemeInfo is not null
            && game.Timeline.GetLastDoneActionWithCertainPAD(answer)?.EAD is SelectOptionsFromListEAD);
        Shown<CancelAllOponentFightEffectsPAD>("fight cancel", "Sinbad,Medusa,Sarpedon,1", (_, game) => HasLostEffects(game, 1));
        // The same answer as in the scene before, but here the effects lost are those of player 0,
        // Holmes himself.
        Shown<CancelAllOponentFightEffectsPAD>("hero Holmes", "SherlockHolmes,Medusa,Soho,1",
            (_, game) => HasLostEffects(game, 0));
        Shown<RevealCardsUsedToFightPAD>("hero King Arthur", "Sinbad,KingArthur,Sarpedon,1",
            (_, game) => game.CurrentFightInfo!.Attacker is { FighterID.PlayerID: 1, CombatValueChangers.Count: > 0 });
        Shown<SelectFighterToDealDamagePAD>("hero Medusa", "Sinbad,Medusa,Sarpedon,1", IsAbilityOf(PlayerCharacterType.MedusaPlayer));
        Shown<StartMovementTriggerPAD>("hero Robin Hood", "RobinHood,Bigfoot,Sherwood,1", IsAbilityOf(PlayerCharacterType.RobinHoodPlayer));
        Shown<SwapAliceSizePAD>("hero Alice", "Alice,Medusa,Marmoreal,1");
        // Passes over rage that grows outside a fight.
        Shown<IncreaseRagePAD>("hero Beowulf", "Beowulf,Bigfoot,Yukon,1", (_, game) => game.CurrentFightInfo is not null);
        Shown<IgnoreOpponentsCardsValuePAD>("hero Little Red", "LittleRed,Dracula,Sherwood,1");
        Shown<ReturnOpponentSelectedAttackCardPAD>("hero Dracula", "Dracula,Sinbad,Soho,1");
        Shown<SwapJekyllHydePersonalityPAD>("hero Jekyll and Hyde", "JekyllHyde,Dracula,Soho,1");

        // The flag alone isn't enough: the side's card must have effects of its own, or there
        // would be nothing to lose. A missing side or card counts as no.
        static bool HasLostEffects(GameModel game, int player) => game.GetFightSideOf(player) is { CardsEffectsCancelled: true } side
            && game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.Effects.Count > 0;

        // Makes a condition for Shown. It looks up the question behind the answer, because the
        // same kind of answer can also come from something other than the hero's ability.
        static Func<PerformedActionData_core, GameModel, bool> IsAbilityOf(PlayerCharacterType hero) => (answer, game) =>
            ActionHelper.IsActionFromSpecialAbility(game.Timeline.GetLastDoneActionWithCertainPAD(answer)?.EAD, hero);
    }

    private static void Announce(FightIntroPanel panel, string[] words)
    {
        // Takes four words, hero and fighter type for each side: "SherlockHolmes Sidekick
        // LittleRed Hero" becomes SherlockHolmesPlayer with Sidekick against LittleRedPlayer with
        // Hero. Fewer words or an unknown name throw.
        panel.SetupBattleCharacterViews(Enum.Parse<PlayerCharacterType>(words[0] + "Player"),
            Enum.Parse<PlayerCharacterType>(words[2] + "Player"), Enum.Parse<FighterType>(words[1]), Enum.Parse<FighterType>(words[3]));
        panel.AnimateShowAndHide(null);
    }

    /// <summary>The animation of one answer.</summary>
    private static void Shown<T>(string name, string game, Func<PerformedActionData_core, GameModel, bool>? when = null,
        Action<ViewControllersManager>? then = null) =>
        Scenes.Register(name, () =>
        {
            // The model has already taken in the answer when it is tested, which is why conditions
            // can look it up in the timeline. Mind the order: Find passes the model first, the
            // condition takes the answer first.
            var moment = GameMoment.Find(game, (model, answer) => answer is T && (when?.Invoke(answer, model) ?? true));
            // The found answer is the last one, so starting one before the end leaves just that to
            // animate: with 40 answers, from 39.
            MomentStage.Build(moment, moment.Answers.Count - 1, then);
        });

    private static (string Game, string Kind) Split(string words)
    {
        // Cuts at the last comma, since the game's name has commas itself:
        // "Sinbad,Medusa,Sarpedon,1,FinishFight" gives "Sinbad,Medusa,Sarpedon,1" and
        // "FinishFight". Without a comma the game is empty and the whole text is the kind.
        var comma = Math.Max(0, words.LastIndexOf(','));
        return (words[..comma], words[comma..].Trim(',', ' '));
    }

    /// <summary>
    /// Types derived from T count too. Without a condition the first such question to the person is
    /// taken.
    /// </summary>
    private static void Asked<T>(string name, string game, Func<T, GameModel, bool>? when = null) where T : ExpectedActionData_core =>
        Scenes.Register(name, () => PlayOn(game, (next, model) => next is T asked && (when?.Invoke(asked, model) ?? true)));

    /// <summary>The real game screen, from the first moment at which the person may give such an answer.</summary>
    private static void PlayOn(string game, Func<ExpectedActionData_core, GameModel, bool> isAsked) =>
        PlayOn(game, model => model.GetFirstExpectedOwnerId() == 0
            && model.GenerateExpectedActionsList(0).Exists(next => isAsked(next, model)));

    /// <summary>
    /// Tests the whole model after each answer, with no regard to whose turn it is to answer; the
    /// overload above adds that.
    /// </summary>
    internal static void PlayOn(string game, Func<GameModel, bool> isThere)
    {
        var moment = GameMoment.Find(game, (model, _) => isThere(model));
        moment.PlayUpTo(moment.Answers.Count);
        // Has to come before the screen is built, so that it goes on from the state just played.
        GameplayController.StartNextSceneWithoutReplay();
        GameplayScene.Build();
    }

    /// <summary>A window that random players hardly meet, over a game that stands still.</summary>
    private static void Alone<T>(string name, string game, Action<T, ViewControllersManager>? setup = null) where T : ViewController =>
        Scenes.Register(name, () =>
        {
            // The first start of a turn serves as a quiet background. The stage gets the full
            // count of answers, so none is left to animate.
            var moment = GameMoment.Find(game, (_, answer) => answer is StartYourTurnPAD);
            MomentStage.Build(moment, moment.Answers.Count, views =>
            {
                var window = views.GetControllerOfType<T>()!;
                // Set up before it is asked to open, so that it already has its contents when it
                // appears.
                setup?.Invoke(window, views);
                window.RequestOpening();
            });
        });
}
