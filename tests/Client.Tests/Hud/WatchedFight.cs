/*
 * Follows a fight and returns a description of the first fault found in what the hints say of it,
 * or null. FindFault is meant to be called once for each state of the game: it notes damage and
 * falls while they are expected, so a skipped state loses them and a repeated one counts them
 * twice. When the end of the fight is expected, it checks the told losses, falls and winner, and
 * then the lines that explain each side's value. Outside a fight it clears its notes for the next
 * one.
 */
using System.Text.RegularExpressions;
using TooltipBoostType = Client.HintHelper.TooltipBoostType;

namespace Client.Tests.Hud;

/// <summary>Counts what each fighter loses in a fight, under the name that he has then, and holds its result against that.</summary>
internal sealed class WatchedFight(GameplayHelper helper)
{
    /// <summary>
    /// Keys are in upper case, as NameOf gives them for fighters; the names found in the text are
    /// raised likewise before they are compared.
    /// </summary>
    private readonly Dictionary<string, int> _lost = [];
    private readonly HashSet<string> _fallen = [];
    private string? _winner;

    private GameModel Game => helper.GameModel;

    public string? FindFault()
    {
        if (Game.CurrentFightInfo is not { } fight)
        {
            _lost.Clear();
            _fallen.Clear();
            _winner = null;
            return null;
        }

        // Keeps the name from the first state with a winner, even if he is called something else
        // later in the fight.
        if (fight.WinnerID != -1)
            _winner ??= NameOf(Game.GetFightSideOf(fight.WinnerID)!.FighterID);
        // Noted before the damage is dealt. Two blows of 2 and 1 under one name add up to 3.
        if (Game.GetFirstExpected() is DealDamageEAD { Damage: > 0 } damage)
            _lost[NameOf(damage.FighterID)] = _lost.GetValueOrDefault(NameOf(damage.FighterID)) + damage.Damage;
        if (Game.GetFirstExpected() is DefeatFighterEAD fall)
            _fallen.Add(NameOf(fall.FighterToRemove));
        return Game.GetFirstExpected() is FinishFightEAD ? FindFaultInResult() ?? FindFaultInValue(fight.Attacker!)
            ?? FindFaultInValue(fight.Defender!) : null;
    }

    private string? FindFaultInResult()
    {
        var hints = helper.HintHelper;
        var text = $"{hints.GetLocalizedHintMessageForCurrentGameModelState(out _)}\n{hints.GetLocalizedMessageForLossesToEffects()}";
        // Both wordings fill the same two groups, so "deals 3 damage to" and "loses 1 health to"
        // for one name make 4.
        var told = Regex.Matches(text, "deals (?<n>[0-9]+) damage to (?<who>.+)\\.|(?<who>.+) loses (?<n>[0-9]+) health to")
            .GroupBy(found => found.Groups["who"].Value.ToUpperInvariant())
            .ToDictionary(found => found.Key, found => found.Sum(loss => HintClaims.Number(loss.Groups["n"].Value)));
        foreach (var (name, lost) in _lost)
        {
            // A different number is accepted if the text tells of the fall instead.
            if (told.GetValueOrDefault(name) != lost && !TellsFallOf(name, text))
                return $"{name} lost {lost}, and the result says: {text}";
        }

        // The attack's own blow is told with its damage.
        if (_fallen.FirstOrDefault(name => !TellsFallOf(name, text) && !Regex.IsMatch(text, $"damage to {name}", RegexOptions.IgnoreCase))
            is { } fallen)
            return $"{fallen} fell, and the result says: {text}";

        // Checked last: no loss may be told of a fighter who had none, and the caption must name
        // the winner.
        var caption = hints.GetLocalizedMessageForShowFightSummaryWinner();
        return told.Keys.Except(_lost.Keys).Any() ? $"Nobody but {string.Join(", ", _lost.Keys)} was hurt: {text}"
            : caption.Equals($"{_winner} wins the combat.", StringComparison.OrdinalIgnoreCase) ? null
            : $"{_winner} has won: {caption}";
    }

    /// <summary>"The Harpy is defeated", or "2 Harpies are defeated".</summary>
    private static bool TellsFallOf(string name, string text) =>
        Regex.IsMatch(text, $"{name} is defeated|[0-9] {name.Replace("THE ", "")[..^1]}\\w+ are defeated", RegexOptions.IgnoreCase);

    /// <summary>An effect is that of the card which was played. What was only discarded, or lay on a pile, has boosted it.</summary>
    private string? FindFaultInValue(PlayerFightInfo side)
    {
        var lines = helper.HintHelper.GetLocalizedMessagesForBoost(side);
        var own = NameOf(side.SelectedCardID);
        var played = new[] { own, NameOf(Game.GetFightSideAgainst(side.FighterID.PlayerID)!.SelectedCardID) };
        var text = string.Join(", ", lines.Select(line => $"{line.LocalizedMessage} {line.Value}"));
        // The last line that neither adds nor decreases sets the base, and the others are put on
        // top: 3, then Add 2 and Decrease 1, gives 4. Without a base the total is null and equals
        // no value.
        var total = lines.FindLast(line => line.Type is not (TooltipBoostType.Add or TooltipBoostType.Decrease))?.Value
            + lines.Sum(line => line.Type switch { TooltipBoostType.Add => line.Value, TooltipBoostType.Decrease => -line.Value, _ => 0 });
        if (side.SelectedCardID != CardID.Invalid && total != Game.CalculateBattlePoints(side).TotalValue)
            return $"The value of {own} does not come about by {text}";
        // Finds an effect under another card's name, a value set by a card that neither side
        // played, or a boost credited to the played card itself by a changer that sets nothing.
        return lines.Exists(line => Names(line, "Effect of ") is { } effect && effect != own
            || Names(line, "Value set by ") is { } setter && !played.Contains(setter)
            || Names(line, "Boost: ") is { } boost && side.CombatValueChangers.Any(changer =>
                changer.SetValue == CombatValueChanger.SetsNothing
                && NameOf(changer.SourceCardID) == boost && changer.SourceCardID == side.SelectedCardID))
            ? $"Beside {own}: {text}"
            : null;
    }

    /// <summary>
    /// Gives what follows the opening words, without its quotation marks, or null if the line
    /// begins otherwise.
    /// </summary>
    private static string? Names(HintHelper.TooltipBoostData line, string words) =>
        line.LocalizedMessage.StartsWith(words, StringComparison.Ordinal) ? line.LocalizedMessage[words.Length..].Trim('“', '”') : null;

    private string NameOf(CardID card) => LocalizationHelper.GetLocalizedCardName(Game.CardManager.GetCardWithIdOrNULL(card), Game);

    private string NameOf(FighterID fighter) =>
        LanguageManager.GetLocalized($"{LocalizationHelper.NameFighter(fighter, Game).Text}:subject").ToUpperInvariant();
}
