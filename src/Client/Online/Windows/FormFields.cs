namespace Client;

/// <summary>What the online forms do with their text fields, whichever kind those are.</summary>
public static class FormFields
{
    public static void WhenSubmitted(this InputField field, Action submitted) => field.Submitted += _ => submitted();

    /// <summary>Return in the field leads on to the next one, once something is typed.</summary>
    public static void LeadsTo(this InputField field, InputField next, bool mayBeEmpty = false) => field.WhenSubmitted(() =>
    {
        if (mayBeEmpty || field.Text != "")
            next.Edit();
    });
}
