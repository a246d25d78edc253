namespace Core;

/// <summary>Explains its object in the shared text tooltip.</summary>
[Cloneable]
public class TextTooltipTrigger : TooltipTriggerBase
{
    public Action? OnShow;

    /// <summary>A key, or the message itself while <see cref="localize"/> is off.</summary>
    [Configured] public string localizationKey = "";
    [Configured] public bool localize = true;

    protected static bool TooltipsStay =>
        OrvaneInputManager.IsInputManagerInstanceActive && OrvaneInputManager.Instance.TooltipsAlwaysVisible;

    public override void Show()
    {
        OnShow?.Invoke();
        if (localizationKey != "")
            Show(localize ? LanguageManager.GetLocalized(localizationKey) : localizationKey);
    }

    public override void Dissmiss()
    {
        if (!TooltipsStay)
            TextTooltip.Existing?.Dismiss();
    }

    protected virtual void Show(string text)
    {
        Layout.Now(); // its object may have moved in this very frame
        GetPositionParameters(out var position, out var pivot);
        TextTooltip.Instance.Show(text, position.AsVector2(), pivot, Rect);
    }
}
