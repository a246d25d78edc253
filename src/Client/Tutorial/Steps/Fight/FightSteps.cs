/*
 * The scripted steps of a fight, from the attack over the defence, the phases and the values to
 * the summary. Each gives the rules a pair: GetEAD says what they shall expect, GetPAD is the
 * action that answers it, so both must be built from the same arguments. The TakeBack methods here
 * put only the views back, and an Animate has to see to it that done is called at its end.
 */
namespace Client;

/// <summary>An attack: its intro is played and the fight window opens.</summary>
public sealed class ScriptableTutorialStartFight(FighterID attacker, CardID card, FighterID defender) : TutorialStep
{
    /// <summary>
    /// Seconds between the end of the opening animations and the call of done.
    /// </summary>
    private const float DelayAfterStart = 0.5f;

    public override ExpectedActionData_core GetEAD() => new TutorialStartFightEAD(attacker.PlayerID);

    public override PerformedActionData_core GetPAD() => new TutorialStartFightPAD(
        attacker.PlayerID, attacker.PlayerID, attacker.FighterIndex, card, defender.PlayerID, defender.FighterIndex);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        var views = tutorial.viewControllersManager;
        // Closes at once, even when the rest of the way back is animated.
        tutorial.FightWindow.Close(false);
        tutorial.Board.SetAllSpacesAsNormal();
        tutorial.Board.SetDefaultRotationToAllFighters(animated);
        views.HeroesPanelController.Show(animated);
        views.FightVignette.Close();
        views.UpperTooltipsController.RefreshTooltipMode(null);
        // The refresh comes first, and then the attack card is set as played again: going back
        // lands at the moment when it was laid out but the fight had not begun. The hand shown is
        // the local player's, so another attacker's card has no place in it.
        tutorial.Hand.RefreshForPlayer(TutorialController.LocalPlayerId, true);
        if (attacker.PlayerID == TutorialController.LocalPlayerId)
            tutorial.Hand.SetCardPlayedState(card, PlayerCardsPanel.CardPosition.LEFT);
    }

    protected override void Animate(TutorialController tutorial, Action done)
    {
        var window = tutorial.FightWindow;
        tutorial.Animations.AnimateNonLocalSelectCardForDefence(tutorial.Game, attacker.PlayerID != TutorialController.LocalPlayerId);
        // A summary left from an earlier fight must be gone before the window opens.
        window.CombatSummaryView.Hide(false);
        window.Open();
        tutorial.FightStrip.RefreshFightPhase(null);
        tutorial.Start(WhenOpen());

        Routine WhenOpen()
        {
            // The window and the intro panel run side by side, so the wait lasts until both have
            // stopped.
            yield return Wait.While(() => window.IsAnimating || tutorial.viewControllersManager.FightIntroPanel.IsAnimating);
            yield return Wait.Seconds(DelayAfterStart);
            done();
        }
    }
}

/// <summary>The computer defends with a card, or with none.</summary>
public sealed class ScriptableTutorialAISelectCardForDefence(int playerId, CardID? card = null) : TutorialStep
{
    /// <summary>
    /// Without a card, CardID.Invalid stands for "no defence" here and in GetPAD alike; the
    /// expected list then holds that one entry and isn't empty.
    /// </summary>
    public override ExpectedActionData_core GetEAD() => new TutorialSelectCardForDefenceEAD(playerId, [card ?? CardID.Invalid]);

    public override PerformedActionData_core GetPAD() => new TutorialSelectCardForDefencePAD(playerId, card ?? CardID.Invalid);
}

/// <summary>Both cards are turned over.</summary>
public sealed class ScriptableTutorialRevealCardsForFight : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialRevealCardsForFightEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new TutorialRevealCardsForFightPAD(TheGame);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        // Only the right card is hidden again; the left banner is where the player's own card is
        // laid when he defends.
        tutorial.FightWindow.RightFightLabel.SetAsRevealed(false);
        tutorial.FightHelper.DisableAllOrderArrowsInCardsDescriptions(tutorial.FightWindow);
        tutorial.viewControllersManager.UpperTooltipsController.RefreshTooltipMode(null);
    }
}

/// <summary>The fight enters a phase, and the strip lights it.</summary>
public sealed class ScriptableTutorialChangeFightPhase(TimingType timingType) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new ChangeFightPhaseEAD(TheGame, timingType);

    /// <summary>
    /// Carries no phase: which one the fight enters is said by the expectation alone.
    /// </summary>
    public override PerformedActionData_core GetPAD() => new ChangeFightPhasePAD(TheGame);

    /// <summary>
    /// Nobody waits for the strip on the way back, hence null; Animate hands it done instead.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.FightStrip.RefreshFightPhase(null);

    protected override void Animate(TutorialController tutorial, Action done) => tutorial.FightStrip.RefreshFightPhase(done);
}

/// <summary>Raises the value of a player's card.</summary>
/// <param name="card">Whose effect does it; counts only for a card effect.</param>
public sealed class ScriptableTutorialIncreaseCurrentCombatValue(
    int playerId, int howMuch, CombatValueChangerSourceType effect, CardID? card = null) : TutorialStep
{
    /// <summary>
    /// The source card goes along only for a card effect. A card given with any other effect is
    /// replaced by CardID.Invalid, and so is a card effect without a card.
    /// </summary>
    public override ExpectedActionData_core GetEAD() => new IncreaseCurrentCombatValueEAD(
        playerId, howMuch, effect, effect == CombatValueChangerSourceType.CardEffect && card is { } source ? source : CardID.Invalid);

    /// <summary>
    /// Empty on purpose of the pair: player, amount and source stand in the expectation.
    /// </summary>
    public override PerformedActionData_core GetPAD() => new IncreaseCurrentCombatValuePAD();

    /// <summary>
    /// Nothing is subtracted here; the window is only told to show its values anew.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.FightWindow.RefreshCombatValues(animated);
}

/// <summary>The top card of a player's deck is discarded. The step that adds its boost must follow.</summary>
public sealed class ScriptableTutorialDiscardTopCardAndBoostAttack(int playerId) : TutorialStep
{
    /// <summary>
    /// Names only the player. Neither the card nor its boost is given here, so the step that
    /// follows must bring the matching amount.
    /// </summary>
    public override ExpectedActionData_core GetEAD() => new DiscardTopCardAndAddItsBoostToFightEAD(playerId);

    public override PerformedActionData_core GetPAD() => new DiscardTopCardAndAddItsBoostToFightPAD();
}

/// <summary>The values are compared. The damage is a step of its own.</summary>
public sealed class ScriptableTutorialResolveFight : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new ResolveFightEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new ResolveFightPAD(TheGame);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.FightStrip.RefreshFightPhase(null);
}

/// <summary>Tells who has won.</summary>
public sealed class ScriptableTutorialShowFightSummary : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new ShowFightSummaryEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new ShowFightSummaryPAD(TheGame);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.FightWindow.CombatSummaryView.Hide(animated);
}

/// <summary>The cards are discarded and the summary gets its button. The fight stays on the screen until its views are closed.</summary>
public sealed class ScriptableTutorialFinishFight : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new FinishFightEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new FinishFightPAD(TheGame);

    /// <summary>
    /// Takes only the button away. The summary itself belongs to
    /// ScriptableTutorialShowFightSummary, which hides it when that step is taken back.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        tutorial.FightWindow.CombatSummaryView.SetCloseButtonVisible(false);
}
