/*
 * Fixed names and two composed ones by which steps and guides meet. TutorialID_core looks an id up
 * by exact match, so a string here has to equal the registered one in each character, odd
 * spellings included. A difference shows up only at run time, as a logged error.
 */
namespace Client;

/// <summary>The ids under which the chapters find the guides of the game screen.</summary>
public static class GuideIds
{
    /// <summary>
    /// These have the form that TutorialIDCreator_FighterInfoHero composes: "Fighter_Info_Hero_",
    /// the name of the fighter, then a suffix such as "_Dialog".
    /// </summary>
    public const string MerlinOnBoard = "Fighter_Info_Hero_Merlin_Dialog", AliceOnBoard = "Fighter_Info_Hero_Alice_Dialog";
    public const string MerlinInFight = "Fight_Merlin_Dialog", AliceInFight = "Fight_Alice_Dialog";
    public const string MerlinAtCard = "Card_Dialog", MerlinAtHeroWindow = "Hero_Window_Dialog";

    public const string PlacePointer = "Place_Pointer", MoveCounts = "Fighter_UI_Moves_Vissible", AllSpaces = "All_Spaces";
    public const string ArthursHealth = "Fighter_Info_Hero_KingArthur_Arrow", AlicesHealth = "Fighter_Info_Hero_Alice_Arrow";

    public const string ManeuverButton = "Maneuver_Button", ManeuverArrow = "Maneuver_Arrow";
    public const string SkipButton = "Skip_Button", SkipArrow = "Skip_Arrow";
    public const string ConfirmArrow = "Confirm_Arrow", ActionsArrow = "Actions_Arrow", BackArrow = "Undo_Highlight";
    public const string MenuArrow = "Menu_Arrow";
    public const string OwnDeckArrow = "Own_Deck_Arrow", HeroWindowCloseArrow = "Hero_Window_Close_Arrow";

    public const string CardValueArrow = "Card_Value_Arrow", CardFighterArrow = "Card_Fighter_Arrow", CardBoostArrow = "Card_Boost_Arrow";
    public const string FightValueArrows = "Fight_Value_Arrows", FightEffectArrow = "Fight_Effect_Arrow";
    public const string OwnEffectArrow = "Fight_Own_Effect_Arrow", HandKeptFree = "Fight_Dialog_Position";
    public const string PhasesArrow = "Fight_Phases_Arrow", EffectPhases = "Fight_Effect_Phases";
    public const string FightCloseArrow = "Fight_Close_Arrow";

    /// <summary>
    /// Both indexes are needed to tell copies of a card apart: index 3 in the deck and copy 1 give
    /// "Hand_Card_3_1_Arrow".
    /// </summary>
    public static string ArrowAt(CardID card) => $"Hand_Card_{card.IndexAtDeck}_{card.IndexOfCopy}_Arrow";

    /// <summary>
    /// The name of the enum member becomes part of the id, so renaming a member changes the id too.
    /// </summary>
    public static string Zone(TerrainType zone) => $"Zone_{zone}";
}
