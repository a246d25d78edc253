namespace Core;

/// <summary>Works a control from code as the player would, so that it answers only while it can be used.</summary>
public static class ControlEvents
{
    public static void Submit(this Component? control) => Send(control, EventKind.Submit);

    /// <summary>For the player's own key or button, which may have been meant for what was there before.</summary>
    public static void SubmitIfMeant(this Control? control)
    {
        if (Objects.Exists(control) && PressJudge.IsMeantFor(control))
            control.Submit();
    }

    public static void Click(this Component? control) => Send(control, EventKind.PointerClick);

    public static void Send(this Component? control, EventKind kind)
    {
        if (Objects.Exists(control))
            EventSystem.Send(control.Object, kind, new PointerArgs());
    }
}
