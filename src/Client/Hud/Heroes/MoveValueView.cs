/*
 * Shows one player's move value as a number and explains it in a tooltip. Refresh works out the
 * value, renews the tooltip lines through Explain, and plays a flash when the number differs from
 * the last one. The bar that holds the view passes animated as false when its player changes, so
 * another player's number appears at once.
 */
using TooltipBoostType = Client.HintHelper.TooltipBoostType;

namespace Client;

/// <summary>How far a player's fighters move. The number is green while it is not the printed one, and a bubble tells why.</summary>
public sealed class MoveValueView : Component
{
    private const float MoveNumberBackgroundFadeTime = 0.6f, MoveNumberMainAnimationTime = 0.4f;

    private Label _movesNumber = null!;
    private Image _flash = null!;
    private Tween? _change;
    /// <summary>
    /// The value last asked for, which the label may trail until the flash peaks. It starts at -1
    /// so that a first animated refresh doesn't take a value of 0 or more for unchanged.
    /// </summary>
    private int _cachedMovePoints = -1;

    public GlobalBubbleTooltipTrigger Tooltip { get; private set; } = null!;

    public static MoveValueView Build(SceneObject parent, Pivot tooltipSide) => SceneObject.New<MoveValueView>("Moves", parent, view =>
    {
        var o = view.Object;
        HudUi.Catcher(o);
        view._flash = Ui.Picture(o, "Flash", "halo", Color.Clear).CentreFrom(HudUi.Left, 44, 0, 72);
        Ui.Icon(o, "ic_confirm_maneuver", 30).Pin(left: 1);
        view._movesNumber = Ui.Text(o, "", HudUi.Count with { Align = Align.MiddleLeft }).CentreFrom(HudUi.Left, 50, 0, 32, 36);
        view.Tooltip = GlobalBubbleTooltipTrigger.AddTo(o, tooltipSide);
    });

    /// <param name="game">The game that is shown.</param>
    /// <param name="player">Whose value it is.</param>
    /// <param name="animated">A change flashes before the new number drops in.</param>
    public void Refresh(GameModel game, Player player, bool animated)
    {
        // The printed value is that of the first hero; without heroes, the number and tooltip stay
        // as they were.
        if (player.Heroes is not [{ PrintedMoveValue: var printed }, ..])
            return;
        // Movement under way counts only for the player who is moving, so another player's boosts
        // don't leak in.
        var movement = game.CurrentMovementData?.PlayerID == player.Id ? game.CurrentMovementData : null;
        // Renewed before the early return below, since the reasons can change while the sum stays
        // the same.
        Tooltip.Setup([.. Explain(game, player, printed, movement)]);
        var value = game.GetFighterMoveValue(player) + (movement?.CurrentBoostValue ?? 0);
        if (GameplayHelper.Instance is { } helper && player.Id == helper.GetLocalPlayerID())
            value += helper.GetTutorialBoostValue();
        // An unanimated call goes on even with an equal value, because printed may belong to
        // another hero and change the colour.
        if (value == _cachedMovePoints && animated)
            return;

        var raised = GlobalBubbleTooltip.TooltipBoostTypeToColor(TooltipBoostType.Add);
        // Compares with the previous value, so it has to run before the cache is overwritten: from
        // 5 down to 3 flashes white, from 3 up to 5 in the raised colour.
        _flash.Color = (value < _cachedMovePoints ? Color.White : raised).WithAlpha(0);
        _cachedMovePoints = value;
        // A running change would otherwise still write its older number.
        _change?.Kill();
        // The flash grows for 0.6 s over the old number; then the new one appears at triple size
        // and shrinks for 0.4 s while the flash fades.
        _change = new Sequence()
            .Append(Tweens.Alpha(_flash, 1, MoveNumberBackgroundFadeTime).OnComplete(() =>
            {
                _movesNumber.Text = $"{value}";
                // Measured against the printed value, not the previous one: with 2 printed, a drop
                // from 5 to 3 still leaves the number coloured.
                _movesNumber.Color = value == printed ? Color.White : raised;
                _movesNumber.Place.LocalScale = new Vector3(3);
            }))
            .Append(Tweens.Scale(_movesNumber.Place, Vector3.One, MoveNumberMainAnimationTime))
            .Insert(MoveNumberBackgroundFadeTime, Tweens.Alpha(_flash, 0, MoveNumberMainAnimationTime));
        // Jumps to the end of the sequence, including the callback that writes the number.
        if (!animated)
            _change.Complete();
    }

    private static IEnumerable<BubbleTooltipLine> Explain(GameModel game, Player player, int printed, MovementData? movement)
    {
        yield return GlobalBubbleTooltip.Line(LanguageManager.GetLocalized("LKey_Tooltip Move Base Value"), printed, TooltipBoostType.Base);
        if (game.GetAdditionalFighterMoveValue(player, out var source) is > 0 and var voyages
            && source == typeof(SinbadAbilityPlayerComponent))
            yield return GlobalBubbleTooltip.Line(LanguageManager.GetLocalized("LKey_Tooltip_Card_Voyage"), voyages, TooltipBoostType.Add);
        // Without movement of this player the list is empty, and ids that yield no card are
        // dropped.
        foreach (var card in (movement?.CardsUsedToBoost ?? []).Select(game.CardManager.GetCardWithIdOrNULL).OfType<Card>())
        {
            var text = LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Tooltip_Card_Boosted",
                new Title(LocalizationHelper.GetLocalizedCardName(card, game)));
            yield return GlobalBubbleTooltip.Line(text, card.PrintedBoostValue, TooltipBoostType.Add);
        }
    }
}
