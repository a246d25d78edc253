/*
 * Plays games with random players, keeps the first sentence met under each key, and prints the
 * hint texts filled with the parts of those sentences, then the texts of the cards. Run gathers
 * through FindSentences, which hands one dictionary to Watch for game after game, and then adds
 * the fixed examples of FindRareSentences. Keys and texts come from the content folder, and a key
 * without a text in the chosen language stands for itself.
 */
using System.Text.RegularExpressions;
using Client;
using Core;
using Orvane.Managers;
using Workbench;

namespace Tools;

/// <summary>
/// Prints every kind of sentence that a game says in one language: those of the hint line, as they came up in games of all heroes, and
/// the rule texts, as the cards show them.
/// </summary>
internal static partial class SentencesCommand
{
    private const string Table = "Texts/Hints.csv";

    public static int Run(Arguments args)
    {
        var language = LanguageManager.GetEnglishLanguageName(ScreensCommand.ReadLanguage(args));
        var content = ContentFolder.Find();
        var (texts, met) = (TextTable.Load(content), FindSentences(args.Number("--games", 4)));
        var formatter = new SentenceFormatter(texts, language);
        // TryAdd keeps a sentence that came up in a game, so these examples only fill the gaps.
        foreach (var rare in FindRareSentences(key => texts.Find(key, language) ?? key))
            met.TryAdd(rare.Key, rare);
        // The key is what stands before the first comma of a row. The heading row is skipped, and
        // so are rows with an empty key.
        var keys = content.ReadText(Table).Split('\n').Skip(1).Select(row => row.Split(',')[0]).Where(key => key != "").ToList();
        // Keys of the table come first, in its order, then those that were met but have no row
        // there.
        foreach (var key in keys.Union(met.Keys))
        {
            var text = texts.Find(key, language) ?? key;
            Console.WriteLine($"{key}\t{(met.TryGetValue(key, out var sentence) ? formatter.Fill(text, [.. sentence.Parts]) : text)}");
        }

        var cards = FindCardTexts(content, key => texts.Find(key, language) ?? key).ToList();
        foreach (var (card, text) in cards)
            Console.WriteLine($"{card}\t{text}");
        // Keys met outside the table are printed above but not counted here, so "not met" can't
        // exceed the number of sentences.
        Console.WriteLine($"sentences {keys.Count}, not met {keys.Except(met.Keys).Count()}, cards {cards.Count}");
        return ExitCode.Ok;
    }

    /// <summary>Each text once, whatever number of cards have it.</summary>
    private static IEnumerable<(string Card, string Text)> FindCardTexts(ContentFolder content, Func<string, string> localize) =>
        HeroTable.All.SelectMany(facts => CardTextCheck.FindCardIds(content, facts.Hero).Select(id => (
                Card: localize($"LKey_CardName_{facts.Deck}_{id:00}"),
                Text: Tags().Replace(string.Join(" / ", CardDescriptionBuilder.GetCardDescriptions(facts.Deck, id, localize)
                    .CardDescriptionElements.Select(element => element.Text.Replace("\n", " / "))), ""))))
            .Where(card => card.Text != "").DistinctBy(card => card.Text);

    /// <summary>Those that random players hardly meet, or that no question asks.</summary>
    private static Sentence[] FindRareSentences(Func<string, string> localize) =>
    [
        new("LKey_Discard For Value Of One", LocalizationHelper.NamePersonality(JekyllAndHydePersonality.Jekyll), 2),
        new("LKey_Wait Away", LocalizationHelper.NameHero(PlayerCharacterType.MedusaPlayer)),
        new("LKey_Discards Your Card", LocalizationHelper.NameHero(PlayerCharacterType.SherlockHolmesPlayer),
            new Title(localize("LKey_CardName_1_12"))),
    ];

    /// <summary>One of each kind, in duels and in games of teams.</summary>
    private static Dictionary<string, Sentence> FindSentences(int games)
    {
        var met = new Dictionary<string, Sentence>();
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes().Select(TypedNames.NameOf).ToList();
        for (var seed = 0; seed < games; seed++)
        {
            foreach (var hero in heroes)
            {
                // Both orders of a pair are played, since each hero takes the first seat in turn:
                // with 3 heroes, one seed gives 6 duels and 3 games of four seats.
                foreach (var other in heroes.Where(other => other != hero))
                    Watch($"{hero},{other},Sarpedon,{seed}", met);
                // The list is appended to itself so that four neighbours can be taken from any
                // hero on: the last hero is followed by the first three.
                Watch(string.Join(',', heroes.SkipWhile(first => first != hero).Concat(heroes).Take(4)) + $",Sarpedon,{seed}", met);
            }
        }

        return met;
    }

    /// <summary>
    /// Plays one game to its result and looks at the hint before each step, so the sentences of
    /// states in between aren't lost. The caller's dictionary is filled in place.
    /// </summary>
    private static void Watch(string setUp, Dictionary<string, Sentence> met)
    {
        var game = new GameMoment(GameScenes.ReadSetUp(setUp), []).PlayUpTo(0).Game;
        var hints = new GameplayHelper(game).HintHelper;
        var run = new GameRun(game, [.. game.Players.Select(player => new RandomPlayer(setUp.Length + player.Id))]);
        while (run.Result is null)
        {
            hints.GetLocalizedHintMessageForCurrentGameModelState(out var hint);
            // The sentences about a fight's outcome are read only while the game waits for the
            // fight to be finished.
            var result = game.GetFirstExpected() is FinishFightEAD ? new FightResult(game) : null;
            foreach (var sentence in hint.Sentences.Concat(result is null ? [] : [result.TellWinner()!, .. result.TellLosses()]))
                met.TryAdd(sentence.Key, sentence);
            run.Step();
        }
    }

    /// <summary>
    /// One space after a tag goes with it, so that "&lt;b&gt; Draw" becomes "Draw".
    /// </summary>
    [GeneratedRegex("<[^>]*> ?")]
    private static partial Regex Tags();
}
