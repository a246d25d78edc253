/*
 * Picks one of two widths for a tooltip by the character count of its label.
 */
namespace Core;

/// <summary>Widens a tooltip for a long text.</summary>
public sealed class ChangeTooltipWidth : Component
{
    public Rectangle? tooltipRecttransform;
    public Label? text;
    public float normalWidth = 150, specialWidth = 240;
    public int minCharToChangeWidth = 75;

    /// <summary>
    /// At the default, 75 characters already widen it; without a label the comparison is false and
    /// normalWidth applies.
    /// </summary>
    public void ChangeWidthIfNeeded() => this.AtEndOfFrame(() => tooltipRecttransform?.SizeDelta =
        tooltipRecttransform.SizeDelta with { X = text?.Text.Length >= minCharToChangeWidth ? specialWidth : normalWidth });
}
