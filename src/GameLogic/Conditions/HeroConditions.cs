/*
 * Conditions that ask about the state of particular heroes: rage, the basket, the distance to a
 * sidekick and the personality. CardEffectConditions makes them from printed conditions, and
 * GameCondition passes each question on to the protected method here. They look the state up anew
 * at each question and keep only their parameters. Describe passes those parameters through
 * StateFields and stores what comes back, so a new parameter needs a line there too.
 */
namespace Orvane.Logic;

/// <summary>The player's fighter on the board has at least so much rage.</summary>
public sealed class HasRage(int rage, int playerId) : GameCondition
{
    /// <summary>
    /// The lowest rage that is enough: with a bound of 2, rage 2 passes and rage 1 fails.
    /// </summary>
    public int Rage { get; private set; } = rage;
    public int PlayerId { get; private set; } = playerId;

    public override void Describe(StateFields f)
    {
        Rage = f.Value(nameof(Rage), Rage);
        PlayerId = f.Value(nameof(PlayerId), PlayerId);
    }

    protected override bool IsConditionFulfilled(GameModel game)
    {
        // An unknown player yields an empty list, so the loop is skipped and the condition fails.
        foreach (var fighter in game.GetPlayerWithId(PlayerId)?.GetAllFighterOnBoard() ?? [])
        {
            // The first fighter with a rage component decides alone; later ones are not looked at,
            // even when this one has too little.
            if (fighter.GetFirstComponentOfType<RageComponent>() is { } component)
                return component.Rage >= Rage;
        }

        // Without a raging fighter the answer is false even for a bound of 0.
        return false;
    }
}

/// <summary>Little Red's basket holds the item. A wild basket holds every item.</summary>
public sealed class CurrentLittleRedBasketEquals(LittleRedBasketItem basket) : GameCondition
{
    public LittleRedBasketItem requiredBasket { get; private set; } = basket;

    public override void Describe(StateFields f) => requiredBasket = f.Value(nameof(requiredBasket), requiredBasket);

    protected override bool IsConditionFulfilled(GameModel game) => IsInBasket(game, requiredBasket);

    /// <summary>
    /// Compares bits: all bits of the item must be set in the basket, which may hold others
    /// besides. The basket belongs to the Little Red player, whoever owns the card.
    /// </summary>
    internal static bool IsInBasket(GameModel game, LittleRedBasketItem item) =>
        (game.GetLittleRedBasketItem(game.GetPlayerOfType(PlayerCharacterType.LittleRedPlayer)) & item) == item;
}

/// <summary>Little Red's basket doesn't hold the item.</summary>
public sealed class CurrentLittleRedBasketDoesNotEqual(LittleRedBasketItem basket) : GameCondition
{
    public LittleRedBasketItem forbiddenBasket { get; private set; } = basket;

    public override void Describe(StateFields f) => forbiddenBasket = f.Value(nameof(forbiddenBasket), forbiddenBasket);

    /// <summary>
    /// Negates the shared test, so the two basket conditions give opposite answers for the same
    /// item.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) => !CurrentLittleRedBasketEquals.IsInBasket(game, forbiddenBasket);
}

/// <summary>The owner's hero stands next to his first living sidekick.</summary>
public sealed class AreHeroAndSidekickInMeeleRange(int conditionOwner) : OwnerCondition(conditionOwner)
{
    /// <summary>
    /// Only the first place of the first living hero counts, and a second sidekick beside him does
    /// not help when the first living one stands elsewhere.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.GetPlayerWithId(ConditionOwner) is { } player
        && player.Heroes.FirstOrDefault(fighter => fighter.IsAlive) is { PlacesOnBoard: [var place, ..] }
        && player.SideKicks.FirstOrDefault(fighter => fighter.IsAlive) is { } sidekick
        && IsNextTo(game, place, sidekick.fighterID);
}

/// <summary>Each of the two does what he is good at: Hyde attacks, or Jekyll defends.</summary>
public sealed class IsJekyllDefenderOrHydeAttacker : GameCondition
{
    /// <summary>
    /// Does not ask who owns the card, so either side of the fight can fulfil it. Without a fight
    /// both personalities are null and equal neither value.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) =>
        PersonalityOf(game, game.CurrentFightInfo?.Attacker) == JekyllAndHydePersonality.Hyde
        || PersonalityOf(game, game.CurrentFightInfo?.Defender) == JekyllAndHydePersonality.Jekyll;

    /// <summary>
    /// Null when the side, its player or the personality component is missing.
    /// </summary>
    private static JekyllAndHydePersonality? PersonalityOf(GameModel game, PlayerFightInfo? side) => side is null
        ? null
        : game.GetPlayerWithId(side.FighterID.PlayerID)?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()?.Personality;
}
