/*
 * Recognises the cards that need their own treatment on screen by two facts: the hero of the
 * player who owns the card, and the card's position in that hero's deck. GetSpecialCardType pairs
 * the two and looks them up in a table, while IsSchemeOption asks the card's own scheme effects
 * instead. Nothing is cached here, so each answer follows the game model as it stands at the time
 * of the call.
 */
namespace Client;

/// <summary>Knows the few cards that the screen treats in a way of their own.</summary>
public sealed class CardsHelper(GameModel gameModel)
{
    /// <summary>
    /// Invalid comes first, so it is also the default value, and it stands for a card without
    /// special treatment.
    /// </summary>
    public enum SpecialCard
    {
        Invalid,
        EatMe,
        TheLadyOfTheLake,
        GoldenDrinkingHorn,
        Skirmish,
        TheAncientHeirloom,
        AGrimmTale,
        IntoTheWoods,
        NeverLeaveThePath,
        JackalopeHorns,
        WingedFrenzy,
        StealFromTheRich,
        CalmingReseach,
        StrangeCase,
        RaveningSeduction,
        Prophecy,
        Lurking,
        IntoThinAir,
        AdministerAid,
    }

    /// <returns>The first player with this deck; -1 when nobody has it.</returns>
    public int GeneralHeroIdToPlayerId(int deckId) =>
        gameModel.Players.FirstOrDefault(player => player.PlayerCharacterType.ToDeckID() == deckId)?.Id ?? -1;

    /// <summary>
    /// The index alone says nothing: 10 is WingedFrenzy for Medusa, Skirmish for Bigfoot and
    /// StrangeCase for Jekyll and Hyde. A table row therefore has to name both hero and index, and
    /// it must be changed together with the order of the cards in that deck. Pairs that aren't
    /// listed give Invalid.
    /// </summary>
    public SpecialCard GetSpecialCardType(CardID card) => (HeroOf(card), card.IndexAtDeck) switch
    {
        (PlayerCharacterType.AlicePlayer, 2) => SpecialCard.EatMe,
        (PlayerCharacterType.MedusaPlayer, 10) => SpecialCard.WingedFrenzy,
        (PlayerCharacterType.KingArthurPlayer, 8) => SpecialCard.Prophecy,
        (PlayerCharacterType.KingArthurPlayer, 15) => SpecialCard.TheLadyOfTheLake,
        (PlayerCharacterType.BeowulfPlayer, 3) => SpecialCard.GoldenDrinkingHorn,
        (PlayerCharacterType.BeowulfPlayer, 7) or (PlayerCharacterType.BigfootPlayer, 10) => SpecialCard.Skirmish,
        (PlayerCharacterType.BeowulfPlayer, 8) => SpecialCard.TheAncientHeirloom,
        (PlayerCharacterType.LittleRedPlayer, 0) => SpecialCard.AGrimmTale,
        (PlayerCharacterType.LittleRedPlayer, 1) => SpecialCard.IntoTheWoods,
        (PlayerCharacterType.LittleRedPlayer, 3) => SpecialCard.NeverLeaveThePath,
        (PlayerCharacterType.RobinHoodPlayer, 9) => SpecialCard.StealFromTheRich,
        (PlayerCharacterType.SherlockHolmesPlayer, 0) => SpecialCard.AdministerAid,
        (PlayerCharacterType.DraculaPlayer, 11) => SpecialCard.RaveningSeduction,
        (PlayerCharacterType.JekyllHydePlayer, 0) => SpecialCard.CalmingReseach,
        (PlayerCharacterType.JekyllHydePlayer, 10) => SpecialCard.StrangeCase,
        (PlayerCharacterType.InvisibleManPlayer, 6) => SpecialCard.IntoThinAir,
        (PlayerCharacterType.InvisibleManPlayer, 7) => SpecialCard.Lurking,
        _ => SpecialCard.Invalid,
    };

    /// <summary>The scheme lets its player choose among options.</summary>
    public bool IsSchemeOption(CardID card) =>
        gameModel.CardManager.GetCardWithIdOrNULL(card)?.GetEffectsOfTimming(TimingType.Scheme)
            .Exists(effect => effect.ExpectedToInvoke.GetType() == typeof(SelectOptionsFromListEAD)) == true;

    /// <summary>
    /// Takes PlayerID as a position in Players, not as a value to match against Id. A position
    /// outside the list gives Invalid, which no row of the table names, so such a card counts as
    /// ordinary.
    /// </summary>
    private PlayerCharacterType HeroOf(CardID card) =>
        gameModel.Players.ElementAtOrDefault(card.PlayerID)?.PlayerCharacterType ?? PlayerCharacterType.Invalid;
}
