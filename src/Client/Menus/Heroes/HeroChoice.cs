namespace Client;

/// <summary>A window that asks for a hero.</summary>
public interface IOnHeroChoosen
{
    /// <summary>The kind of player is left open.</summary>
    void OnHeroChoosen(PlayerSlotData playerSlotData);
}

/// <summary>A question for a hero, with which the window that answers it is shown.</summary>
public sealed record HeroChoice(IOnHeroChoosen? Requester) : WindowParameters
{
    public List<PlayerCharacterType> AlreadyChoosenHeroes { get; init; } = [];
    public AlreadyChoosenHeroesSelectionRestrictions AlreadyChoosenRestrictions { get; init; }
    public HeroSelectionRestrictions SelectionRestrictions { get; init; }
    public PlayerSlotData? InitialySelectedHero { get; init; }

    public bool AllowsRandom => SelectionRestrictions == HeroSelectionRestrictions.RandomSelectionAllowed;

    /// <summary>
    /// The heroes whose flag differs from <paramref name="reverseFlags"/>; the flags stand in the order of the heroes' numbers.
    /// </summary>
    public static List<PlayerCharacterType> GetPlayerCharacterListFromArrayBoolArray(bool[]? playerCharacterAvailability,
        bool reverseFlags) =>
        [.. (playerCharacterAvailability ?? []).Index().Where(flag => flag.Item != reverseFlags)
            .Select(flag => (PlayerCharacterType)(flag.Index + 1))];

    /// <summary>No hero stands for the random one.</summary>
    public bool Allows(PlayerCharacterType hero) => hero == PlayerCharacterType.Invalid
        ? AllowsRandom
        : HeroDataHelper.IsAvailable(hero)
            && (AlreadyChoosenRestrictions == AlreadyChoosenHeroesSelectionRestrictions.ChoosingAllowed
                || !AlreadyChoosenHeroes.Contains(hero));

    /// <summary>What the player is told about a hero that another seat has; empty for all others.</summary>
    public string GetNoticeKey(PlayerCharacterType hero) =>
        !AlreadyChoosenHeroes.Contains(hero) ? "" : Allows(hero) ? "LKey_Hero_Replaced" : "LKey_Message Inactive Hero";

    public void Answer(PlayerCharacterType hero, SkinType skin) => Requester?.OnHeroChoosen(hero == PlayerCharacterType.Invalid
        ? PlayerSlotData.Empty(PlayerType.Invalid)
        : new(hero, HeroSelectionType.NotRandom, PlayerType.Invalid, skin));
}

/// <summary>The hero whose page or deck a window is to show.</summary>
public sealed record HeroToShow(PlayerCharacterType Hero) : WindowParameters;
