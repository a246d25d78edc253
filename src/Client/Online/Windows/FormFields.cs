namespace Client;

/// <summary>What the online forms do with their text fields, whichever kind those are.</summary>
public static class FormFields
{
    public static void WhenSubmitted(this InputField field, Action submitted)
    {
        if (field is CustomInputField_core custom)
        {
            custom.OnInputFieldSubmit += _ => submitted();
            return;
        }

        field.Ended += _ =>
        {
            if (Input.Down("Submit"))
                submitted();
        };
    }

    /// <summary>What is typed next goes into it, and a gamepad goes on from there.</summary>
    public static void TakeTyping(this InputField field)
    {
        if (!field.IsOn)
            return;
        field.Focus().Enter(NavigationDirection.DOWN);
        field.Edit();
    }

    /// <summary>Return in the field leads on to the next one, once something is typed.</summary>
    public static void LeadsTo(this InputField field, InputField next, bool mayBeEmpty = false) => field.WhenSubmitted(() =>
    {
        if (mayBeEmpty || field.Text != "")
            next.TakeTyping();
    });
}
