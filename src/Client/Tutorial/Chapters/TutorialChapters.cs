using static Client.ChapterWriter;
using static Client.GuideIds;
using static Client.TutorialCast;
using ActionKind = Client.ScriptableTutorialActionPlaceholder.ActionType;

namespace Client;

/// <summary>The script of the tutorial: one game of King Arthur against Alice on Sarpedon. Plain numbers are spaces.</summary>
public static class TutorialChapters
{
    public const int Arc = 0;

    public static IReadOnlyList<ScriptableTutorialChapter_core> All { get; } = [Basics(), Maneuvers(), Combat(), Tactics()];

    private static ScriptableTutorialChapter_core Basics()
    {
        var chapter = new ChapterWriter(1);
        chapter.Do(new ScriptableTutorialStartGame(),
            new ScriptableTutorialChangeConfirmButton(ConfirmButtonType.Check, ButtonInteractableResult.FALSE));
        chapter.LightAction(-1);
        Place(FighterCharacterType.KingArthur, hero: 0, sidekick: 5);
        chapter.Tell("Welcome");
        chapter.Tell("Health", Shown(ArthursHealth));
        Place(FighterCharacterType.Alice, hero: 29, sidekick: 18);
        chapter.Do(new ScriptableTutorialSetAliceSize(Opponent));
        chapter.AliceTells("Alice Arrives");
        chapter.Tell("Goal", Shown(AlicesHealth));

        chapter.Tell("Spaces", Shown(AllSpaces));
        chapter.Tell("Zones", Lit(RedZone));
        chapter.Tell("Two Zones", Lit(PurpleZone));

        chapter.Draw(Excalibur, AidTheChosenOne, HolyGrail, Regroup, LadyOfTheLake);
        chapter.Draw(LookingGlass, EatMe, MaxnomeFoe, Unseen(0), Unseen(11));
        chapter.Tell("Red And Blue", Lit(Excalibur, AidTheChosenOne, HolyGrail), At(Excalibur), At(AidTheChosenOne), At(HolyGrail));
        chapter.Tell("Purple And Yellow", Lit(Regroup, LadyOfTheLake), At(Regroup), At(LadyOfTheLake));
        chapter.AskByDevice("Look At Card", new ScriptableTutorialSelectCardDetails(Excalibur), Lit(Excalibur), At(Excalibur));
        chapter.Do(new ScriptableTutorialFocusOnCard(Excalibur), new ScriptableTutorialSetupCardDialogAnchor(MerlinAtCard, Excalibur));
        chapter.TellIn(MerlinAtCard, "Card Value", Shown(CardValueArrow));
        chapter.TellIn(MerlinAtCard, "Card Fighter", Shown(CardFighterArrow));
        chapter.TellIn(MerlinAtCard, "Card Boost", Shown(CardBoostArrow));
        chapter.Do(new ScriptableTutorialFocusOnCard(null, previous: Excalibur));

        chapter.AskToReadAbout(PlayerCharacterType.AlicePlayer, 101, "Ability Of Alice");
        return chapter.Complete();

        void Place(FighterCharacterType side, int hero, int sidekick) => chapter.Do(
            new ScriptableTutorialSetFighterPosition(side, FighterType.Hero, 0, hero, animated: true),
            new ScriptableTutorialSetFighterPosition(side, FighterType.Sidekick, 0, sidekick, animated: true));
    }

    private static ScriptableTutorialChapter_core Maneuvers()
    {
        const int Boost = 2;
        var chapter = new ChapterWriter(2);
        chapter.BeginOwnTurn();
        chapter.Tell("Two Actions", Shown(ActionsArrow));
        chapter.AskToManeuver("First Maneuver", drawn: Skirmish, isFirst: true);
        chapter.Ask("Choose Arthur", new ScriptableTutorialSelectFighter(Arthur), At(0));
        chapter.AskToMove("Move Arthur", Arthur, from: 0, to: 11, MoveValue);
        chapter.AskToConfirm("Stay", ConfirmButtonType.Maneuver);

        chapter.LightAction(1);
        chapter.AskToManeuver("Second Maneuver", drawn: AidOfMorgana);
        chapter.Tell("Boosting");
        chapter.AskToBoost("Boost", Regroup);
        chapter.Do(new ScriptableTutorialSetBoostValue(Boost, 0));
        chapter.AskToMove("Stride", Arthur, from: 11, to: 21, MoveValue + Boost);
        chapter.Do(new ScriptableTutorialMoveFighter(Merlin, 5, 27, allowMistakes: true, MoveValue + Boost) { Name = "Move Merlin" },
            new ScriptableTutorialSetFightersAsMoved());
        chapter.AskToConfirm("End Maneuver", ConfirmButtonType.Maneuver);
        chapter.Do(new ScriptableTutorialSetBoostValue(0, Boost));
        chapter.AskToEndTurn("End Turn", isByDevice: true);

        chapter.Do(new ScriptableTutorialStartYourTurn(Opponent));
        chapter.AliceTells("Alice Runs");
        chapter.WhileHintSays("LKey_Tutorial Alice Maneuvers", () =>
        {
            chapter.Maneuver(drawn: Unseen(1));
            chapter.Do(new ScriptableTutorialMoveFighter(Alice, 29, 23), new ScriptableTutorialMoveFighter(Jabberwock, 18, 17));
            chapter.Maneuver(drawn: Unseen(13));
            chapter.Do(new ScriptableTutorialMoveFighter(Alice, 23, 22), new ScriptableTutorialMoveFighter(Jabberwock, 17, 14));
        });
        chapter.Do(new ScriptableTutorialEndTurn(Opponent));
        return chapter.Complete();
    }

    private static ScriptableTutorialChapter_core Combat()
    {
        var chapter = new ChapterWriter(3);
        chapter.BeginOwnTurn();
        MeleeAttack(chapter);
        chapter.LightAction(1);
        RangedAttack(chapter);
        chapter.AskToEndTurn("Brace");

        chapter.Do(new ScriptableTutorialStartYourTurn(Opponent));
        chapter.TakeAction(Opponent, ActionKind.Scheme);
        chapter.Do(new ScriptableTutorialEnemyPlayCard(EatMe), new ScriptableTutorialSetAliceSize(Opponent, AliceSize.Big));
        chapter.AliceTells("Alice Grows");
        Defense(chapter);
        chapter.Do(new ScriptableTutorialEndTurn(Opponent));
        return chapter.Complete();
    }

    private static void MeleeAttack(ChapterWriter chapter)
    {
        var aim = Aiming(Arthur, Alice);
        chapter.Tell("Melee", aim);
        chapter.AskToPlay("Attack", Excalibur);
        chapter.TakeAction(Person, ActionKind.Attack);
        chapter.AskToConfirm("Confirm Attack", ConfirmButtonType.Attack, aim);
        chapter.AskToSkip("No Second Card", aim);
        chapter.StartFight(Arthur, Excalibur, Alice);
        chapter.Do(new ScriptableTutorialAISelectCardForDefence(Opponent, LookingGlass));
        chapter.Reveal();
        chapter.Tell("Values", Shown(FightValueArrows));
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightDurning));
        chapter.Hit(Arthur, damage: 4, Alice);
        chapter.Tell("Damage");
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightAfter));
        chapter.AliceTells("Looking Glass", Shown(FightEffectArrow));
        chapter.Do(new ScriptableTutorialAIChoseLookingGlassOption(Opponent, 0, 1));
        chapter.Draw(Unseen(1, copy: 1), Unseen(5));
        chapter.Do(new ScriptableTutorialHealHero(Alice, healthRecovered: 3));
        chapter.Tell("Order", Shown(PhasesArrow), Shown(EffectPhases));
        chapter.AskToCloseFight("Close Fight");
    }

    private static void RangedAttack(ChapterWriter chapter)
    {
        chapter.Tell("Ranged", Lit(SandZone), Lit(GoldenZone));
        chapter.AskToPlay("Second Attack", AidTheChosenOne);
        chapter.TakeAction(Person, ActionKind.Attack);
        chapter.Ask("Choose Merlin", new ScriptableTutorialSelectFighter(Merlin), At(27));
        chapter.AskToConfirm("Confirm Spell", ConfirmButtonType.Attack, Aiming(Merlin, Alice));
        chapter.StartFight(Merlin, AidTheChosenOne, Alice);
        chapter.Do(new ScriptableTutorialAISelectCardForDefence(Opponent));
        chapter.Reveal();
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightDurning));
        chapter.Hit(Merlin, damage: 4, Alice);
        chapter.Tell("No Defense");
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightAfter));
        chapter.Tell("Reward", Shown(OwnEffectArrow));
        chapter.Draw(SwiftStrike, Feint);
        chapter.AskToCloseFight("Close Spell");
    }

    private static void Defense(ChapterWriter chapter)
    {
        chapter.Do(new ScriptableTutorialSetCardAtTopOfDeck(MomentousShift));
        chapter.TakeAction(Opponent, ActionKind.Attack);
        chapter.StartFight(Alice, MaxnomeFoe, Arthur);
        chapter.Ask("Defend", new ScriptableTutorialSelectCardForDefence(Person, Skirmish), At(Skirmish), Shown(HandKeptFree));
        chapter.Reveal();
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightDurning));
        chapter.AliceTells("During Combat", Shown(FightEffectArrow));
        chapter.Do(new ScriptableTutorialDiscardTopCardAndBoostAttack(Opponent),
            new ScriptableTutorialIncreaseCurrentCombatValue(Opponent, 1, CombatValueChangerSourceType.CardEffect, MaxnomeFoe));
        chapter.Hit(Alice, damage: 3, Arthur);
        chapter.Do(new ScriptableTutorialChangeFightPhase(TimingType.FightAfter));
        chapter.AskToCloseFight("Close Defense");
    }

    private static ScriptableTutorialChapter_core Tactics()
    {
        var chapter = new ChapterWriter(4);
        chapter.BeginOwnTurn();
        chapter.Tell("Schemes");
        chapter.AskToPlay("Play Scheme", LadyOfTheLake);
        chapter.TakeAction(Person, ActionKind.Scheme);
        chapter.AskToConfirm("Confirm Scheme", ConfirmButtonType.Scheme);
        chapter.Do(new ScriptableTutorialEnemyPlayCard(LadyOfTheLake));
        chapter.Draw(Excalibur);
        chapter.LightAction(1);

        chapter.AskToReadAbout(PlayerCharacterType.KingArthurPlayer, 102, "Ability Of Arthur");
        chapter.Tell("Hand Limit");
        chapter.Tell("Exhaustion", Shown(OwnDeckArrow));
        chapter.Tell("Going Back", Shown(BackArrow));
        chapter.Tell("Rulebook", Shown(MenuArrow));
        chapter.AliceTells("Alice Is Bored");
        chapter.Tell("Farewell");
        return chapter.Complete(new ScriptableTutorialDisableTutorial());
    }
}
