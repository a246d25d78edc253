/*
 * Rates a card by its title alone, from 10 to 125, and holds two further sets of titles for
 * choices about feints and boosts. GetCardHeuristicValue looks the title up in three private sets
 * and falls back to a basic value when none has it. The two public sets play no part in that
 * rating. Titles joins all five sets, so a title named in two of them comes up twice.
 */
namespace Orvane.AI;

/// <summary>What the opponent thinks of single cards, by their titles.</summary>
public static class AICardsHeuristicValues
{
    /// <summary>Only against these defences is a Feint worth attacking with.</summary>
    public static readonly IReadOnlySet<string> goodToFeintDeffCards = new HashSet<string>
    {
        "LOOKING GLASS", "BEWILDERMENT", "THE HOLY GRAIL"
    };

    /// <summary>Too good to be spent on a few more steps.</summary>
    public static readonly IReadOnlySet<string> badToBoostManeuver = new HashSet<string>
    {
        "ELEMENTARY", "FEINT", "LOOKING GLASS", "GAZE OF STONE", "SECOND SHOT", "GOLDEN DRINKING HORN", "THE ANCIENT HEIRLOOM",
        "THE EQUAL OF GRENDEL",
    };

    /// <summary>
    /// The steps are uneven: a good card equals three basic ones, and a crucial card outweighs a
    /// good and a basic one together, 125 against 100.
    /// </summary>
    private const int BadCardValue = 10;
    private const int BasicCardValue = 25;
    private const int GoodCardValue = 75;
    private const int CrucialCardValue = 125;

    /// <summary>
    /// No title stands in more than one of the three rated sets, so the order of the lookups
    /// doesn't matter; keep it so when a title moves. Titles are compared exactly, so capitals and
    /// the curly apostrophe count.
    /// </summary>
    private static readonly HashSet<string> BadCards =
    [
        "REGROUP", "BEWILDERMENT", "NOBLE SACRIFICE", "SWIFT STRIKE", "THE HOLY GRAIL", "EAT ME", "I’M LATE, I’M LATE",
        "THE OTHER SIDE OF THE MUSHROOM", "SECOND SHOT", "VOYAGE TO THE CANNIBALS WITH THE ROOT OF MADNESS",
        "VOYAGE TO THE CITY OF THE KING OF SERENDIB", "VOYAGE TO THE CITY OF THE MAN-EATING APES",
        "VOYAGE TO THE CREATURE WITH EYES LIKE COALS OF FIRE", "VOYAGE TO THE ISLAND THAT WAS A WHALE",
        "VOYAGE TO THE VALLEY OF THE GIANT SNAKES", "FATAL STRUGGLE", "HOT FOR THE BATTLE", "NO CONTEST EXPECTETH", "REMNANT OF VALOR",
        "PIERCING SHOT", "STEAL FROM THE RICH", "ADMINISTER AID", "MASTER OF DISGUISE", "FEEDING FRENZY", "LOOK INTO MY EYES",
        "THIRST FOR SUSTENANCE",
    ];

    private static readonly HashSet<string> GoodCards =
    [
        "AID THE CHOSEN ONE", "COMMAND THE STORMS", "PROPHECY", "THE AID OF MORGANA", "JAWS THAT BITE", "MAXNOME FOE", "O FRABJOUS DAY!",
        "SNICKER SNACK", "A MOMENTARY GLANCE", "HISS AND SLITHER", "COMMANDING IMPACT", "EXPLOIT", "LEAP AWAY", "A GRIMM TALE",
        "LONG HAVE I SOUGHT YOU", "NEVER LEAVE THE PATH", "ONCE UPON A TIME", "STONES IN THE BELLY", "WHAT A TERRIBLE BIG MOUTH YOU HAVE",
        "WHAT BIG EYES YOU HAVE", "THE EQUAL OF GRENDEL", "VIGOR AND COURAGE", "AMBUSH", "DEFENDERS OF SHERWOOD", "DISARMING SHOT",
        "HIGHWAY ROBBERY", "CRASH THROUGH THE TREES", "HOAX", "ITS JUST YOUR IMAGINATION", "JACKALOPE HORNS", "SAVAGERY",
        "CONFIRM SUSPICION", "COUNTERPUNCH", "ELIMINATE THE IMPOSSIBLE", "BAPTISM OF BLOOD", "MISTFORM",
    ];

    private static readonly HashSet<string> CrucialCards =
    [
        "FEINT", "EXCALIBUR", "THE LADY OF THE LAKE", "LOOKING GLASS", "GAZE OF STONE", "VOYAGE HOME", "WHAT’S THAT IN MY BASKET?",
        "THE ANCIENT HEIRLOOM", "THE WAR-KING", "A HUNTERS EYE", "LARGER THAN LIFE", "SERVICE REVOLVER", "THE GAME IS AFOOT", "BEASTFORM",
    ];

    /// <summary>Every title that is named here, so that a check can hold them against the decks.</summary>
    public static IEnumerable<string> Titles =>
        [.. BadCards, .. GoodCards, .. CrucialCards, .. goodToFeintDeffCards, .. badToBoostManeuver];

    /// <summary>
    /// A title that no rated set holds gets 25 without any warning, and so would a misspelt one.
    /// ELEMENTARY gets it too, since only badToBoostManeuver names it.
    /// </summary>
    public static int GetCardHeuristicValue(string title) => BadCards.Contains(title) ? BadCardValue
        : GoodCards.Contains(title) ? GoodCardValue
        : CrucialCards.Contains(title) ? CrucialCardValue
        : BasicCardValue;
}
