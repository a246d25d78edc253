namespace ContentBuilder;

/// <summary>Shows card pictures while they are designed: smaller than the real ones, and nothing is stored in content/.</summary>
public static class PrintsCommand
{
    public static int Run(Arguments arguments)
    {
        var file = arguments.Word(0, "The file");
        arguments.Word(1, "The hero");
        var (width, height) = arguments.Size("--size", 333, 340);
        var pictures = new List<(string Name, SKBitmap Picture)>();
        foreach (var card in arguments.Words.Skip(1).SelectMany(Find))
            pictures.Add(($"{card.Id} {card.Title}", card.Print.Pull(width, height)));
        ContactSheet.Save(file, pictures, Math.Min(pictures.Count, 6), width + 6);
        foreach (var (one, other, likeness) in Likeness.FindClosest(pictures).Take(5))
            Console.WriteLine($"{likeness:0.00}  {one} - {other}");
        Console.WriteLine($"pictures {pictures.Count}");
        return ExitCode.Ok;
    }

    /// <param name="word">A whole deck, or some of its cards: "Medusa", "Medusa/3,4".</param>
    private static IEnumerable<CardDesign> Find(string word)
    {
        var parts = word.Split('/');
        var deck = DeckDesigns.Get(TypedNames.ReadHero(parts[0]));
        return parts.Length == 1 ? deck.Cards : parts[1].Split(',').Select(id => deck.Cards.FirstOrDefault(card => $"{card.Id}" == id)
            ?? throw new ArgumentsException($"The deck of {parts[0]} has no card {id}."));
    }
}
