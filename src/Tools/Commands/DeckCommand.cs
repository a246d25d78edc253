/*
 * Prints one hero's deck so that the printed text of a card can be compared with the effects that
 * the rules hold for it. Run loads the cards and the text table and hands one copy of each design
 * to PrintCard. The effects are not described by hand: DescribeFields reads the properties of
 * actions and components by reflection, so new classes of the rules show up without a change here.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Client;
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Prints a deck card by card: values, copies, rule text, and what its effects become in the rules.</summary>
internal static partial class DeckCommand
{
    public static int Run(Arguments args)
    {
        var hero = TypedNames.ReadHero(args.Word(0, "HERO"));
        var content = ContentFolder.Find();
        var texts = TextTable.Load(content);
        // The loader takes a list of heroes and gives a deck for each, hence the index. A deck is
        // an array of designs, each an array of its copies: 3 copies of one and 2 of another make
        // 5 cards, 2 designs.
        var cards = new StandardDeckLoader(content).LoadCardsForPlayersInGame([hero])[0];
        Console.WriteLine(
            $"{texts.Find($"LKey_HeroName_{TypedNames.NameOf(hero)}")}: "
            + $"{cards.Sum(copies => copies.Length)} cards, {cards.Length} designs");
        // The first copy stands for its design. A text that is missing shows as its key, which
        // makes the gap visible in the output.
        foreach (var copies in cards)
            PrintCard(copies[0], hero.ToDeckID(), key => texts.Find(key) ?? key);
        return ExitCode.Ok;
    }

    private static void PrintCard(Card card, int deckId, Func<string, string> localize)
    {
        var id = card.ID.IndexAtDeck;
        // The type component is left out here because DescribeType prints it on the same line.
        var marks = card.Components.Where(component => component is not CardTypeComponentBase).Select(Describe);
        Console.WriteLine();
        // The key pads the number to two digits: card 7 of deck 3 is looked up as
        // LKey_CardName_3_07.
        Console.WriteLine($"{id,2}  {localize($"LKey_CardName_{deckId}_{id:00}")}  x{card.NumberOfCopies}");
        Console.WriteLine(
            "    " + string.Join("; ",
                [$"{DescribeType(card)} {card.PrintedValue}", $"boost {card.PrintedBoostValue}", $"{card.FighterType}", .. marks]));
        foreach (var element in CardDescriptionBuilder.GetCardDescriptions(deckId, id, localize).CardDescriptionElements)
            Console.WriteLine($"    {Tags().Replace(element.Text, "").Replace("\n", "\n      - ")}{DescribeSymbol(element.Type)}");
        foreach (var effect in card.Effects)
        {
            Console.WriteLine($"    > {effect.Timming}: {Describe(effect.ExpectedToInvoke)}");
            // Only a choice from a list has options to print; for other actions the cast gives
            // null and the loop runs over nothing.
            foreach (var option in (effect.ExpectedToInvoke as SelectOptionsFromListEAD)?.ActionsToChooseFrom ?? [])
                Console.WriteLine($"      - {string.Join(", ", option.Select(Describe))}");
        }
    }

    private static string DescribeType(Card card) => card.GetFirstComponentOfType<CardTypeComponentBase>() switch
    {
        CardTypeBasedOnBasket type => $"{type.BaseType} (with {type.RequiredBasket} {type.DependsType})",
        var type => $"{type!.BaseType}",
    };

    /// <summary>
    /// The first flag that matches wins, so a type with several of them gets one symbol.
    /// </summary>
    private static string DescribeSymbol(DescriptionElementType type) =>
        type.HasFlag(DescriptionElementType.LittleRedPelt) ? " (pelt)"
        : type.HasFlag(DescriptionElementType.LittleRedKnife) ? " (knife)"
        : type.HasFlag(DescriptionElementType.LittleRedWolfsbane) ? " (wolfsbane)"
        : "";

    /// <summary>An action with what is special about it, then its conditions.</summary>
    private static string Describe(ExpectedActionData_core action)
    {
        // The conditions are components, so this picks the overload below and can't call itself
        // again.
        var conditions = action.Components.OfType<ConditionComponent_core>().Select(Describe).ToList();
        return DescribeFields(action)
               + (conditions.Count > 0 ? " if " + string.Join(" and ", conditions) : "")
               + (action.HasComponentOfType<CantBeCancelledTag>() ? ", can't be cancelled" : "");
    }

    private static string Describe(Component_core component) => DescribeFields(component);

    /// <summary>The class and those of its fields that say something; whose card it is says nothing here.</summary>
    private static string DescribeFields(object described)
    {
        // Keeps properties declared in the namespace of Card, so those inherited from elsewhere
        // drop out. Null, false and anything enumerable, strings included, are left out; zero and
        // true stay. "Target { Type = Player, Value = 0 }" loses its name and labels in
        // ValueFields and its end in TrimEnd, leaving "Player, 0".
        var fields = described.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => field.DeclaringType!.Namespace == typeof(Card).Namespace && !OwnerFields.Contains(field.Name))
            .Select(field => (field.Name, Value: field.GetValue(described)))
            .Where(field => field.Value is not (null or false or IEnumerable))
            .Select(field => $"{field.Name} {ValueFields().Replace($"{field.Value}", "").TrimEnd(' ', '}')}")
            .ToList();
        return described.GetType().Name + (fields.Count > 0 ? $" ({string.Join(", ", fields)})" : "");
    }

    private static readonly HashSet<string> OwnerFields = ["ConditionOwner", "PlayerId"];

    /// <summary>
    /// Takes one space after the tag with it, so that a removed tag leaves no gap before the next
    /// word.
    /// </summary>
    [GeneratedRegex("<[^>]*> ?")]
    private static partial Regex Tags();

    /// <summary>Small values write themselves as "Target { Type = Player, Value = 0 }".</summary>
    [GeneratedRegex(@"^\w+ \{ |\w+ = ")]
    private static partial Regex ValueFields();
}
