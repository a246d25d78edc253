using System.Collections;

namespace Client;

/// <summary>Asks the player for the address of a game server. An empty answer means none.</summary>
public static class ServerQuestion
{
    private const int LongestName = 16;

    /// <summary>The server's host as far as a button has room for it.</summary>
    public static string GetShortName() => ChosenServer.Address is not { } address ? LanguageManager.GetLocalized("No Server")
        : new Uri(address.Root).Host is var host && host.Length <= LongestName ? host
        : $"{host[..(LongestName - 2)]}...";

    public static void Ask(Action chosen) => Ask(chosen, ChosenServer.Address?.Line ?? "");

    private static void Ask(Action chosen, string typed) => InputPopUpWindow_core.Instance.Show(ContentType.Standard, "https://",
        (confirmed, line) =>
        {
            if (!confirmed)
                return;
            if (ServerAddress.TryParse(line, out var address) || string.IsNullOrWhiteSpace(line))
            {
                ChosenServer.Choose(address);
                chosen();
                return;
            }

            PopUpWindowWithMessage.Instance.Show(LanguageManager.GetLocalized("Bad Server Address"), _ => Ask(chosen, line),
                new Hashtable { [PopUpWindowWithMessage_core.CancelButtonAvailablePramKey] = false });
        }, LanguageManager.GetLocalized("OnlineError_NoAddress"), typed, LanguageManager.GetLocalized("Server"));
}
