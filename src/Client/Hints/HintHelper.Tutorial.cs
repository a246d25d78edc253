/*
 * Builds the hint for a tutorial step, worded for the input device and platform in use.
 * ForTutorial is the way in: it turns away steps that are not the tutorial's, then has
 * GetTutorialHint choose a text key and wraps it in a message for the local player. The helpers
 * below it return a key, or null where there are no words. A null message therefore means that
 * this is no tutorial step, while a message without a sentence means a tutorial step with nothing
 * to say.
 */
namespace Client;

// What the steps of the tutorial ask for. There are words only for the cards and fighters that its chapters name.
public sealed partial class HintHelper
{
    /// <summary>
    /// Positions in King Arthur's deck. The same index in another deck is a different card, so the
    /// owner is checked wherever these are used.
    /// </summary>
    private const int AidTheChosenOne = 0, Excalibur = 4, LadyOfTheLake = 15;

    /// <summary>
    /// Matched by exact type, so a derived step would not be found. A new kind of step has to be
    /// entered both here and in GetTutorialHint: without this entry ForTutorial returns null, and
    /// without an arm there the message has no sentence.
    /// </summary>
    private static readonly HashSet<Type> TutorialSteps =
    [
        typeof(TutorialDialogEAD), typeof(TutorialClickButtonEAD), typeof(TutorialMoveEAD), typeof(TutorialSelectFighterEAD),
        typeof(TutorialSelectCardDetailsEAD), typeof(TutorialBoostManeuverEAD), typeof(TutorialClickHeroInfoEAD),
        typeof(TutorialCloseHeroInfoEAD), typeof(TutorialSelectCardForDefenceEAD), typeof(TutorialSelectCardToAttackEAD),
    ];

    /// <summary>
    /// Read afresh on each use, so the next hint follows a change of device.
    /// </summary>
    private static bool IsGamepadUsed => OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER;

    private static string RightBumper => PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.NintendoSwitch)
        ? "<icon=ic_button_bumper_right>"
        : "<icon=ic_xbox_bumper_right>";

    /// <returns>None outside a tutorial, and for its ordinary steps.</returns>
    private HintMessage? ForTutorial(ExpectedActionData_core? step)
    {
        if (step is null || !_gameModel.IsTutorialMode || !TutorialSteps.Contains(step.GetType()))
            return null;
        // The player is asked in the other side's turn too.
        var hint = new HintMessage { Type = HintMessageType.NotFound, playerId = helper.GetLocalPlayerID() };
        // Only this sentence takes an argument, the button icon, so it is built here and not in
        // GetTutorialHint. During a fight the dialog goes to the other branch, where
        // GetClickAnywhereToContinueHint returns null and no sentence is added.
        if (step is TutorialDialogEAD && IsGamepadUsed && _gameModel.CurrentFightInfo is null)
            hint.Add(new Sentence("LKey_Press A To Continue", RightBumper));
        else if (GetTutorialHint(step) is { } key)
            hint.Add(new Sentence(key));
        // Set even when no sentence was added.
        hint.delay = HintWriter.ActionDelay;
        return hint;
    }

    private string? GetTutorialHint(ExpectedActionData_core action) => action switch
    {
        TutorialDialogEAD => GetClickAnywhereToContinueHint(),
        TutorialClickButtonEAD click => GetClickGameplayButtonToContinueHint(click.ButtonToClick),
        TutorialMoveEAD move => GetTutorialMoveDefaultHint(move),
        TutorialSelectFighterEAD choice => IsKingArthur(choice.expectedFighterID) ? "LKey_Select King Arthur To Move" : null,
        TutorialSelectCardDetailsEAD details => GetTutorialSelectCardDetailsHint(details.expectedCardID),
        TutorialBoostManeuverEAD => "LKey_Boost Your Maneuver",
        TutorialClickHeroInfoEAD info => GetTutorialClickSpecialAbility(info.playerCharacterType),
        TutorialCloseHeroInfoEAD => "LKey_Close The Window When Ready",
        TutorialSelectCardForDefenceEAD => "LKey_Play Defense Card",
        TutorialSelectCardToAttackEAD choice => GetTutorialSelectCardToPlayHint(choice.allowedCards.FirstOrDefault(CardID.Invalid)),
        _ => null,
    };

    /// <summary>
    /// The keyboard is tested before the platform, so a mobile device with a keyboard in use is
    /// told to press a key and not to tap.
    /// </summary>
    private string? GetClickAnywhereToContinueHint() => _gameModel.CurrentFightInfo is not null ? null
        : OrvaneInputManager.Instance.CurrentControllType == ControllType.KEYBOARD ? "LKey_Press Space To Continue"
        : PlatformVerifier.IsMobilePlatform ? "LKey_Tap Anywhere To Continue"
        : "LKey_Click Anywhere To Continue";

    /// <summary>
    /// The confirm button serves several actions, so its words come from the type the tutorial
    /// controller reports. Without a controller there are none.
    /// </summary>
    private string? GetClickGameplayButtonToContinueHint(TutorialGameplayButton button) => button switch
    {
        TutorialGameplayButton.ManeuverButton => "LKey_Start Maneuver Action",
        TutorialGameplayButton.SkipButton => "LKey_Use Skip Button",
        TutorialGameplayButton.UndoButton => "LKey_Undo Your Move",
        TutorialGameplayButton.ConfirmButton => helper.Controller?.TutorialController?.ConfirmButtonType switch
        {
            ConfirmButtonType.Check => "LKey_End The Turn",
            ConfirmButtonType.Maneuver => "LKey_Confirm the Maneuver Action",
            ConfirmButtonType.Attack => "LKey_Confirm Attack",
            ConfirmButtonType.Scheme => "LKey_Confirm Scheme",
            ConfirmButtonType.Boost => "LKey_Boost Your Maneuver",
            _ => null,
        },
        _ => null,
    };

    /// <summary>
    /// The player is tested first, then the fighter: anyone on King Arthur's side who is not the
    /// hero gets Merlin's text. Only the hero's own move distinguishes whether mistakes are
    /// allowed.
    /// </summary>
    private string? GetTutorialMoveDefaultHint(TutorialMoveEAD move) => !PlaysKingArthur(move.OwnerPlayerId) ? null
        : !IsKingArthur(move.fighterID) ? "LKey_Move Merlin Where He Asks"
        : move.allowMistakes ? "LKey_Move King Arthur To Adjacent Space"
        : "LKey_Move King Arthur To Indicated Space";

    private string? GetTutorialSelectCardDetailsHint(CardID card) => !PlaysKingArthur(card.PlayerID) || card.IndexAtDeck != Excalibur ? null
        : IsGamepadUsed ? "LKey_Hold A On The Excalibur Card"
        : PlatformVerifier.IsMobilePlatform ? "LKey_Tap The Excalibur Card"
        : "LKey_Right Click On The Excalibur Card";

    /// <summary>
    /// The name becomes part of the key, as in "LKey_Tap Alice Special Ability Icon" on mobile, so
    /// changing its spelling here changes which text is looked up.
    /// </summary>
    private static string? GetTutorialClickSpecialAbility(PlayerCharacterType hero)
    {
        var name = hero switch
        {
            PlayerCharacterType.AlicePlayer => "Alice",
            PlayerCharacterType.KingArthurPlayer => "King Arthur",
            _ => null,
        };
        return name is null ? null
            : IsGamepadUsed ? $"LKey_Open {name} Details Window"
            : $"LKey_{(PlatformVerifier.IsMobilePlatform ? "Tap" : "Click")} {name} Special Ability Icon";
    }

    /// <summary>
    /// The first arm ignores the index and turns away other heroes' cards, so it has to stay ahead
    /// of the numbers. The caller passes only the first allowed card, or CardID.Invalid if the list
    /// is empty.
    /// </summary>
    private string? GetTutorialSelectCardToPlayHint(CardID card) => card.IndexAtDeck switch
    {
        _ when !PlaysKingArthur(card.PlayerID) => null,
        Excalibur => "LKey_Play The Excalibur Card",
        AidTheChosenOne => "LKey_Play Aid The Chosen One Card",
        LadyOfTheLake => "LKey_Play The Lady Of The Lake Card",
        _ => null,
    };

    /// <summary>
    /// An unknown player gives null, which equals no hero, so the answer is false.
    /// </summary>
    private bool PlaysKingArthur(int playerId) =>
        _gameModel.GetPlayerWithId(playerId)?.PlayerCharacterType == PlayerCharacterType.KingArthurPlayer;

    /// <summary>
    /// The player's hero type alone is not enough, since his sidekick shares the player id; the
    /// fighter must be of type Hero too.
    /// </summary>
    private bool IsKingArthur(FighterID fighter) =>
        PlaysKingArthur(fighter.PlayerID) && _gameModel.GetFighterOfId(fighter)?.Type == FighterType.Hero;
}
