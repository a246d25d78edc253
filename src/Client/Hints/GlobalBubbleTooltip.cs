namespace Client;

/// <summary>The one bubble that panels share.</summary>
public sealed class GlobalBubbleTooltip : Component
{
    public static Color TooltipBoostTypeToColor(HintHelper.TooltipBoostType type) => Color.White;
    public static string ValueIntToValueString(int value, HintHelper.TooltipBoostType type) => $"{value}";
}
