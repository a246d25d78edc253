namespace Client;

/// <summary>Holds the window open while the player would lose something with it, and asks him.</summary>
public static class ClosingQuestion
{
    /// <summary>
    /// For <see cref="App.MayClose"/>. Each click on the window's button tries anew to save: one question is enough, and none is left when
    /// the disk has room again.
    /// </summary>
    public static bool MayClose()
    {
        var note = GetNote(out var isLoss);
        if (isLoss && !PopUpWindowWithMessage.Instance.Holds(note))
        {
            PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(Answer, note, isLoss);
            PopUpWindowWithMessage.Instance.PutOff();
        }

        return !isLoss;
    }

    /// <summary>For the game's own ways out, where the player is always asked.</summary>
    public static void Ask(Action<bool> answered)
    {
        var note = GetNote(out var isLoss);
        PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(answered, note, isLoss);
    }

    /// <summary>Saves what can be saved, and says what becomes of the rest when the player ends the program now.</summary>
    private static string GetNote(out bool isLoss)
    {
        isLoss = false;
        var note = GameplayHelper.Instance?.Controller?.GetNoteOnLeaving(out isLoss) ?? "";
        if (Prefs.TrySave() || isLoss)
            return note;
        isLoss = true;
        return $"{LanguageManager.GetLocalized("LKey_Unsaved Settings")}\n{note}".TrimEnd();
    }

    private static void Answer(bool confirmed)
    {
        if (confirmed)
            App.Quit();
    }
}
