using System.Text.Json;

namespace ContentBuilder;

/// <summary>The atlas "Cards": a file for each card picture, because a game needs only those of its decks.</summary>
public static class CardPictures
{
    private const int Width = 666, Height = 680, Quality = 72;

    private static readonly JsonSerializerOptions Json = new() { WriteIndented = true };

    /// <summary>One asset for each picture, so that a card can be built alone, and one that looks at them all.</summary>
    public static IEnumerable<Asset> Assets =>
        DeckDesigns.All.SelectMany(deck =>
            deck.Cards.Select(card => new Asset($"cards/{deck.Word}/{card.Id}", output => Build(deck, card, output))))
            .Append(new("cards/all", BuildTable));

    private static void Build(DeckDesign deck, CardDesign card, ContentOutput output)
    {
        using var picture = card.Print.Pull(Width, Height);
        output.SaveJpeg(GetPath(deck, card), picture, Quality);
    }

    /// <summary>Lists the pictures, and tells for each deck which of them a player could mix up.</summary>
    private static void BuildTable(ContentOutput output)
    {
        var names = DeckDesigns.All.SelectMany(deck => deck.Cards.Select(deck.GetName)).ToArray();
        output.Save("atlases/Cards.json", JsonSerializer.SerializeToUtf8Bytes(new { singles = names }, Json));
        foreach (var deck in DeckDesigns.All)
        {
            var pictures = deck.Cards.Where(card => output.Content.Exists(GetPath(deck, card)))
                .Select(card => ($"{card.Id} {card.Title}", SKBitmap.Decode(output.Content.ReadBytes(GetPath(deck, card))))).ToArray();
            ContactSheet.Save($"out/cards/{deck.Word}.png", pictures, 4, 340);
            foreach (var (one, other, likeness) in Likeness.FindClosest(pictures).Take(2))
                Console.WriteLine($"  {likeness:0.00} alike  {deck.Word}: {one} - {other}");
        }
    }

    private static string GetPath(DeckDesign deck, CardDesign card) => $"atlases/Cards/{deck.GetName(card)}.jpg";
}
