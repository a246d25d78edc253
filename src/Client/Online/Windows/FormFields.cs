namespace Client;

/// <summary>What the online forms do with their text fields, whichever kind those are.</summary>
public static class FormFields
{
    /// <summary>Return in the field leads on to the next one, once something is typed.</summary>
    public static void LeadsTo(this InputField field, InputField next, bool mayBeEmpty = false) => field.Submitted += text =>
    {
        if (mayBeEmpty || text != "")
            next.Edit();
    };
}
