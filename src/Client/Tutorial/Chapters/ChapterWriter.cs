/*
 * Gathers the steps of one tutorial chapter in a list, in the order in which its methods are
 * called; Complete wraps that list into the chapter. The methods only add elements and play
 * nothing themselves. Lessons with guides pass through With, which switches the guides on, adds
 * the steps and switches the guides off again. Two fields carry over from call to call: _isInFight
 * chooses between the dialogs of the board and of the fight, and _lastSpeaker tells whether the
 * speaker changes. StartFight and AskToCloseFight therefore have to enclose what is said during a
 * fight.
 */
using static Client.TutorialCast;
using Steps = System.Collections.Generic.IReadOnlyList<Client.ScriptableTutorialElement_core>;

namespace Client;

/// <summary>The words in which a chapter is written. Each adds its steps, and takes away again what it has shown.</summary>
internal sealed class ChapterWriter
{
    /// <summary>
    /// Put before each text to make its key: Tell("Intro") asks for "LKey_Tutorial Dialogue Intro",
    /// while the step's Name stays "Intro".
    /// </summary>
    private const string KeyStart = "LKey_Tutorial Dialogue ";

    private readonly List<ScriptableTutorialElement_core> _steps = [];
    private readonly int _chapter;
    private string _lastSpeaker = "";
    /// <summary>
    /// Follows the writing of the chapter, not its playing: it is read when a step is created, and
    /// the step keeps the dialog chosen then.
    /// </summary>
    private bool _isInFight;

    /// <summary>A chapter begins by catching up on the one before it.</summary>
    public ChapterWriter(int chapter)
    {
        // Chapter 3 starts by loading chapter 2; chapter 1 has none before it and starts without a
        // step.
        _chapter = chapter;
        if (chapter > 1)
            Do(new ScriptableTutorialLoadChapter_core(TutorialChapters.Arc, chapter - 1));
    }

    private string Teacher => _isInFight ? GuideIds.MerlinInFight : GuideIds.MerlinOnBoard;

    /// <summary>
    /// Unlike the guide for a zone, this one is told not to fade when it goes.
    /// </summary>
    public static Guide Shown(string id) =>
        new(new ScriptableTutorialEnableElement_core(id), new ScriptableTutorialDisableElement_core(id, fades: false));

    public static Guide At(int space) =>
        new(new ScriptableTutorialSwitchPlacePointer(space), new ScriptableTutorialSwitchPlacePointer(space, enable: false));

    public static Guide At(CardID card) => Shown(GuideIds.ArrowAt(card));

    public static Guide Lit(TerrainType zone) =>
        new(new ScriptableTutorialEnableElement_core(GuideIds.Zone(zone)), new ScriptableTutorialDisableElement_core(GuideIds.Zone(zone)));

    public static Guide Lit(params CardID[] cards) => new(
        new ScriptableTutorialHighlightCardInHand(CardViewSelection.CardViewState.AVAILABLE_TO_SELECT, cards),
        new ScriptableTutorialDisableHighlightCardInHand(CardViewSelection.CardViewState.AVAILABLE_TO_SELECT, cards));

    /// <summary>
    /// To undo it, the pair is left null and the same two fighters go into the last two parameters.
    /// </summary>
    public static Guide Aiming(FighterID attacker, FighterID target) => new(
        new ScriptableTutorialSetFightersSelectedAndEndangered(attacker, target),
        new ScriptableTutorialSetFightersSelectedAndEndangered(null, null, attacker, target));

    /// <summary>
    /// The chapter is marked complete after the written steps and before those in afterwards. The
    /// list is copied, so steps added later do not reach a chapter that was already made.
    /// </summary>
    public ScriptableTutorialChapter_core Complete(params Steps afterwards) =>
        new(TutorialChapters.Arc, _chapter,
            [.. _steps, new ScriptableTutorialSetChapterAsComplete(TutorialChapters.Arc, _chapter), .. afterwards]);

    public void Do(params Steps steps) => _steps.AddRange(steps);

    /// <summary>Merlin says something, and the player reads on.</summary>
    public void Tell(string text, params Guide[] guides) => TellIn(Teacher, text, guides);

    public void AliceTells(string text, params Guide[] guides) =>
        TellIn(_isInFight ? GuideIds.AliceInFight : GuideIds.AliceOnBoard, text, guides);

    /// <summary>
    /// IsNewSpeaker also remembers the dialog, so it is called once for each step that speaks, in
    /// the order of the chapter.
    /// </summary>
    public void TellIn(string dialog, string text, params Guide[] guides) =>
        With(guides, new ScriptableTutorialCharacterDialog(dialog, KeyStart + text, IsNewSpeaker(dialog)) { Name = text });

    /// <summary>Merlin asks for something, and the player does it.</summary>
    public void Ask(string text, ScriptableTutorialElement_core answer, params Guide[] guides) => Ask(text, false, answer, guides);

    /// <summary>The same with a wording for each device.</summary>
    public void AskByDevice(string text, ScriptableTutorialElement_core answer, params Guide[] guides) => Ask(text, true, answer, guides);

    /// <summary>
    /// The arrow at the card comes before the caller's own guides, both when they are switched on
    /// and when they are switched off.
    /// </summary>
    public void AskToPlay(string text, CardID card, params Guide[] guides) =>
        Ask(text, new ScriptableTutorialSelectCardToAttack(Person, card), [At(card), .. guides]);

    public void AskToConfirm(string text, ConfirmButtonType icon, params Guide[] guides) =>
        Ask(text, Click(TutorialGameplayButton.ConfirmButton), [.. Confirming(icon), .. guides]);

    public void AskToSkip(string text, params Guide[] guides) => Ask(text, Click(TutorialGameplayButton.SkipButton),
        [Shown(GuideIds.SkipButton), Shown(GuideIds.SkipArrow), .. guides]);

    /// <param name="isFirst">The button has never been seen.</param>
    public void AskToManeuver(string text, CardID drawn, bool isFirst = false)
    {
        // For the first time only On is replaced; Off still hides the button in the usual way.
        var button = Shown(GuideIds.ManeuverButton);
        Ask(text, Click(TutorialGameplayButton.ManeuverButton),
            isFirst ? button with { On = new ScriptableTutorialShowManeuverButton(GuideIds.ManeuverButton) } : button,
            Shown(GuideIds.ManeuverArrow));
        // Added after the question and its guides are done, so the action and the drawn card
        // follow the player's click.
        Maneuver(drawn);
    }

    public void AskToMove(string text, FighterID fighter, int from, int to, int range)
    {
        // Three guides last as long as the question: the pointer at the goal, the fighter's range
        // around its start, and its mark as moved, which is cleared by the same step without
        // fighters.
        Ask(text, new ScriptableTutorialMoveFighter(fighter, from, to, maxRange: range), At(to),
            new(new ScriptableTutorialSwitchFighterRange(fighter, range, from),
                new ScriptableTutorialSwitchFighterRange(fighter, range, from, enable: false)),
            new(new ScriptableTutorialSetFightersAsMoved((fighter, range)), new ScriptableTutorialSetFightersAsMoved()));
    }

    /// <summary>
    /// Needs two texts: for "Boost" the keys end in "Boost" and "Boost_Help". The step shows its
    /// own dialog and bypasses IsNewSpeaker, so _lastSpeaker stays as it was.
    /// </summary>
    public void AskToBoost(string text, CardID card) =>
        With([At(card), Shown(GuideIds.ConfirmArrow)],
            new ScriptableTutorialBoostManeuver(card, Teacher, KeyStart + text, $"{KeyStart}{text}_Help") { Name = text });

    /// <param name="number">Of the text that asks for it.</param>
    public void AskToReadAbout(PlayerCharacterType hero, int number, string inWindow)
    {
        Do(new ScriptableTutorialClickHeroInfoState(hero, number, Teacher) { Name = $"About {hero}" },
            new ScriptableTutorialOpenHeroInfo(hero));
        // The arrow belongs only to closing the window, so it is not yet there while the player is
        // asked to open it.
        With([Shown(GuideIds.HeroWindowCloseArrow)],
            new ScriptableTutorialCloseHeroInfoState(GuideIds.MerlinAtHeroWindow, KeyStart + inWindow) { Name = inWindow });
        Do(new ScriptableTutorialOpenHeroInfo(hero, openWindow: false));
    }

    public void AskToEndTurn(string text, bool isByDevice = false)
    {
        // Set before the question, so callers need not do it; BeginOwnTurn sets the index to 0
        // again.
        LightAction(-1);
        var swords = new Guide(new ScriptableTutorialSetEndTurnAnimation(true), new ScriptableTutorialSetEndTurnAnimation(false));
        // Built here and not by Click, which has no way to pass holdOnGamepad.
        Ask(text, isByDevice, new ScriptableTutorialClickGameplayButton(TutorialGameplayButton.ConfirmButton, holdOnGamepad: true),
            [.. Confirming(ConfirmButtonType.Check), swords]);
        Do(new ScriptableTutorialEndTurn(Person));
    }

    public void BeginOwnTurn()
    {
        Do(new ScriptableTutorialStartYourTurn(Person));
        LightAction(0);
    }

    public void LightAction(int index) => Do(new ScriptableTutorialSetCurrentIndicatorIndex(index));

    /// <summary>
    /// Needs at least one card, and all of one player: the owner is read from the first.
    /// </summary>
    public void Draw(params CardID[] cards) => Do(new ScriptableTutorialDrawCard(cards[0].PlayerID, cards));

    public void TakeAction(int player, ScriptableTutorialActionPlaceholder.ActionType kind) =>
        Do(new ScriptableTutorialActionPlaceholder(player, kind));

    public void Maneuver(CardID drawn)
    {
        TakeAction(drawn.PlayerID, ScriptableTutorialActionPlaceholder.ActionType.Maneuver);
        Draw(drawn);
    }

    /// <summary>Keeps a text in the hint while Alice acts.</summary>
    public void WhileHintSays(string key, Action steps)
    {
        // The action is run at once, so whatever it adds lands between switching the hint on and
        // off.
        Do(new ScriptableTutorialForceTooltip(key, enable: true, Opponent));
        steps();
        Do(new ScriptableTutorialForceTooltip(key, enable: false, Opponent));
    }

    public void StartFight(FighterID attacker, CardID card, FighterID defender)
    {
        Do(new ScriptableTutorialStartFight(attacker, card, defender));
        // From here on Teacher and AliceTells choose the dialogs of the fight. A text that belongs
        // on the board has to be written before StartFight.
        _isInFight = true;
    }

    public void Reveal() => Do(new ScriptableTutorialRevealCardsForFight(), new ScriptableTutorialChangeFightPhase(TimingType.FightStart));

    public void Hit(FighterID attacker, int damage, FighterID defender) => Do(new ScriptableTutorialResolveFight(),
        new ScriptableTutorialDealDamage(attacker, damage, defender), new ScriptableTutorialShowFightSummary());

    public void AskToCloseFight(string text)
    {
        Do(new ScriptableTutorialFinishFight());
        // Still spoken by the dialog of the fight, because _isInFight is cleared only after the
        // steps that close the views.
        Ask(text, Click(TutorialGameplayButton.FightClose), Shown(GuideIds.FightCloseArrow));
        Do(new ScriptableTutorialCacheFightData(), new ScriptableTutorialCloseFightViews());
        _isInFight = false;
    }

    private static ScriptableTutorialClickGameplayButton Click(TutorialGameplayButton button) => new(button);

    /// <summary>
    /// Whatever icon was shown, the button is left with the check mark and not interactable.
    /// AskToConfirm and AskToEndTurn both rely on this, so neither resets it.
    /// </summary>
    private static Guide[] Confirming(ConfirmButtonType icon) =>
    [
        new(new ScriptableTutorialChangeConfirmButton(icon, ButtonInteractableResult.TRUE),
            new ScriptableTutorialChangeConfirmButton(ConfirmButtonType.Check, ButtonInteractableResult.FALSE)),
        Shown(GuideIds.ConfirmArrow),
    ];

    // The dialog comes after its guides: going back stops at it, and finds them there.
    private void Ask(string text, bool isByDevice, ScriptableTutorialElement_core answer, Guide[] guides) => With(guides,
        new ScriptableTutorialShowDialog(Teacher, KeyStart + text, IsNewSpeaker(Teacher), isByDevice) { Name = text },
        answer,
        new ScriptableTutorialHideDialog(Teacher));

    /// <summary>
    /// Guides go off in the order in which they came on, not in reverse: with A and B the list is A
    /// on, B on, steps, B's turn after A off. An empty array leaves just the steps.
    /// </summary>
    private void With(Guide[] guides, params Steps steps) =>
        Do([.. guides.Select(guide => guide.On), .. steps, .. guides.Select(guide => guide.Off)]);

    /// <summary>A plate unfolds only when somebody else begins to speak.</summary>
    private bool IsNewSpeaker(string dialog)
    {
        // Compared before the field is overwritten. For the dialogs A, A, B, A the second gives
        // false, the third and fourth true.
        var isNew = dialog != _lastSpeaker;
        _lastSpeaker = dialog;
        return isNew;
    }

    /// <summary>Something that is shown for the time of a lesson.</summary>
    internal sealed record Guide(ScriptableTutorialElement_core On, ScriptableTutorialElement_core Off);
}
