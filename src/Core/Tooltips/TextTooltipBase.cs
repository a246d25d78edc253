/*
 * Puts a text into a plain label or a text with icons, while TooltipBase does the fading and
 * placing. selectedTextComponentType decides which of the two is active. BuildPlate makes a
 * tooltip on its own canvas with the icon variant already wired, so that a subclass only has to
 * call SetText and then Show.
 */
namespace Core;

/// <summary>A tooltip that shows a text, with or without pictures in it.</summary>
public abstract class TextTooltipBase : TooltipBase
{
    public Label? label;
    public TextWithIcon_Core? textWithIcon;
    public TextComponentType selectedTextComponentType = TextComponentType.StandardTextComponent;
    public float delayBeforeShowDefaultConst = 0.9f;

    public enum TextComponentType { Invalid = 0, StandardTextComponent = 1, TextWithIcon = 2 }

    public override float DelayBeforeShowDefaultConst => delayBeforeShowDefaultConst;

    protected void SetText(string text)
    {
        label?.Object.SetActive(selectedTextComponentType == TextComponentType.StandardTextComponent);
        textWithIcon?.Object.SetActive(selectedTextComponentType == TextComponentType.TextWithIcon);
        label?.Text = text;
        // Both components receive the text, even the one just switched off.
        textWithIcon?.SetText(text);
    }

    /// <summary>A paper plate on a canvas of its own, as large as its text.</summary>
    protected static T BuildPlate<T>(Action<T>? finish = null) where T : TextTooltipBase, new() =>
        Ui.GameCanvas(typeof(T).Name, CanvasOrder.Tooltips, area => SceneObject.New<T>("Tooltip", area, tooltip =>
        {
            var o = Ui.Arrange(tooltip.Object, Axis.X, padding: new Padding(18, 18, 10, 10));
            o.Add<WidthLimit>(limit => limit.Most = 420);
            // It starts transparent because UpdateState fades from whatever opacity it finds.
            tooltip.tooltipCanvasGroup = o.Add<OpacityGroup>(group => group.Alpha = 0);
            Ui.Plate(o, Theme.Paper);
            tooltip.selectedTextComponentType = TextComponentType.TextWithIcon;
            tooltip.textWithIcon = Ui.IconText(o, "", TextStyle.Fact.OnPaper.Centred with { MinSize = 0 });
            // Runs last, so that the caller's step finds the opacity group and the text in place.
            finish?.Invoke(tooltip);
        })).GetInChildren<T>(inactive: true)!;
}
