/*
 * Finds the localisation key of a warning for a card or option that would be wasted or would hurt
 * the player's own side. For a card, three finders are asked in turn and the first key wins:
 * FindWarning goes by hero and card index, FindCost by the harm to the player's own fighters,
 * FindPartInVain by the scheme under way. Both tooltip methods end in Warn, where a null key means
 * that there is nothing to warn of. The two static methods only map an AnswerCost to a key and
 * need no helper instance.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

// Why a card would do nothing, or hurt the one who plays it.
public sealed partial class HintHelper
{
    private const string ExhaustedKey = "LKey_Exhausted Warning", HurtAllyKey = "LKey_Hurt Ally Warning",
        NobodyReturnsKey = "LKey_2_10_Help_Warning";
    /// <summary>
    /// YouAreAtMaxHealthKey serves the looking glass, one arm of FindWarning and the healing part
    /// in FindPartInVain, so a change of its text shows in all three.
    /// </summary>
    private const string YouAreAtMaxHealthKey = "LKey_Maximum Health Warning", AliceIsDefeatedKey = "LKey_Alice Is Defeated Warning",
        VanishWarning = "LKey_11_13_Warning";

    /// <summary>The note beside an answer that hurts the player's own fighters.</summary>
    public static string? GetKeyOfCost(AnswerCost cost) => cost.Cause switch
    {
        CostCause.Exhaustion => cost.DefeatsHero ? "LKey_Exhausted Loss Warning" : ExhaustedKey,
        CostCause.Effect => cost.DefeatsHero ? "LKey_Own Loss Warning" : HurtAllyKey,
        CostCause.Maneuver => "LKey_Hyde Maneuver Damage",
        _ => null,
    };

    /// <summary>The question before an answer that defeats the player's own hero.</summary>
    public static string GetKeyOfLoss(AnswerCost cost) => cost.Cause switch
    {
        CostCause.Maneuver => "LKey_Hyde Warning",
        CostCause.Effect => "LKey_Own Effect Question",
        _ when cost.IsAfterCombat => "LKey_Exhaustion After Combat Question",
        _ => "LKey_Exhaustion Question",
    };

    /// <summary>
    /// An unknown player, or a scheme of which only the finish is left, gives false and an empty
    /// text. A null from FindWarning does not end the search: when Beowulf's card 6 strikes only
    /// opponents, that arm returns null and FindCost is still asked.
    /// </summary>
    public bool GetWarningTooltipForCardIfExist(CardID card, out string text) => Warn(
        _gameModel.GetPlayerWithId(card.PlayerID) is { } player && !HasDoneItsWork(card)
            ? FindWarning(player, card.IndexAtDeck) ?? FindCost(card) ?? FindPartInVain(card)
            : null,
        out text);

    /// <param name="chosen">The options that are ticked already.</param>
    /// <param name="option">0 draws cards, 1 heals Alice, 2 moves her.</param>
    /// <param name="open">What the options do.</param>
    public bool GetWarningTooltipForLookingGlass(IReadOnlyList<int>? chosen, int option,
        IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> open, int playerId, out string text)
    {
        var player = _gameModel.GetPlayerWithId(playerId);
        // The first hero in the list counts as Alice. She is null when the player is unknown or
        // has no heroes.
        var alice = player?.Heroes is [var hero, ..] ? hero : null;
        // Comparisons with null are false, so without Alice options 1 and 2 give no warning. At 0
        // of 13 health, option 1 fails the first test and reaches the one for defeat. Option 2
        // warns only if a list of ticked options is given and healing is not in it. Option 0 needs
        // an entry at open[0].
        return Warn(option switch
        {
            0 => GetKeyOfCost(AnswerCost.OfEffects(_gameModel, playerId, open[0])),
            1 when alice?.HitPointsLeft >= alice?.MaxHitPoints => YouAreAtMaxHealthKey,
            1 when alice?.HitPointsLeft < 1 => AliceIsDefeatedKey,
            2 when chosen?.Contains(1) == false && alice?.HitPointsLeft < 1 => AliceIsDefeatedKey,
            _ => null,
        }, out text);
    }

    /// <summary>
    /// The result is true exactly when there is a key; otherwise the text is empty, never null.
    /// </summary>
    private static bool Warn(string? key, out string text)
    {
        text = TextOrNothing(key);
        return key is not null;
    }

    /// <summary>
    /// The card is its index in the deck, which means something only together with the character,
    /// so the two are matched as a pair. Null says that no arm applied, or that the arm found
    /// nothing to warn of.
    /// </summary>
    private string? FindWarning(Player player, int card)
    {
        // The limits differ by card: King Arthur's card 8 warns with 0 or 1 cards left, Jekyll and
        // Hyde's card 10 only with 0.
        var cardsLeft = player.Deck.CardsOnDrawPile.Count;
        // A hero who is off the board counts as null here, which switches off the arms that
        // measure range and the one that compares Dracula's health.
        var hero = _gameModel.GetHeroOfPlayerID(player.Id) is { IsOnBoard: true } standing ? standing : null;
        // The first matching arm wins, so the order matters. For the Invisible Man's card 11,
        // "nobody in range" is tested before "no opponent in range"; whoever is left for the
        // second arm has somebody in range, but no opponent, hence the key for hurting an ally. A
        // guard after "or" covers both patterns before it. Sherlock Holmes's card 9 is only in the
        // vanish arm, so empty hands bring no warning for it.
        return (player.PlayerCharacterType, card) switch
        {
            (MedusaPlayer, 0) when !_gameModel.HasAnyOpponentAtHeroArea(player) => "LKey_2_00_Warning",
            (DraculaPlayer, 1) when hero?.HitPointsLeft >= hero?.MaxHitPoints && !GameModel.HasAnyDeadSidekicks(player) =>
                "LKey_9_01_Warning",
            (KingArthurPlayer, 8) when cardsLeft < 2 => "LKey_1_08_Warning",
            (KingArthurPlayer, 15) when player.cardInHand.Contains(new CardID(player.Id, Excalibur, 0)) => "LKey_1_15_Warning",
            (BeowulfPlayer, 3) when helper.GetFighterRage(player) <= 0 => "LKey_No Rage To Spend",
            (BeowulfPlayer, 6) => _gameModel.GetFightersThatWiilBeDealtDamageFromRemnantOfValor(player.Id) switch
            {
                [] => "LKey_4_06_Warning",
                var struck => struck.Exists(fighter => fighter.PlayerID == player.Id) ? HurtAllyKey : null,
            },
            (BeowulfPlayer, 11) or (SherlockHolmesPlayer, 1 or 6 or 9) when ShouldShowVanishWarning(player) => VanishWarning,
            (BeowulfPlayer, 11) or (SherlockHolmesPlayer, 1 or 6) when _gameModel.GetOpponentsInPlay(player.Id)
                .All(opponent => _gameModel.Players[opponent].cardInHand.Count == 0) => "LKey_Nobody Holds Cards Warning",
            (LittleRedPlayer, 0) when player.Heroes is [var red, ..] && red.HitPointsLeft >= red.MaxHitPoints => YouAreAtMaxHealthKey,
            // With a knife in the basket, that scheme only hurts.
            (LittleRedPlayer, 3) when _gameModel.GetLittleRedBasketItem(player) == LittleRedBasketItem.Knife
                && !_gameModel.HasAnyOpponentAtHeroArea(player) => "LKey_No Opponents In Your Zone",
            (DraculaPlayer, 10) when hero is not null && !_gameModel.HasAnyOpponentInRange(hero) => "LKey_9_10_Warning",
            (InvisibleManPlayer, 8) when !helper.GetIsOnTheFog(player) => "LKey_11_08_Warning",
            (InvisibleManPlayer, 8) when _gameModel.GetOpponentsOnFog(player).Count == 0 => "LKey_Nobody In The Fog Warning",
            (JekyllHydePlayer, 10) when cardsLeft == 0 => "LKey_10_10_Warning",
            (JekyllHydePlayer, 6 or 10) or (InvisibleManPlayer, 11) when hero is not null && !_gameModel.HasAnyoneInRange(hero) =>
                "LKey_11_11_Warning",
            (InvisibleManPlayer, 11) when hero is not null && !_gameModel.HasAnyOpponentInRange(hero) => HurtAllyKey,
            _ => null,
        };
    }

    /// <summary>Nothing more is to be told of such a scheme.</summary>
    private bool HasDoneItsWork(CardID card) =>
        _gameModel.CurrentSchemeInfo?.CardID == card && _gameModel.GetFirstExpected() is FinishSchemeEAD;

    /// <summary>For a scheme that waits to be carried out. What it does tells why nothing would come of it.</summary>
    private string? FindPartInVain(CardID card)
    {
        if (_gameModel.CurrentSchemeInfo?.CardID != card)
            return null;
        // A scheme that is in vain as a whole is told before its parts are looked at. Of several
        // parts in vain only the first picks the key, and with none the result is null.
        return AnswerCost.IsSchemeInVain(_gameModel)
            ? "LKey_In Vain Warning"
            : AnswerCost.FindPartsInVain(_gameModel).FirstOrDefault() switch
            {
                null => null,
                RecoverHealthTriggerEAD => YouAreAtMaxHealthKey,
                RespawnSidekickTriggerEAD => NobodyReturnsKey,
                _ => "LKey_Part In Vain Warning",
            };
    }

    /// <summary>
    /// The condition covers the whole "&amp;&amp;" expression: a scheme under way whose timeline
    /// holds no ProceedSchemeEAD has no cost to tell. For a card that is not the current scheme the
    /// cost is worked out in any case.
    /// </summary>
    private string? FindCost(CardID card) => _gameModel.CurrentSchemeInfo?.CardID == card
        && !_gameModel.Timeline.ExpectedActions.Any(step => step.EAD is ProceedSchemeEAD)
            ? null
            : GetKeyOfCost(AnswerCost.OfCard(_gameModel, card));

    /// <summary>
    /// True only with exactly one opponent in play whose first hero carries the InvisibleTag. With
    /// two opponents the list pattern fails and the answer is false.
    /// </summary>
    private bool ShouldShowVanishWarning(Player player) =>
        _gameModel.GetOpponentsInPlay(player.Id) is [var only]
        && _gameModel.GetPlayerWithId(only)?.Heroes is [var hero, ..] && hero.HasComponentOfType<InvisibleTag>();
}
