/*
 * Keeps three slots for warnings beside a card and fills a slot when its index is first asked for.
 * A caller fetches a tooltip by index and hands it to the static methods, which set its text and
 * show or hide it.
 */
namespace Client;

/// <summary>The warnings that stand beside one card, one below the other.</summary>
public sealed class CardTooltipsController : Component
{
    private const float Distance = 10;

    private readonly CardWarningTooltip?[] _cardWarningTooltips = new CardWarningTooltip?[3];

    public int GetCountOfWarningTooltips() => _cardWarningTooltips.Length;

    /// <summary>
    /// An index outside 0 to 2 gives null. With a plate height of 96 and a gap of 10, index 2
    /// stands at y = 2 * 106 = 212, and x is 355 + 10 = 365, just past the card's edge.
    /// </summary>
    public CardWarningTooltip? GetCardWarningTooltip(int index) =>
        index < 0 || index >= _cardWarningTooltips.Length
            ? null
            : _cardWarningTooltips[index] ??= CardWarningTooltip.Build(Object).OnCard(CardView.DefaultCardWidth + Distance,
                index * (CardWarningTooltip.Size.Y + Distance), CardWarningTooltip.Size.X, CardWarningTooltip.Size.Y);

    public void HideAndClearAllTooltips()
    {
        foreach (var tooltip in _cardWarningTooltips)
            HideAndClearTooltip(tooltip);
    }

    /// <returns>False when the tooltip shows this message already.</returns>
    public static bool SetMessageAndShowTooltip(CardWarningTooltip tooltip, string text)
    {
        // Hiding empties the held message at once, so the same text asked for during a fade-out is
        // shown again.
        if (tooltip.Object.ActiveInHierarchy && tooltip.HeldLocalizedMessage == text)
            return false;
        tooltip.SetMessage(text);
        tooltip.ShowWarningTooltip();
        return true;
    }

    public static bool HideAndClearTooltip(CardWarningTooltip? tooltip)
    {
        tooltip?.HideWarningTooltip();
        return tooltip is not null;
    }
}
