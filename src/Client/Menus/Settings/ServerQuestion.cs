namespace Client;

/// <summary>Asks the player for the address of a game server, and keeps it once that server has answered.</summary>
public static class ServerQuestion
{
    private const int LongestName = 16;

    /// <summary>The server's host as far as a button has room for it.</summary>
    public static string GetShortName() => ChosenServer.Address is not { } address ? LanguageManager.GetLocalized("LKey_No Server")
        : new Uri(address.Root).Host is var host && host.Length <= LongestName ? host
        : $"{host[..(LongestName - 2)]}...";

    /// <param name="mayBeNone">An empty answer means that the game is to use no server.</param>
    public static void Ask(Action chosen, bool mayBeNone = true) => Ask(chosen, mayBeNone, ChosenServer.Address?.Line ?? "");

    private static void Ask(Action chosen, bool mayBeNone, string typed) =>
        InputPopUpWindow_core.Instance.Show(ContentType.Standard, "https://", (confirmed, line) =>
        {
            if (confirmed && mayBeNone && string.IsNullOrWhiteSpace(line))
                Choose(null, chosen);
            else if (confirmed)
                Scheduler.Run(Try(line, chosen, refused: () => Ask(chosen, mayBeNone, line)), InputPopUpWindow_core.Instance.Object);
        }, LanguageManager.GetLocalized("LKey_OnlineError_NoAddress"), typed, LanguageManager.GetLocalized("LKey_Server"));

    private static Routine Try(string line, Action chosen, Action refused)
    {
        var check = OnlineManager_core.Instance!.CheckAddress(line);
        if (!check.IsCompleted)
        {
            LoadingPopUpWindow_core.Instance.Show();
            yield return Wait.For(check);
            LoadingPopUpWindow_core.Instance.Close();
        }

        if (check.Result.IsOk && ServerAddress.TryParse(line, out var address))
            Choose(address, chosen);
        else
            OnlineMessages.Show("LKey_Server", check.Result.Text, closed: refused);
    }

    private static void Choose(ServerAddress? address, Action chosen)
    {
        ChosenServer.Choose(address);
        chosen();
    }
}
