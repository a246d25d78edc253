/*
 * Turns the value changers of a fighting side into lines of text, number and kind. The overloads
 * lead into each other: the side gives the card, then its changers, and the last overload builds
 * the lines. GetDataForBoost words a single changer by its source and picks its kind.
 */
namespace Client;

// How the value of a card in a fight comes about.
public sealed partial class HintHelper
{
    public enum TooltipBoostType { Invalid, Base, Add, ChangeMore, ChangeLess, Decrease }

    public static string GetBoostMessage(Card card) => Text("LKey_Tooltip_Card_Boosted", $"+{card.PrintedBoostValue}");

    public List<TooltipBoostData> GetLocalizedMessagesForBoost(PlayerFightInfo? side) =>
        GetLocalizedMessagesForBoost(side?.SelectedCardID ?? CardID.Invalid, side);

    public List<TooltipBoostData> GetLocalizedMessagesForBoost(CardID card, PlayerFightInfo? side)
    {
        // A null side makes this comparison true as well, and gets its empty list here.
        if (side?.HasComponentOfType<IgnoreCardValueTagComponent>() != true)
            return side is null ? [] : GetLocalizedMessagesForBoost(card, helper.FightHelper.GetBoost(side));
        // No boost counts either.
        var ignoring = _gameModel.GetFightSideAgainst(side.FighterID.PlayerID)?.SelectedCardID ?? CardID.Invalid;
        // One changer that sets the value to 0 takes the place of all others, with the opposing
        // card as its source. A printed 4 then gives a Base line of 4 and a ChangeLess line of 0.
        return GetLocalizedMessagesForBoost(card,
            [CombatValueChanger.CraeteSetValue(0, CombatValueChangerSourceType.CardEffect, ignoring)]);
    }

    /// <summary>The printed value, the value that replaces it, and then every boost.</summary>
    public List<TooltipBoostData> GetLocalizedMessagesForBoost(CardID card, IReadOnlyList<CombatValueChanger> changers)
    {
        var played = _gameModel.CardManager.GetCardWithIdOrNULL(card);
        List<TooltipBoostData> lines = played is null
            ? []
            : [new(Text("LKey_Tooltip_Card_Base_Value"), played.PrintedValue, TooltipBoostType.Base)];
        // Only the last changer that sets a value counts, and it goes ahead of the boosts. Set 2,
        // boost 1, set 5, boost 3 are shown as 5, 1, 3. Boosts of 0 or less get no line.
        var shown = changers.Where(SetsValue).TakeLast(1).Concat(changers.Where(changer => changer.BoostValue > 0 && !SetsValue(changer)));
        foreach (var changer in shown)
        {
            var line = GetDataForBoost(changer, played);
            lines.Add(line);
            // What was cancelled stays in view and is taken off again: a line of 2 is followed by
            // a Decrease of 2.
            if (changer.IsCancelled && line.Value > 0)
                lines.Add(new(Text("LKey_Tooltip_Card_Boost_Canceled"), line.Value, TooltipBoostType.Decrease));
        }

        return lines;
    }

    private static bool SetsValue(CombatValueChanger changer) => changer.SetValue != CombatValueChanger.SetsNothing;

    private TooltipBoostData GetDataForBoost(CombatValueChanger changer, Card? played)
    {
        var source = new Title(
            LocalizationHelper.GetLocalizedCardName(_gameModel.CardManager.GetCardWithIdOrNULL(changer.SourceCardID), _gameModel));
        // The order of the cases matters. The three sources at the top need no card name, so they
        // precede the test for an empty one, and a changer that sets a value is told apart before
        // the fight is looked at.
        var text = changer.SourceType switch
        {
            CombatValueChangerSourceType.AliceAbility => Text("LKey_Tooltip_Card_AliceSize"),
            CombatValueChangerSourceType.VoyageCard => Text("LKey_Tooltip_Card_Voyage"),
            CombatValueChangerSourceType.InvisibleManAbility => Text("LKey_Tooltip_Car_Fog"),
            _ when source.Text == "" => "",
            CombatValueChangerSourceType.CardEffect when SetsValue(changer) => Text("LKey_Tooltip_Card_New_Value", source),
            CombatValueChangerSourceType.CardEffect when IsInFight(changer.SourceCardID) => Text("LKey_Tooltip_Card_Effect", source),
            CombatValueChangerSourceType.CardEffect or CombatValueChangerSourceType.Boost
                or CombatValueChangerSourceType.KingsArthurAbility =>
                Text("LKey_Tooltip_Card_Boosted", source),
            _ => "",
        };
        if (!SetsValue(changer))
            return new(text, changer.BoostValue, TooltipBoostType.Add);
        // A set value equal to the printed one counts as ChangeMore. So does one without a known
        // card, as a comparison with null is false.
        return new(text, changer.SetValue,
            changer.SetValue < played?.PrintedValue ? TooltipBoostType.ChangeLess : TooltipBoostType.ChangeMore);
    }

    /// <summary>Any other card was only discarded for the boost, or lay on a pile.</summary>
    private bool IsInFight(CardID card) =>
        _gameModel.CurrentFightInfo is { } fight && (fight.Attacker?.SelectedCardID == card || fight.Defender?.SelectedCardID == card);

    /// <summary>One line of the explanation: a text, and the number beside it.</summary>
    public sealed record TooltipBoostData(string LocalizedMessage, int Value, TooltipBoostType Type);
}
