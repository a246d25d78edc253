/*
 * Checks that the forms of names which sentences ask for exist in each language. FindRoles
 * collects the roles from placeholders such as {0:object}, and Check then looks for a text under
 * the form key of every name in each of these roles. Names and groups are built from HeroTable, so
 * a hero added there is checked as well. A language whose sentences ask for no role needs no
 * forms.
 */
using System.Text.RegularExpressions;

namespace Tools;

/// <summary>Every name has the forms that the sentences of a language ask for.</summary>
public sealed partial class NameCheck : IContentCheck
{
    private const string NamesFile = "Texts/Names.csv";

    public void Check(ContentReport report)
    {
        // Both are put into lists because they are gone through again for each role of each
        // language.
        var (names, groups) = (FindNames().ToList(), FindGroups().ToList());
        foreach (var language in report.Texts.Languages)
        {
            foreach (var (role, sentence) in FindRoles(report, language))
            {
                // The role for several is asked only of sidekicks that a hero has in numbers;
                // every other role is asked of all single names.
                var named = role == SentenceFormatter.SeveralRole ? groups : names;
                foreach (var form in named.Select(name => SentenceFormatter.FormKey(name, role)))
                {
                    if (report.Texts.FindExactly(form, language) == "")
                        report.Fault(NamesFile, form, $"the form in {language} is missing, and \"{sentence}\" asks for it");
                }
            }
        }
    }

    /// <summary>The roles that the sentences of a language ask for, each with a sentence that does.</summary>
    private static Dictionary<string, string> FindRoles(ContentReport report, string language)
    {
        // Maps each role to the key of the first text that uses it, which is enough for the fault
        // to point to an example.
        Dictionary<string, string> found = [];
        foreach (var key in report.Texts.Keys)
        {
            // The group holds what stands between colon and brace: "{0:object}" gives "object". A
            // plain "{0}" doesn't match, nor does a part with a bar inside.
            foreach (var role in Role().Matches(report.Texts.FindExactly(key, language)).Select(match => match.Groups[1].Value))
            {
                // An unknown role is reported but not kept, so that Check doesn't go on to demand
                // a form of every name for it.
                if (SentenceFormatter.Roles.Contains(role))
                    found.TryAdd(role, key);
                else
                    report.Fault(report.FileOfText(key), key, $"the text in {language} asks for a name as \"{role}\"; a name can be "
                        + string.Join(", ", SentenceFormatter.Roles));
            }
        }

        return found;
    }

    /// <summary>
    /// The keys of all that a sentence can name: the heroes of the table, two persons added by
    /// hand, the sidekicks and the player.
    /// </summary>
    private static IEnumerable<string> FindNames()
    {
        var heroes = HeroTable.All.Select(facts => facts.Hero).ToList();
        string[] persons = [.. heroes.Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString), "Jekyll", "Hyde"];
        // A hero without a sidekick yields an empty name; left in, it would ask for a key that is
        // only the prefix.
        var sidekicks = heroes.Select(EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType).Where(name => name != "");
        return [.. persons.Select(name => $"LKey_HeroName_{name}"), .. sidekicks.Select(name => $"LKey_Sidekick_{name}"),
            SentenceFormatter.PlayerKey];
    }

    /// <summary>Sidekicks of whom a hero has more than one.</summary>
    private static IEnumerable<string> FindGroups() =>
        HeroTable.All.Select(facts => facts.Sidekicks).Where(sidekicks => sidekicks?.Count > 1)
            .Select(sidekicks => $"LKey_Sidekick_{sidekicks!.Name}");

    [GeneratedRegex(@"\{\d+:([^{}|]*)\}")]
    private static partial Regex Role();
}
