using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

// Why a card would do nothing, or hurt the one who plays it.
public sealed partial class HintHelper
{
    private const string ExhaustedKey = "LKey_Exhausted Warning", HurtAllyKey = "LKey_Hurt Ally Warning",
        NobodyReturnsKey = "LKey_2_10_Help_Warning";
    private const string youAreAtMaxHealthKey = "LKey_Maximum Health Warning", aliceIsDefeatedKey = "LKey_Alice Is Defeated Warning",
        vanishWarning = "LKey_11_13_Warning";

    public bool GetWarningTooltipForCardIfExist(CardID card, out string text) =>
        Warn(gameModel.GetPlayerWithId(card.PlayerID) is { } player ? FindWarning(player, card.IndexAtDeck) : null, out text);

    /// <param name="chosen">The options that are ticked already.</param>
    /// <param name="option">0 draws cards, 1 heals Alice, 2 moves her.</param>
    public bool GetWarningTooltipForLookingGlass(IReadOnlyList<int>? chosen, int option, int playerId, out string text)
    {
        var player = gameModel.GetPlayerWithId(playerId);
        var alice = player?.Heroes is [var hero, ..] ? hero : null;
        return Warn(option switch
        {
            0 when player?.Deck.CardsOnDrawPile.Count <= 1 => ExhaustedKey,
            1 when alice?.HitPointsLeft >= alice?.MaxHitPoints => youAreAtMaxHealthKey,
            1 when alice?.HitPointsLeft < 1 => aliceIsDefeatedKey,
            2 when chosen?.Contains(1) == false && alice?.HitPointsLeft < 1 => aliceIsDefeatedKey,
            _ => null,
        }, out text);
    }

    public bool GetWarningTooltipForCodedNotes(int playerId, out string text) =>
        Warn(gameModel.GetPlayerWithId(playerId)?.Deck.CardsOnDrawPile.Count switch
        {
            0 => ExhaustedKey,
            1 or 2 => "LKey_11_00_Warning",
            _ => null,
        }, out text);

    private static bool Warn(string? key, out string text)
    {
        text = TextOrNothing(key);
        return key is not null;
    }

    private string? FindWarning(Player player, int card)
    {
        var cardsLeft = player.Deck.CardsOnDrawPile.Count;
        var hero = gameModel.GetHeroOfPlayerID(player.Id) is { IsOnBoard: true } standing ? standing : null;
        return (player.PlayerCharacterType, card) switch
        {
            (SinbadPlayer, 7) when cardsLeft < 3 => ExhaustedKey,
            (AlicePlayer, 1) when cardsLeft < 2 => ExhaustedKey,
            (MedusaPlayer, 0) when !gameModel.HasAnyOpponentAtHeroArea(player) => "LKey_2_00_Warning",
            (MedusaPlayer, 10) or (DraculaPlayer, 1) when !GameModel.HasAnyDeadSidekicks(player) => NobodyReturnsKey,
            (KingArthurPlayer, 8) when cardsLeft < 2 => "LKey_1_08_Warning",
            (BeowulfPlayer, 3) when helper.GetFighterRage(player) <= 0 => "LKey_No Rage To Spend",
            (BeowulfPlayer, 6) when gameModel.GetFightersThatWiilBeDealtDamageFromRemnantOfValor(player.Id)
                .Exists(fighter => fighter.PlayerID == player.Id) => HurtAllyKey,
            (BeowulfPlayer, 11) or (SherlockHolmesPlayer, 1 or 6 or 9) when shouldShowVanishWarning(player) => vanishWarning,
            (LittleRedPlayer, 0) when player.Heroes is [var red, ..] && red.HitPointsLeft >= red.MaxHitPoints => youAreAtMaxHealthKey,
            // With a knife in the basket, that scheme only hurts.
            (LittleRedPlayer, 3) when gameModel.GetLittleRedBasketItem(player) == LittleRedBasketItem.Knife
                && !gameModel.HasAnyOpponentAtHeroArea(player) => "LKey_No Opponents In Your Zone",
            (LittleRedPlayer, 3) when gameModel.GetLittleRedBasketItem(player) == LittleRedBasketItem.Wolfsbane && cardsLeft < 3 =>
                ExhaustedKey,
            (DraculaPlayer, 10) when hero is not null && !gameModel.HasAnyOpponentInRange(hero) => "LKey_9_10_Warning",
            (InvisibleManPlayer, 8) when !helper.GetIsOnTheFog(player) => "LKey_11_08_Warning",
            (InvisibleManPlayer, 8) when gameModel.GetOpponentsOnFog(player).Count == 0 => "LKey_Nobody In The Fog Warning",
            (InvisibleManPlayer, 11) when hero is not null && !gameModel.HasAnyoneInRange(hero) => "LKey_11_11_Warning",
            (InvisibleManPlayer, 11) when hero is not null && !gameModel.HasAnyOpponentInRange(hero) => HurtAllyKey,
            _ => null,
        };
    }

    private bool shouldShowVanishWarning(Player player) =>
        gameModel.GetOpponentsInPlay(player.Id) is [var only]
        && gameModel.GetPlayerWithId(only)?.Heroes is [var hero, ..] && hero.HasComponentOfType<InvisibleTag>();
}
