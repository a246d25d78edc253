/*
 * Shows one of two fixed pairs of answers and turns the chosen row into the answer type of the
 * matching game decision. SetupDecision picks the pair; afterwards the caller must use the getter
 * that belongs to that pair, since both getters look at nothing but the row number.
 */
using ConfoundAnswer = Orvane.Logic.MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption;
using LurkAnswer = Orvane.Logic.MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption;

namespace Client;

/// <summary>Asks which of two effects of the Invisible Man's cards is to happen.</summary>
public sealed class ChooseOneEffectDecisionWindowView : DecisionPanel
{
    public enum WhichOptions { Invalid, MoveFogOrInvisibleMan, DiscardOrLetMoveFogs }

    public static ChooseOneEffectDecisionWindowView Build(SceneObject parent) =>
        Build<ChooseOneEffectDecisionWindowView>(parent, "Choose One Effect");

    public void SetupDecision(WhichOptions options)
    {
        if (options == WhichOptions.Invalid)
            return;
        var moves = options == WhichOptions.MoveFogOrInvisibleMan;
        var isFirstBarred = moves && !IsAnyFogFree();
        string[] keys = moves ? ["LKey_11_07_0_Help", "LKey_11_07_1_Help"] : ["LKey_7_09 Popup 1", "LKey_11_01 Popup"];
        Show("LKey_Choose One", keys, note: isFirstBarred ? "LKey_11_07_2_Help" : "");
        if (!isFirstBarred)
            return;
        // Row 0 stands for MoveInvisibleMan and is barred when no fogged field is unoccupied. Row
        // 1 is then the one answer left, so it is chosen at once.
        Options[0].Interactable = false;
        Options.Select(1);
    }

    public LurkAnswer GetSelectedOptionForMoveFogOrInvisibleMan() => Options.SelectedIndex switch
    {
        0 => LurkAnswer.MoveInvisibleMan,
        1 => LurkAnswer.MoveFog,
        _ => LurkAnswer.Invalid,
    };

    public ConfoundAnswer GetSelectedOptionForDiscardOrLetMoveFogs() => Options.SelectedIndex switch
    {
        0 => ConfoundAnswer.DiscardCard,
        1 => ConfoundAnswer.MoveFogs,
        _ => ConfoundAnswer.Invalid,
    };

    /// <summary>
    /// Also false without a game or when no player has fogged fields.
    /// </summary>
    private static bool IsAnyFogFree() => GameModel.Instance is { } game && game.Players
        .SelectMany(player => player.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields() ?? [])
        .Any(field => game.Board.GetFieldByFieldID(field) is { IsOccupied: false });
}
