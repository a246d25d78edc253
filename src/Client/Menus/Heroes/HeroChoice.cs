using System.Collections;

namespace Client;

/// <summary>A window that asks for a hero.</summary>
public interface IOnHeroChoosen
{
    /// <summary>The kind of player is left open.</summary>
    void OnHeroChoosen(PlayerSlotData playerSlotData);
}

/// <summary>A question for a hero, as it travels in the parameters of the window that answers it.</summary>
public sealed record HeroChoice(IOnHeroChoosen? Requester)
{
    public const string heroChooseRequesterParamKey = "HeroChooseRequester", alreadyChoosenHeroesListParamKey = "AlreadyChoosenHeroesList";
    public const string initialySelectedHeroParamKey = "InitialySelectedHero", selectionRestrictionsParamKey = "SelectionRestrictions";
    public const string alreadyChoosenHeroesSelectionRestrictionsParamKey = "AlreadyChoosenHeroesSelectionRestrictions";

    public List<PlayerCharacterType> AlreadyChoosenHeroes { get; init; } = [];
    public AlreadyChoosenHeroesSelectionRestrictions AlreadyChoosenRestrictions { get; init; }
    public HeroSelectionRestrictions SelectionRestrictions { get; init; }
    public PlayerSlotData? InitialySelectedHero { get; init; }

    public bool AllowsRandom => SelectionRestrictions == HeroSelectionRestrictions.RandomSelectionAllowed;

    public static HeroChoice From(Hashtable parameters)
    {
        if (parameters[heroChooseRequesterParamKey] is not (null or IOnHeroChoosen))
            DebugLogger_core.LogWarning("Requester does not implement required interface IOnHeroChoosen!");
        if (parameters[alreadyChoosenHeroesListParamKey] is not (null or List<PlayerCharacterType>))
            DebugLogger_core.LogWarning("Wrong format of IllegalHeroesToChoose! Required List<PlayerCharacterType>!");
        return new(parameters[heroChooseRequesterParamKey] as IOnHeroChoosen)
        {
            AlreadyChoosenHeroes = parameters[alreadyChoosenHeroesListParamKey] as List<PlayerCharacterType> ?? [],
            AlreadyChoosenRestrictions =
                parameters[alreadyChoosenHeroesSelectionRestrictionsParamKey] as AlreadyChoosenHeroesSelectionRestrictions? ?? default,
            SelectionRestrictions = parameters[selectionRestrictionsParamKey] as HeroSelectionRestrictions? ?? default,
            InitialySelectedHero = parameters[initialySelectedHeroParamKey] as PlayerSlotData,
        };
    }

    /// <summary>
    /// The heroes whose flag differs from <paramref name="reverseFlags"/>; the flags stand in the order of the heroes' numbers.
    /// </summary>
    public static List<PlayerCharacterType> GetPlayerCharacterListFromArrayBoolArray(bool[]? playerCharacterAvailability,
        bool reverseFlags) =>
        [.. (playerCharacterAvailability ?? []).Index().Where(flag => flag.Item != reverseFlags)
            .Select(flag => (PlayerCharacterType)(flag.Index + 1))];

    public Hashtable ToParameters() => new()
    {
        [heroChooseRequesterParamKey] = Requester,
        [alreadyChoosenHeroesListParamKey] = AlreadyChoosenHeroes,
        [alreadyChoosenHeroesSelectionRestrictionsParamKey] = AlreadyChoosenRestrictions,
        [selectionRestrictionsParamKey] = SelectionRestrictions,
        [initialySelectedHeroParamKey] = InitialySelectedHero,
    };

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
