namespace Client;

/// <summary>Tells in the player's language what the game asks for, why a card would be wasted, and how a value comes about.</summary>
public sealed partial class HintHelper(GameplayHelper helper)
{
    private const float endTurnDelay = 2, actionHintDelay = 4;
    private const string passActionToOtherPlayerKey = "LKey_Pass Action To Other Player";

    /// <summary>Cards whose own text says best what is asked, at the moment when it does.</summary>
    private static readonly (PlayerCharacterType Hero, TimingType Timing, int[] Cards)[] cardsWithOwnTooltips =
    [
        (PlayerCharacterType.AlicePlayer, TimingType.Scheme, [2]),
        (PlayerCharacterType.AlicePlayer, TimingType.FightAfter, [4, 5, 12, 14]),
        (PlayerCharacterType.KingArthurPlayer, TimingType.Scheme, [2]),
        (PlayerCharacterType.KingArthurPlayer, TimingType.FightAfter, [1, 5, 11, 12]),
        (PlayerCharacterType.MedusaPlayer, TimingType.FightAfter, [2, 4, 9]),
        (PlayerCharacterType.SinbadPlayer, TimingType.FightAfter, [4, 8, 12, 13]),
        (PlayerCharacterType.BeowulfPlayer, TimingType.FightAfter, [4, 5]),
        (PlayerCharacterType.BeowulfPlayer, TimingType.FightStart, [9]),
        (PlayerCharacterType.RobinHoodPlayer, TimingType.FightAfter, [10]),
        (PlayerCharacterType.SherlockHolmesPlayer, TimingType.Scheme, [0]),
    ];

    private readonly GameModel gameModel = helper.GameModel;

    public enum HintMessageType { Invalid, NotFound, SimpleFound, SetSpecialAbilityIcon, WithWaitAnimation }

    private FightData? Fight => gameModel.CurrentFightInfo;
    private SchemeInfo? Scheme => gameModel.CurrentSchemeInfo;
    private PlayerFightInfo? Winner => Fight?.WinnerID == Fight?.Defender?.FighterID.PlayerID ? Fight?.Defender : Fight?.Attacker;

    private bool IsRobinHoodsAbilityExpected =>
        helper.ExpectedActionsForLocalPlayer.Any(action =>
            ActionHelper.IsActionFromSpecialAbility(action, PlayerCharacterType.RobinHoodPlayer));

    public static string GetLocalizedBoardFieldHint() => Text("LKey_Invisible Mans Fog");

    /// <summary>Names the player's hero, and tells when nobody is there to answer for him.</summary>
    public string GetWaitMessage(int playerId) =>
        Text(helper.MultiplayerHelper.IsAway(playerId) ? "LKey_Wait Away" : "LKey_Wait", NameOf(playerId));

    /// <summary>The one hint for this moment: whom the game waits for, else what the played card says, else what is asked.</summary>
    public string GetLocalizedHintMessageForCurrentGameModelState(out HintMessage message)
    {
        var first = gameModel.GetFirstExpected();
        if (FindAwaitedPlayer(first) is { } awaited)
            return WaitFor(awaited, first, out message);

        var ofCard = GetLocalizedMessageBasedOnCardPlayed(out message);
        if (ofCard.Length == 0 || first is FinishFightEAD)
            return GetLocalizedHintMessageBasedOnExpectedAction(first, out message);
        if (first is not null && FindOtherPlayerOf(first) is not null)
            return WordsOf(message.playerId, ofCard, message);
        return first is ConfirmPassActionToOtherPlayerEAD ? $"{ofCard}\n{Text(passActionToOtherPlayerKey)}" : ofCard;
    }

    /// <summary>The effect of the card that is being played, for the cards that have their own hint; else an empty text.</summary>
    public string GetLocalizedMessageBasedOnCardPlayed(out HintMessage message)
    {
        message = new HintMessage { Type = HintMessageType.NotFound, playerId = gameModel.GetFirstExpectedOwnerId() };
        // After these a player is asked by his opponent's card, not by his own.
        var card = Fight is not null && gameModel.Timeline.GetLastPerformedAction()
            is not (SelectCardToDiscardTriggerPAD or InvisibleManConfoundTriggerPAD or MakeChoiceDiscardOrLetMoveFogsPAD)
            ? FightCardOf(message.playerId)
            : Scheme?.CardID ?? CardID.Invalid;
        var moment = Fight?.CurrentPhase ?? TimingType.Scheme;
        var hero = HeroOf(card.PlayerID);
        if (!cardsWithOwnTooltips.Any(own => own.Hero == hero && own.Timing == moment && own.Cards.Contains(card.IndexAtDeck))
            || gameModel.CardManager.GetCardWithIdOrNULL(card)?.GetEffectsOfTimming(moment) is not [_, ..]
            || IsRobinHoodsAbilityExpected)
            return "";

        message.playerId = card.PlayerID;
        return Found(CardDescriptionBuilder.GetCardDescription(hero.ToDeckID(), card.IndexAtDeck, moment, false, key => Text(key)),
            message);
    }

    /// <summary>The hint for an action, among all that the local player may answer now.</summary>
    public string GetLocalizedHintMessageBasedOnExpectedAction(ExpectedActionData_core? action, out HintMessage message)
    {
        message = new HintMessage { Type = HintMessageType.NotFound, playerId = action?.OwnerPlayerId ?? -1 };
        // While one of several fighters is hurt, the damage to the next one is expected already.
        var expected = action is DealDamageEAD ? [] : helper.ExpectedActionsForLocalPlayer;
        var text = getHintMessageBasedOnExpecteedActionsList(action is null ? expected : [.. expected, action], message);
        if (action is null || message.playerId == helper.GetLocalPlayerID() || TellsWhatHappens(action)
            || FindOtherPlayerOf(action) is not { } other)
            return text;

        // What another player is asked would read as an order. The plate also stays between his steps, where there are no words.
        var maySayNothing = Fight is not null || gameModel.IsTutorialMode;
        return text.Length == 0 && maySayNothing ? text : WaitFor(other, action, out message);
    }

    public string GetMessageForTakenCard(int taker, CardID card) => Text("LKey_Discards Your Card",
        NameOf(taker),
        LocalizationHelper.GetLocalizedCardName(gameModel.CardManager.GetCardWithIdOrNULL(card), gameModel));

    public string GetLocalizedMessageForShowFightSummaryWinner() =>
        Fight is null ? "" : ForHurtWinner() ?? Text("LKey_Combat Winner", NameOf(Winner?.FighterID ?? FighterID.Invalid));

    /// <summary>A line for each fighter who has lost health to effects, but for what the caption tells.</summary>
    public string GetLocalizedMessageForLossesToEffects()
    {
        if (Fight is null)
            return "";
        var told = FindLoserInCaption();
        return string.Join('\n', LossesToEffects().Where(loss => loss.Fighter != told || loss.IsDeadly).Select(TellLoss));
    }

    private static string Text(string key, params object[] values) =>
        LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, values);

    /// <summary>No key, no text.</summary>
    private static string TextOrNothing(string? key) => key is null ? "" : Text(key);

    private static string Found(string text, HintMessage message)
    {
        if (text.Length > 0 && message.Type == HintMessageType.NotFound)
            message.Type = HintMessageType.SimpleFound;
        return text;
    }

    private static bool TellsWhatHappens(ExpectedActionData_core action) =>
        action is DealDamageEAD or RecoverHealthEAD or CancelAllOponentFightEffectsEAD or ShowFightSummaryEAD or FinishFightEAD
            or IgnoreOpponentsCardsValueEAD or DiscardRandomCardFromHandAndBoostOwnerBattleEAD
            or IncreaseCurrentCombatValueByOpponentBoostEAD or IncreaseCombatValueForEachSidekickInOpponentZoneEAD
            or EndGameEAD;

    /// <param name="question">What he is asked.</param>
    private string WaitFor(int playerId, ExpectedActionData_core? question, out HintMessage message)
    {
        message = new HintMessage { Type = HintMessageType.WithWaitAnimation, playerId = playerId };
        return question is DoMyBiddingCardTriggerEAD or SelectNewAttackCardForOpponentEAD && Fight?.PlayerID == helper.GetLocalPlayerID()
            ? Text("LKey_Chooses Your Attack", NameOf(playerId))
            : GetWaitMessage(playerId);
    }

    /// <summary>What a card says to its player. Anybody else would take it for an order, so there the player's name stands first.</summary>
    private string WordsOf(int playerId, string text, HintMessage message)
    {
        message.playerId = playerId;
        if (text.Length == 0 || playerId == helper.GetLocalPlayerID() || HeroOf(playerId) == PlayerCharacterType.Invalid)
            return text;
        message.Type = HintMessageType.WithWaitAnimation;
        return Text("LKey_Title And Text", NameOf(playerId), text);
    }

    private int? FindAwaitedPlayer(ExpectedActionData_core? first) =>
        first is null || helper.Controller is { ProceedingReplay: true } or { AIOrNotLocalPlayerProceedingItsTurn: true }
            ? null
            : FindOtherPlayerOf(first);

    private int? FindOtherPlayerOf(ExpectedActionData_core action)
    {
        if (action.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>())
            return null;
        var target = GameModel.GetEffectTargetPlayerID(action);
        return target != helper.GetLocalPlayerID() && HeroOf(target) != PlayerCharacterType.Invalid ? target : null;
    }

    private PlayerCharacterType HeroOf(int playerId) =>
        gameModel.GetPlayerWithId(playerId)?.PlayerCharacterType ?? PlayerCharacterType.Invalid;

    private Named NameOf(int playerId) => LocalizationHelper.NameHero(gameModel.GetPlayerWithId(playerId));

    private Named NameOf(FighterID fighter) => LocalizationHelper.NameFighter(fighter, gameModel);

    private CardID FightCardOf(int playerId) => gameModel.GetFightSideOf(playerId)?.SelectedCardID ?? CardID.Invalid;

    /// <summary>The scheme that is being played, as its hero and its number in his deck.</summary>
    private (PlayerCharacterType Hero, int Card) PlayedScheme() =>
        Scheme is { } scheme ? (HeroOf(scheme.CardID.PlayerID), scheme.CardID.IndexAtDeck) : (PlayerCharacterType.Invalid, -1);

    private CardsHelper.SpecialCard SpecialScheme() => helper.CardsHelper.GetSpecialCardType(Scheme?.CardID ?? CardID.Invalid);

    /// <summary>How a hint is to be shown.</summary>
    public sealed class HintMessage
    {
        public HintMessageType Type { get; set; }

        /// <summary>The player whom the hint concerns; -1 for nobody.</summary>
        public int playerId { get; set; }

        /// <summary>Seconds before it is shown: who knows what to do is not told.</summary>
        public float delay { get; set; }

        /// <summary>The hero whose ability icon stands beside the text.</summary>
        public object? Data { get; set; }

        internal void ShowAbilityOf(PlayerCharacterType hero)
        {
            Type = HintMessageType.SetSpecialAbilityIcon;
            Data = hero;
        }
    }
}
