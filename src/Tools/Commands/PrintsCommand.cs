/*
 * Draws the cards of one hero's deck at the wanted size, puts them on one sheet and saves that to
 * the given file. Then it prints up to five of the closest pairs, so that cards which look too
 * much alike stand out.
 */
using SkiaSharp;
using Tools.ContentBuilder;

namespace Tools.Commands;

/// <summary>Shows the pictures of a deck while they are designed: smaller than the real ones, and nothing is stored in content/.</summary>
public static class PrintsCommand
{
    public static int Run(Arguments arguments)
    {
        var deck = DeckDesigns.Get(HeroNames.Parse(arguments.Word(0, "The hero")));
        var file = arguments.Word(1, "The file");
        var (width, height) = arguments.Size("--size", 333, 340);
        // Without --only this is null and the whole deck is drawn. Ids the deck doesn't have are
        // passed over.
        var only = arguments.Text("--only")?.Split(',').Select(int.Parse).ToHashSet();
        var cards = deck.Cards.Where(card => only is null || only.Contains(card.Id)).ToArray();
        var pictures = new List<(string, SKBitmap)>();
        foreach (var card in cards)
            pictures.Add(($"{card.Id} {card.Title}", card.Print.Pull(width, height)));
        ContactSheet.Save(file, pictures, Math.Min(pictures.Count, 5), width + 6);
        foreach (var (one, other, likeness) in Likeness.FindClosest(pictures).Take(5))
            Console.WriteLine($"{likeness:0.00}  {one} - {other}");
        Console.WriteLine($"pictures {pictures.Count}");
        return CommandTable.Ok;
    }
}
