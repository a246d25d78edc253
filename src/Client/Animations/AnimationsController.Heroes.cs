/*
 * Plays the special moments of single heroes, such as a change of size or personality, rage, Robin
 * Hood's move and Medusa's gaze, and announces when the computer takes over a seat. AddHeroRows
 * picks the step and often tests its result, so that a step without a visible change is not
 * animated here. The public methods then find the figure, hero panel or fight label of the player
 * and start the picture there. Any of these can be absent, and the callback is then called at
 * once, because the game waits for it.
 */
namespace Client;

// The moments of the heroes' abilities.
public sealed partial class AnimationsController
{
    private const float HandOverPause = 1.5f;

    public void AnimateAliceSizeChange(SetAliceSizePAD? pad, Action? onFinished)
    {
        if (pad is null)
            onFinished?.Invoke();
        else
            AnimateChangeAliceSize(pad.OwnerPlayerId, pad.Size, onFinished);
    }

    /// <summary>Shows the size that Alice has after she has swapped it.</summary>
    public void AnimateAliceSizeChange(SwapAliceSizeEAD swap, Action? onFinished)
    {
        // The swap itself names no size, so the size is read from the game, which must have
        // carried out the swap already.
        var playerId = GameModel.GetEffectTargetPlayerID(swap);
        AnimateChangeAliceSize(playerId,
            GameplayHelper.Instance!.GetFighterSize(GameModel.Instance?.GetPlayerWithId(playerId)), onFinished);
    }

    /// <summary>Announces Robin Hood's move or Medusa's gaze. The other heroes have no such moment.</summary>
    public void AnimateSpecialAbility(int playerId, PlayerCharacterType hero, Action onFinished)
    {
        // Robin Hood's moment is a routine and needs Then for the callback, while Medusa's window
        // receives the callback itself.
        if (hero == PlayerCharacterType.RobinHoodPlayer)
            Start(Then(AnimateRobinSpecialAbilityIcon(playerId), onFinished));
        else if (hero == PlayerCharacterType.MedusaPlayer)
            Views.HeroSpecialAbilityWindow.Open(hero, onFinished);
        else
            onFinished();
    }

    public void AnimateIncreaseRage(IncreaseRageEAD? increase, Action onFinished) =>
        AnimateRage(GameModel.GetEffectTargetPlayerID(increase), onFinished);

    public void AnimateSpendRage(SpendRagePAD pad, Action onFinished)
    {
        RefreshConfirmAndSkipButtonInteractability();
        AnimateRage(pad.OwnerPlayerId, onFinished);
    }

    public void AnimateVigorAndCourageRage(VigorAndCourageCardPAD pad, Action onFinished) => AnimateRage(pad.OwnerPlayerId, onFinished);

    /// <summary>The token over the figure turns to the new personality.</summary>
    public void animateChangeJekyllAndHydePersonality(int playerId, JekyllAndHydePersonality personality, Action? onFinished)
    {
        // The icon is not waited for. The turning token ends the step, or the callback comes at
        // once when the player has no hero figure or the figure has no token.
        ShowAbilityIcon(playerId, SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(personality), PlayerCharacterType.JekyllHydePlayer);
        if (HeroFigureOf(playerId)?.GetJekyllAndHydeToken is { } token)
            token.RotateToPersonality(personality, onFinished);
        else
            onFinished?.Invoke();
    }

    /// <summary>Tells that the computer has taken over a seat, because its player has given up or let his time pass.</summary>
    public void AnimateChangePlayerType(ChangePlayerTypePAD_core pad, Action onFinished)
    {
        // There is nothing to tell when the seat goes to a type that is not AI, when no game
        // helper exists or when the player is unknown; the game goes on immediately.
        if (!pad.TypeToChangeTo.IsAI() || GameplayHelper.Instance is not { } helper
            || helper.GameModel.GetPlayerWithId(pad.PlayerIDToChange) is not { } player)
        {
            onFinished();
            return;
        }

        Views.Notify(helper.MultiplayerHelper.GetShownName(player), LanguageManager.GetLocalized("LKey_ConvertedToAIKey"));
        // The notice gets no callback, so a fixed pause of 1.5 seconds gives time to read it.
        Start(CallAfter(HandOverPause, onFinished));
    }

    private void AddHeroRows()
    {
        Row<ChangePlayerTypePAD_core>((pad, show) => AnimateChangePlayerType(pad, show.Finish));
        // The same step serves other damage effects too; the test lets through those that come
        // from Medusa's ability.
        Row<SelectFighterToDealDamagePAD>(
            (_, show) => ActionHelper.IsActionFromSpecialAbility(show.LastDone?.EAD, PlayerCharacterType.MedusaPlayer),
            (pad, show) => AnimateSpecialAbility(pad.OwnerPlayerId, PlayerCharacterType.MedusaPlayer, show.Finish), "Medusa's gaze");
        Row<StartMovementTriggerPAD>((_, show) => show.Model.GetFirstExpected() is StartMovementEAD && IsRobinsMove(show),
            (pad, show) => AnimateSpecialAbility(pad.OwnerPlayerId, PlayerCharacterType.RobinHoodPlayer, show.Finish), "Robin Hood's move");
        Row<SetAliceSizePAD>((pad, show) => AnimateAliceSizeChange(pad, show.Finish));
        // The test also protects the cast in the action, which would throw for a step of another
        // type.
        Row<SwapAliceSizePAD>((_, show) => show.LastDone?.EAD is SwapAliceSizeEAD,
            (_, show) => AnimateAliceSizeChange((SwapAliceSizeEAD)show.LastDone!.EAD, show.Delayed));
        Row<IncreaseRagePAD>((_, show) => AnimateIncreaseRage(show.LastDone?.EAD as IncreaseRageEAD, show.Finish));
        Row<SpendRagePAD>((pad, show) => AnimateSpendRage(pad, show.Finish));
        Row<VigorAndCourageCardPAD>((pad, show) => AnimateVigorAndCourageRage(pad, show.Delayed));
        // A choice that leaves the personality as it was has no matching result, so the row does
        // not apply and the token stays still.
        Row<SelectJekyllAndHydePersonalityPAD>((_, show) => PersonalityChangeOf(show) is not null, (pad, show) =>
            animateChangeJekyllAndHydePersonality(pad.OwnerPlayerId, pad.NewPersonality, show.Finish));
        // The new personality comes from the result of the step and not from the pad. The test has
        // just found that result, which is why the action may rely on it.
        Row<SwapJekyllHydePersonalityPAD>((_, show) => PersonalityChangeOf(show) is not null, (pad, show) =>
            animateChangeJekyllAndHydePersonality(pad.OwnerPlayerId, PersonalityChangeOf(show)!.NewPersonality, show.Finish));
    }

    private static bool IsRobinsMove(AnimationShow show) =>
        ActionHelper.IsActionFromSpecialAbility(show.LastDone?.EAD, PlayerCharacterType.RobinHoodPlayer);

    /// <summary>None when the doctor chose to stay who he was.</summary>
    private static ChangeJekyllAndHydePersonalityRAD? PersonalityChangeOf(AnimationShow show) =>
        show.LastDone?.Results.OfType<ChangeJekyllAndHydePersonalityRAD>()
            .LastOrDefault(change => change.NewPersonality != change.OldPersonality);

    private Routine AnimateRobinSpecialAbilityIcon(int playerId)
    {
        const PlayerCharacterType Robin = PlayerCharacterType.RobinHoodPlayer;
        var popUp = Views.HeroSpecialAbilityWindow;
        var isLocal = playerId == LocalPlayerId;
        Views.UpperTooltipsController.Hide();
        // The window and camera must be out of the way before the pop-up opens, since the move
        // takes place on the board.
        yield return Wait.Inner(MakeRoomForMove());
        if (isLocal)
        {
            // The strip is prepared before the pop-up opens, so that the icon has a place to fly
            // to. For other players' moves the strip stays as it is and no icon is handed over.
            FightStrip.SetText(GameplayHelper.Instance!.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out _), playerId, true);
            FightStrip.Message.ShowCharacerAbilityIcon(Robin, false, false);
        }

        yield return WaitFor(closed => popUp.Open(Robin, closed, isLocal ? HandIconToStrip : null));

        // Position and size are read when the pop-up calls this, not when it opens, so the flight
        // starts where the icon is at that moment.
        void HandIconToStrip() =>
            FightStrip.Message.ShowCharacerAbilityIconWithAnimation(Robin, true, popUp.GetHeroIconWorldPos(), popUp.GetHeroIconSize());
    }

    private void AnimateChangeAliceSize(int playerId, AliceSize size, Action? done)
    {
        // Without a real size, or without a hero figure that can change its size, the step ends
        // here and the icon is left alone too.
        if (size == AliceSize.NoType || HeroFigureOf(playerId)?.ChangeModelSizeAnimation is not { } figure)
        {
            done?.Invoke();
            return;
        }

        ShowAbilityIcon(playerId, SpritesManager.GetAliceAbilitySprite(size), PlayerCharacterType.AlicePlayer);
        figure.SetSize(size, true, done);
    }

    /// <summary>The fire burns on by itself: nobody waits for it.</summary>
    private void AnimateRage(int playerId, Action done)
    {
        // An unknown player shows no fire, but done is still called below.
        if (GameModel.Instance?.GetPlayerWithId(playerId) is { } player)
        {
            Views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)?.AnimateRangeChange(player);
            OpenLabelOf(player.Id)?.HeroSpecialAbilityIcon.StartBeowulfRageAnimation(player);
        }

        done();
    }

    private void ShowAbilityIcon(int playerId, Sprite? icon, PlayerCharacterType hero)
    {
        RefreshConfirmAndSkipButtonInteractability();
        // The bar of the current hero panel belongs to the local player, so it changes for him
        // alone. The label in the fight window follows for either side, provided that the window
        // is open.
        if (playerId == LocalPlayerId)
            Views.HeroesPanelController.CurrentHeroPanel.HeroPanelBarController.ForceSetPlayerAbilityIconWithAnimation(icon, hero);
        OpenLabelOf(playerId)?.HeroSpecialAbilityIcon.ForceSetPlayerAbilityIconWithAnimation(icon, hero);
    }

    /// <summary>
    /// A closed or half minimized window gives null, and the callers then skip the label.
    /// </summary>
    private FightWindowLabel? OpenLabelOf(int playerId) => IsFightWindowOpen ? FightWindow.GetLabelOf(playerId) : null;

    /// <summary>
    /// Sidekicks belong to the same player, so the type is tested as well. The result is null when
    /// the player has no hero figure on the board.
    /// </summary>
    private FighterController? HeroFigureOf(int playerId) => _board.FighterControllers
        .FirstOrDefault(figure => figure.FighterType == FighterType.Hero && figure.FighterModel.fighterID.PlayerID == playerId);
}
