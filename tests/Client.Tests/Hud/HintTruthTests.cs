using System.Text.RegularExpressions;
using static Client.Tests.Hud.HintClaims;

namespace Client.Tests.Hud;

/// <summary>
/// Holds what hints say against what the rules then do, in games of all heroes. Nothing here knows how a hint is found: a sentence with a
/// name or a number that none of the claims understands is a fault, too.
/// </summary>
public sealed class HintTruthTests : ClientFixture
{
    public static TheoryData<string> Heroes => [.. AllHeroes];

    private static IEnumerable<string> AllHeroes => EnumsLogic.GetAllPlayerCharacterTypes()
        .Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString);

    [Theory]
    [MemberData(nameof(Heroes))]
    public void A_hint_says_what_is_asked_and_what_then_happens(string hero)
    {
        var faults = new SortedSet<string>();
        foreach (var other in AllHeroes.Where(other => other != hero))
        {
            var run = new GameMoment(GameScenes.ReadSetUp($"{hero},{other},Sarpedon,{other.Length}"), []).PlayUpTo(0);
            var helper = new GameplayHelper(run.Game);
            run = new GameRun(run.Game, [new RandomPlayer(hero.Length), new RandomPlayer(other.Length)]);
            var fight = new WatchedFight(helper);
            while (run.Result is null)
            {
                if ((FindFault(run.Game, helper.HintHelper) ?? fight.FindFault()) is { } fault)
                    faults.Add(fault);
                run.Step();
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Random players seldom come to these questions.</summary>
    [Theory]
    [InlineData("JekyllHyde,Sinbad", typeof(DiscardCardsToIncreaseFightValueEAD),
        "Discard any number of Dr. Jekyll’s cards. Each adds 2 to your card.")]
    [InlineData("Dracula,Sinbad", typeof(DiscardCardsToIncreaseFightValueEAD), "Discard any number of cards. Each adds 1 to your card.")]
    [InlineData("Alice,InvisibleMan", typeof(ContinueFogMovementEAD), "Move a fog token up to 2 spaces.")]
    [InlineData("Bigfoot,Sinbad", typeof(SelectFighterToDealDamageEAD), "Choose a fighter next to the Jackalope to take 2 damage.")]
    public void A_rare_question_is_asked_in_its_own_words(string heroes, Type question, string hint)
    {
        var moment = GameMoment.Find($"{heroes},Sarpedon,1", (game, _) => game.GetFirstExpected() is { OwnerPlayerId: Me } first
            && first.GetType() == question && AutomaticAnswers.For(game, [first], Me) is null);
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        var hints = new GameplayHelper(game).HintHelper;
        Assert.Equal(hint, hints.GetLocalizedHintMessageForCurrentGameModelState(out _));
        Assert.Null(FindFault(game, hints));
    }

    [Fact]
    public void After_a_won_combat_the_two_who_may_move_are_named()
    {
        var moment = GameMoment.Find("Sinbad,Medusa,Sarpedon,1", (game, _) =>
            game.GetFirstExpected() is ContinueMovementEAD { OwnerPlayerId: Me }
            && game is { CurrentFightInfo: not null, CurrentMovementData.StillAvailableFighters.Count: 2 });
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        var hints = new GameplayHelper(game).HintHelper;
        Assert.Matches("^Move .+ or .+ up to [24] spaces\\.$", hints.GetLocalizedHintMessageForCurrentGameModelState(out _));
        Assert.Null(FindFault(game, hints));
    }

    [Fact]
    public void Who_has_no_cards_is_not_said_to_discard_one()
    {
        var moment = GameMoment.Find("Beowulf,LittleRed,Sarpedon,1", (game, _) =>
            game.GetFirstExpected() is DiscardRandomCardEAD { From: CardHolderType.Hand } && game.Players[1].cardInHand.Count == 0);
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        Assert.Null(FindFault(game, new GameplayHelper(game).HintHelper));
    }

    private static string? FindFault(GameModel game, HintHelper hints)
    {
        var first = game.GetFirstExpected()!;
        var text = hints.GetLocalizedHintMessageForCurrentGameModelState(out _);
        var owner = GameModel.GetEffectTargetPlayerID(first);
        // The words for several draws stay until the last one. Of a result there is a test of its own.
        if (text == "" || first is ShowFightSummaryEAD or FinishFightEAD or EndGameEAD
            || first is DrawCardEAD && game.Timeline.GetLastDoneTimelineElement()?.EAD is DrawCardEAD last
                && GameModel.GetEffectTargetPlayerID(last) == owner)
            return null;
        var isAutomatic = AutomaticAnswers.For(game, [first], first.OwnerPlayerId) is not null;
        foreach (var line in text.Split('\n'))
        {
            // Who waits reads for whom; whoever is told to act is the one who acts.
            var waits = Regex.IsMatch(line, "^Waiting for |chooses your attack card\\.$");
            if (waits ? owner == Me && !isAutomatic : !IsTrue(game, line, isAutomatic, owner))
                return $"{first.GetType().Name} of {owner}: {line}";
        }

        return !isAutomatic && owner == Me && MustSay.TryGetValue(first.GetType(), out var needed) && !Regex.IsMatch(text, needed)
            ? $"{first.GetType().Name} does not say \"{needed}\": {text}"
            : null;
    }

    private static bool IsTrue(GameModel game, string line, bool isAutomatic, int owner)
    {
        if (!isAutomatic && owner == Me && game.GetFirstExpected() is var question && Understand(Asked, line) is { } asked)
            return asked.Holds(game, question!, asked.Said);
        if (Understand(Told, line) is { } told)
            return Happens(game, moment => told.Holds(moment, told.Said));
        // An effect that leads to a question tells it already.
        if (isAutomatic && Understand(Asked, line) is { } later)
            return Happens(game, moment => moment.Now.GetFirstExpected() is var next
                && AutomaticAnswers.For(moment.Now, [next!], next!.OwnerPlayerId) is null
                    ? later.Holds(moment.Now, next, later.Said)
                    : null);
        return !Regex.IsMatch(line, "[0-9]|" + string.Join('|', AllNames())) && (isAutomatic || owner == Me);
    }

    /// <summary>Lets a copy of the game go on, until the sentence has come true or somebody is asked.</summary>
    private static bool Happens(GameModel game, Func<Moment, bool?> holds)
    {
        var now = game.GetCopy();
        for (var steps = 0; steps < 12; steps++)
        {
            var first = now.GetFirstExpected()!;
            if (steps > 0 && holds(new Moment(game, now, steps)) is { } answer)
                return answer;
            // The screen takes this step, though it is none that the rules answer by themselves.
            var pad = first is TakeCardsFomDiscardEAD
                ? new TakeCardsFomDiscardPAD(first.OwnerPlayerId)
                : AutomaticAnswers.For(now, [first], first.OwnerPlayerId);
            if (pad is null || now.PerformAction(pad, PerformType_Core.Automatically) != ActionStatus_core.Ok)
                return false;
        }

        return false;
    }
}
